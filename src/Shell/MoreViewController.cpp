/*
 * Shows a menu of screens and pushes the chosen one onto the navigation stack. The rows are made
 * from screens_ in the same order, so the index of a tapped row is also that of its screen.
 */
#include "Shell/MoreViewController.h"

#include "FoundationExtensions/Sequences.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Navigation/SideMenuList.h"
#include "UI/Navigation/TopLevelScreen.h"

MoreViewController::MoreViewController(std::vector<const TopLevelScreen *> screens, TranslationTag title)
    : screens_(std::move(screens))
{
    showTranslation(*this, title);
}

void MoreViewController::loadView()
{
    list_ = std::make_shared<SideMenuList>([this](size_t index) { open(*screens_[index], true); });
    list_->setItems(mapped(screens_, &TopLevelScreen::menuItem));
    setView(list_);
}

void MoreViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    NotificationCenter::post(MoreMenuDidAppearNotification);
}

void MoreViewController::open(const TopLevelScreen &screen, bool animated)
{
    UINavigationController &navigation = *navigationController(*this);
    // Without this, opening a screen while another is shown would stack them, and going back
    // wouldn't lead to the root.
    navigation.popToRootViewController(false);
    navigation.pushViewController(screen.make(), animated);
}
