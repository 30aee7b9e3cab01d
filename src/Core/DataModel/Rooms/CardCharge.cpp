/*
 * Sums up the deposit conditions of the chosen rooms as one of three outcomes, and gives the
 * sentence that goes with it.
 */
#include "Core/DataModel/Rooms/CardCharge.h"

#include "Core/Localization/TranslatedStrings.h"

CardCharge cardChargeForRooms(const RZRoomBlocks &rooms)
{
    const auto isCharged = [](const auto &room) { return room->isDepositRequired; };
    // An empty list ends here too, as none_of holds for it. The all_of below would hold for it as
    // well.
    if (std::ranges::none_of(rooms, isCharged))
        return CardCharge::None;
    // A room that can be cancelled for free takes a deposit.
    const bool isTotal = std::ranges::all_of(rooms, isCharged)
        && std::ranges::none_of(rooms, [](const auto &room) { return room->refundable; });
    // Two rooms that both need a deposit give Total, but Part as soon as one of them is
    // refundable.
    return isTotal ? CardCharge::Total : CardCharge::Part;
}

QString cardChargeText(const RZRoomBlocks &rooms)
{
    switch (cardChargeForRooms(rooms)) {
    case CardCharge::None: break;
    case CardCharge::Part: return translatedStringForTag("card_charged_part");
    case CardCharge::Total: return translatedStringForTag("card_charged_total");
    }
    return {};
}
