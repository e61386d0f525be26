/*
 * Cuts a source text into tokens, line comments and quoted includes in one pass, without
 * understanding the grammar. Each branch of the constructor sets where its piece ends, and the
 * loop's last step moves there while it counts lines. The argument splitter then works on the
 * finished tokens alone.
 */
#include "studio/fighter/CppText.h"
#include "platform/files/Files.h"

static bool isDigit(char c) { return c >= '0' && c <= '9'; }
static bool inWord(char c) { return std::isalnum((unsigned char)c) || c == '_' || (unsigned char)c >= 0x80; }

CppText::CppText(const std::string& path) : file(path)
{
    const std::string text = readText(path);
    int line = 1;
    for (size_t i = 0; i < text.size();) {
        const char c = text[i];
        size_t end = i + 1;
        if (text.compare(i, 2, "//") == 0) {
            end = std::min(text.find('\n', i), text.size());
            comments.push_back({text.substr(i + 2, end - i - 2), line});
        } else if (text.compare(i, 2, "/*") == 0) {
            // An unclosed comment runs to the end of the text: npos is cut to size - 2, and the +
            // 2 lands on the size.
            end = std::min(text.find("*/", i + 2), text.size() - 2) + 2;
        } else if (c == '#') {
            end = std::min(text.find('\n', i), text.size());
            const std::string directive = text.substr(i, end - i);
            const size_t quote = directive.find('"');
            if (directive.starts_with("#include") && quote != directive.npos)
                includes.push_back(directive.substr(quote + 1, directive.rfind('"') - quote - 1));
        } else if (c == '"' || c == '\'') {
            while (end < text.size() && text[end] != c) end += text[end] == '\\' ? 2 : 1;
            tokens.push_back({text.substr(i + 1, end - i - 1), line, true});
            ++end;
        } else if (isDigit(c) || (c == '.' && isDigit(text[end]))) {
            while (end < text.size() && (inWord(text[end]) || text[end] == '.')) ++end;
            tokens.push_back({text.substr(i, end - i), line});
        } else if (inWord(c)) {
            while (end < text.size() && inWord(text[end])) ++end;
            tokens.push_back({text.substr(i, end - i), line});
        } else if (!std::isspace((unsigned char)c)) {
            if (text.compare(i, 2, "::") == 0) ++end;
            tokens.push_back({text.substr(i, end - i), line});
        }
        // Counting comes after the push, so a piece that spans lines carries the line on which it
        // starts.
        for (; i < end && i < text.size(); ++i) line += text[i] == '\n';
    }
}

std::vector<std::string> CppText::arguments(size_t open) const
{
    // Only commas at depth 1 split: (a, g(b, c)) gives "a" and "g(b,c)". Words are joined without
    // spaces, and quoted ones get their quotes back so that they differ from names.
    std::vector<std::string> result;
    std::string argument;
    int depth = 0;
    for (size_t i = open; i < tokens.size(); ++i) {
        const std::string& word = tokens[i].text;
        const bool bracket = !tokens[i].quoted && word.size() == 1;
        if (bracket && (word == "(" || word == "{" || word == "[")) {
            if (depth++ == 0) continue;
        } else if (bracket && (word == ")" || word == "}" || word == "]")) {
            if (--depth == 0) break;
        } else if (bracket && word == "," && depth == 1) {
            result.push_back(std::move(argument));
            argument.clear();
            continue;
        }
        argument += tokens[i].quoted ? '"' + word + '"' : word;
    }
    // Empty brackets give no argument, while a comma at the end gives an empty last one.
    if (!argument.empty() || !result.empty()) result.push_back(std::move(argument));
    return result;
}
