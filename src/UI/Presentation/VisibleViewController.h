#pragma once

#include "Platform/Views/UIViewController.h"

// A menu container. While the menu is open, its selected screen still counts as visible.
class SideMenu
{
public:
    virtual ~SideMenu() = default;
    virtual std::shared_ptr<UIViewController> selectedViewController() const = 0;
};

// The visible screen, resolved through all containers, or null. A presented screen that is closing doesn't count.
std::shared_ptr<UIViewController> currentlyVisibleViewController();
std::shared_ptr<UIViewController> visibleViewController(const std::shared_ptr<UIViewController> &root);
