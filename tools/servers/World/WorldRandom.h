#pragma once

#include <QtGlobal>

#include <cmath>

// A seeded random number generator that gives the same sequence on every machine.
class WorldRandom
{
public:
    explicit WorldRandom(quint64 seed) : state_(seed) {}

    // Derives a seed from a salt, such as a city's property or a property's night.
    static constexpr quint64 seed(quint64 seed, quint64 salt) { return mixed(seed ^ mixed(salt + 0x9e3779b97f4a7c15)); }

    quint64 roll() { return mixed(state_ += 0x9e3779b97f4a7c15); }
    double fraction() { return double(roll() >> 11) * 0x1p-53; }
    double between(double low, double high) { return low + (high - low) * fraction(); }
    int below(int count) { return int(fraction() * count); }
    bool chance(double probability) { return fraction() < probability; }
    // Around 0, mostly between -1 and 1.
    double spread() { return (fraction() + fraction() + fraction() - 1.5) * 1.2; }
    template <class Items>
    const auto &of(const Items &items)
    {
        return items[below(int(std::size(items)))];
    }

private:
    static constexpr quint64 mixed(quint64 value)
    {
        value = (value ^ (value >> 30)) * 0xbf58476d1ce4e5b9;
        value = (value ^ (value >> 27)) * 0x94d049bb133111eb;
        return value ^ (value >> 31);
    }

    quint64 state_;
};
