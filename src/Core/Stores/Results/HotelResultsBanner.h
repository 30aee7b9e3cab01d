#pragma once

#include <cstddef>

// Something between the properties of the results: an invitation to sign in for more deals, or a partner's programme.
struct HotelResultsBanner
{
    enum class Kind { Login, BonusProgram };

    Kind kind = Kind::Login;
    size_t position = 0;     // the properties of the list that come before it
    int dealsCount = 0;      // that only signed-in users see
    int discountPercent = 0; // the largest of these deals; 0 when not given

    friend bool operator==(const HotelResultsBanner &, const HotelResultsBanner &) = default;
};
