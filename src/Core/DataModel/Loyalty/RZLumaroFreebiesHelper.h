#pragma once

class Hotel;

// What the loyalty programme gives for free is there for members who are signed in.
struct RZLumaroFreebiesHelper
{
    static bool eligible();
    static bool freebiesAvailableForHotel(const Hotel &hotel);
};
