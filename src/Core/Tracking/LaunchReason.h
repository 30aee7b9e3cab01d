#pragma once

#include "Platform/Foundation/Singletons.h"

// What brought the application to the front. Some prompts and screens only open by themselves when the user came for
// nothing in particular. Main thread only.
enum class LaunchReason { User, Link, Notification };

inline LaunchReason &launchReason()
{
    return singleton([] { return LaunchReason::User; });
}
