/*
 * Runs the account actions of a profile screen and reports how they ended. Signing out and
 * disconnecting ask first, then hand over to the delegate or to RZUserProfileService.
 * Disconnecting is the longest path: the confirmation, a password screen if the account has no
 * password, the request under a loading sheet, and a closing screen. Callbacks may run after the
 * screen has left the stack, so they work with guarded or weak references.
 */
#include "iPhoneUI/ViewControllers/Profile/ProfileActions.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/Routes/LoyaltyRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Alerts/RKActionSheet.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "iPhoneUI/ViewControllers/SignIn/Facebook/RZFBDisconnectFinishedViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/Facebook/RZFBDisconnectPasswordViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/SignOutAlert.h"

static void showFacebookError(const Error &error)
{
    // Cancelling the login is the user's own choice and needs no alert.
    if (!isLoginError(error, LoginError::Cancelled))
        showMessage(loginFailureText(error), translatedStringForTag("fb_general_error"));
}

ProfileActions::ProfileActions(UIViewController &screen, Weak<RZUserProfileSignoutDelegate> delegate)
    : screen_(screen), delegate_(std::move(delegate))
{
}

void ProfileActions::signOut()
{
    // Captures the weak delegate and not `this`, so the answer doesn't depend on this object still
    // being there.
    askToSignOut([delegate = delegate_] {
        if (delegate)
            delegate->profileControllerDidSignOut();
    });
}

void ProfileActions::showLumaroInformation()
{
    if (!RZUserProfileService::instance().isLumaro())
        return;
    LumaroIntroductionRoute route{.fixedNavigationItem = !Device::isTablet(),
                                  .preferredContentSize = screen_.preferredContentSize()};
    // If the search is disabled, the handler stays unset in the route.
    if (!disableSearchFromLumaroIntroduction_)
        route.didSelectSearchNow = [delegate = delegate_] {
            if (delegate)
                delegate->profileControllerDidSelectSearchNow();
        };
    open(screen_, route);
}

// Facebook

void ProfileActions::connectFacebook()
{
    GoogleAnalyticsHelper::trackEvent("'Connect with Facebook' button tapped on UserProfile screen", "fbconnect");
    RZUserProfileService::instance().connectFacebook(guarded(this, [this](const Error &error) {
        if (error) {
            showFacebookError(error);
            GoogleAnalyticsHelper::trackEvent("PB - Update profile details from Facebook failed", "Post Resvana Error",
                                              analyticsLabel(error));
        } else if (UINavigationController *navigation = navigationController(screen_);
                   navigation && Device::isTablet()) {
            // On a tablet success leads back to the root of the stack. A phone stays on the
            // present screen.
            navigation->popToRootViewController(true);
        }
    }));
}

void ProfileActions::disconnectFacebook()
{
    GoogleAnalyticsHelper::trackEvent("'Disconnect' button tapped on UserProfile screen", "fbconnect");
    // Bound to the session in which the question is asked, as well as to this object. Both forms
    // of the question below reduce their button to the same bool, so the tracking and the next
    // step are shared.
    const std::function<void(bool)> chosen = AccountSession::current().guard(guarded(this, [this](bool isConfirmed) {
        if (isConfirmed)
            doDisconnectFacebook();
        GoogleAnalyticsHelper::trackEvent(
            isConfirmed ? "'Disconnect' confirmation (action sheet) button tapped on UserProfile screen"
                        : "Disconnect->'Cancel' (action sheet) button tapped on UserProfile screen",
            "fbconnect");
    }));
    const QString title = translatedStringForTag("fb_disconnect_action_title"),
                  cancel = translatedStringForTag("cancel");
    // Index 1 is the "proceed" button; other indices count as a cancellation.
    if (Device::isTablet())
        return showMessage({}, title, cancel, {translatedStringForTag("proceed")},
                           [chosen](int index) { chosen(index == 1); });
    std::make_shared<RKActionSheet>(
        title, cancel, translatedStringForTag("fb_disconnect_facebook"), QStringList(),
        [chosen](RKActionSheet &sheet, int index) { chosen(index == sheet.destructiveButtonIndex()); })
        ->showInView(*screen_.view());
}

