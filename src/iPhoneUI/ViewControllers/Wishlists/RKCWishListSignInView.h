#pragma once

#include "Platform/Views/UIView.h"

// Invites a signed-out user to sign in. It goes below the local list.
// TODO(wishlists): add the style with a heading, for the top of the overview.
class RKCWishListSignInView : public UIView
{
public:
    explicit RKCWishListSignInView(std::function<void()> signIn);
};
