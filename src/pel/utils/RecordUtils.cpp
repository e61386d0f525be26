/*
 * Turns loosely typed JSON values into typed fields, and lines of text into a JSON object. The
 * whole-number overloads build on the one for double: a value becomes a double first and is then
 * cut. A field is written only once the whole value fits, and the answer false is what makes
 * setValueByObject report a key as left out.
 */
#include "pel/utils/RecordUtils.h"
#include "pel/utils/split.h"
#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

bool RecordUtils::read(const Object& value, bool& field)
{
    // Only a number equal to 1 is true, so 2 gives false. Text other than "true" and "1" gives
    // false as well, but still counts as read.
    if (value.is_boolean()) field = value;
    else if (value.is_number()) field = value == 1;
    else if (value.is_string()) field = value == "true" || value == "1";
    else return false;
    return true;
}

bool RecordUtils::read(const Object& value, double& field)
{
    if (value.is_number()) field = value;
    else if (value.is_boolean()) field = value ? 1 : 0;
    else if (value.is_string()) {
        const auto& text = value.get_ref<const std::string&>();
        double number;
        const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
        // The number must use up the whole text, so "12px" fails. "inf" and "nan" get through
        // from_chars and are refused by isfinite.
        if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(number)) return false;
        field = number;
    } else return false;
    return true;
}

namespace {
/// Whole numbers are cut toward zero.
template <class Whole> bool cut(double number, Whole& field)
{
    // Cutting comes before the range test: -0.5 becomes zero and fits an unsigned, -1 does not.
    // The test must precede the conversion, which is undefined for numbers out of range.
    number = std::trunc(number);
    if (number < std::numeric_limits<Whole>::min() || number > std::numeric_limits<Whole>::max()) return false;
    field = Whole(number);
    return true;
}
}

bool RecordUtils::read(const Object& value, int& field)
{
    double number;
    return read(value, number) && cut(number, field);
}

bool RecordUtils::read(const Object& value, unsigned& field)
{
    double number;
    return read(value, number) && cut(number, field);
}

bool RecordUtils::read(const Object& value, std::string& field)
{
    if (value.is_string()) field = value;
    else if (value.is_number() || value.is_boolean()) field = value.dump();
    else return false;
    return true;
}

bool RecordUtils::read(const Object& value, std::vector<unsigned>& field)
{
    if (!value.is_array()) return false;
    // Filled aside and moved in at the end, so that one bad element leaves the field untouched.
    std::vector<unsigned> numbers(value.size());
    for (size_t i = 0; i < numbers.size(); ++i)
        if (!read(value[i], numbers[i])) return false;
    field = std::move(numbers);
    return true;
}

int RecordUtils::getObjLength(const Object& object)
{
    static const Object silent[]{nullptr, false, 0, ""};
    const auto speaks = [](auto& value) { return std::ranges::find(silent, value) == std::end(silent); };
    return int(std::count_if(object.begin(), object.end(), speaks));
}

RecordUtils::Object RecordUtils::readTextVariables(const std::string& text)
{
    std::string lines = text;
    std::erase(lines, '\r');
    Object variables = Object::object();
    for (const auto& line : split(lines, '\n')) {
        if (line.starts_with("//")) continue;
        const auto parts = split(line, '=');
        // A line without "=" becomes a key with null, and a repeated name keeps its last value.
        variables[parts[0]] = parts.size() > 1 ? Object(parts[1]) : Object();
    }
    return variables;
}
