/*
 * Builds lists from ranges by transforming or filtering their elements. The plain transformation
 * and the filter choose the result container from the source type. The plain transformation drops
 * null results, while the caching overload gives a vector with one result per element.
 */
#pragma once

#include <QList>

#include <functional>
#include <ranges>
#include <type_traits>
#include <unordered_map>
#include <vector>

// A QList gives a QList, everything else a vector.
template <class Range, class T>
struct SequenceLike
{
    using type = std::vector<T>;
};
template <class U, class T>
struct SequenceLike<QList<U>, T>
{
    using type = QList<T>;
};

// An optional or a pointer.
template <class T>
concept Nullable = requires(const T &value) {
    bool(value);
    *value;
};

// Transforms each element in order, skipping null results.
template <std::ranges::input_range Range, class Change>
auto mapped(const Range &range, Change change)
{
    using Result = std::remove_cvref_t<std::invoke_result_t<Change &, std::ranges::range_reference_t<const Range>>>;
    // Optionals are unwrapped, so results of type optional<int> fill a list of int; pointers are
    // stored as they are.
    constexpr bool isOptional = requires(Result result) { result.has_value(); };
    const auto take = [](auto &&result) -> decltype(auto) {
        if constexpr (isOptional)
            return *std::forward<decltype(result)>(result);
        else
            return std::forward<decltype(result)>(result);
    };
    using Element = std::remove_cvref_t<decltype(take(std::declval<Result>()))>;
    typename SequenceLike<Range, Element>::type results;
    if constexpr (std::ranges::sized_range<const Range>)
        results.reserve(std::ranges::size(range));
    for (const auto &element : range) {
        Result result = std::invoke(change, element);
        // A plain number can't be dereferenced and isn't Nullable, so a result of 0 is kept.
        if constexpr (Nullable<Result>) {
            if (!result)
                continue;
        }
        results.push_back(take(std::move(result)));
    }
    return results;
}

// The elements that pass the test, in order.
template <std::ranges::input_range Range, class Test>
auto filtered(const Range &range, Test test)
{
    typename SequenceLike<Range, std::ranges::range_value_t<const Range>>::type passing;
    std::ranges::copy_if(range, std::back_inserter(passing), test);
    return passing;
}

// Like mapped(), but reuses results cached in `known`, which afterwards contains only the current elements.
template <std::ranges::input_range Range, class Key, class Result, class Change>
std::vector<Result> mapped(const Range &range, std::unordered_map<Key, Result> &known, Change change)
{
    // With A and B cached and the elements B, C, B, the entry for B is moved over, C is computed
    // and the second B is found in present. That gives three results, and known ends up with B and
    // C.
    std::unordered_map<Key, Result> present;
    std::vector<Result> results;
    for (const auto &element : range) {
        auto result = present.find(element);
        if (result == present.end()) {
            // extract() takes the entry out without copying the result. The key alone decides, so
            // a cached result is reused even if change would now give another.
            if (auto earlier = known.extract(element))
                result = present.insert(std::move(earlier)).position;
            else
                result = present.emplace(element, std::invoke(change, element)).first;
        }
        results.push_back(result->second);
    }
    known = std::move(present);
    return results;
}
