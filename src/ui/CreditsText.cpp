/*
 * Turns credits with "<br/>" marks into a placed yellow text field.
 */
#include "ui/CreditsText.h"
#include "ui/UIUtils.h"

Ref<TextField> creditsText(std::string credits)
{
    constexpr std::string_view END = "<br/>";
    // Drops one closing mark, so "a<br/>b<br/>" becomes two lines without an empty third.
    if (credits.ends_with(END)) credits.resize(credits.size() - END.size());
    for (size_t at; (at = credits.find(END)) != std::string::npos;) credits.replace(at, END.size(), "\n");
    auto field = makeRef<TextField>(credits);
    UIUtils::formatText(field, {.font = "微软雅黑", .size = 20, .colour = 0xffff00, .leading = 15});
    field->x = 50;
    field->y = 30;
    return field;
}
