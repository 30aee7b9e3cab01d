/*
 * Walks from the key window's root towards the screen on top, one presented screen or container at
 * a time, until neither is left. The result is null without a key window, or when a container on
 * the way has no current screen.
 */
#include "UI/Presentation/VisibleViewController.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Tabs/UITabBarController.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"

std::shared_ptr<UIViewController> currentlyVisibleViewController()
{
    const UIWindow *window = UIApplication::shared().keyWindow();
    return window ? visibleViewController(window->rootViewController()) : nullptr;
}

std::shared_ptr<UIViewController> visibleViewController(const std::shared_ptr<UIViewController> &root)
{
    if (!root)
        return nullptr;
    const auto presented = root->presentedViewController();
    // A presented screen covers its container, so it is followed before the container's children.
    // A presented side menu is skipped, and the search goes on in the screen below it.
    if (presented && !presented->isBeingDismissed() && !dynamic_cast<const SideMenu *>(presented.get()))
        return visibleViewController(presented);
    if (const auto *menu = dynamic_cast<const SideMenu *>(root.get()))
        return visibleViewController(menu->selectedViewController());
    if (const auto *navigation = dynamic_cast<const UINavigationController *>(root.get()))
        return visibleViewController(navigation->topViewController());
    if (const auto *tabs = dynamic_cast<const UITabBarController *>(root.get()))
        return visibleViewController(tabs->selectedViewController());
    return root;
}
