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
    if (presented && !dynamic_cast<const SideMenu *>(presented.get()))
        return visibleViewController(presented);
    if (const auto *menu = dynamic_cast<const SideMenu *>(root.get()))
        return visibleViewController(menu->selectedViewController());
    if (const auto *navigation = dynamic_cast<const UINavigationController *>(root.get()))
        return visibleViewController(navigation->topViewController());
    if (const auto *tabs = dynamic_cast<const UITabBarController *>(root.get()))
        return visibleViewController(tabs->selectedViewController());
    return root;
}

std::shared_ptr<UIViewController> topMostPresentedViewController()
{
    // The main window is the first one at the lowest level that shows a screen.
    const auto windows = UIApplication::shared().windows();
    const auto main =
        std::ranges::find_if(windows, [](const auto &window) { return window->rootViewController() != nullptr; });
    auto controller = main == windows.end() ? nullptr : (*main)->rootViewController();
    while (controller) {
        const auto presented = controller->presentedViewController();
        if (!presented || presented->isBeingDismissed())
            break;
        controller = presented;
    }
    return controller;
}
