#pragma once

#include "Core/DataModel/Reservation/Resvana.h"

// Leaves out the recommended rooms that the property doesn't offer.
Resvana::Recommendations roomRecommendationsGroupedByBlockId(const Hotel &hotel);

// Of the recommended rooms with their extra beds, whatever is selected.
double priceOfRecommendedRooms(const Hotel &hotel);

// Replaces the selection by the property's recommendation, and asks for its extra beds in the special request.
// Returns false if some of the rooms couldn't be selected.
bool bookRecommendedRooms(Resvana &stay);
// What the property is asked for: what the traveller wrote, or else the extra beds and cots of recommended rooms. Those
// that are an add-on count only while it is switched on.
QString specialRequest(const Resvana &stay);
// Whether one of the selected rooms of an offer has some of them.
bool requestsRecommendedExtraBeds(const Resvana &stay, const RZRoomBlock &offer, size_t index);
bool isRecommendedRoomCombinationBooked(const Resvana &stay);
// Becomes false with the first change, even if that is undone.
bool isRecommendedRoomCombinationUnchanged(const Resvana &stay);

// The recommended extra beds or cots cost money, and can't be reserved as an add-on.
bool mustShowExtraBedPaidSeparatelyMessageForBlock(const Resvana &stay, const RZRoomBlock &room);
