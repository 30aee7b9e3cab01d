#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Reserving/StaySelection.h"

class RZReservationFlowTrackingContext;
struct KeptChange;

// What a screen hands in to be reserved.
struct ResvanaOrder
{
    enum class Path { PhoneForm, TabletForm, Instant };

    // The forms' card is the stay's. Null if there is none.
    const CreditCard *card() const { return path == Path::Instant ? instantCard.get() : stay->creditCard.get(); }
    // For KeptIDs. The name is what is reserved: rooms, days and guests. The contents are everything else that the user
    // chose, except what the forms and the instant reservation write differently, such as the telephone number.
    KeptChange asChange() const;

    Path path = Path::PhoneForm;
    std::shared_ptr<Resvana> stay;
    // What the screen shows. Other screens can change the stay meanwhile.
    StaySelection selection = {};
    std::shared_ptr<const RZReservationFlowTrackingContext> trackingContext = {};
    // An instant reservation ignores the stay's guest details and card. The card is a copy, with the CVC if it needs
    // one.
    std::shared_ptr<const RZUserProfile> instantProfile = {};
    std::shared_ptr<const CreditCard> instantCard = {};
};
