/*
 * Offers the sign-in methods and turns the result of each into the success callback or an error
 * message. configureViews() creates the views without their texts, and localize(), which needs
 * them, fills in the texts and rebuilds the method buttons. A tap leads through signInWithMethod()
 * to the email form, the Google service or the authentication manager. Their results meet in
 * loginSucceeded() and loginFailed(), which the email form reaches through the delegate interface.
 * sheet_ holds the loading sheet between these steps and is released before the user sees a result
 * or has to type something.
 */
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInRouterViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/SocialSignIn/GoogleSignInService.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/SignIn/Facebook/RZFBConnectViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInViewController.h"

namespace {

// The exact height of a method button, but only the least height of the create-account button.
constexpr double methodButtonHeight = 42;

// The title is a tag and not a text, so the constant table holds for all languages and is
// translated when the buttons are generated.
struct MethodButton
{
    AuthenticationMethod method;
    TranslationTag title;
    unsigned color;
};

// From top to bottom.
constexpr MethodButton methodButtons[] = {
    {AuthenticationMethod::WeChat, "ios_long_login_sign_in_wechat"_tag, 0x2dc100},
    {AuthenticationMethod::Google, "ios_long_login_sign_in_google"_tag, 0xd34836},
    {AuthenticationMethod::Facebook, "ios_login_sign_in_facebook"_tag, 0x3b579d},
    {AuthenticationMethod::Email, "ios_login_sign_in_email"_tag, 0x0896ff},
};

} // namespace

// On a tablet the size is copied from the router to the navigation controller, because that is the
// controller being presented. Elsewhere the default presentation stays.
std::shared_ptr<UINavigationController> RKCSignInRouterViewController::instantiateNavigationControllerHierarchy(
    const std::shared_ptr<RKCSignInRouterViewController> &router)
{
    const auto navigation = std::make_shared<ResvanaNavigationController>(router);
    if (Device::isTablet()) {
        navigation->setModalPresentationStyle(UIModalPresentationStyle::FormSheet);
        navigation->setPreferredContentSize(router->preferredContentSize());
    }
    return navigation;
}

// Returned by reference so that signInWithMethod() can replace it. As it is weak, it doesn't keep
// a closed router alive, and whoever reads it has to check it first.
Weak<RKCSignInRouterViewController> &RKCSignInRouterViewController::facebookRouter()
{
    return singleton<Weak<RKCSignInRouterViewController>>();
}

// Replaces both callbacks: a call without a dismiss callback also removes an earlier one.
void RKCSignInRouterViewController::configureWithSuccessCallback(Callback success, Callback dismiss)
{
    successCallback_ = std::move(success);
    dismissCallback_ = std::move(dismiss);
}

// Layout

void RKCSignInRouterViewController::configureViews(UIStackView &column)
{
    labelGetStarted_ = makeTitleLabel();
    labelSubtitle_ = makeLabel(resvanaSubtitle(), secondaryTextColor());
    stackViewButtons_ = columnOf({}, 12);
    buttonCreateAccount_ = std::make_shared<RUIButton>(RUIButtonStylePrimaryOutlined);
    buttonCreateAccount_->setTintColor(linkColor());
    buttonCreateAccount_->titleLabel()->setNumberOfLines(0);
    buttonCreateAccount_->onTap([this] { showEmailScreen(true); });

    // A minimum, since the title has no limit on its lines and a long translation makes the button
    // taller.
    activate({buttonCreateAccount_->height() >= methodButtonHeight});

    const auto heading = columnOf({labelGetStarted_, labelSubtitle_}, 8);
    heading->setLayoutMargins({16, 0, 16, 0});
    heading->setLayoutMarginsRelativeArrangement(true);
    column.addArrangedSubview(heading);
    // There is one spacer in either layout. Here it separates the heading from the buttons and
    // moves them down; otherwise it comes last and keeps everything at the top.
    if (inspiring())
        column.addArrangedSubview(makeSpacer());
    column.addArrangedSubview(stackViewButtons_);
    column.addArrangedSubview(makeSeparator());
    column.addArrangedSubview(buttonCreateAccount_);
    if (!inspiring())
        column.addArrangedSubview(makeSpacer());
}