void ProfileActions::doDisconnectFacebook()
{
    const auto &profile = RZUserProfileService::instance().userProfile();
    UINavigationController *const navigation = navigationController(screen_);
    // The password screen is for accounts without a password and needs a navigation controller to
    // be pushed on. Otherwise the request starts at once with an empty password.
    if (!navigation || orEmpty(profile).facebookHasResvanaPassword)
        return doDisconnectFacebookWithPassword({});
    RZCrashlyticsWrapper::setSelector("doDisconnectFacebook", screen_);
    // Holds a plain `this`, so it may run only from inside the guarded callbacks below.
    const auto disconnect = [this](const char *button, const QString &password) {
        GoogleAnalyticsHelper::trackEvent(QString("'%1' button tapped on 'fbdisconnect' screen").arg(button),
                                          "fbconnect");
        doDisconnectFacebookWithPassword(password);
    };
    navigation->pushViewController(
        std::make_shared<RZFBDisconnectPasswordViewController>(
            guarded(this, [=](const QString &password) { disconnect("Save and Disconnect", password); }),
            guarded(this, [=] { disconnect("Just Disconnect", {}); })),
        true);
}

void ProfileActions::doDisconnectFacebookWithPassword(const QString &password)
{
    const auto sheet = std::make_shared<RZLoadingSheet>(translatedStringForTag("please_wait"));
    sheet->setCancelCallback([] {}); // hides the sheet; the request goes on
    sheet->show();
    // Without a password the user is signed out, which takes this screen off the stack before the completion runs.
    const Weak<UINavigationController> navigation(navigationController(screen_));
    RZUserProfileService::instance().disconnectFacebook(
        password, guarded(this, [this, sheet, navigation](const QString &email, const Error &error) {
            // Hidden before the outcome is looked at, so that neither the alert nor the closing
            // screen appears under the sheet.
            sheet->hide();
            if (error)
                showFacebookError(error);
            else if (navigation)
                showDisconnectFinishedWithEmail(*navigation.get(), email);
        }));
}

void ProfileActions::showDisconnectFinishedWithEmail(UINavigationController &navigation, const QString &email)
{
    // Read once and captured, so that the closing screen and its `done` callback act on the same
    // state even if it changes while the screen is open.
    const bool isSignedIn = RZUserProfileService::instance().isAuthenticated();
    UINavigationController::Controllers stack = navigation.viewControllers();
    const auto own = std::ranges::find(stack, &screen_, &std::shared_ptr<UIViewController>::get);
    // Drops what lies above the profile screen: [profile, password] becomes [profile, finished].
    // If signing out has already replaced the stack, the screen isn't found and the new stack is
    // kept whole, with the closing screen on top.
    if (own != stack.end())
        stack.erase(std::next(own), stack.end());
    // The navigation controller owns the closing screen, which is given this callback. Strong
    // references here could form a cycle that keeps them alive.
    const auto done = [isSignedIn, delegate = delegate_, screen = Weak<UIViewController>(&screen_),
                       navigation = Weak<UINavigationController>(&navigation)] {
        if (!navigation)
            return;
        // Only a phone with a signed-in user goes back to the profile screen, and only if that
        // still exists. Otherwise the root is shown.
        if (isSignedIn && screen && !Device::isTablet())
            navigation->popToViewController(screen.lock(), true);
        else
            navigation->popToRootViewController(true);
        // Told last, when the root is already the target of the stack.
        if (!isSignedIn && delegate)
            delegate->profileControllerDidSignOut();
    };
    stack.push_back(std::make_shared<RZFBDisconnectFinishedViewController>(email, isSignedIn, done));
    // Sets the trimmed stack in one step, so the password screen disappears in the same transition
    // that brings in the closing screen.
    navigation.setViewControllers(stack, true);
}
