#pragma once

#include "Platform/Containers/Tabs/UITabBarController.h"
#include "Platform/Foundation/Singletons.h"

// Posted when the list of the entries without a tab has appeared.
inline const QString MoreMenuDidAppearNotification = QStringLiteral("MoreMenuDidAppearNotification");

// Tabs, used instead of the side menu.
class RZTabBarController : public UITabBarController
{
public:
    // Constant for the lifetime of the process.
    static bool isTabControllerDisplay() { return displayFlag(); }
    static void setTabControllerDisplay(bool isDisplay) { displayFlag() = isDisplay; }

private:
    static bool &displayFlag()
    {
        return singleton([] { return false; });
    }
};
