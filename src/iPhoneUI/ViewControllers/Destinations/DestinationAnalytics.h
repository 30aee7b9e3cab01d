#pragma once

#include "iPhoneUI/ViewControllers/Destinations/DestinationScope.h"

#include <QString>

// What travellers do while they choose a destination, as it is reported.
void trackDestinationScreen();
void trackScopeTap(DestinationScope scope);
void trackRowTap(DestinationScope scope, int row);
void trackSuggestionTap(int row);
void trackTotalRecents(int count);
void trackTotalSuggestions(int count);
void trackClearHistory();
