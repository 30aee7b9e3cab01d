#pragma once

#include <QString>

class RZCompletedResvana;

// What the list shows beside a reservation's name.
struct PriceOrStatus
{
    struct Line
    {
        QString text;
        bool isStatus = false;
    };

    Line main;
    Line secondary = {}; // empty unless the main line is the price in the user's currency
};

PriceOrStatus priceOrStatusForResvana(const RZCompletedResvana &resvana);
