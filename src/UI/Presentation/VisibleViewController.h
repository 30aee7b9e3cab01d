#pragma once

#include "Platform/Views/UIViewController.h"

// A menu container. While the menu is open, its selected screen still counts as visible.
class SideMenu
{
public:
    virtual ~SideMenu() = default;
    virtual std::shared_ptr<UIViewController> selectedViewController() const = 0;
};

// The visible screen, resolved through all containers, or null.
std::shared_ptr<UIViewController> currentlyVisibleViewController();
std::shared_ptr<UIViewController> visibleViewController(const std::shared_ptr<UIViewController> &root);

// The topmost presented controller in the main window that isn't being dismissed, or its root.
std::shared_ptr<UIViewController> topMostPresentedViewController();
