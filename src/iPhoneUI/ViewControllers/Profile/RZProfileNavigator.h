#pragma once

#include "UI/Avatars/RZUserProfileAvatar.h"
#include "UI/Presentation/ResvanaNavigationController.h"

class RKCSignInRouterViewController;

// The account entry of the menu: the sign-in screen while signed out, and the profile screen while signed in.
class RZProfileNavigator : public ResvanaNavigationController
{
public:
    RZProfileNavigator();

private:
    void updatePresentation();
    void updateSideMenuItem();
    void didSignIn();

    // Outlives its time on the stack: the sign-in notification arrives before its success callback.
    const std::shared_ptr<RKCSignInRouterViewController> signInViewController_;
    RZUserProfileAvatar avatar_;
    Subscription profileObserver_, languageObserver_;
};
