#pragma once

#include <compare>
#include <memory>

// Chained comparison: a step runs only if the earlier ones compare equal.
//
//     RZCompare::compare([&] { return a.price() <=> b.price(); }, [&] { return a.name().compare(b.name()) <=> 0; });
struct RZCompare
{
    template <class... Steps>
    static std::partial_ordering compare(const Steps &...steps)
    {
        std::partial_ordering order = std::partial_ordering::equivalent;
        (void)(((order = steps()) != 0) || ...);
        return order;
    }
};

// Two null pointers are equal.
template <class T>
bool objectsEqual(const std::shared_ptr<T> &first, const std::shared_ptr<T> &second)
{
    return first == second || (first && second && *first == *second);
}
