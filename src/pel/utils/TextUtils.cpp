/*
 * Cuts endings off names, replaces and extracts pieces of text, and measures a text in another
 * character set. The endings go through behind, which lowers the case and takes the whole text
 * when the separator was not found. Callers' strings stay as they are, since the work is done on
 * copies.
 */
#include "pel/utils/TextUtils.h"
#include <algorithm>
#include <iconv.h>
#include <stdexcept>

namespace {
std::string small(std::string text)
{
    std::ranges::transform(text, text.begin(), [](unsigned char letter) { return char(std::tolower(letter)); });
    return text;
}

std::string behind(const std::string& text, size_t place) { return small(text.substr(place == text.npos ? 0 : place + 1)); }
}

std::string TextUtils::getPostfix(const std::string& v)
{
    // With a query, only the five characters before the "?" are searched: "a/b.PNG?v=1" leaves
    // "b.PNG" and gives "png".
    const size_t question = v.find('?');
    if (question == v.npos) return behind(v, v.rfind('.'));
    const std::string end = v.substr(question - std::min<size_t>(question, 5), std::min<size_t>(question, 5));
    return behind(end, end.find('.'));
}

std::string TextUtils::getPrefix(const std::string& v) { return behind(v, v.find('.')); }

std::string TextUtils::str_replaceALL(const std::string& v, const std::string& p, const std::string& repl)
{
    std::string text = v;
    // The search goes on behind the inserted text, so replacing "a" by "aa" comes to an end.
    for (size_t at = 0; !p.empty() && (at = text.find(p, at)) != text.npos; at += repl.size()) text.replace(at, p.size(), repl);
    return text;
}

std::string TextUtils::str_replaceALL(const std::string& v, const std::regex& p, const std::string& repl)
{
    // Dollar signs are doubled because regex_replace would take "$1" for a group.
    return std::regex_replace(v, p, str_replaceALL(repl, "$", "$$"));
}

std::vector<std::string> TextUtils::str_matchALL(std::string v, const std::regex& p)
{
    std::vector<std::string> taken;
    // An empty or unmatched first group must end the loop, since taking out nothing would match
    // forever.
    for (std::smatch match; std::regex_search(v, match, p) && match.length(1) > 0;) {
        taken.insert(taken.begin(), match[1]);
        v.erase(v.find(taken.front()), taken.front().size());
    }
    return taken;
}

int TextUtils::string_length(const std::string& str, const std::string& encode)
{
    const iconv_t converter = iconv_open((encode + "//TRANSLIT").c_str(), "UTF-8");
    if (converter == iconv_t(-1)) throw std::runtime_error("The character set " + encode + " is unknown");
    std::string source = str, target(4 * str.size() + 4, 0);
    char *from = source.data(), *to = target.data();
    size_t left = source.size(), room = target.size();
    // Lowers room by each byte written, so the difference below is the length.
    iconv(converter, &from, &left, &to, &room);
    iconv_close(converter);
    return int(target.size() - room);
}
