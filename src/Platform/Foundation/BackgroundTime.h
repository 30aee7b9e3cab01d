#pragma once

#include "Platform/Foundation/Singletons.h"

#include <limits>

// How many seconds the system lets the application work in the background. A desktop sets no limit; tests can.
class BackgroundTime
{
public:
    static double remaining() { return seconds(); }
    static void setRemaining(double remaining) { seconds() = remaining; }

private:
    static double &seconds()
    {
        return Singletons::get<Singletons::Lifetime::Device>([] { return std::numeric_limits<double>::infinity(); });
    }
};
