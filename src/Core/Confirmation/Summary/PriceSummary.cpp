/*
 * Computes the texts of a price summary, from the room lines to the total and a note about the
 * currency. The constructor walks over the offers, asks roomPriceLine for a cancelled and a held
 * line each, and appends the add-ons; cancellation fees follow after the last offer. Room amounts
 * come from priceOfRoomAtIndex, and sharedChargeTexts reduces the charges to those found in every
 * offer.
 */
#include "Core/Confirmation/Summary/PriceSummary.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Rooms/CalculationPriceText.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/TranslatedStrings.h"

// The prices are running totals, so a room's own price is the difference from the entry before.
// With totals of 100, 190 and 270, index 0 gives 100 and index 1 gives 90. An index past the end
// gives no price.
std::optional<double> priceOfRoomAtIndex(const RZRoomBlock &offer, size_t index)
{
    const std::vector<Price> &prices = offer.incrementalPrice;
    if (index >= prices.size())
        return std::nullopt;
    return prices[index].amount - (index > 0 ? prices[index - 1].amount : 0);
}

QStringList chargeTextsInBrackets(const std::vector<PriceExtraCharge> &charges)
{
    QStringList texts;
    for (const PriceExtraCharge &charge : charges)
        texts << charge.localizedDescriptionInBrackets();
    // A null string equals an empty one, so this removes both kinds.
    texts.removeAll(QString());
    return texts;
}

static std::optional<PriceSummary::RoomLine> roomPriceLine(const RZCompletedResvana &resvana, const RZRoomBlock &offer,
                                                           bool isCancelled)
{
    const auto instances = resvana.bookedRoomInstancesForRoom(offer);
    int count = 0;
    std::optional<double> amount = 0;
    for (size_t index = 0; index < instances.size(); ++index) {
        if (instances[index].cancelled != isCancelled)
            continue;
        ++count;
        const auto price = priceOfRoomAtIndex(offer, index);
        // One unknown price makes the whole amount unknown for good, as a partial sum would pass
        // for the full price.
        amount = amount && price ? std::optional(*amount + *price) : std::nullopt;
    }
    if (count == 0)
        return std::nullopt;

    const QString title = QString::number(count) + "x " + offer.name;
    return PriceSummary::RoomLine{
        .title = isCancelled ? translatedStringForTag("cancelled") + ' ' + title : title,
        .price = amount ? formatPriceWithDigits(offer.currencyCode, 0, *amount) : QString(),
        .isCancelled = isCancelled,
    };
}

// The formula in brackets is guests x nights x unit price. The total is the add-on's own value and
// isn't calculated from these factors.
static PriceSummary::AddonLine addonPriceLine(const BookedRoomAddon &addon)
{
    const QStringList factors = {
        pluralizedStringForTag("ios_num_guests", addon.persons),
        pluralizedStringForTag("ios_x_nights_w_plurals", addon.nrNights),
        calculationPriceText(addon.currencyCode, addon.pricePerUnit),
    };
    return {addon.name, '(' + factors.join(" x ") + ')', calculationPriceText(addon.currencyCode, addon.totalPrice)};
}

// Three rooms with one cancelled give 2, three cancelled rooms give 3, and no rooms give 0.
int roomsWithCharges(const RZCompletedResvana &resvana)
{
    int all = 0, held = 0;
    for (const auto &offer : resvana.roomBlocks()) {
        for (const BookedRoomInstance &instance : resvana.bookedRoomInstancesForRoom(*offer)) {
            ++all;
            held += !instance.cancelled;
        }
    }
    return held > 0 ? held : all;
}

// The rates of an offer are those of one room; the summary is of all.
static QStringList sharedChargeTexts(const RZCompletedResvana &resvana)
{
    using enum PriceExtraCharge::PriceMode;
    // At least 1, so that rates aren't multiplied by zero when no room is listed.
    const int rooms = std::max(roomsWithCharges(resvana), 1);
    // Unset means that no offer has been seen yet, which differs from an empty list. The first
    // offer provides the texts and later ones can only remove some, so an offer without prices
    // leaves none.
    std::optional<QStringList> shared;
    for (const auto &offer : resvana.roomBlocks()) {
        // A copy, because the amounts are changed below and the offer must keep its rates.
        std::vector<PriceExtraCharge> charges;
        if (!offer->incrementalPrice.empty())
            charges = offer->incrementalPrice.front().extraCharges;
        for (PriceExtraCharge &charge : charges) {
            // Only fixed amounts grow with the number of rooms: 5 per night becomes 10 for two
            // rooms. Other modes keep their amount.
            if (charge.priceMode == PerStay || charge.priceMode == PerNight)
                charge.baseAmount *= rooms;
        }
        const QStringList own = chargeTextsInBrackets(charges);
        if (shared)
            shared->removeIf([&](const QString &text) { return !own.contains(text); });
        else
            shared = own;
    }
    return shared.value_or(QStringList());
}

// A reservation that is cancelled as a whole lists no charges. The hotel must be set, as its
// currency is used for the fees and the total.
PriceSummary::PriceSummary(const RZCompletedResvana &resvana)
    : charges(resvana.cancelled ? QStringList() : sharedChargeTexts(resvana))
{
    for (const auto &offer : resvana.roomBlocks()) {
        for (const bool isCancelled : {true, false}) {
            if (const auto line = roomPriceLine(resvana, *offer, isCancelled))
                rooms.push_back(*line);
        }
        std::ranges::transform(offer->bookedRoomAddons, std::back_inserter(addons), addonPriceLine);
    }

    const CurrencyCode &currency = resvana.hotel->currencyCode;
    if (const double fees = chargedCancellationFees(resvana); fees > 0)
        addons.push_back({translatedStringForTag("cancellation_fee"), {}, formatPriceWithDigits(currency, 0, fees)});
    total = localizedTotalPrice(bidiEnclose(formatPriceWithConversion(currency, totalPrice(resvana))));
    const CurrencyManager &user = *CurrencyManager::instance();
    // No note if the user has chosen no currency, follows the property's, or has picked the same
    // one.
    if (user.currency() && !user.useHotelCurrency() && user.currency() != currency)
        currencyNote = '(' + translatedStringForTag("currency_payment") + ')';
}
