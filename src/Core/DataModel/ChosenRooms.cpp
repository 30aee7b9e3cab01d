/*
 * Answers questions about a set of chosen room offers: the charges of the first offer, the
 * earliest end of free cancellation and whether special conditions apply. The functions keep no
 * state between calls. describedCharge() turns one charge into a line or an empty string, and
 * priceBreakdownStringForFirstRoom() drops the empty ones before it joins the rest.
 */
#include "Core/DataModel/ChosenRooms.h"

#include "Core/DataModel/HotelPayment.h"
#include "Core/Localization/LocalizedStrings.h"
#include "Core/Localization/PriceText.h"

static QString describedCharge(const RZCharge &charge, const CurrencyCode &currency)
{
    const bool isExcluded = charge.inclusionType == "excluded";
    if (!isExcluded && charge.inclusionType != "included")
        return {};
    // Both levels have to be present because rawValue is dereferenced on the next line. An amount
    // of zero still counts as one.
    const bool hasAmount = !charge.isIncalculable && charge.value && charge.value->rawValue;
    const QString amount = hasAmount ? formatPriceWithDigits(currency, 0, *charge.value->rawValue) : QString();
    const QString &reason = charge.valueDescription;
    if (amount.isEmpty() && reason.isEmpty() && charge.name.isEmpty())
        return {};
    return localizedExtraChargesText(translatedStringForTag(isExcluded ? "excluding"_tag : "including"_tag), amount,
                                     reason.isEmpty() ? reason : '(' + reason + ')', charge.name)
        .simplified();
}

QString priceBreakdownStringForFirstRoom(const RZRoomBlocks &roomBlocks, const RZBookPriceBreakdown *breakdown)
{
    if (roomBlocks.empty())
        return {};
    const RZRoomBlock &first = *roomBlocks.front();
    QStringList lines;
    // The form's breakdown wins if it has prices for this block. Otherwise the offer's own list is
    // used, where the first step is the price of a single room.
    if (const RZBlockPrice price = orEmpty(breakdown).blocks.value(first.blockId); !price.priceBreakdowns.empty()) {
        for (const RZCharge &charge : price.priceBreakdowns.front().charges)
            lines << describedCharge(charge, first.currencyCode);
    } else if (!first.incrementalPrice.empty()) {
        for (const PriceExtraCharge &charge : first.incrementalPrice.front().extraCharges)
            lines << charge.localizedDescription();
    }
    lines.removeAll(QString());
    return lines.join('\n');
}

QDateTime findEarliestRefundableUntilDate(const RZRoomBlocks &roomBlocks)
{
    QDateTime earliest;
    for (const auto &room : roomBlocks) {
        // One room without free cancellation, or without a known end, leaves the whole set without
        // a date.
        if (!room->refundable || !room->refundableUntil.isValid())
            return {};
        // The first room always sets the date, as earliest is still invalid then. Ends on the 5th
        // and the 3rd give the 3rd.
        if (!earliest.isValid() || room->refundableUntil < earliest)
            earliest = room->refundableUntil;
    }
    return earliest;
}

bool someRoomsHasSpecialConditions(const RZRoomBlocks &roomBlocks)
{
    return std::ranges::any_of(roomBlocks, [](const auto &room) { return room->hasSpecialConditions; });
}

bool noCCRequiredOrNotRequiredForTonight(const Hotel &hotel)
{
    return !shouldBookWithCCDetails(hotel);
}
