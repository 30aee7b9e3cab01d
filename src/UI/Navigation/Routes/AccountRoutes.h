#pragma once

#include "Platform/Foundation/Weak.h"
#include "UI/Navigation/Router.h"

// Told by the profile screens what the user chose there.
class RZUserProfileSignoutDelegate
{
public:
    virtual ~RZUserProfileSignoutDelegate() = default;
    virtual void profileControllerDidSignOut() {}
    // In the introduction to the loyalty programme, which has closed.
    virtual void profileControllerDidSelectSearchNow() {}
};

// Makes the account's screen, which is the profile or the sign-in screen, for a caller that shows it in a popover.
struct AccountScreenRoute
{
    std::function<void(const std::shared_ptr<UIViewController> &screen)> show;
    Weak<RZUserProfileSignoutDelegate> delegate = {};
    bool disableSearchFromLumaroIntroduction = false;
};

// Pushes the tablet's profile of the signed-in user.
struct ProfileRoute
{
    Weak<RZUserProfileSignoutDelegate> delegate = {};
    bool disableSearchFromLumaroIntroduction = false;
};

// Presents the sign-in screen.
struct SignInRoute
{
    // Called once, when the user has signed in or declined. The caller can dismiss the screen in order to continue
    // afterwards; otherwise it dismisses itself.
    std::function<void(bool isSignedIn)> finished = {};
    bool isPushed = false; // onto the caller's navigation stack instead, from which the caller removes it
};

// Pushes the screen that edits and saves the signed-in user's profile.
struct EditProfileRoute
{
};
