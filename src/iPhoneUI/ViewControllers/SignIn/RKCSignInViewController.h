/*
 * Declares the email form, whose mode_ decides both what it shows and which request it sends. The
 * perform methods start a request, and the handle methods take the answers for account creation
 * and password reset.
 */
#pragma once

#include "Core/Account/AccountRequests.h"
#include "Platform/TextInput/UITextFieldDelegate.h"
#include "iPhoneUI/ViewControllers/SignIn/RKCSignInRouterDelegate.h"
#include "iPhoneUI/ViewControllers/SignIn/SignInScreen.h"

class RUIButton;

// The form for signing in with an email address, requesting a password reset or creating an account.
class RKCSignInViewController : public SignInScreen, public UITextFieldDelegate
{
public:
    RKCSignInViewController(Weak<RKCSignInRouterDelegate> signInRouterDelegate, bool createAccountMode);

    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    bool textFieldShouldReturn(UITextField &field) override;

private:
    enum class Mode { SignIn, ForgotPassword, CreateAccount };

    void configureViews(UIStackView &column) override;
    void localize() override;
    void showMode();
    void toggleForgotPasswordMode();
    bool validateAndShakeIfNeeded(UITextField &field);
    void runMainAction();

    // SignInRequests.cpp
    void performSignIn();
    void performCreateAccount();
    // The client must be the one that sent the request, since the alert for an existing account
    // depends on it.
    void handleAccountCreation(const CreateAccountResponse &response, AccountClient client);
    void performResetPassword();
    void handlePasswordReset(const ResetPasswordResponse &response);

    // Weak, as the router may go first; users lock it and do nothing if that fails.
    const Weak<RKCSignInRouterDelegate> signInRouterDelegate_;
    Mode mode_;
    // The views are null until configureViews() has run.
    std::shared_ptr<UILabel> labelTitle_, labelResetNote_;
    std::shared_ptr<PaddedTextField> fieldEmail_, fieldPassword_;
    std::shared_ptr<RUIButton> buttonSignInCreateAndReset_, buttonForgotPassword_;
};
