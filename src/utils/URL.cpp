#include "utils/URL.h"
#include "platform/core/Log.h"
#include "platform/files/Storage.h"

void URL::go(const std::string& url, bool isAddMark)
{
    const std::string address = isAddMark ? markURL(url) : url;
    if (!openAddress(address)) trace("No browser for " + address);
}

std::string URL::markURL(const std::string& url) { return url + (url.find('?') == std::string::npos ? "?" : "&") + MARK; }
