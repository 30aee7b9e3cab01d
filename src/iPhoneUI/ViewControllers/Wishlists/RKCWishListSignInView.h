#pragma once

#include "Platform/Views/UIView.h"

// Invites a signed-out user to sign in.
class RKCWishListSignInView : public UIView
{
public:
    enum class Style {
        AboveLists, // with a heading
        BelowLists, // explains what happens to the local list
    };

    RKCWishListSignInView(Style style, std::function<void()> signIn);
};
