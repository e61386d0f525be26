/*
 * Opens addresses in the browser, marked on request.
 */
#include "utils/URL.h"
#include "pel/utils/WebUtils.h"

void URL::go(const std::string& url, bool isAddMark) { WebUtils::getURL(isAddMark ? markURL(url) : url); }

// An address ending in "/page" gets "?gax", one ending in "/page?a=1" gets "&gax", with MARK as it
// starts out.
std::string URL::markURL(const std::string& url) { return url + (url.find('?') == std::string::npos ? "?" : "&") + MARK; }
