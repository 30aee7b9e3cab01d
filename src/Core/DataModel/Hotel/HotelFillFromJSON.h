#pragma once

#include "Core/DataModel/Answers/RZJSONWrapper.h"
#include "Core/DataModel/Hotel/Hotel.h"

struct RZJSONCreditCard;
struct RZJSONHotelAvailability;
struct RZJSONHotelDescription;
struct RZJSONPoliciesGroup;

// What a property's page asks the server for. Answers about other properties are left alone.
void fillFromAvailabilityJSON(Hotel &hotel, const RZJSONHotelAvailability &answer);
void addCreditCards(Hotel &hotel, const RZJSONList<RZJSONCreditCard> &answers);
void addPoliciesGroups(Hotel &hotel, const RZJSONList<RZJSONPoliciesGroup> &answers);
// One text of each type, in the application's language if there is one.
void addDescriptions(Hotel &hotel, const RZJSONList<RZJSONHotelDescription> &answers);
