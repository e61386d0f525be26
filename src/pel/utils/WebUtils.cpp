/*
 * Opens addresses in the browser and puts paths into texts; an address that is empty or does not
 * open only leaves a line in the trace.
 */
#include "pel/utils/WebUtils.h"
#include "platform/core/Log.h"
#include "platform/files/Storage.h"

void WebUtils::getURL(const std::string& url)
{
    if (url.empty()) trace("getURL: url is null");
    else if (!openAddress(url)) trace("No browser for " + url);
}

std::string WebUtils::replaceUrl(const std::string& text, const std::string& matchKey, const std::string& urlPath)
{
    const size_t key = text.find(matchKey);
    if (key == std::string::npos) return text;
    const size_t end = key + matchKey.size();
    const std::string rest = text.substr(end);
    if (rest.starts_with("http://") || rest.starts_with("https://")) return text;
    // With key "src=" and path "img/", "src=a.png" becomes "src=img/a.png".
    return text.substr(0, end) + urlPath + rest;
}
