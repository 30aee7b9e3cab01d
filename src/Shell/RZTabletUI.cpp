/*
 * Runs the tablet's single navigation stack and what can cover it: sheets, popovers and the
 * windows of message threads. Top-level entries aren't stacks of their own here; openScreen()
 * returns to the start screen and shows the entry over it in a sheet or popover. Popovers and
 * thread windows lie outside the chain of presented screens that RootUI follows, so several
 * methods deal with them first and then call the base class. topScreen() supplies the tablet
 * screen from which popovers and sheets are opened or closed.
 */
#include "Shell/RZTabletUI.h"

#include "Core/Messaging/Pushes/MessageThreadPresenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "UI/Navigation/SharedScreen.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/VisibleViewController.h"
#include "iPadUI/Start/StartupViewController_iPad.h"

static constexpr QSizeF accountScreenSize(375, 600);

RZTabletUI::RZTabletUI(std::vector<TopLevelScreen> screens)
    : screens_(std::move(screens)),
      navigation_(std::make_shared<ResvanaNavigationController>(std::make_shared<StartupViewController_iPad>()))
{
}

RZTabletUI::~RZTabletUI() = default;

std::shared_ptr<UIViewController> RZTabletUI::rootViewController() const
{
    return navigation_;
}

IPadViewController &RZTabletUI::topScreen() const
{
    const auto &stack = navigation_->viewControllers();
    const auto isTabletScreen = [](const auto &screen) { return enclosingTabletScreen(*screen) != nullptr; };
    // Searches from the top of the stack down and takes the first screen that belongs to a tablet
    // screen. The result isn't checked, so the stack must hold at least one such screen; the
    // constructor begins it with the start screen.
    return *enclosingTabletScreen(**std::find_if(stack.rbegin(), stack.rend(), isTabletScreen));
}

void RZTabletUI::closeModalScreens(const std::function<void()> &closed)
{
    PluggedIn<MessageThreadPresenter>::get().closeThreads();
    topScreen().cancelled();
    RootUI::closeModalScreens(closed);
}

// No screen presents the popover, so it is none of the sheets.
void RZTabletUI::closeScreensOfFormerUser()
{
    PluggedIn<MessageThreadPresenter>::get().closeThreads();
    // Follows the sheets from the top screen upwards, since each screen in the chain can have a
    // popover of its own. A popover with shared content stays open and just loses the screens that
    // aren't shared; another popover is cancelled.
    for (IPadViewController *screen = &topScreen(); screen; screen = screen->screenInSheet()) {
        const auto popover = screen->currentPopover();
        if (popover && isShared(*popover->contentViewController()))
            keepSharedScreens(*popover->contentViewController());
        else if (popover)
            screen->cancelled();
    }
    RootUI::closeScreensOfFormerUser();
}

// Returns null when the screen belongs to no tablet screen, or when the popover is absent or not
// visible.
static std::shared_ptr<IPadPopoverViewController> visiblePopover(UIViewController &screen)
{
    const IPadViewController *const owner = enclosingTabletScreen(screen);
    const auto popover = owner ? owner->currentPopover() : nullptr;
    return popover && popover->isPopoverVisible() ? popover : nullptr;
}

std::shared_ptr<UIViewController> RZTabletUI::visibleScreen() const
{
    auto screen = RootUI::visibleScreen();
    for (const auto &window : UIApplication::shared().windows()) {
        const auto visible = visibleViewController(window->rootViewController());
        // The root of a thread's window is empty, and uncovered while the thread closes.
        if (window->windowLevel() < UIWindowLevelStatusBar && visible != window->rootViewController())
            screen = visible;
    }
    // The content of a popover can show a popover too, so the search goes on until the screen
    // found has none.
    while (const auto popover = visiblePopover(*screen))
        screen = visibleViewController(popover->contentViewController());
    return screen;
}

bool RZTabletUI::isUserBusy() const
{
    // The two results differ when a popover or a thread's window covers the stack, which the base
    // class doesn't notice.
    return visibleScreen() != RootUI::visibleScreen() || RootUI::isUserBusy();
}

void RZTabletUI::openHomePage()
{
    hideModalScreens();
    replaceHomePage(nullptr);
    closeStack(*navigation_);
}

bool RZTabletUI::openScreen(const QString &identifier)
{
    const auto entry = std::ranges::find(screens_, identifier, &TopLevelScreen::identifier);
    if (entry == screens_.end())
        return false;
    // Only a known identifier gets this far, so an unknown one closes nothing.
    openHomePage();
    if (identifier == u"profile")
        return open(topScreen(), TabletAccountMenuRoute{.showsAccount = true});
    // The first entry stands for the start screen, which openHomePage() has already brought up.
    if (entry != screens_.begin())
        show(*entry, topScreen());
    return true;
}

// A screen with its own navigation bar has no button that closes a sheet, so it gets a popover.
void RZTabletUI::show(const TopLevelScreen &entry, IPadViewController &from)
{
    const auto screen = entry.make();
    // The account size is a minimum in both directions: a preferred size of 320 by 700 gives 375
    // by 700.
    if (std::dynamic_pointer_cast<UINavigationController>(screen))
        from.showPopover(screen, from.btnMyResvana(), accountScreenSize.expandedTo(screen->preferredContentSize()));
    else
        presentInSheet(from, [&] { return screen; });
}

void RZTabletUI::present(const std::shared_ptr<UIViewController> &screen)
{
    const auto sheet = std::make_shared<ResvanaNavigationController>(screen);
    sheet->setModalPresentationStyle(UIModalPresentationStyle::PageSheet);
    // The popover must go before visibleScreen() is called, or that would return the popover's
    // content and the sheet would be presented from there.
    topScreen().hidePopover();
    visibleScreen()->presentViewController(sheet, true);
}
