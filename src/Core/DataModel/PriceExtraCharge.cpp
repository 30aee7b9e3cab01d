/*
 * Converts an extra charge between the server's format, a saved dictionary and the object, and
 * compares charges. Saving writes the same keys that the server uses, so that restoring can go
 * through the same constructor.
 */
#include "Core/DataModel/PriceExtraCharge.h"

#include "Core/DataModel/Answers/RZJSONRoomBlockIncrementalPrice.h"
#include "Core/Support/TypedValues.h"

// A name's position is its Inclusion value, so the order must match the enum.
static const QStringList &inclusionNames()
{
    static const QStringList names{"unknown", "included", "excluded", "deposit", "nonmandatory", "conditional"};
    return names;
}

PriceExtraCharge::PriceExtraCharge(const RZJSONRoomBlockExtraCharge &answer)
    : name(answer.name), type(answer.type), priceMode(PriceMode(answer.charge_price_mode)),
      baseAmount(answer.charge_amount), totalAmount(answer.amount), currencyCode(answer.currency),
      isExcluded(answer.excluded), inclusion(inclusionFromString(answer.inclusion))
{
    // An inclusion of "excluded" overrides a response whose own flag says otherwise.
    if (inclusion == Inclusion::Excluded)
        isExcluded = true;
}

// Saved as the server sends it.
PriceExtraCharge PriceExtraCharge::priceExtraChargeFromDictionary(const QVariantMap &saved)
{
    PriceExtraCharge charge(*RZJSONWrapper::fromJSON<RZJSONRoomBlockExtraCharge>(saved));
    // Applied after the constructor, so the saved flag wins over the one derived from the
    // inclusion.
    charge.isExcluded = boolForKey(saved, "excluded");
    return charge;
}

QVariantMap PriceExtraCharge::encodeToDictionary() const
{
    return {{"name", name},
            {"type", type},
            {"charge_price_mode", int(priceMode)},
            {"charge_amount", baseAmount},
            {"amount", totalAmount},
            {"currency", currencyCode.code()},
            {"excluded", isExcluded},
            {"inclusion", inclusionString()}};
}

PriceExtraCharge::Inclusion PriceExtraCharge::inclusionFromString(const QString &name)
{
    // indexOf() gives -1 for a name that isn't listed, which becomes 0, "unknown"; "deposit" gives
    // 3.
    return Inclusion(std::max<qsizetype>(inclusionNames().indexOf(name), 0));
}

QString PriceExtraCharge::inclusionString() const
{
    return inclusionNames().value(int(inclusion));
}

bool PriceExtraCharge::isEqualWithoutConsideringPercentageTotalTo(const PriceExtraCharge &other) const
{
    PriceExtraCharge same = other;
    // Copying the total makes that field equal, so the comparison ignores it for percentages.
    if (priceMode == PriceMode::Percentage)
        same.totalAmount = totalAmount;
    return *this == same;
}
