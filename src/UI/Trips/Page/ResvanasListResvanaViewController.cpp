/*
 * Feeds one reservation into the page's view and keeps its actions current. setResvana() stores
 * the reservation, makes a fresh set of actions and fills the details, the dates and the action
 * list. Notifications about city guides, messages and reviews rebuild only the actions and then
 * tell the host that the size may have changed. The helpers dereference the reservation and the
 * actions, so they run only after both are set.
 */
#include "UI/Trips/Page/ResvanasListResvanaViewController.h"

#include "Core/Confirmation/Contact/ManageEligibility.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Trips/Trips.h"
#include "UI/Trips/Details/RZResvanaDetailsView.h"
#include "UI/Trips/Details/ResvanaDatesView.h"
#include "UI/Trips/Page/ResvanasListResvanaView.h"

// A collapsed list never hides just one action.
static size_t countWhenCollapsed(const ResvanaActions &actions)
{
    // Four actions all stay visible, while five collapse to three and hide two.
    return actions.size() <= 4 ? actions.size() : 3;
}

ResvanasListResvanaViewController::ResvanasListResvanaViewController(ResvanaPageContext context)
    : context_(context),
      resvanaView_(std::make_shared<ResvanasListResvanaView>(guarded(this, [this] { viewResvanaConfirmation(); })))
{
    // Observing starts before there is a reservation, so the observer has to check for one.
    observeActionChanges();
}

void ResvanasListResvanaViewController::loadView()
{
    setView(resvanaView_);
}

void ResvanasListResvanaViewController::viewDidAppear(bool)
{
    // The offer needs a reservation, so setResvana() has to come before the page appears for it to
    // be scheduled here.
    if (resvana_)
        locationOffer_.scheduleIfNeeded(*resvana_);
}

void ResvanasListResvanaViewController::setResvana(const std::shared_ptr<RZCompletedResvana> &resvana)
{
    Q_ASSERT(resvana);
    resvana_ = resvana;
    // This has to precede recreateResvanaActions(), which reads actions_ without a check.
    // Replacing the object also drops the actions of the previous reservation.
    actions_.emplace(resvana, *this);
    updateDetails();
    updateDates();
    recreateResvanaActions();
}

ResvanaActionsViewState ResvanasListResvanaViewController::resvanaActionsViewState() const
{
    return resvanaView_->actionsView().state();
}

void ResvanasListResvanaViewController::setResvanaActionsViewState(ResvanaActionsViewState state, bool animated)
{
    resvanaView_->actionsView().setState(state, animated);
    // Expanding or collapsing changes the height, so the view has to be measured again.
    resvanaView_->contentDidChange();
}

void ResvanasListResvanaViewController::setExpandCollapseHandler(std::function<void()> handler)
{
    resvanaView_->actionsView().setExpandCollapseHandler(std::move(handler));
}

void ResvanasListResvanaViewController::observeActionChanges()
{
    // Without a key, the notification concerns every reservation.
    const auto observe = [this](const QString &name, const QString &numberKey = {}) {
        observers_.on(name, [this, numberKey](const Notification &change) {
            // With a key, only a notification that carries this reservation's number passes.
            // Changes that arrive before a reservation is set are dropped.
            if (!resvana_ || (!numberKey.isEmpty() && change.info[numberKey].toString() != resvana_->resvana_id))
                return;
            // The old object would return its kept actions, so a new one is needed for the factory
            // to be asked again.
            actions_.emplace(resvana_, *this);
            recreateResvanaActions();
            // Only this path calls the handler. After setResvana() or a change of state, the
            // caller has to measure the page itself.
            if (sizeChanged_)
                sizeChanged_();
        });
    };
    observe(kNFCityGuidesReloaded);
    observe(P2GMessageThreadsViewModelUnreadMessageCountChangedNotification);
    observe(RZReviewOnTheGoManagerReviewQueuedNotification, RZReviewOnTheGoManagerReviewResvanaNumberKey);
    observe(RZPhotoReviewsManagerPhotoReviewStatusChangedNotification, RZPhotoReviewsManagerPhotoReviewResvanaIdKey);
}

void ResvanasListResvanaViewController::updateDetails()
{
    RZResvanaDetailsView &details = resvanaView_->detailsView();
    details.setPropertyImage(propertyPhotoOfStay(*resvana_));
    details.setPropertyName(orEmpty(resvana_->hotel).localizedName());
    details.setCountOfNights(resvana_->numberOfNights(), cityNameOfStay(*resvana_));
    details.setPriceOrStatus(priceOrStatusForResvana(*resvana_));
    details.setHasLumaroDiscount(resvana_->hasLumaroDeal());
}

void ResvanasListResvanaViewController::updateDates()
{
    const Hotel &hotel = orEmpty(resvana_->hotel);
    const bool showsRanges = trackVariant("vr_ios_pb_cico_range_on_upcoming") != 0 && resvana_->isHomeRental();
    ResvanaDatesView &dates = resvanaView_->datesView();
    dates.setDates({resvana_->checkin, hotel.checkInFrom.time(), hotel.checkInUntil.time()},
                   {resvana_->checkout, hotel.checkOutFrom.time(), hotel.checkOutUntil.time()}, showsRanges);

    const bool early = hotel.lumaroFreebies.earlyCheckin(), late = hotel.lumaroFreebies.lateCheckout();
    // The experiment comes last, so it is asked only for a reservation that has a benefit and can
    // be managed.
    const bool showsBenefits =
        (early || late) && canManageResvana(*resvana_) && trackVariant(tagForDevice("lumaro_checkin_checkout")) != 0;
    // Both flags are passed even when false, which hides a row left over from the previous
    // reservation.
    dates.setLumaroBenefits(showsBenefits && early, showsBenefits && late);
}

void ResvanasListResvanaViewController::recreateResvanaActions()
{
    const ResvanaActions actions = actions_->generatedActions(context_);
    // The count depends on the new list, so it is worked out again on each rebuild.
    resvanaView_->actionsView().setActions(actions, countWhenCollapsed(actions));
    resvanaView_->contentDidChange();
}

void ResvanasListResvanaViewController::viewResvanaConfirmation()
{
    // A new action, so that the one in the list keeps its own event name.
    if (const auto action = RZResvanaActionsFactory(resvana_, this).viewConfirmationAction()) {
        // The name is set before the handler runs, so that it is in place when the action
        // executes.
        action->analyticsMainEventName = "View confirmation - property name tapped";
        action->executeHandlerBlock();
    }
}
