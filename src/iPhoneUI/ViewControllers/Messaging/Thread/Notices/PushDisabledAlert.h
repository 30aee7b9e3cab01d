#pragma once

#include <functional>
#include <memory>

class UIViewController;

bool wasPushDisabledAlertShown();
// Offers to enable notifications in the device's settings. `declined` is called if the user doesn't want to.
std::shared_ptr<UIViewController> showCustomAlertForPushDisabled(UIViewController &screen,
                                                                 const std::function<void()> &declined);
