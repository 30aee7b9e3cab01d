#pragma once

#include "Core/DataModel/Prices/Price.h"

#include <optional>

// What one kind of ride would cost.
struct RideEstimate
{
    QString productID, localizedDisplayName;
    CurrencyCode currencyCode;
    std::optional<double> lowEstimate; // none for a metered taxi
    std::optional<double> duration;    // seconds

    std::optional<int> minutes() const;
    // Empty without an amount or a currency.
    QString formattedPrice() const;
};

using RideEstimates = std::vector<RideEstimate>;

// Nullopt if the response has no "prices".
std::optional<RideEstimates> parseRideEstimates(const QVariantMap &response);
// The lowest price and the shortest time, which may belong to different rides. Nullopt if either is unknown.
std::optional<RideEstimate> bestOfRideEstimates(const RideEstimates &estimates);
