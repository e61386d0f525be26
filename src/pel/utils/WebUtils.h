#pragma once
#include <string>

/// Web addresses, and addresses of files.
class WebUtils {
public:
    /// Shows the address in the browser.
    static void getURL(const std::string& url);

    /// Puts `urlPath` behind the first `matchKey`, unless a whole web address follows there.
    static std::string replaceUrl(const std::string& text, const std::string& matchKey, const std::string& urlPath);
    /// All up to the last "/", or nothing.
    static std::string getUrlFloder(const std::string& url) { return url.substr(0, url.rfind('/') + 1); }
    /// All up to the last "\", or nothing.
    static std::string getLocalFloder(const std::string& path) { return path.substr(0, path.rfind('\\') + 1); }
};
