#pragma once

class Hotel;

// Loyalty perks are available to signed-in members.
struct RZLumaroFreebiesHelper
{
    static bool eligible();
    static bool freebiesAvailableForHotel(const Hotel &hotel);
    static bool checkStrikethroughRatesAvailable();
};