std::shared_ptr<UIView> RKCSignInRouterViewController::makeSeparator()
{
    labelOr_ = makeLabel(resvanaSystemFourteen(), secondaryTextColor());
    labelOr_->setNumberOfLines(1);
    // The word keeps its natural width, and the equal widths below share the rest between the two
    // lines. In a row of 300 points with a word of 26, each line gets (300 - 26 - 2 * 12) / 2 =
    // 125 points.
    labelOr_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    const auto before = std::make_shared<UIView>(), after = std::make_shared<UIView>();
    before->setBackgroundColor(resvanaGrayColor02());
    after->setBackgroundColor(resvanaGrayColor02());
    const auto row = rowOf({before, labelOr_, after}, 12, UIStackViewAlignment::Center);
    activate({before->height() == 1, after->height() == 1, before->width() == after->width()});
    // Hidden instead of left out, so labelOr_ exists in both layouts and localize() can set its
    // text without a check.
    row->setHidden(inspiring());
    return row;
}

void RKCSignInRouterViewController::localize()
{
    constexpr int largestDiscount = 50;
    showTranslation(*labelGetStarted_, "ios_login_get_started_title_short");
    labelSubtitle_->setText(translatedStringForTag("ios_login_get_started_subtitle_variable", largestDiscount));
    labelOr_->setText(translatedStringForTag("fb_connect_separator_or").toLower());
    showTranslation(*buttonCreateAccount_, "sign_up");
    generateAuthenticationButtons();
}

void RKCSignInRouterViewController::generateAuthenticationButtons()
{
    // Both variants show the same buttons.
    trackExposure("ios_ondrevo_technical_refactoring_in_generate_authentication_buttons");
    // Without this, another run of localize() would add a second set of buttons below the first.
    removeAllSubviews(*stackViewButtons_);
    const auto available = RKCAuthenticationManager::availableAuthenticationMethods();
    // The table gives the order and the available methods merely filter it: with Email and Google
    // available, Google stands above Email.
    for (const auto &[method, title, color] : methodButtons) {
        if (!available.contains(method))
            continue;
        const auto button = std::make_shared<RUIButton>();
        button->setTintColor(colorWithHexColor(color));
        showTranslation(*button, title);
        // The method is copied under its own name because C++17 doesn't let a lambda capture a
        // structured binding directly.
        button->onTap([this, method = method] { signInWithMethod(method); });
        activate({button->height() == methodButtonHeight});
        stackViewButtons_->addArrangedSubview(button);
    }
}

void RKCSignInRouterViewController::viewWillAppear(bool animated)
{
    SignInScreen::viewWillAppear(animated);
    if (isInPresentedSignIn())
        navigationItem(*this).setLeftBarButtonItem(makeCloseItem([this] { callCallbackOnDismiss(); }));
}

// Signing in

void RKCSignInRouterViewController::showEmailScreen(bool createAccountMode)
{
    // The form takes this router as a weak delegate, so it can report back without keeping the
    // router alive.
    pushScreen(*this, [&] { return std::make_shared<RKCSignInViewController>(this, createAccountMode); });
}

