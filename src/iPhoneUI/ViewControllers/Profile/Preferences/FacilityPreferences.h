#pragma once

#include "Core/Account/Editing/RZUserProfileData.h"

// Adds the facility to the user's preferences or removes it, and records that.
void toggleFacility(RZUserProfileData &user, qint64 facility);

// Records that a travel preference was changed: 1 for facilities, 2 for stars.
void trackPreferenceGoal(int goal);
