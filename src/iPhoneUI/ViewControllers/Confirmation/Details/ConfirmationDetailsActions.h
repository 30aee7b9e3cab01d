#pragma once

// Carries out what the user taps in the confirmation's details.
class ConfirmationDetailsActions
{
public:
    virtual ~ConfirmationDetailsActions() = default;

    virtual void viewLocation() = 0;
    virtual void viewTransportInfo() = 0;
    virtual void viewHotel() = 0;
    virtual void callHotel() = 0;
    virtual void messageProperty() = 0;
    virtual void cancelResvanaButtonAction() = 0;
    virtual void expandPoliciesButton() = 0;
    virtual void expandFacilitiesButton() = 0;
};
