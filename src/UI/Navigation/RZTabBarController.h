#pragma once

#include "Platform/Containers/UITabBarController.h"

// Tabs, used instead of the side menu.
class RZTabBarController : public UITabBarController
{
public:
    // Constant for the lifetime of the process.
    static bool isTabControllerDisplay() { return isDisplay_; }
    static void setTabControllerDisplay(bool isDisplay) { isDisplay_ = isDisplay; }

private:
    static inline bool isDisplay_ = false;
};
