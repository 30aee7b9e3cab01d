#pragma once

#include "Platform/Views/UIViewController.h"

// A menu that leads to several screens. While it is open, the traveller is still on the one it belongs to.
class SideMenu
{
public:
    virtual ~SideMenu() = default;
    virtual std::shared_ptr<UIViewController> selectedViewController() const = 0;
};

// The screen that the traveller sees, inside whatever containers it stands; null when there is none.
std::shared_ptr<UIViewController> currentlyVisibleViewController();
std::shared_ptr<UIViewController> visibleViewController(const std::shared_ptr<UIViewController> &root);

// The last one presented in the main window, or its root.
std::shared_ptr<UIViewController> topMostPresentedViewController();
