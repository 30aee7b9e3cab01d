/*
 * Activates a booked room's extra bed and baby cot add-ons when the recommendation counts at least
 * one and its room block offers the type; add-ons already active stay so.
 */
#include "Core/DataModel/Reservation/BookedRoomInstance.h"

#include "Platform/Foundation/Object.h"

void BookedRoomInstance::activateExtraBedsAndBabyCotsFromRecommendation(const RZRoomRecommendation &recommendation)
{
    const auto activate = [&](int type, int count) {
        const RoomAddon *addon = orEmpty(recommendation.roomBlock).addonForType(type);
        if (addon && count > 0)
            activeAddonIdentifiers.insert(addon->ID);
    };
    activate(RoomAddon::extraBed, recommendation.extraBedsForChildrenAndAdultsTotalCount());
    activate(RoomAddon::babyCot, recommendation.extraBabyCotsCount);
}
