#pragma once

#include "Platform/Foundation/Singletons.h"

// What brought the application to the front. Some prompts and screens open by themselves only when that was neither a
// link nor a notification. Main thread only.
enum class LaunchReason { User, Link, Notification };

inline LaunchReason &launchReason()
{
    return singleton([] { return LaunchReason::User; });
}
