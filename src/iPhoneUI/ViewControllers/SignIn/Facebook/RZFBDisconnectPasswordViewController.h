/*
 * A form with two outcomes, each passed to a command given at construction; it neither saves the
 * password nor removes the link itself.
 */
#pragma once

#include "Platform/TextInput/UITextFieldDelegate.h"
#include "iPhoneUI/ViewControllers/SignIn/SignInScreen.h"

class RUIButton;

// For an account without a password whose Facebook link is about to be removed: offers to choose a password first.
class RZFBDisconnectPasswordViewController : public SignInScreen, public UITextFieldDelegate
{
public:
    // Both commands are called without a check, so neither may be empty. addPassword receives a
    // password that isn't empty and was typed the same way twice.
    RZFBDisconnectPasswordViewController(std::function<void(const QString &password)> addPassword,
                                         std::function<void()> justDisconnect);

    void viewDidAppear(bool animated) override;
    bool textFieldShouldReturn(UITextField &field) override;

private:
    void configureViews(UIStackView &column) override;
    void localize() override;
    void actionSaveAndDisconnect();

    // The commands stay in place after a call, so a further tap runs them again.
    const std::function<void(const QString &password)> externalAddPasswordCommand_;
    const std::function<void()> externalJustDisconnectCommand_;
    std::shared_ptr<UILabel> labelSavePassword_, labelJustDisconnect_;
    std::shared_ptr<PaddedTextField> inputPassword_, inputPassword2_;
    std::shared_ptr<RUIButton> btnSaveAndDisconnect_, btnJustDisconnect_;
};
