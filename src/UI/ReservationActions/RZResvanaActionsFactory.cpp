/*
 * Makes the actions that can be listed for one reservation. The getters share one template, which
 * returns null when a kind isn't offered, so callers must check what they get. Nothing is cached:
 * two calls give two separate actions. Which actions to ask for, and in what order, is up to the
 * caller.
 */
#include "UI/ReservationActions/RZResvanaActionsFactory.h"

#include "UI/ReservationActions/Kinds/Contact/RZResvanaActionCallProperty.h"
#include "UI/ReservationActions/Kinds/Contact/RZResvanaActionChatWithProperty.h"
#include "UI/ReservationActions/Kinds/Contact/RZResvanaActionContactCustomerService.h"
#include "UI/ReservationActions/Kinds/Contact/RZResvanaActionContactProperty.h"
#include "UI/ReservationActions/Kinds/General/RZResvanaActionActivatePass.h"
#include "UI/ReservationActions/Kinds/General/RZResvanaActionBookAgain.h"
#include "UI/ReservationActions/Kinds/General/RZResvanaActionExportToCalendar.h"
#include "UI/ReservationActions/Kinds/General/RZResvanaActionManageResvana.h"
#include "UI/ReservationActions/Kinds/General/RZResvanaActionRemoveFromList.h"
#include "UI/ReservationActions/Kinds/General/RZResvanaActionShowAttractionPass.h"
#include "UI/ReservationActions/Kinds/General/RZResvanaActionViewConfirmation.h"
#include "UI/ReservationActions/Kinds/General/RZResvanaActionViewProperty.h"
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionOpenCityGuide.h"
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionRideWithUber.h"
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionViewPropertyOnMap.h"
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionViewPropertyOnOfflineMap.h"
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionViewTransportInfo.h"
#include "UI/ReservationActions/Kinds/Reviews/RZResvanaActionInStayRating.h"
#include "UI/ReservationActions/Kinds/Reviews/RZResvanaActionOpenReviewLaunchpad.h"
#include "UI/ReservationActions/Kinds/Reviews/RZResvanaActionViewReview.h"
#include "UI/ReservationActions/Kinds/Reviews/RZResvanaActionWriteReview.h"

RZResvanaActionsFactory::RZResvanaActionsFactory(std::shared_ptr<RZCompletedResvana> resvana,
                                                 Weak<UIViewController> presentingViewController)
    : resvana_(std::move(resvana)), presentingViewController_(std::move(presentingViewController))
{
}

// Affects only actions made afterwards; existing ones keep the controller they were given.
void RZResvanaActionsFactory::setPresentingViewController(Weak<UIViewController> controller)
{
    presentingViewController_ = std::move(controller);
}

// The check is chosen at compile time: a kind with its own static isOfferedFor has that one used,
// and the others inherit the base's, which accepts every reservation. A new kind also needs a
// constructor that takes the reservation and the presenter.
template <class Kind>
RZResvanaActionsFactory::Action RZResvanaActionsFactory::make() const
{
    // The null test must come first, since the check gets the reservation by reference.
    if (!resvana_ || !Kind::isOfferedFor(*resvana_))
        return nullptr;
    // Owned by a shared pointer from the start, because running an action and its callbacks take
    // further shared references to it.
    return std::make_shared<Kind>(resvana_, presentingViewController_);
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::manageResvanaAction() const
{
    return make<RZResvanaActionManageResvana>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::viewConfirmationAction() const
{
    return make<RZResvanaActionViewConfirmation>();
}

// Made even for a reservation without a hotel; running it then opens nothing.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::viewPropertyAction() const
{
    return make<RZResvanaActionViewProperty>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::viewPropertyOnMapAction() const
{
    return make<RZResvanaActionViewPropertyOnMap>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::callPropertyAction() const
{
    return make<RZResvanaActionCallProperty>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::chatWithPropertyAction() const
{
    return make<RZResvanaActionChatWithProperty>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::contactPropertyAction() const
{
    return make<RZResvanaActionContactProperty>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::contactCustomerServiceAction() const
{
    return make<RZResvanaActionContactCustomerService>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::bookAgainAction() const
{
    return make<RZResvanaActionBookAgain>();
}

// Null if the hotel brings no transport options.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::viewTransportInfoAction() const
{
    return make<RZResvanaActionViewTransportInfo>();
}

// Asking for this action records experiment stages even if the result is null, so it shouldn't be
// called just to see whether it is offered.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::rideWithUberAction() const
{
    return make<RZResvanaActionRideWithUber>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::exportToCalendarAction() const
{
    return make<RZResvanaActionExportToCalendar>();
}

// This kind has no check of its own, so the caller decides for which reservations removal makes
// sense.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::removeFromListAction() const
{
    return make<RZResvanaActionRemoveFromList>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::writeReviewAction() const
{
    return make<RZResvanaActionWriteReview>();
}

// Uses a different rule from writeReviewAction, so neither result tells anything about the other.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::viewReviewAction() const
{
    return make<RZResvanaActionViewReview>();
}

// Before the stay this gives a disabled action, not null.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::inStayRatingAction() const
{
    return make<RZResvanaActionInStayRating>();
}

// Also disabled before the stay, but it has a handler for that case which lists can call.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::openReviewLaunchpadAction() const
{
    return make<RZResvanaActionOpenReviewLaunchpad>();
}

// Null for a cancelled reservation, for one without a hotel, and where no guide is available.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::openCityGuideAction() const
{
    return make<RZResvanaActionOpenCityGuide>();
}

// Doesn't check for a guide, unlike openCityGuideAction.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::viewPropertyOnOfflineMapAction() const
{
    return make<RZResvanaActionViewPropertyOnOfflineMap>();
}

RZResvanaActionsFactory::Action RZResvanaActionsFactory::activateAttractionPassAction() const
{
    return make<RZResvanaActionActivatePass>();
}

// Accepts every reservation, so whether there is a pass to show is for the caller to know.
RZResvanaActionsFactory::Action RZResvanaActionsFactory::showAttractionPassAction() const
{
    return make<RZResvanaActionShowAttractionPass>();
}
