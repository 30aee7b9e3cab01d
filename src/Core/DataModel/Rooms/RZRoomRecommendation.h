#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"

struct RZJSONHotelRoomRecommendation;

// One room of the server's recommended combination for a group, with its guests.
struct RZRoomRecommendation
{
    int adultsCount = 0;
    int childrenCount = 0;
    int babiesCount = 0;
    int extraBedsForAdultsCount = 0;
    int extraBedsForChildrenCount = 0;
    int extraBabyCotsCount = 0;
    // For the whole stay, in the property's currency.
    double extraBedsForAdultsPrice = 0;
    double extraBedsForChildrenPrice = 0;
    double totalExtraBabyCotsPrice = 0;
    std::shared_ptr<const RZRoomBlock> roomBlock; // null when the property doesn't offer it

    RZRoomRecommendation() = default;
    RZRoomRecommendation(const RZJSONHotelRoomRecommendation &response, const RZRoomBlocks &rooms);

    int extraBedsForChildrenAndAdultsTotalCount() const { return extraBedsForAdultsCount + extraBedsForChildrenCount; }
    double extraBedsForChildrenAndAdultsTotalPrice() const
    {
        return extraBedsForAdultsPrice + extraBedsForChildrenPrice;
    }
    // With the baby cots.
    int extraBedsCount() const { return extraBedsForChildrenAndAdultsTotalCount() + extraBabyCotsCount; }
    double totalExtraBedPrice() const { return extraBedsForChildrenAndAdultsTotalPrice() + totalExtraBabyCotsPrice; }
};
