/*
 * Derives a list of deals and a discount text from the flags and prices of one offer.
 */
#include "Core/Rooms/RoomDeals.h"

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/Localization/Strings/PropertyStrings.h"

std::vector<DealType> dealsArray(const RZRoomBlock &room)
{
    std::vector<DealType> deals;
    if (room.isLumaroDeal)
        deals.push_back(DealType::Lumaro);

    // The order of these tests is the priority: an offer flagged as both flash and last minute
    // yields Flash alone.
    if (room.isFlashDeal)
        deals.push_back(DealType::Flash);
    else if (room.isSmartDeal)
        deals.push_back(DealType::Smart);
    else if (room.isLastMinuteDeal)
        deals.push_back(DealType::LastMinute);
    return deals;
}

QString discountPercentageLocalizedString(const RZRoomBlock &room)
{
    const int percentage = room.rackRateSavingPercentage();
    // Zero or a negative saving gives an empty text.
    return percentage > 0 ? localizedDiscountPercentageFormat(QString::number(percentage)) : QString();
}
