#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"

// What the phone's settings show for this application: whether it may use the location and the camera, and notify the
// user. Opened by the address UIApplicationOpenSettingsURLString.
std::shared_ptr<UINavigationController> makeApplicationPermissions();
