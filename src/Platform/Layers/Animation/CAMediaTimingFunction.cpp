/*
 * Finds the curve parameter at which x equals the time, then returns y at that parameter.
 */
#include "Platform/Layers/Animation/CAMediaTimingFunction.h"

#include <algorithm>
#include <cmath>

// One coordinate of the curve; the end points 0 and 1 are built into the polynomial.
static double onCurve(double first, double second, double t)
{
    return ((1 - 3 * second + 3 * first) * t + (3 * second - 6 * first)) * t * t + 3 * first * t;
}

double CAMediaTimingFunction::at(double time) const
{
    if (*this == linear() || time <= 0 || time >= 1)
        return std::clamp(time, 0.0, 1.0);
    // x is monotonic, so bisection always finds the parameter.
    double low = 0, high = 1, t = time;
    for (int step = 0; step < 24; ++step) {
        const double x = onCurve(x1_, x2_, t);
        if (std::abs(x - time) < 1e-6)
            break;
        (x < time ? low : high) = t;
        t = (low + high) / 2;
    }
    // y isn't clamped, so control values outside 0 to 1 can overshoot.
    return onCurve(y1_, y2_, t);
}
