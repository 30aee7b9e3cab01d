/*
 * Builds the phone's screens from the list of top-level entries and moves between them. The
 * constructor reads once whether tabs are used, makes a navigation stack for the entries that need
 * one, and then puts the stacks into a side menu or a tab bar. With tabs, the entries that aren't
 * tabs are listed in an extra "more" tab and have no stack here. Opening a screen first hides the
 * modal ones, then selects the entry's stack or goes through the "more" tab.
 */
#include "Shell/RZPhoneUI.h"

#include "Core/Tracking/EventLog.h"
#include "Platform/Containers/Tabs/UITabBarItem.h"
#include "Shell/MoreViewController.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Navigation/SideMenuViewController.h"
#include "UI/Presentation/ResvanaNavigationController.h"

// A screen that already is a navigation controller is used as it is, so that no controller ends up
// inside another.
static std::shared_ptr<ResvanaNavigationController> inNavigation(const std::shared_ptr<UIViewController> &screen)
{
    const auto navigation = std::dynamic_pointer_cast<ResvanaNavigationController>(screen);
    return navigation ? navigation : std::make_shared<ResvanaNavigationController>(screen);
}

RZPhoneUI::RZPhoneUI(std::vector<TopLevelScreen> screens) : screens_(std::move(screens))
{
    const bool hasTabs = RZTabBarController::isTabControllerDisplay();
    for (const TopLevelScreen &screen : screens_) {
        // Of six entries with four tabs, the tab bar gets four stacks and the side menu would get
        // six. The stack keeps the address of the entry in screens_, not of a copy, because
        // openScreen() compares addresses.
        if (screen.isTab || !hasTabs)
            stacks_.push_back({&screen, inNavigation(screen.make())});
    }
    hasTabs ? makeTabs() : makeMenu();
}

RZPhoneUI::~RZPhoneUI() = default;

void RZPhoneUI::makeMenu()
{
    root_ = menu_ = std::make_shared<SideMenuViewController>();
    SideMenuViewController::Controllers controllers;
    for (const Stack &stack : stacks_) {
        if (!stack.screen->hasOwnMenuItem)
            setSideMenuItem(*stack.navigation, stack.screen->menuItem());
        // The button that opens the menu belongs to the first screen of the stack. Screens pushed
        // later don't get it here.
        installSideMenuBarButtonItem(*stack.navigation->viewControllers().front());
        controllers.push_back(stack.navigation);
    }
    menu_->setViewControllers(controllers);
}

void RZPhoneUI::makeTabs()
{
    root_ = tabs_ = std::make_shared<RZTabBarController>();
    std::vector<const TopLevelScreen *> others;
    for (const TopLevelScreen &screen : screens_) {
        if (!screen.isTab)
            others.push_back(&screen);
    }
    more_ = std::make_shared<MoreViewController>(std::move(others), "more"_tag);
    UITabBarController::Controllers controllers;
    for (const Stack &stack : stacks_) {
        UITabBarItem &item = tabBarItem(*stack.navigation);
        item.setImage(stack.screen->menuItem()->image());
        showTranslation(item, stack.screen->title);
        controllers.push_back(stack.navigation);
    }
    // This stack goes in last and isn't part of stacks_, so its tab index equals stacks_.size().
    const auto more = std::make_shared<ResvanaNavigationController>(more_);
    setTabBarItem(*more, std::make_shared<UITabBarItem>(QString(), UIImage::named("SideMenuItemIcon")));
    showTranslation(tabBarItem(*more), "more");
    controllers.push_back(more);
    tabs_->setViewControllers(controllers);
}

void RZPhoneUI::select(const Stack &stack)
{
    // The stack returns to its first screen before it is shown, so a selection doesn't bring back
    // what was open there earlier.
    closeStack(*stack.navigation);
    if (tabs_)
        tabs_->setSelectedViewController(stack.navigation);
    else
        menu_->selectViewController(stack.navigation);
}

void RZPhoneUI::closeModalScreens(const std::function<void()> &closed)
{
    if (menu_)
        menu_->setMenuOpen(false, false);
    RootUI::closeModalScreens(closed);
}

std::vector<UINavigationController *> RZPhoneUI::stacks() const
{
    std::vector<UINavigationController *> stacks;
    for (const Stack &stack : stacks_)
        stacks.push_back(stack.navigation.get());
    // The "more" stack is missing from stacks_, so callers that go through all the stacks would
    // otherwise pass it by.
    if (more_)
        stacks.push_back(::navigationController(*more_));
    return stacks;
}

const UINavigationController *RZPhoneUI::visibleStack() const
{
    // Exactly one of tabs_ and menu_ is set. The result is null if the selected controller isn't a
    // navigation controller.
    const auto visible = tabs_ ? tabs_->selectedViewController() : menu_->selectedViewController();
    return dynamic_cast<const UINavigationController *>(visible.get());
}

void RZPhoneUI::openHomePage()
{
    hideModalScreens();
    replaceHomePage(nullptr);
    select(stacks_.front());
}

bool RZPhoneUI::openScreen(const QString &identifier)
{
    const auto screen = std::ranges::find(screens_, identifier, &TopLevelScreen::identifier);
    // An unknown identifier returns false and leaves the open screens as they are. The second call
    // asks for "trips", so it can't come back here again.
    if (screen == screens_.end()) {
        // The tab takes the place of the list.
        return identifier == u"my-resvanas" && openScreen("trips");
    }
    hideModalScreens();
    const auto stack = std::ranges::find(stacks_, &*screen, &Stack::screen);
    if (stack != stacks_.end()) {
        select(*stack);
        return true;
    }
    // This point is reached only with tabs, because in the side menu every entry has a stack. So
    // tabs_ and more_ aren't null below.
    EventLog::skrell("open-tab-more", QVariantMap{{"identifier", identifier}});
    // With four tabs at the indexes 0 to 3, this selects index 4, the "more" tab.
    tabs_->setSelectedIndex(stacks_.size());
    more_->open(*screen, false);
    return true;
}

void RZPhoneUI::present(const std::shared_ptr<UIViewController> &screen)
{
    visibleViewController(root_)->presentViewController(std::make_shared<ResvanaNavigationController>(screen), true);
}
