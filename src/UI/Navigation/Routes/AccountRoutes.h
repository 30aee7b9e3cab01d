#pragma once

#include "UI/Navigation/Router.h"

// Makes the account's screen, which is the profile or the sign-in screen, for a caller that shows it in a popover.
struct AccountScreenRoute
{
    std::function<void(const std::shared_ptr<UIViewController> &screen)> show;
};

// Pushes the profile of the signed-in user.
struct ProfileRoute
{
};

// Presents the sign-in screen.
struct SignInRoute
{
    // Called once, when the user has signed in or declined. The caller then dismisses the screen. If null, the screen
    // dismisses itself.
    std::function<void(bool isSignedIn)> finished = {};
    bool isPushed = false; // onto the caller's navigation stack instead
};
