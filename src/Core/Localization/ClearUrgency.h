#pragma once

#include "Core/Support/CountryCode.h"

// Some countries prohibit pressure selling. There, a text such as "Only 1 room left!" uses a neutral variant whose tag
// has the prefix "clear_urgency_".

// Thread-safe.
bool isClearUrgencyWanted();

// The functions below are main thread only. Starts observing the user's country; call once at launch.
void setupClearUrgencySettings();
void setupClearUrgencySettingForIPCountry(const CountryCode &country);
// Among the changed places, the property takes precedence over the destination, then the searched place.
void setupClearUrgencySettingForDestinationLocation(const CountryCode &destination, const CountryCode &searchLocation,
                                                    const CountryCode &hotelLocation);
