#pragma once

class Hotel;

// Loyalty perks are available to signed-in members.
struct RZLumaroFreebiesHelper
{
    static bool eligible();
    static bool freebiesAvailableForHotel(const Hotel &hotel);

    // Room cells never show members a struck-through rate; they can always request their freebies.
    static constexpr bool checkStrikethroughRatesAvailable() { return false; }
    static constexpr bool checkSpecialRequestsAvailable() { return true; }
};
