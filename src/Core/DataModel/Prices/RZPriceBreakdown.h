#pragma once

#include "Core/DataModel/Prices/RZCharge.h"

#include <QHash>

#include <vector>

struct RZTotalCharge
{
    std::optional<RZPriceValue> sumIncexcluded;
    std::optional<RZPriceValue> sumTotal;
    std::optional<RZPriceValue> sumIncluded;
    qint64 bonusPoints = 0;

    friend bool operator==(const RZTotalCharge &, const RZTotalCharge &) = default;
};

// The server's price breakdown for the selected rooms, before reserving.
struct RZPriceBreakdown
{
    std::vector<RZCharge> charges;
    std::optional<RZTotalCharge> total;

    friend bool operator==(const RZPriceBreakdown &, const RZPriceBreakdown &) = default;
};

struct RZBlockPrice
{
    std::vector<double> incrementalPrices; // of one room, of two, and so on
    std::vector<RZPriceBreakdown> priceBreakdowns;

    friend bool operator==(const RZBlockPrice &, const RZBlockPrice &) = default;
};

// How the price displays divide the total between today and the stay.
struct RZBookPriceBreakdownOptions
{
    bool showPayAtStayFullPrice = false;
    bool showPayTodayFullPrice = false;
    bool showPayTodayZero = false;

    friend bool operator==(const RZBookPriceBreakdownOptions &, const RZBookPriceBreakdownOptions &) = default;
};

// The breakdown for a whole reservation.
struct RZBookPriceBreakdown : RZPriceBreakdown
{
    QHash<QString, RZBlockPrice> blocks; // by the offer's identifier
    RZBookPriceBreakdownOptions options = {};

    friend bool operator==(const RZBookPriceBreakdown &, const RZBookPriceBreakdown &) = default;
};
