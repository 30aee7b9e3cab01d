#pragma once

#include "UI/Navigation/TopLevelScreen.h"

// Phones and tablets list the same entries, each with its own screens.
TopLevelScreen recentlyViewedMenuEntry(ScreenFactory make, bool forTablet);
TopLevelScreen recentSearchesMenuEntry(ScreenFactory make, bool forTablet);