void RKCSignInRouterViewController::signInWithMethod(AuthenticationMethod method)
{
    if (method == AuthenticationMethod::Email)
        return showEmailScreen(false);
    if (method == AuthenticationMethod::Google)
        return signInWithGoogle();
    // Set before the request starts, so facebookRouter() already leads to this router while the
    // sign-in runs.
    if (method == AuthenticationMethod::Facebook)
        facebookRouter() = this;
    // The loading sheet waits for this callback and isn't shown as soon as the button is tapped.
    const auto tokenAcquired = guarded(this, [this] { sheet_ = showLoadingSheet({}, [] {}); });
    RKCAuthenticationManager::authenticateWithMethod(method, {}, tokenAcquired,
                                                     guarded(this, [this](const Error &error) {
                                                         // Released before the result is handled, so the
                                                         // sheet doesn't compete with an error message. If no
                                                         // token was acquired, sheet_ is empty and this does
                                                         // nothing.
                                                         sheet_.reset();
                                                         error ? loginFailed(error) : loginSucceeded();
                                                     }));
}

void RKCSignInRouterViewController::signInWithGoogle()
{
    // Neither result signs the user in. An empty token counts as cancelled, which loginFailed()
    // passes over in silence, and any other token leads to the message that the method is
    // unavailable.
    const auto received = guarded(this, [this](const QString &accessToken) {
        // Our servers accept no Google token.
        loginFailed(loginError(accessToken.isEmpty() ? LoginError::Cancelled : LoginError::MethodUnavailable));
    });
    GoogleSignInService::sharedInstance()->signInUsingViewController(*this, received);
}

void RKCSignInRouterViewController::askForMergePassword(
    const QString &email, const QString &facebookUserID,
    std::function<void(FacebookMergePrompt::Choice, const QString &)> completion)
{
    using Choice = FacebookMergePrompt::Choice;
    // The loading sheet must make way for the password screen. It comes back when the user
    // continues, and the callback in signInWithMethod() releases it at the end.
    sheet_.reset();
    const bool isShown = pushScreen(*this, [&] {
        const auto screen = std::make_shared<RZFBConnectViewController>(
            email, facebookUserID,
            [router = Weak<RKCSignInRouterViewController>(this), completion](Choice choice, const QString &password) {
                // The router may be gone by the time the user answers, which is why the reference
                // is weak. The completion gets the answer even then.
                if (router && choice == Choice::Continue)
                    router->sheet_ = showLoadingSheet({}, [] {});
                completion(choice, password);
            });
        RZCrashlyticsWrapper::setSelector("loginWithFBAccessToken", *screen);
        return screen;
    });
    // If no screen was pushed, nobody could answer, so the caller is told here that the prompt was
    // closed.
    if (!isShown)
        completion(Choice::Closed, {});
}

void RKCSignInRouterViewController::loginSucceeded()
{
    RZUserProfileService &account = RZUserProfileService::instance();
    // The email form fills in this address the next time it opens for signing in.
    account.setDefaultEmail(account.authEmail());
    // Calls a copy, because the callback closes the screens and may destroy this router together
    // with successCallback_. For the same reason, nothing after the call may use a member.
    if (const Callback success = successCallback_)
        success();
    EventLog::skrell("native_signin_account_succeded__to_graphite");
}

void RKCSignInRouterViewController::loginFailed(const Error &error)
{
    // The user knows about their own cancelling, so it gives neither a message nor an event.
    if (isLoginError(error, LoginError::Cancelled))
        return;
    showMessage(loginFailureText(error), translatedStringForTag("login_failed_title"));
    GoogleAnalyticsHelper::trackEvent("PR - Sign in failed", "Post Resvana Error", analyticsLabel(error));
    EventLog::skrell("native_signin_account_failed__to_graphite", error);
}

void RKCSignInRouterViewController::callCallbackOnDismiss()
{
    // A copy for the same reason as in loginSucceeded(): the router may not survive the call.
    if (const Callback dismiss = dismissCallback_)
        dismiss();
    else
        dismissViewController(true);
}

// The VoiceOver escape gesture does the same as the close button where viewWillAppear() has added
// one. Returning true tells the system that the gesture has been handled.
bool RKCSignInRouterViewController::accessibilityPerformEscape()
{
    if (!isInPresentedSignIn())
        return SignInScreen::accessibilityPerformEscape();
    callCallbackOnDismiss();
    return true;
}
