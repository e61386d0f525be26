#pragma once
#include "platform/display/Container.h"
#include <string>

/// A line of the credits that leads to a website: a tap opens it in the browser.
class WebLink : public Container {
public:
    WebLink(const std::string& label, const std::string& url);

private:
    ~WebLink() override;
};
