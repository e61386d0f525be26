/*
 * Sets a label and the host name of a website side by side, underlines the name in its own colour,
 * and opens the full address on a touch.
 */
#include "mob/views/WebLink.h"
#include "mob/screenpad/ScreenPadManager.h"
#include "pel/display/Box.h"
#include "ui/CreditsText.h"
#include "utils/URL.h"

/// What stands between "//" and the next "/".
static std::string hostOf(const std::string& url)
{
    const size_t start = url.find("//") + 2;
    // Without a further slash `find` gives `npos`; the length is then still larger than what is
    // left, and `substr` takes the rest.
    return url.substr(start, url.find('/', start) - start);
}

WebLink::WebLink(const std::string& label, const std::string& url)
{
    const auto text = creditsText(label), address = creditsText(hostOf(url));
    text->x = text->y = address->y = 0;
    address->x = text->textWidth();
    const auto line = makeRef<Box>(address->textWidth(), 1, address->format().colour);
    line->x = address->x;
    line->y = address->textHeight();
    for (Node* part : std::initializer_list<Node*>{text, address, line}) add(part);
    ScreenPadManager::addTouchListener(this, [url](Node*) { URL::go(url); });
}

// The listener is registered under this node's pointer, so it has to go before the node does.
WebLink::~WebLink() { ScreenPadManager::removeTouchListener(this); }
