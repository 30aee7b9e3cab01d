/*
 * Builds the list of actions in the order of the add calls, so moving a line moves the action on
 * the page. The state of the reservation selects one of four sequences, and each candidate in it
 * is kept only if its condition holds and the availability source offers it. On tablets
 * WriteReview is then placed at the top or the bottom.
 */
#include "Core/Trips/ResvanaActionOrder.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"

namespace {

using enum ResvanaPageAction;

// For a single use: build() can only be called on an rvalue and moves the list out. It keeps
// references to the reservation and the source, so both must outlive it.
class ActionListBuilder
{
public:
    ActionListBuilder(const RZCompletedResvana &resvana, ResvanaPageContext context,
                      const ActionAvailabilitySource &availability)
        : resvana_(resvana), availability_(availability), isInGuide_(context == ResvanaPageContext::Guide)
    {
    }

    std::vector<ResvanaPageAction> build() &&
    {
        // Cancellation is tested first, so the dates of a cancelled stay don't matter. If no state
        // applies, the list stays empty but for a tablet's WriteReview.
        if (resvana_.cancelled)
            addCancelled();
        else if (resvana_.isUpcoming())
            addUpcoming();
        else if (resvana_.isPast())
            addPast();
        else if (resvana_.isCurrent())
            addCurrent();
        if (isTablet_)
            addWriteReview();
        return std::move(actions_);
    }

private:
    void addCancelled()
    {
        add(ChatWithProperty);
        add(ViewConfirmation);
        addIf(!isTablet_, ReviewLaunchpad);
        add(BookAgain);
        add(RemoveFromList);
    }

    void addUpcoming()
    {
        // The offer is checked first, so the exposure is recorded only if there is a call action
        // to move. From variant 1 up it follows ViewProperty, otherwise it comes last. The two
        // conditions below exclude each other, so it can't appear twice.
        const bool callsEarly = isOffered(CallProperty) && trackVariant("cs_move_call_property_up_iphone") >= 1;
        add(ChatWithProperty);
        add(ManageResvana);
        add(ViewConfirmation);
        addIf(!isTablet_, ReviewLaunchpad);
        add(ViewProperty);
        addIf(callsEarly, CallProperty);
        addIf(!isInGuide_, ReadCityGuide);
        add(AttractionPass);
        addLocation();
        addIf(resvana_.travelPurpose == TravelPurpose::Business, ExportToCalendar);
        addTransport();
        addIf(!callsEarly, CallProperty);
    }

    void addPast()
    {
        add(ChatWithProperty);
        // Tablets have separate review actions where phones have ReviewLaunchpad.
        addIf(isTablet_, ViewReview);
        add(ViewConfirmation);
        addIf(!isTablet_, ReviewLaunchpad);
        // A past stay keeps the pass on its day of checkout: one that ended today has it, one that
        // ended yesterday doesn't.
        addIf(resvana_.checkout >= Calendar::today(), AttractionPass);
        add(BookAgain);
        add(RemoveFromList);
    }

    void addCurrent()
    {
        add(ChatWithProperty);
        addIf(!isTablet_, ReviewLaunchpad);
        addLocation();
        add(ViewProperty);
        addTransport();
        addIf(!isInGuide_, ReadCityGuide);
        add(AttractionPass);
        addIf(isTablet_, ViewReview);
        addIf(isTablet_, InStayRating);
        add(ManageResvana);
        add(ViewConfirmation);
        // Last here whatever the variant, as the experiment that moves this action is read for
        // upcoming stays only.
        add(CallProperty);
    }

    // Runs after the sequence is complete, so that the front is really the top of the page. A
    // disabled action goes last instead, and add() drops one that isn't offered.
    void addWriteReview()
    {
        if (availability_(WriteReview) == ActionAvailability::Enabled)
            actions_.insert(actions_.begin(), WriteReview);
        else
            add(WriteReview);
    }

    // The two locations share one place, and the context decides which of them is asked for.
    void addLocation() { add(isInGuide_ ? PropertyLocationOffline : PropertyLocation); }
    // Without transport options the action is left out even if the source offers it.
    void addTransport() { addIf(orEmpty(resvana_.hotel).transportOptions != nullptr, TransportInfo); }
    void add(ResvanaPageAction action) { addIf(true, action); }

    void addIf(bool applies, ResvanaPageAction action)
    {
        // The source is asked only about actions that aren't ruled out already.
        if (applies && isOffered(action))
            actions_.push_back(action);
    }

    bool isOffered(ResvanaPageAction action) const { return availability_(action) != ActionAvailability::NotOffered; }

    const RZCompletedResvana &resvana_;
    const ActionAvailabilitySource &availability_;
    const bool isInGuide_;
    const bool isTablet_ = Device::isTablet();
    std::vector<ResvanaPageAction> actions_;
};

} // namespace

std::vector<ResvanaPageAction> actionsForResvana(const RZCompletedResvana &resvana, ResvanaPageContext context,
                                                 const ActionAvailabilitySource &availability)
{
    return ActionListBuilder(resvana, context, availability).build();
}
