#pragma once

#include "Core/Account/RKCAuthenticationManager.h"
#include "Core/Account/SocialSignIn.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInRouterDelegate.h"
#include "iPhoneUI/ViewControllers/SignIn/SignInScreen.h"

class RUIButton;
class UINavigationController;

// The first sign-in screen: a button for each method available in the user's market, and one to create an account.
class RKCSignInRouterViewController : public SignInScreen, public RKCSignInRouterDelegate
{
public:
    using Callback = std::function<void()>;

    // A navigation controller to present, with the router as its root.
    static std::shared_ptr<UINavigationController>
    instantiateNavigationControllerHierarchy(const std::shared_ptr<RKCSignInRouterViewController> &router);
    // The router that started the latest Facebook sign-in, if it still exists.
    static Weak<RKCSignInRouterViewController> &facebookRouter();

    // Both callbacks close the screens. Without a dismiss callback, the close button does that itself.
    void configureWithSuccessCallback(Callback success, Callback dismiss = {});

    void askForMergePassword(const QString &email, const QString &facebookUserID,
                             std::function<void(FacebookMergePrompt::Choice, const QString &)> completion);

    void loginSucceeded() override;
    void loginFailed(const Error &error) override;
    void callCallbackOnDismiss() override;

    void viewWillAppear(bool animated) override;
    bool accessibilityPerformEscape() override;

private:
    void configureViews(UIStackView &column) override;
    void localize() override;
    bool dimsPicture() const override { return false; }
    std::shared_ptr<UIView> makeSeparator();
    void generateAuthenticationButtons();
    void signInWithMethod(AuthenticationMethod method);
    void signInWithGoogle();
    void showEmailScreen(bool createAccountMode);

    Callback successCallback_, dismissCallback_;
    std::shared_ptr<UILabel> labelGetStarted_, labelSubtitle_, labelOr_;
    std::shared_ptr<UIStackView> stackViewButtons_;
    std::shared_ptr<RUIButton> buttonCreateAccount_;
    std::shared_ptr<RZLoadingSheet> sheet_;
};
