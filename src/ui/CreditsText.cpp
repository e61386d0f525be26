#include "ui/CreditsText.h"
#include "ui/UIUtils.h"

Ref<Container> creditsText(std::string credits)
{
    constexpr std::string_view END = "<br/>";
    for (size_t at; (at = credits.find(END)) != std::string::npos;) credits.replace(at, END.size(), "\n");
    auto field = makeRef<TextField>(credits);
    UIUtils::formatText(field, {.font = "微软雅黑", .size = 20, .colour = 0xffff00, .leading = 15});
    field->x = 50;
    field->y = 30;
    auto display = makeRef<Container>();
    display->add(field);
    return display;
}
