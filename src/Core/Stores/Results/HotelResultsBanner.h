#pragma once

#include <QtGlobal>

#include <set>

// A banner in the results list: a sign-in prompt for more deals, or a partner programme.
struct HotelResultsBanner
{
    enum class Kind { Login, BonusProgram };

    Kind kind = Kind::Login;
    size_t position = 0;                   // number of properties before it
    int dealsCount = 0;                    // that only signed-in users see
    std::set<qint64> hotelsWithDeals = {}; // by ID; empty if the server doesn't name them
    int discountPercent = 0;               // the largest of these deals; 0 when not given

    friend bool operator==(const HotelResultsBanner &, const HotelResultsBanner &) = default;
};
