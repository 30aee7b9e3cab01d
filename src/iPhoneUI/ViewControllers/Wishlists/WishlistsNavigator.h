#pragma once

#include "UI/Presentation/ResvanaNavigationController.h"

// The menu's entry for saved properties: the wishlists or, while they are still in use, the favourites from before.
class WishlistsNavigator : public ResvanaNavigationController
{
public:
    WishlistsNavigator();
    // The root screen for the current user.
    static std::shared_ptr<UIViewController> makeScreen();

private:
    void updatePresentation();

    std::optional<bool> showsWishlists_;
    Subscription listChanges_;
};
