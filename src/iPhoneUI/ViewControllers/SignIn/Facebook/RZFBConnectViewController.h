#pragma once

#include "Core/Account/SocialSignIn.h"
#include "Platform/TextInput/UITextFieldDelegate.h"
#include "iPhoneUI/ViewControllers/SignIn/SignInScreen.h"

class RUIButton;

// Asks for the password of the account that has the Facebook user's email address. Push it; it pops itself.
class RZFBConnectViewController : public SignInScreen, public UITextFieldDelegate
{
public:
    using Choice = FacebookMergePrompt::Choice;
    // Runs once, with Closed if the screen disappears before the user has chosen.
    using Completion = std::function<void(Choice, const QString &password)>;

    RZFBConnectViewController(QString fbEmail, QString fbUserId, Completion completion);

    void viewDidAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    bool textFieldShouldReturn(UITextField &field) override;

private:
    void configureViews(UIStackView &column) override;
    void localize() override;
    void actionContinue();
    void finish(Choice choice, const QString &buttonName);

    const QString fbEmail_, fbUserId_;
    Completion completion_;
    std::shared_ptr<UILabel> labelContent_;
    std::shared_ptr<PaddedTextField> inputPassword_;
    std::shared_ptr<RUIButton> btnContinue_, btnRestorePassword_, btnCancel_;
};
