/*
 * Derives summary values from the offers of the chosen rooms: the first one's charges as text, the
 * earliest free cancellation deadline, and whether special conditions or card details apply.
 * Nothing is stored, so callers ask again when the selection changes.
 */
#include "Core/DataModel/Rooms/ChosenRooms.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Prices/RZPriceFormatter.h"
#include "FoundationExtensions/StringUtilities.h"

QString priceBreakdownStringForFirstRoom(const RZRoomBlocks &roomBlocks, const RZBookPriceBreakdown *breakdown)
{
    if (roomBlocks.empty())
        return {};
    const RZRoomBlock &first = *roomBlocks.front();
    // A null breakdown counts as an empty one. A block that it doesn't list yields a price without
    // breakdowns, which leads to the fallback below.
    if (const RZBlockPrice price = orEmpty(breakdown).blocks.value(first.blockId); !price.priceBreakdowns.empty()) {
        return RZPriceFormatter{.hotelCurrencyCode = first.currencyCode}.stringForPriceBreakdown(
            price.priceBreakdowns.front());
    }
    QStringList lines;
    // The front element is the price for one room, so these are the charges of a single room.
    if (!first.incrementalPrice.empty()) {
        for (const PriceExtraCharge &charge : first.incrementalPrice.front().extraCharges)
            lines << charge.localizedDescription();
    }
    return joinedNonEmpty(lines, "\n");
}

QDateTime findEarliestRefundableUntilDate(const RZRoomBlocks &roomBlocks)
{
    QDateTime earliest;
    for (const auto &room : roomBlocks) {
        // One such room decides for all, whatever deadlines the others have.
        if (!room->refundable || !room->refundableUntil.isValid())
            return {};
        // The first deadline is taken as it is. After that, 3 May followed by 1 May gives 1 May.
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
