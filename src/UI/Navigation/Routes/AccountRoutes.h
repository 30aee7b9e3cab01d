#pragma once

#include "UI/Navigation/Router.h"

// Presents the sign-in screen.
struct SignInRoute
{
    // Called when the user has signed in or declined. The caller then dismisses the screen.
    std::function<void()> finished;
};
