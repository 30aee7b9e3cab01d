#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/TranslatedScreen.h"

class RUIButton;
class UILabel;

// Shows who is signed in, and offers to sign out.
// TODO(profile): add the travel preferences, the personal details and the Facebook link.
class RZProfileViewController : public UIViewController, public TranslatedScreen
{
public:
    void viewDidLoad() override;
    void languageChange() override;

private:
    void showProfile();

    std::shared_ptr<UILabel> greeting_, email_, membership_;
    std::shared_ptr<RUIButton> signOutButton_;
    Subscription profileObserver_;
};
