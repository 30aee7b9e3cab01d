#pragma once

// Parts of the loyalty programme that aren't offered. The component catalogue and tests turn them on.
struct LoyaltySwitches
{
    bool strikethroughRates = false;   // members also see the price for others, struck through
    bool aspiringLumaroBanner = false; // the tablet's results tell users how close membership is

    static LoyaltySwitches &current();
};
