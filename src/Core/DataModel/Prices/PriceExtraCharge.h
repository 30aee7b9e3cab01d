#pragma once

#include "Core/Support/CurrencyCode.h"

struct RZJSONRoomBlockExtraCharge;

// One charge that comes with a price: a city tax, VAT, service.
struct PriceExtraCharge
{
    // Both with the numbers and names that the server and saved records use.
    enum class PriceMode { Unknown, PerStay, PerPersonPerStay, PerNight, PerPersonPerNight, Percentage };
    enum class Inclusion { Unknown, Included, Excluded, Deposit, Nonmandatory, Conditional };

    QString name;
    QString type;
    PriceMode priceMode = PriceMode::Unknown;
    double baseAmount = 0;  // for one unit of the mode, or the percentage
    double totalAmount = 0; // for the stay
    CurrencyCode currencyCode;
    bool isExcluded = false; // paid on top of the price
    Inclusion inclusion = Inclusion::Unknown;

    PriceExtraCharge() = default;
    explicit PriceExtraCharge(const RZJSONRoomBlockExtraCharge &response);
    static PriceExtraCharge priceExtraChargeFromDictionary(const QVariantMap &saved);
    QVariantMap encodeToDictionary() const;

    static Inclusion inclusionFromString(const QString &name);
    QString inclusionString() const;

    // "excluding city tax €2 per night", "including (10%) VAT"; null when the charge costs nothing or has no name.
    QString localizedDescription(bool hasBracketsAroundPercentage = true) const;
    // The whole in brackets, or empty.
    QString localizedDescriptionInBrackets() const;

    // The total of a percentage depends on the price that it belongs to.
    bool isEqualWithoutConsideringPercentageTotalTo(const PriceExtraCharge &other) const;
    friend bool operator==(const PriceExtraCharge &, const PriceExtraCharge &) = default;
};
