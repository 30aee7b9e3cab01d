#pragma once

#include <compare>
#include <memory>

// An order in several steps: each is asked only when those before it find no difference.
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

// Two absent objects are equal too.
template <class T>
bool objectsEqual(const std::shared_ptr<T> &first, const std::shared_ptr<T> &second)
{
    return first == second || (first && second && *first == *second);
}
