#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONCreditCard;
struct RZJSONHotelAvailability;
struct RZJSONHotelDescription;
struct RZJSONPoliciesGroup;

// Applies the hotel page's responses. Responses for other properties are ignored.
void fillFromAvailabilityJSON(Hotel &hotel, const RZJSONHotelAvailability &response);
void addCreditCards(Hotel &hotel, const RZJSONList<RZJSONCreditCard> &responses);
void addPoliciesGroups(Hotel &hotel, const RZJSONList<RZJSONPoliciesGroup> &responses);
// One text of each type, in the application's language if there is one.
void addDescriptions(Hotel &hotel, const RZJSONList<RZJSONHotelDescription> &responses);
