#pragma once
#include "platform/core/Random.h"
#include <algorithm>
#include <cstdint>
#include <functional>
#include <iterator>
#include <numeric>
#include <optional>
#include <stdexcept>
#include <vector>

/// Random choices, for looks and sounds: what decides a fight draws from `fightRandom`.
class PelRandom {
public:
    /// One element, each as likely as the others. The list must not be empty.
    template <class List> static auto& getRandomInArray(List& list) { return list[below(std::size(list))]; }
    /// The same out of a list that may be empty, and, if asked to, taken out of it.
    template <class T> static std::optional<T> getRandomInArray(std::vector<T>& list, bool deleteSelect)
    {
        if (list.empty()) return {};
        const auto place = list.begin() + below(list.size());
        std::optional<T> chosen = *place;
        if (deleteSelect) list.erase(place);
        return chosen;
    }
    /// So many elements; each at most once, unless `repeat` is set.
    template <class T> static std::vector<T> getRandomSomeInArray(std::vector<T> list, int amount, bool repeat = false)
    {
        std::vector<T> some;
        while (amount-- > 0 && !list.empty()) some.push_back(*getRandomInArray(list, !repeat));
        return some;
    }
    template <class T, class... Others> static T getRandomOne(const T& first, const Others&... others)
    {
        const T values[]{first, others...};
        return getRandomInArray(values);
    }
    template <class T> static void arraySortRandom(std::vector<T>& list)
    {
        for (size_t left = list.size(); left > 1; --left) std::swap(list[left - 1], list[below(left)]);
    }

    /// One element by its weight, a field of whole numbers. Sorts the list. Throws std::runtime_error when all weigh nothing.
    template <class List, class Weight> static auto& getRandomByRate(List& list, Weight weight)
    {
        std::ranges::sort(list, {}, weight);
        double total = 0;
        for (const auto& item : list) total += std::invoke(weight, item);
        double left = showRandom().next() * total;
        for (auto& item : list)
            if (total >= 1 && (left -= std::invoke(weight, item)) < 0) return item;
        throw std::runtime_error("无法按机率选择，请检查数据");
    }
    /// One of the elements with the lowest threshold that a number up to `randMx` does not pass. Sorts the list.
    template <class T, class Threshold>
    static std::optional<T> getRandomByRateLite(std::vector<T>& list, Threshold threshold, double randMx = 1)
    {
        std::ranges::sort(list, {}, threshold);
        const auto first = std::ranges::lower_bound(list, showRandom().next() * randMx, {}, threshold);
        if (first == list.end()) return {};
        const auto last = std::ranges::upper_bound(first, list.end(), std::invoke(threshold, *first), {}, threshold);
        return first[below(last - first)];
    }

    static double between(double a, double b) { return std::min(a, b) + showRandom().next() * std::abs(b - a); }
    /// All whole numbers from `from` up to, but without, `to`, in random order.
    static std::vector<int> getRandomInts(int from, int to)
    {
        std::vector<int> numbers(std::max(0, to - from));
        std::iota(numbers.begin(), numbers.end(), from);
        arraySortRandom(numbers);
        return numbers;
    }
    static uint32_t getRandomColor(uint32_t from = 0, uint32_t to = 0xffffff)
    {
        return from + uint32_t((double(to) - from) * showRandom().next());
    }

private:
    static size_t below(size_t count) { return size_t(showRandom().next() * double(count)); }
};
