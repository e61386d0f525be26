/*
 * Limits and compares numbers and rectangles, and writes numbers as text. Decimals are cut in the
 * written form, which `num_decimal`, `num_toPersent` and `addZeroBeforNumber` share through
 * `textOf`.
 */
#include "pel/utils/NumberUtils.h"
#include <charconv>

void NumberUtils::point_fixRange(Point& p, const Rect& range)
{
    p = {num_fixRange(p.x, {range.x, range.width}), num_fixRange(p.y, {range.y, range.height})};
}

bool NumberUtils::math_is_between(double num, double num1, double num2)
{
    const auto [low, high] = std::minmax(num1, num2);
    return low <= num && num <= high;
}

std::optional<Rect> NumberUtils::rect_is_hit(Rect& rectA, Rect& rectB)
{
    for (Rect* rect : {&rectA, &rectB}) {
        // The same area with a positive size: x 10 and width -4 become x 6 and width 4.
        if (rect->width < 0) *rect = {rect->right(), rect->y, -rect->width, rect->height};
        if (rect->height < 0) *rect = {rect->x, rect->bottom(), rect->width, -rect->height};
    }
    const Rect common = rectA.intersection(rectB);
    return common.empty() ? std::nullopt : std::optional(common);
}

namespace {
/// As short as it can be.
std::string textOf(double number)
{
    // Fixed notation has no exponent, and the largest double takes 309 digits, so the buffer has
    // to be this long.
    char digits[400];
    return {digits, std::to_chars(digits, std::end(digits), number, std::chars_format::fixed).ptr};
}
}

double NumberUtils::num_decimal(double num, int decimal)
{
    std::string text = textOf(num);
    // Cuts and does not round: 2.79 with one decimal gives 2.7, and -2.79 gives -2.7. With 0
    // decimals the point stays at the end, which `strtod` accepts.
    if (const size_t point = text.find('.'); point != std::string::npos) text.resize(std::min(text.size(), point + 1 + decimal));
    return std::strtod(text.c_str(), nullptr);
}

std::string NumberUtils::num_toPersent(double v, int decimal)
{
    const double hundredths = v * 1000 / 10;
    return textOf(decimal < 0 ? hundredths : num_decimal(hundredths, decimal)) + "%";
}

std::string NumberUtils::addZeroBeforNumber(double n, int bit)
{
    const std::string text = textOf(n);
    // Without a point `find` gives npos, and the whole length counts. 7.5 becomes "07.5"; a minus
    // sign counts as a character.
    const int written = int(std::min(text.find('.'), text.size()));
    return std::string(std::max(0, bit - written), '0') + text;
}

std::string NumberUtils::number2CN(int n)
{
    static constexpr const char* digits[]{"零", "一", "二", "三", "四", "五", "六", "七", "八", "九"};
    static constexpr std::pair<int, const char*> places[]{{10000, "万"}, {1000, "千"}, {100, "百"}, {10, "十"}, {1, ""}};
    std::string text;
    bool gap = false;
    for (const auto& [value, word] : places) {
        const int digit = n / value % 10;
        if (digit != 0) {
            // Zeros in a row are written once, and only when another digit follows: 10005 is 一万零五,
            // but 200 is 二百.
            if (gap) text += digits[0];
            // A leading ten goes without its one: 12 is 十二, while 112 is 一百一十二.
            if (value != 10 || digit != 1 || !text.empty()) text += digits[digit];
            text += word;
        }
        gap = digit == 0 && !text.empty();
    }
    return text.empty() ? digits[0] : text;
}
