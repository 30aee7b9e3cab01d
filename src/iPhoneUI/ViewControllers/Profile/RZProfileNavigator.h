#pragma once

#include "UI/Avatars/RZUserProfileAvatar.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"

class RKCSignInRouterViewController;
class RZProfileViewController;

// The account entry of the menu: the sign-in screen while signed out, and the profile screen while signed in.
class RZProfileNavigator : public ResvanaNavigationController, public RZUserProfileSignoutDelegate
{
public:
    RZProfileNavigator();

    void profileControllerDidSignOut() override;
    void profileControllerDidSelectSearchNow() override;

private:
    void updatePresentationAnimated(bool animated);
    void updateSideMenuItem();
    void didSignIn();

    // Both are kept while they are off the stack: UserProfileChangedNotification replaces the sign-in screen before the
    // callback of its sign-in runs.
    const std::shared_ptr<RKCSignInRouterViewController> signInViewController_;
    std::shared_ptr<RZProfileViewController> profileViewController_; // created when first shown
    std::optional<bool> showsProfile_;
    RZUserProfileAvatar avatar_;
    Subscription profileObserver_;
};
