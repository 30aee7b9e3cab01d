/*
 * Turns a price response into ride estimates and boils them down to the values worth showing.
 * parseRideEstimates filters the numbers through rideAmount, so an estimate holds either a
 * plausible amount or none. bestOfRideEstimates then merges the list into one estimate, whose
 * minutes() and formattedPrice() give the display values.
 */
#include "Core/Rides/RideEstimate.h"

#include "Core/Localization/Currencies/PriceText.h"

static std::optional<double> rideAmount(const QVariant &value)
{
    // Text that is no number, negative values, NaN and anything from 1e9 up give no amount. The
    // upper bound also keeps the rounded minutes within an int.
    bool isNumber = false;
    const double amount = value.toDouble(&isNumber);
    constexpr double implausible = 1e9;
    return isNumber && amount >= 0 && amount < implausible ? std::optional(amount) : std::nullopt;
}

std::optional<int> RideEstimate::minutes() const
{
    // Rounds to the nearest minute: 90 seconds give 2, 29 seconds give 0.
    return duration ? std::optional(qRound(*duration / 60)) : std::nullopt;
}

QString RideEstimate::formattedPrice() const
{
    return lowEstimate && !currencyCode.code().isEmpty() ? formatPriceWithDigits(currencyCode, 0, *lowEstimate)
                                                         : QString();
}

std::optional<RideEstimates> parseRideEstimates(const QVariantMap &response)
{
    const QVariant prices = response["prices"];
    if (prices.typeId() != QMetaType::QVariantList)
        return std::nullopt;
    RideEstimates estimates;
    for (const QVariant &price : prices.toList()) {
        const QVariantMap entry = price.toMap();
        // An element that is no map converts to an empty one and is skipped. An entry that merely
        // lacks a price or duration stays, with that value unset.
        if (entry.isEmpty())
            continue;
        estimates.push_back({.productID = entry["product_id"].toString(),
                             .localizedDisplayName = entry["localized_display_name"].toString(),
                             .currencyCode = CurrencyCode(entry["currency_code"].toString()),
                             .lowEstimate = rideAmount(entry["low_estimate"]),
                             .duration = rideAmount(entry["duration"])});
    }
    return estimates;
}

std::optional<RideEstimate> bestOfRideEstimates(const RideEstimates &estimates)
{
    // Price and time are picked independently: rides of 12 in 300 s and 9 in 600 s give 9 and 300
    // s. The product ID and name stay empty, as the result may describe no single ride.
    RideEstimate best;
    for (const RideEstimate &each : estimates) {
        if (each.lowEstimate && (!best.lowEstimate || each.lowEstimate < best.lowEstimate)) {
            best.lowEstimate = each.lowEstimate;
            best.currencyCode = each.currencyCode;
        }
        if (each.duration && (!best.duration || each.duration < best.duration))
            best.duration = each.duration;
    }
    return best.lowEstimate && best.duration ? std::optional(best) : std::nullopt;
}
