#pragma once
#include <string>
#include <vector>

/// A C++ file as a row of words: enough to see which calls it makes.
class CppText {
public:
    explicit CppText(const std::string& path);

    struct Token {
        std::string text;               ///< a quoted text without its quotes
        int line;
        bool quoted = false;

        bool identifier() const { return !quoted && (std::isalpha((unsigned char)text[0]) || text[0] == '_'); }
    };
    std::string file;
    std::vector<Token> tokens;
    std::vector<std::string> includes;
    std::vector<Token> comments;        ///< those that start with "//", without it

    /// What stands between the brackets that open at that token, split at its commas.
    std::vector<std::string> arguments(size_t open) const;
};
