/*
 * Takes the words of a cue one by one, by name or by position, and turns them into typed values.
 * Each word is removed as it is used, so finish() can refuse whatever is left. Records nest: a
 * dotted word goes to an inner object with the prefix cut off, and a comma list becomes words of
 * its own. Names of labels, blows and children are also gathered in `mentions`.
 */
#include "fighter/cues/CueArguments.h"
#include <algorithm>
#include <charconv>
#include <stdexcept>

void CueArguments::fail(const std::string& reason) const { throw std::runtime_error(name_ + " " + reason); }

void CueArguments::finish() const
{
    if (!words_.empty()) fail("has no use for \"" + words_.front() + "\"");
}

// ---- taking words

std::string CueArguments::take()
{
    std::string word = std::move(words_.front());
    words_.erase(words_.begin());
    return word;
}

// A named word is found wherever it stands; failing that, the first word is taken if it has no
// name. From `5 y=3` the key y takes 3 and leaves 5 for another field.
std::optional<std::string> CueArguments::takeField(std::string_view key)
{
    const std::string start = std::string(key) + "=";
    const auto named = std::ranges::find_if(words_, [&](const std::string& word) { return word.starts_with(start); });
    if (named != words_.end()) {
        // Brings the named word to the front for take(), while the others keep their order.
        std::rotate(words_.begin(), named, named + 1);
        return take().substr(start.size());
    }
    // A first word with a name belongs to another field, so this one counts as not written.
    if (!words_.empty() && words_.front().find('=') == std::string::npos) return take();
    return {};
}

// With the key x, `x.start=5 hold=2` gives an inner `start=5` and leaves `hold=2` here.
CueArguments CueArguments::takeInner(std::string_view key)
{
    const std::string start = std::string(key) + ".";
    CueArguments inner({name_, {}});
    std::erase_if(words_, [&](const std::string& word) {
        if (word.starts_with(start)) inner.words_.push_back(word.substr(start.size()));
        return word.starts_with(start);
    });
    return inner;
}

// Starts with one empty word and adds another at each comma, so `10,,5` gives three words, the
// middle one empty.
CueArguments CueArguments::listed(const std::string& word) const
{
    CueArguments list({name_, {""}});
    for (const char letter : word)
        if (letter == ',') list.words_.emplace_back();
        else list.words_.back() += letter;
    return list;
}

CueArguments& CueArguments::field(std::string_view key, std::string& text, Named what)
{
    field(key, text);
    // Tests the value, not whether the field was written, so a default already in `text` is
    // mentioned too, while `-` empties it and is not.
    if (!text.empty()) mentions.push_back({what, text});
    return *this;
}

void CueArguments::next(std::string& text, Named what)
{
    next(text);
    if (!text.empty()) mentions.push_back({what, text});
}

// ---- values

template <class T, class... Base> static bool readWhole(std::string_view word, T& value, Base... base)
{
    // The whole word must be used up: `5px` is refused although it begins with a number, and so is
    // `+5`, since from_chars takes no plus sign.
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), value, base...);
    return error == std::errc() && end == word.data() + word.size();
}

void CueArguments::read(const std::string& word, double& value) const
{
    if (!readWhole(word, value)) fail("needs a number, not \"" + word + "\"");
}

void CueArguments::read(const std::string& word, int& value) const
{
    // `2.5` fails here because reading stops at the point.
    if (!readWhole(word, value)) fail("needs a whole number, not \"" + word + "\"");
}

void CueArguments::read(const std::string& word, unsigned& colour) const
{
    // Seven characters, all six after the # read to base 16, so short forms such as `#FFF` are
    // refused.
    if (word.size() != 7 || word[0] != '#' || !readWhole(std::string_view(word).substr(1), colour, 16))
        fail("needs a colour such as #93F6F6, not \"" + word + "\"");
}

void CueArguments::read(const std::string& word, bool& value) const
{
    if (word != "true" && word != "false") fail("needs true or false, not \"" + word + "\"");
    value = word == "true";
}

void CueArguments::read(const std::string& word, std::vector<std::string>& texts) const
{
    // Adds to the texts already there instead of replacing them.
    for (const std::string& text : listed(word).words_) texts.push_back(unquoted(text));
}
