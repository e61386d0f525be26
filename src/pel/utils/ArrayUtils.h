/*
 * Searches, filters and edits vectors by whole value or by one key of the elements. Keys are
 * applied through `std::invoke` or as range projections, so a member pointer and a function both
 * work. Some helpers change the vector they are given, others return copies of the elements and
 * leave the source alone.
 */
#pragma once
#include <algorithm>
#include <functional>
#include <map>
#include <string>
#include <vector>

/// Lists. A key is a field of the elements, such as `&FighterVO::id`.
class ArrayUtils {
public:
    /// Leaves the first of each value.
    template <class T> static void array_deleteSames(std::vector<T>& array)
    {
        std::vector<T> once;
        // Keeps the order of first appearance: 3, 1, 3, 2, 1 becomes 3, 1, 2. Elements need only
        // ==, but each is compared with all that were kept, which is slow for long lists.
        for (const auto& item : array) array_push_notHas(once, item);
        array = std::move(once);
    }
    /// Null when there is none.
    template <class T, class Key, class Value>
    static T* array_findOneByPortal(std::vector<T>& array, Key matchKey, const Value& matchValue)
    {
        const auto found = std::ranges::find(array, matchValue, matchKey);
        // Points into the vector itself, so changes reach the element, and the pointer is void
        // once the vector grows or is rearranged.
        return found == array.end() ? nullptr : &*found;
    }
    template <class T, class Key, class Value>
    static std::vector<T> array_findAllByPortal(const std::vector<T>& array, Key matchKey, const Value& matchValue)
    {
        std::vector<T> found;
        // The key is the projection, so the test sees the field and not the element, while whole
        // elements are copied.
        std::ranges::copy_if(array, std::back_inserter(found), [&](const Value& value) { return value == matchValue; }, matchKey);
        return found;
    }
    template <class T, class Key, class Value>
    static void array_removeByPortal(std::vector<T>& array, Key matchKey, const Value& matchValue)
    {
        std::erase_if(array, [&](const T& item) { return std::invoke(matchKey, item) == matchValue; });
    }
    /// The elements by their value.
    template <class T, class Key> static auto array_groupByPortal(const std::vector<T>& array, Key key)
    {
        // The key type is stripped of const and reference, since a member pointer yields a
        // reference, which a map cannot store. The values need an order, and the groups come out
        // sorted by it.
        std::map<std::remove_cvref_t<std::invoke_result_t<Key, const T&>>, std::vector<T>> groups;
        for (const auto& item : array) groups[std::invoke(key, item)].push_back(item);
        return groups;
    }
    /// Those whose value others have too, group by group.
    template <class T, class Key> static std::vector<T> array_getSamePortalItems(const std::vector<T>& array, Key key)
    {
        std::vector<T> same;
        // Groups follow the order of their values, and elements keep their order within a group:
        // keys 2, 1, 3, 2, 1 give 1, 1, 2, 2.
        for (const auto& [value, items] : array_groupByPortal(array, key))
            if (items.size() > 1) same.insert(same.end(), items.begin(), items.end());
        return same;
    }

    template <class T> static bool array_hasItem(const std::vector<T>& array, const T& item)
    {
        return std::ranges::find(array, item) != array.end();
    }
    template <class T> static int array_countItem(const std::vector<T>& array, const T& item)
    {
        return int(std::ranges::count(array, item));
    }
    /// False when it was there already.
    template <class T> static bool array_push_notHas(std::vector<T>& array, const T& item)
    {
        if (array_hasItem(array, item)) return false;
        array.push_back(item);
        return true;
    }
    /// An index beyond the end leaves empty places before it.
    template <class T> static void array_pushAt(std::vector<T>& array, const std::vector<T>& items, size_t index)
    {
        // With 2 elements and index 5, places 2 to 4 are filled with `T()` and the items start at
        // 5. Without this the insertion point would lie beyond the end.
        if (index > array.size()) array.resize(index);
        array.insert(array.begin() + index, items.begin(), items.end());
    }
    template <class T> static void array_pushAt(std::vector<T>& array, const T& item, size_t index)
    {
        // The item is copied before the array grows, so it may itself be an element of that array.
        array_pushAt(array, std::vector<T>{item}, index);
    }
    /// Takes away the first one.
    template <class T> static void array_removeItem(std::vector<T>& array, const T& item)
    {
        // The check is needed because erasing at `end()` is undefined.
        if (const auto found = std::ranges::find(array, item); found != array.end()) array.erase(found);
    }
    /// The same without its empty places.
    template <class T> static std::vector<T> array_fixID(std::vector<T> array)
    {
        // Empty means equal to `T()`, so a list of numbers loses its zeros: 4, 0, 7 becomes 4, 7.
        // The list came in by value, and the caller's own stays as it was.
        std::erase(array, T());
        return array;
    }
};
