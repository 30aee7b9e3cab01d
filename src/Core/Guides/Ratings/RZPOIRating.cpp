/*
 * Copies a rating between its stored fields and a plain struct that can leave the store's queue;
 * whether it was sent isn't part of the copy.
 */
#include "Core/Guides/Ratings/RZPOIRating.h"

RZPlainPOIRating RZPOIRating::plain() const
{
    const auto place = RZLocationRecord::fromDictionary({{"type", poiType()}, {"identifier", poiId()}});
    return {place.value_or(RZLocationRecord()), userId(), resvanaId(), rating(), anonymous(), tip()};
}

void RZPOIRating::setPlain(const RZPlainPOIRating &from)
{
    poiType = guidePlaceKindName(from.place.type);
    poiId = from.place.identifier;
    userId = from.userId;
    resvanaId = from.resvanaId;
    rating = from.rating;
    anonymous = from.isAnonymous;
    tip = from.tip;
}
