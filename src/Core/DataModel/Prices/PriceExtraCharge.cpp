/*
 * Reads, saves, compares and describes extra charges such as taxes and fees. The server's response
 * and the saved dictionary share one format, so both pass through the same constructor. For
 * display, localizedDescription() chooses the wording by price mode, and the variant in brackets
 * builds on its result.
 */
#include "Core/DataModel/Prices/PriceExtraCharge.h"

#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlockIncrementalPrice.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/PercentText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

// Inclusion values are used as indexes into this list and found by position, so entries must stay
// in the enum's order.
static const QStringList &inclusionNames()
{
    static const QStringList names{"unknown", "included", "excluded", "deposit", "nonmandatory", "conditional"};
    return names;
}

PriceExtraCharge::PriceExtraCharge(const RZJSONRoomBlockExtraCharge &response)
    : name(response.name), type(response.type), priceMode(PriceMode(response.charge_price_mode)),
      baseAmount(response.charge_amount), totalAmount(response.amount), currencyCode(response.currency),
      isExcluded(response.excluded), inclusion(inclusionFromString(response.inclusion))
{
    // Either source can mark the charge as excluded: the response's flag or its inclusion. An
    // inclusion of "included" doesn't clear the flag.
    if (inclusion == Inclusion::Excluded)
        isExcluded = true;
}

// Saved in the server's format.
PriceExtraCharge PriceExtraCharge::priceExtraChargeFromDictionary(const QVariantMap &saved)
{
    PriceExtraCharge charge(*RZJSONWrapper::fromJSON<RZJSONRoomBlockExtraCharge>(saved));
    // The constructor may have set the flag because of the inclusion; this restores the value that
    // was saved.
    charge.isExcluded = boolForKey(saved, "excluded");
    return charge;
}

QVariantMap PriceExtraCharge::encodeToDictionary() const
{
    // The keys must stay those of the server's response, because restoring parses this map as one.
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
    // A name that isn't listed is found at -1 and raised to 0, so it counts as "unknown".
    return Inclusion(std::max<qsizetype>(inclusionNames().indexOf(name), 0));
}

QString PriceExtraCharge::inclusionString() const
{
    // value() returns an empty string for an index outside the list instead of failing.
    return inclusionNames().value(int(inclusion));
}

static QString baseAmountText(const PriceExtraCharge &charge)
{
    // The experiment decides between two decimals and none.
    const bool hasFraction = trackVariant(tagForDevice("pb_confirmaton_extra_charge_show_fraction")) != 0;
    return bidiEnclose(formatPriceWithDigits(charge.currencyCode, hasFraction ? 2 : 0, charge.baseAmount));
}

QString PriceExtraCharge::localizedDescription(bool hasBracketsAroundPercentage) const
{
    // A charge without an amount or a name has nothing to describe, and
    // localizedDescriptionInBrackets() relies on the empty result. The experiment for decimals
    // isn't evaluated then.
    if (baseAmount == 0 || name.isEmpty())
        return {};
    const QString word = translatedStringForTag(isExcluded ? "excluding"_tag : "including"_tag);
    const auto amountPer = [&](TranslationTag unit) {
        const QString amount =
            translatedStringForTag("amount_per_unit", baseAmountText(*this), translatedStringForTag(unit));
        return localizedExtraChargesText(word, name, amount, {});
    };
    // A lambda, so that each case can return its text and still pass through the removal of extra
    // spaces at the end.
    const auto described = [&] {
        switch (priceMode) {
        case PriceMode::PerStay: return amountPer("description_per_stay"_tag);
        case PriceMode::PerPersonPerStay: return amountPer("description_per_person_per_stay"_tag);
        case PriceMode::PerNight: return amountPer("description_per_night"_tag);
        case PriceMode::PerPersonPerNight: return amountPer("description_per_person_per_night"_tag);
        // Here baseAmount is a rate rather than a sum of money, so 10 is shown as ten percent,
        // without a currency. The name follows the rate, whereas the other modes put it before the
        // amount.
        case PriceMode::Percentage: {
            const QString rate = percentText(baseAmount, 2);
            return localizedExtraChargesText(word, {}, hasBracketsAroundPercentage ? '(' + rate + ')' : rate, name);
        }
        case PriceMode::Unknown: break;
        }
        // Reached for an unknown mode, or a server value that has no case above. The text then
        // names the charge but leaves out the amount, as its unit isn't known.
        return localizedExtraChargesText(word, {}, name, {});
    };
    // Omitted values leave extra spaces.
    return described().split(u' ', Qt::SkipEmptyParts).join(u' ');
}

QString PriceExtraCharge::localizedDescriptionInBrackets() const
{
    const QString description = localizedDescription(false);
    // The rate goes without brackets of its own, which would otherwise be nested in the outer
    // ones. An empty description stays empty instead of becoming "()".
    return description.isEmpty() ? QString() : '(' + description + ')';
}

bool PriceExtraCharge::isEqualWithoutConsideringPercentageTotalTo(const PriceExtraCharge &other) const
{
    PriceExtraCharge same = other;
    // Two charges of 10 percent with totals of 12 and 15 are equal here if the rest matches; with
    // a price per night, the same totals make them differ.
    if (priceMode == PriceMode::Percentage)
        same.totalAmount = totalAmount;
    return *this == same;
}
