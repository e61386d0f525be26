#pragma once
#include <string>

/// The addresses to which the game leads.
class URL {
public:
    inline static std::string MARK = "gax";             ///< tells the website where a visitor comes from
    static constexpr const char* WEBSITE = "https://hundred-bells.example/";
    static constexpr const char* BBS = "https://forum.hundred-bells.example/";
    static constexpr const char* DOWNLOAD = "https://forum.hundred-bells.example/download";
    static constexpr const char* DOWNLOAD_ANDROID = "https://store.example/hundred-bells";

    /// Opens an address in the browser.
    static void go(const std::string& url, bool isAddMark = true);
    static std::string markURL(const std::string& url);

    static void website() { go(WEBSITE); }
    static void bbs() { go(BBS); }
    static void buyJoystick() { go("https://forum.hundred-bells.example/controllers", false); }
    static void supportUS() { go("https://donations.example/hundred-bells", false); }
    static void download() { go(DOWNLOAD, false); }
    static void download_android() { go(DOWNLOAD_ANDROID); }
};
