/*
 * Finds the known name nearest to a mistyped one by edit distance, and words the error message
 * with it.
 */
#include "platform/core/Nearest.h"
#include <algorithm>
#include <numeric>
#include <stdexcept>

/// How many letters have to be added, dropped or changed.
static size_t edits(std::string_view from, std::string_view to)
{
    // One row of the distance table suffices: row[i] is the cost of reaching the first i bytes of
    // `to`. Bytes are compared, so one Chinese character can cost three.
    std::vector<size_t> row(to.size() + 1);
    std::iota(row.begin(), row.end(), 0);
    for (const char letter : from) {
        size_t diagonal = row[0]++;
        for (size_t i = 1; i < row.size(); ++i) {
            const size_t changed = diagonal + (letter != to[i - 1]);
            diagonal = row[i];
            row[i] = std::min({changed, row[i] + 1, row[i - 1] + 1});
        }
    }
    return row.back();
}

std::string didYouMean(std::string_view name, const std::vector<std::string>& known)
{
    const auto nearest = std::ranges::min_element(known, {}, [&](const std::string& other) { return edits(name, other); });
    // For "kut" the limit is 3 / 2 + 1 = 2, and "cut" is 1 away.
    if (nearest == known.end() || edits(name, *nearest) > name.size() / 2 + 1) return "";
    return "; did you mean \"" + *nearest + "\"?";
}

void refuseName(std::string_view kind, std::string_view name, const std::vector<std::string>& known)
{
    throw std::runtime_error("there is no " + std::string(kind) + " \"" + std::string(name) + '"' + didYouMean(name, known));
}
