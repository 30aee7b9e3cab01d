#pragma once

#include <functional>
#include <memory>

class RZCompletedResvana;
class RZReservationFlowTrackingContext;
class Resvana;
class UIViewController;
class UIView;

// The form for the stay's selected rooms: two steps on a phone, one sheet on a tablet.
struct ReservationFormRoute
{
    std::shared_ptr<Resvana> stay;
    std::shared_ptr<RZReservationFlowTrackingContext> trackingContext = {};
};

// A member's reservation with one tap. Opens nothing if the stay or the user isn't eligible; open the form then.
struct InstantReservationRoute
{
    std::shared_ptr<Resvana> stay;
    std::shared_ptr<RZReservationFlowTrackingContext> trackingContext = {};
    std::function<void(UIViewController &from)> openForm = {}; // to edit the details, or after a refusal
};

// The confirmation that follows a new reservation.
struct NewConfirmationRoute
{
    std::shared_ptr<RZCompletedResvana> resvana;
    std::function<void()> finished; // it is closing, also for a link or a push
};

// Chooses one of the member's cards and makes it the stay's. With a source view it is a popover at that view, without
// the fields for a new card.
struct StoredCardsRoute
{
    std::shared_ptr<Resvana> stay;
    std::shared_ptr<UIView> sourceView = {};
    std::function<void()> finished = {}; // it has closed
};
