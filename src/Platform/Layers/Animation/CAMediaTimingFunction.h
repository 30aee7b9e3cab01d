#pragma once

// Maps elapsed time to animation progress: a cubic Bézier curve from (0, 0) to (1, 1).
class CAMediaTimingFunction
{
public:
    constexpr CAMediaTimingFunction(double x1, double y1, double x2, double y2) : x1_(x1), y1_(y1), x2_(x2), y2_(y2) {}

    static constexpr CAMediaTimingFunction linear() { return {0, 0, 1, 1}; }
    static constexpr CAMediaTimingFunction easeIn() { return {0.42, 0, 1, 1}; }
    static constexpr CAMediaTimingFunction easeOut() { return {0, 0, 0.58, 1}; }
    static constexpr CAMediaTimingFunction easeInEaseOut() { return {0.42, 0, 0.58, 1}; }
    // The default timing function.
    static constexpr CAMediaTimingFunction standard() { return {0.25, 0.1, 0.25, 1}; }

    double at(double time) const;

    friend bool operator==(const CAMediaTimingFunction &, const CAMediaTimingFunction &) = default;

private:
    double x1_, y1_, x2_, y2_;
};
