#pragma once

#include "Core/Support/CountryCode.h"

// Some countries want travellers to choose without pressure. For them a text such as "Only 1 room left!" has a plainer
// variant, under its tag with "clear_urgency_" in front.

// From any thread.
bool isClearUrgencyWanted();

// The rest belongs to the main thread. Begins to follow the user's country and the stay being reserved; called once, at
// start.
void setupClearUrgencySettings();
void setupClearUrgencySettingForIPCountry(const CountryCode &country);
// Of the places that have changed, the property decides before the destination, and that before the searched place.
void setupClearUrgencySettingForDestinationLocation(const CountryCode &destination, const CountryCode &searchLocation,
                                                    const CountryCode &hotelLocation);
