#pragma once

#include "iPhoneUI/ViewControllers/SignIn/SignInScreen.h"

class RUIButton;

// Confirms that the account is no longer linked to Facebook, and says how to sign in from now on.
class RZFBDisconnectFinishedViewController : public SignInScreen
{
public:
    // Without a password, the user has been signed out.
    RZFBDisconnectFinishedViewController(QString email, bool hasResvanaPassword, std::function<void()> done);

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;

private:
    void configureViews(UIStackView &column) override;
    void localize() override;

    const QString showEmail_;
    const bool hasResvanaPassword_;
    const std::function<void()> doneCommand_;
    std::shared_ptr<UILabel> labelDisconnected_;
    std::shared_ptr<RUIButton> btnDone_;
};
