#include "UI/Navigation/SideMenuInteraction.h"
#include "Platform/Foundation/Device.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Containers/EnclosingController.h"
#include "Platform/Containers/UINavigationItem.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Navigation/SideMenuViewController.h"

SideMenuViewController *sideMenuController(const UIViewController &controller)
{
    return enclosingController<SideMenuViewController>(controller);
}

std::shared_ptr<UIBarButtonItem> sideMenuBarButtonItem(UIViewController &controller)
{
    const auto open = [controller = Weak<UIViewController>(&controller)] {
        if (SideMenuViewController *menu = controller ? sideMenuController(*controller.get()) : nullptr)
            menu->setMenuOpen(true, true);
    };
    auto item =
        std::make_shared<UIBarButtonItem>(UIImage::named("SideMenuItemIcon"), UIBarButtonItemStyle::Plain, open);
    item->view()->setAccessibilityLabel(translatedStringForTag("menu"));
    return item;
}

void installSideMenuBarButtonItem(UIViewController &controller)
{
    if (!Device::isTablet() && !RZTabBarController::isTabControllerDisplay())
        navigationItem(controller).setLeftBarButtonItem(sideMenuBarButtonItem(controller));
}
