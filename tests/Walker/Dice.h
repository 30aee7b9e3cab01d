#pragma once

#include <iterator>
#include <random>

// A walk's only source of randomness, so that its seed repeats it.
class Dice
{
public:
    explicit Dice(unsigned seed) : engine_(seed) {}

    size_t below(size_t limit) { return engine_() % limit; }
    bool chance(size_t percent) { return below(100) < percent; }
    template <class List>
    auto oneOf(const List &list)
    {
        return *std::next(std::begin(list), std::ptrdiff_t(below(size_t(std::size(list)))));
    }

private:
    std::mt19937 engine_;
};
