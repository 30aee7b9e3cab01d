#pragma once

#include "UI/Navigation/Router.h"

// Presents the sign-in screen.
struct SignInRoute
{
    // Called once, when the user has signed in or declined. The caller then dismisses the screen. If null, the screen
    // dismisses itself.
    std::function<void(bool isSignedIn)> finished = {};
};
