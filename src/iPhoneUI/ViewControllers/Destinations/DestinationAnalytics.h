#pragma once

#include "iPhoneUI/ViewControllers/Destinations/DestinationScope.h"

#include <QString>

// Analytics events of the destination picker.
void trackDestinationScreen();
void trackScopeTap(DestinationScope scope);
void trackRowTap(DestinationScope scope, int row);
void trackSuggestionTap(int row);
void trackTotalRecents(int count);
void trackTotalSuggestions(int count);
void trackClearHistory();
