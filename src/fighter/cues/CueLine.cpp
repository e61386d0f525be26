/*
 * Turns one line of cue text into the cues to run always, a question, and the cues for either
 * answer. wordsOf cuts the text into words, cuesOf groups words into cues at each `;`, and the
 * CueLine constructor finds `if`, `:` and `else` and hands cuesOf the stretches between them.
 * Words keep their quotes throughout, so a quoted ";" or "if" is not taken for syntax.
 */
#include "fighter/cues/CueLine.h"
#include <algorithm>
#include <span>
#include <stdexcept>

std::vector<std::string> wordsOf(std::string_view line)
{
    std::vector<std::string> words;
    const auto space = [&](size_t at) { return at >= line.size() || line[at] == ' ' || line[at] == '\t'; };
    bool quoted = false, between = true;
    for (size_t i = 0; i < line.size(); ++i) {
        if (line[i] == '"') quoted = !quoted;
        // A colon is a mark only before a space or the line's end: `k4: endAct` gives `k4`, `:`
        // and `endAct`, while `a:b` stays one word.
        const bool mark = !quoted && (line[i] == ';' || (line[i] == ':' && space(i + 1)));
        if (!quoted && space(i)) {
            between = true;
            continue;
        }
        if (between || mark) words.emplace_back();
        words.back() += line[i];
        between = mark;
    }
    if (quoted) throw std::runtime_error("a quote is left open");
    return words;
}

std::string unquoted(std::string_view word)
{
    const bool quoted = word.size() >= 2 && word.front() == '"' && word.back() == '"';
    return std::string(quoted ? word.substr(1, word.size() - 2) : word);
}

static std::vector<Cue> cuesOf(std::span<const std::string> words)
{
    std::vector<Cue> cues;
    bool begins = true;
    for (const std::string& word : words) {
        if (word == "if" || word == "else" || word == ":") throw std::runtime_error("write: if QUESTION: CUES else CUES");
        if (word != ";" && begins) cues.push_back({word, {}});
        else if (word != ";") cues.back().words.push_back(word);
        begins = word == ";";
    }
    return cues;
}

CueLine::CueLine(std::string_view text)
{
    const std::vector<std::string> words = wordsOf(text);
    if (words.size() == 1 && words[0] == "-") return;
    const auto asks = std::ranges::find(words, "if"), colon = std::find(asks, words.end(), ":");
    always = cuesOf({words.begin(), asks});
    if (asks == words.end()) return;

    // When `if` is the last word, colon is the end as well, and the first test keeps asks[1] from
    // being read.
    const bool negated = asks + 1 != colon && asks[1] == "not";
    const std::vector<Cue> asked = cuesOf({asks + 1 + negated, colon});
    if (asked.size() != 1 || colon == words.end()) throw std::runtime_error("write: if QUESTION: CUES else CUES");
    question = asked[0];
    const auto otherwise = std::find(colon, words.end(), "else");
    ifYes = cuesOf({colon + 1, otherwise});
    if (otherwise != words.end()) ifNo = cuesOf({otherwise + 1, words.end()});
    // The question is stored without its `not` and the branches trade places instead: `if not A: B
    // else C` becomes A with C in ifYes and B in ifNo.
    if (negated) std::swap(ifYes, ifNo);
}
