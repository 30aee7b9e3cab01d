#include "Core/DataModel/Prices/PriceExtraCharge.h"

#include "Core/DataModel/Answers/Rooms/RZJSONRoomBlockIncrementalPrice.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/PriceText.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <QLocale>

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
    if (inclusion == Inclusion::Excluded)
        isExcluded = true;
}

// Saved as the server sends it.
PriceExtraCharge PriceExtraCharge::priceExtraChargeFromDictionary(const QVariantMap &saved)
{
    PriceExtraCharge charge(*RZJSONWrapper::fromJSON<RZJSONRoomBlockExtraCharge>(saved));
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
    return Inclusion(std::max<qsizetype>(inclusionNames().indexOf(name), 0));
}

QString PriceExtraCharge::inclusionString() const
{
    return inclusionNames().value(int(inclusion));
}

static QString baseAmountText(const PriceExtraCharge &charge)
{
    const bool hasFraction = trackVariant(tagForDevice("pb_confirmaton_extra_charge_show_fraction")) != 0;
    return formatPriceWithDigits(charge.currencyCode, hasFraction ? 2 : 0, charge.baseAmount);
}

static QString percentageText(double percentage)
{
    const double rounded = std::round(percentage * 100) / 100;
    return QLocale(currentLanguageLocale()).toString(rounded, 'f', QLocale::FloatingPointShortest) + '%';
}

QString PriceExtraCharge::localizedDescription(bool hasBracketsAroundPercentage) const
{
    if (baseAmount == 0 || name.isEmpty())
        return {};
    const QString word = translatedStringForTag(isExcluded ? "excluding"_tag : "including"_tag);
    const auto amountPer = [&](TranslationTag unit) {
        return localizedExtraChargesText(word, name, baseAmountText(*this), translatedStringForTag(unit));
    };
    const auto described = [&] {
        switch (priceMode) {
        case PriceMode::PerStay: return amountPer("description_per_stay"_tag);
        case PriceMode::PerPersonPerStay: return amountPer("description_per_person_per_stay"_tag);
        case PriceMode::PerNight: return amountPer("description_per_night"_tag);
        case PriceMode::PerPersonPerNight: return amountPer("description_per_person_per_night"_tag);
        case PriceMode::Percentage: {
            const QString rate = percentageText(baseAmount);
            return localizedExtraChargesText(word, {}, hasBracketsAroundPercentage ? '(' + rate + ')' : rate, name);
        }
        case PriceMode::Unknown: break;
        }
        return localizedExtraChargesText(word, {}, name, {});
    };
    // Values that are left out leave blanks behind.
    return described().simplified();
}

QString PriceExtraCharge::localizedDescriptionInBrackets() const
{
    const QString description = localizedDescription(false);
    return description.isEmpty() ? QString() : '(' + description + ')';
}

bool PriceExtraCharge::isEqualWithoutConsideringPercentageTotalTo(const PriceExtraCharge &other) const
{
    PriceExtraCharge same = other;
    if (priceMode == PriceMode::Percentage)
        same.totalAmount = totalAmount;
    return *this == same;
}
