/*
 * Switches a navigation stack between the sign-in screen and the profile screen, and keeps the
 * side menu's title and avatar up to date. Both follow UserProfileChangedNotification, which leads
 * to updatePresentationAnimated(). The delegate methods and the sign-in callback don't swap
 * screens; they add what comes after, such as a fade or the way to the home page.
 */
#include "iPhoneUI/ViewControllers/Profile/RZProfileNavigator.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Navigation/SideMenuItem.h"
#include "UI/Navigation/SideMenuViewController.h"
#include "UI/Presentation/NavigationBarStyle.h"
#include "UI/ViewUtilities/ImageDrawing.h"
#include "iPhoneUI/ViewControllers/Profile/RZProfileViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInRouterViewController.h"

RZProfileNavigator::RZProfileNavigator() : signInViewController_(std::make_shared<RKCSignInRouterViewController>())
{
    setSideMenuItem(*this, std::make_shared<SideMenuItem>());
    signInViewController_->configureWithSuccessCallback(guarded(this, [this] { didSignIn(); }));
    profileObserver_ = NotificationCenter::observe(UserProfileChangedNotification,
                                                   [this](const auto &) { updatePresentationAnimated(false); });
    installSideMenuBarButtonItem(*signInViewController_);
    // Fills the stack for the first time, as no notification may come for the present state.
    updatePresentationAnimated(false);
}

// Every change of the profile calls this. Only a sign-in or a sign-out replaces the stack, which may hold a screen that
// the user is reading.
void RZProfileNavigator::updatePresentationAnimated(bool animated)
{
    // Comes before the early return, because the name or the avatar can change while the user
    // stays signed in.
    updateSideMenuItem();
    const bool isSignedIn = RZUserProfileService::instance().isAuthenticated();
    // Stores the new state and compares the old one in a single step. At first the optional is
    // empty, which equals neither true nor false, so the first call sets a stack even for a
    // signed-out user.
    if (std::exchange(showsProfile_, isSignedIn) == isSignedIn)
        return;
    RZCrashlyticsWrapper::setSelector("setRelevantViewController", *this);
    // Made at the first sign-in and used again for later ones.
    if (isSignedIn && !profileViewController_) {
        profileViewController_ = std::make_shared<RZProfileViewController>(this);
        installSideMenuBarButtonItem(*profileViewController_);
    }
    std::shared_ptr<UIViewController> screen = signInViewController_;
    if (isSignedIn)
        screen = profileViewController_;
    setResvanaStyle(*navigationBar());
    if (isSignedIn) {
        // Added on top of the common style, for the profile screen alone. The same image serves as
        // the shadow, so no line shows between the bar and a navy area below it.
        const UIImage navy = imageFromColor(resvanaNavyBlueColor());
        navigationBar()->setBackgroundImage(navy);
        navigationBar()->setShadowImage(navy);
    }
    setViewControllers({screen}, animated);
}

void RZProfileNavigator::updateSideMenuItem()
{
    const RZUserProfileService &account = RZUserProfileService::instance();
    SideMenuItem &item = sideMenuItem(*this);
    // Without a loaded profile the e-mail address of the sign-in stands in for the name. If that
    // is empty too, a signed-in user gets a general title.
    const QString name = account.userProfile() ? account.userProfile()->displayName() : account.authEmail();
    if (!account.isAuthenticated())
        item.setTitle([] { return "ios_sign_in_create_account"_tag; });
    else if (name.isEmpty())
        item.setTitle([] { return "ios_my_stay_profile"_tag; });
    else
        item.setTitle(name);
    avatar_.style = RZUserProfileAvatarStyle::defaultStyle();
    const auto showAvatar = [this](const UIImage &image) {
        // Drawn with its own colours; as a template the picture would become a tinted silhouette.
        sideMenuItem(*this).setImage(image.withRenderingMode(UIImageRenderingMode::AlwaysOriginal));
    };
    // On later changes of the profile the earlier picture stays until another one arrives, rather
    // than flashing back to the default.
    if (item.image().isNull()) // until the user's own is loaded
        showAvatar(avatar_.style.defaultAvatarImage);
    avatar_.fetchUserIcon(showAvatar);
}

// The notification of the sign-out has already replaced the stack.
void RZProfileNavigator::profileControllerDidSignOut()
{
    if (!RZOndrevoTracking::inspirationalLoginScreenExperimentEnabled())
        return;
    // The sign-in screen is already on the stack, so it is made transparent first and then faded
    // in.
    signInViewController_->view()->setAlpha(0);
    UIView::animate(0.2, [this] { signInViewController_->view()->setAlpha(1); });
}

void RZProfileNavigator::profileControllerDidSelectSearchNow()
{
    RZUI::shared().openHomePage();
}

// The profile screen is put on the stack by the notification, not here. This only moves the user
// on to the home page, and only if the account entry is still the selected one.
void RZProfileNavigator::didSignIn()
{
    SideMenuViewController *menu = sideMenuController(*this);
    if (!menu || menu->selectedViewController().get() != this) // with tabs, or if the user has moved on
        return;
    RZUI::shared().openHomePage();
    menu->setMenuOpen(true, true);
}
