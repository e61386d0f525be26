#pragma once
#include <regex>
#include <string>
#include <vector>

/// Texts.
class TextUtils {
public:
    /// The ending of a file name or address, in small letters.
    static std::string getPostfix(const std::string& v);
    /// All behind the first ".", in small letters.
    static std::string getPrefix(const std::string& v);
    /// All before the first ".".
    static std::string str_removePrefix(const std::string& v) { return v.substr(0, v.find('.')); }

    static std::string str_replaceALL(const std::string& v, const std::string& p, const std::string& repl);
    static std::string str_replaceALL(const std::string& v, const std::regex& p, const std::string& repl);
    /// Takes the pattern's first group out of the text again and again; what it took, the last first.
    static std::vector<std::string> str_matchALL(std::string v, const std::regex& p);

    /// Bytes of the text in that character set. Throws std::runtime_error for one that is unknown.
    static int string_length(const std::string& str, const std::string& encode = "gb2312");
};
