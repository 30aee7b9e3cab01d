/*
 * Swaps a single child between a sign-in stack and the screen that the handler creates, depending
 * on whether the user is authenticated. An appearance goes through showRelevantScreen(), while the
 * router's success callback and the profile notification call setUpRealViewController() directly,
 * without a new appearance. Each swap ends in setViewController(), which clears both state flags
 * and the title subscription, so callers set those afterwards. The outer navigation bar is hidden
 * as long as the sign-in child is on screen.
 */
#include "iPhoneUI/ViewControllers/SignIn/RKCInlineSignInPresenterViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Navigation/SideMenuItem.h"
#include "UI/Presentation/ChildViewController.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInRouterViewController.h"

RKCInlineSignInPresenterViewController::RKCInlineSignInPresenterViewController(ScreenFactory handler)
    : handler_(std::move(handler))
{
    sessionEnd_ = AccountSession::onEnd([this](auto) {
        if (showsSignIn_)
            return;
        if (isVisibleOrAppearing())
            setupLoginAsRootController();
        else
            isOfEndedSession_ = true;
    });
    // A tablet's sheet in which the user signs in leaves this screen visible, so it doesn't appear again.
    profileChanges_ = NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) {
        const bool isBelowSheet = isVisible() && presentedViewController();
        if (showsSignIn_ && isBelowSheet && RZUserProfileService::instance().isAuthenticated())
            setUpRealViewController();
    });
}

void RKCInlineSignInPresenterViewController::setSideMenuProvider(
    std::function<std::shared_ptr<SideMenuItem>()> provider)
{
    sideMenuProvider_ = std::move(provider);
    updateSideMenuItem();
}

void RKCInlineSignInPresenterViewController::viewWillAppear(bool animated)
{
    showRelevantScreen();
    UIViewController::viewWillAppear(animated);
}

void RKCInlineSignInPresenterViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // The bar belongs to the whole outer stack, so the next screen must find it shown.
    // showRelevantScreen() hides it again if sign-in is still the child on return.
    setOuterBarHidden(false);
}

void RKCInlineSignInPresenterViewController::showRelevantScreen()
{
    // Comes before the account check: if the user has signed in again in the meantime, the missing
    // child makes the test below call the handler for a new screen.
    if (isOfEndedSession_)
        setViewController(nullptr);
    if (RZUserProfileService::instance().isAuthenticated()) {
        // A real screen that is already there is kept, so its state survives when the user leaves
        // and comes back.
        if (!viewController_ || showsSignIn_)
            setUpRealViewController();
    } else if (showsSignIn_) {
        // The cast holds because showsSignIn_ is true only while the child is the navigation
        // controller from setupLoginAsRootController(). A user who left from the email form
        // returns to the list of methods.
        static_cast<UINavigationController &>(*viewController_).popToRootViewController(false);
        setOuterBarHidden(true);
    } else {
        setupLoginAsRootController();
    }
}

void RKCInlineSignInPresenterViewController::setupLoginAsRootController()
{
    const auto router = std::make_shared<RKCSignInRouterViewController>();
    router->configureWithSuccessCallback(guarded(this, [this] { setUpRealViewController(); }));
    if (presentingViewController()) // a tablet's sheet, whose own button is in the hidden bar
        addDismissButton(*router);
    else
        installSideMenuBarButtonItem(*router);
    setViewController(std::make_shared<ResvanaNavigationController>(router));
    // Must follow setViewController(), which resets the flag.
    showsSignIn_ = true;
    setOuterBarHidden(true);
}

void RKCInlineSignInPresenterViewController::setUpRealViewController()
{
    if (handler_) {
        if (const auto screen = handler_()) {
            // If the handler returns null, the present child and the bar stay as they are.
            setOuterBarHidden(false);
            setViewController(screen);
            setTitle(screen->title());
            // Stored after the swap, which empties childTitle_. The callback can read
            // viewController_ because it is this screen by now.
            childTitle_ = screen->observe("title", [this] { setTitle(viewController_->title()); });
        }
    } else if (UINavigationController *navigation = navigationController(*this)) {
        // The reference is weak, so a return screen that no longer exists leads to the root as
        // well.
        const auto screen = returnScreen_.lock();
        screen ? navigation->popToViewController(screen, true) : navigation->popToRootViewController(true);
    }
}

void RKCInlineSignInPresenterViewController::setViewController(const std::shared_ptr<UIViewController> &child)
{
    showsSignIn_ = isOfEndedSession_ = false;
    childTitle_ = {};
    setTitle({});
    if (const auto previous = std::exchange(viewController_, child))
        detachChildViewController(*previous);
    if (child)
        attachChildViewController(*this, child, *view());
    updateSideMenuItem();
}

// The sign-in screens bring their own bar, whose buttons the outer one would cover.
void RKCInlineSignInPresenterViewController::setOuterBarHidden(bool hidden)
{
    if (UINavigationController *navigation = navigationController(*this))
        navigation->setNavigationBarHidden(hidden);
}

void RKCInlineSignInPresenterViewController::updateSideMenuItem()
{
    SideMenuItem &item = sideMenuItem(*this);
    const auto adopt = [&item](const SideMenuItem &other) {
        item.setTitle(other.title());
        item.setImage(other.image());
    };
    // An entry with a title but no image counts as missing. If the provider has none either, the
    // item keeps its former title and image.
    const SideMenuItem *own = viewController_ ? &sideMenuItem(*viewController_) : nullptr;
    if (own && !own->title().isEmpty() && !own->image().isNull())
        adopt(*own);
    else if (const auto provided = sideMenuProvider_ ? sideMenuProvider_() : nullptr)
        adopt(*provided);
}

unsigned RKCInlineSignInPresenterViewController::supportedInterfaceOrientations() const
{
    return viewController_ ? viewController_->supportedInterfaceOrientations()
                           : UIViewController::supportedInterfaceOrientations();
}
