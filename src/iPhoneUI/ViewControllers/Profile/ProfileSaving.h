#pragma once

#include "Core/Account/Editing/RZUserProfileData.h"

enum class SavingProgress { Hidden, Shown };

// Saves the pending changes and reports a failure in an alert. The screen may be gone by then. `titleForKey` names the
// field of a profile value, for values that the server has rejected.
void saveProfile(RZUserProfileData &editor, SavingProgress progress,
                 const std::function<QString(const QString &key)> &titleForKey = {});
