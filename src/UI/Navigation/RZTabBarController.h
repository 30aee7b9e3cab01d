#pragma once

#include "Platform/Containers/UITabBarController.h"

// Tabs in place of the side menu.
class RZTabBarController : public UITabBarController
{
public:
    // The same for as long as the application runs.
    static bool isTabControllerDisplay() { return isDisplay_; }
    static void setTabControllerDisplay(bool isDisplay) { isDisplay_ = isDisplay; }

private:
    static inline bool isDisplay_ = false;
};
