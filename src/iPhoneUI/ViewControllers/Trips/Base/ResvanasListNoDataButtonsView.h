/*
 * Declares a view that receives its three actions at construction and its texts and visible
 * buttons through update.
 */
#pragma once

#include "Platform/Views/UIView.h"

class UIButton;

// The buttons below an empty list of reservations.
class ResvanasListNoDataButtonsView : public UIView
{
public:
    struct Handlers
    {
        std::function<void()> signIn, importResvana, viewPreviousTrip;
    };

    explicit ResvanasListNoDataButtonsView(const Handlers &handlers);

    // Call it before the first display, as the constructor sets no texts.
    void update(bool isSignedIn, bool hasPreviousTrips);

private:
    const std::shared_ptr<UIButton> signInButton_, viewPreviousTripButton_, importResvanaButton_;
};
