/*
 * Finds the side menu around a screen and builds the bar button that opens it. The menu is looked
 * up at the tap rather than when the button is made, so a screen can get its button before it's
 * placed in a menu.
 */
#include "UI/Navigation/SideMenuInteraction.h"

#include "Platform/Containers/EnclosingController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Navigation/SideMenuViewController.h"

SideMenuViewController *sideMenuController(const UIViewController &controller)
{
    return enclosingController<SideMenuViewController>(controller);
}

std::shared_ptr<UIBarButtonItem> sideMenuBarButtonItem(UIViewController &controller)
{
    const auto open = guarded(&controller, [&controller] {
        // A screen outside a side menu has nothing to open, so the tap does nothing.
        if (SideMenuViewController *menu = sideMenuController(controller))
            menu->setMenuOpen(true, true);
    });
    auto item =
        std::make_shared<UIBarButtonItem>(UIImage::named("SideMenuItemIcon"), UIBarButtonItemStyle::Plain, open);
    setAccessibilityText(*item->view(), "menu");
    return item;
}

void installSideMenuBarButtonItem(UIViewController &controller)
{
    if (!Device::isTablet() && !RZTabBarController::isTabControllerDisplay())
        navigationItem(controller).setLeftBarButtonItem(sideMenuBarButtonItem(controller));
}
