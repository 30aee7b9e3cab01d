/*
 * Reports what becomes of an order to the event log, to goals and experiments, to Google Analytics
 * and to a timer. willSend() starts the timer, and didFail() or didReserve() stops it by the same
 * name. A failure is reported by path, as instant or form, after a response that couldn't be used
 * has been reported by itself. A success reports the goals of the response, then the reservation,
 * and for forms also further goals and the hotel's ranking. didStore() comes last and compares the
 * price shown with the one stored. The order is only read, but the tracking parameters of its stay
 * are filled in on success.
 */
#include "Core/Reserving/Submission/SubmissionTracking.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Reserving/Fields/CardInput.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Reserving/Submission/ResvanaFailure.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZIADSegmentsManager.h"
#include "Platform/Foundation/Calendar.h"

namespace {

// Called before sending, so these goals count attempts, including those that fail later.
void trackResvanaSpecificGoals(const ResvanaOrder &order)
{
    const Resvana &stay = *order.stay;
    // A search around the user or on the map has no country.
    const CountryCode country = orEmpty(stay.destination()).countryCode();
    // Both countries must be known. Otherwise neither goal is tracked, rather than counting an
    // unknown country as international.
    if (country && stay.guestDetails.country)
        trackPredefinedGoal(country == stay.guestDetails.country ? "domestic_resvana" : "international_resvana");
    trackPredefinedGoal(order.card() && !order.card()->number.isEmpty() ? "resvana_with_cc" : "resvana_without_cc");
    if (stay.trackingParameters.currentLocationSearch)
        trackPredefinedGoal("resvana_from_current_location");
    if (stay.trackingParameters.searchViaMap)
        trackPredefinedGoal("resvana_from_map");
}

// Called once an outcome is known, at most once for each: a bad response tracks it in
// trackBadResponse(), and trackInstantFailure() then returns before its own call.
void trackReservationFlow(const ResvanaOrder &order)
{
    if (order.trackingContext)
        order.trackingContext->trackForResvana(*order.stay);
}

// Each call tracks two goals: one that tells the base variant from the others, and goal 5 for all
// variants. With goalOfBaseVariant 2, variant 0 tracks 2 and 5, and variant 1 tracks 1 and 5.
void trackAAExperiment(std::string_view tag, int goalOfBaseVariant)
{
    trackCustomGoal(trackVariant(tag) != 0 ? 1 : goalOfBaseVariant, tag);
    trackCustomGoal(5, tag);
}

void joinAdvertisingSegments(const Resvana &stay)
{
    constexpr const char *hasReserved = "664135", *hasReservedLastMinute = "ba1a22";
    RZIADSegmentsManager::addClientToSegment(hasReserved);
    // The difference is 0 for a check-in today, 1 for tomorrow and -1 for last night, so all three
    // join the second segment as well as the first.
    if (Calendar::today().daysTo(stay.checkin()) <= 1)
        RZIADSegmentsManager::addClientToSegment(hasReservedLastMinute);
}

// The defaults mean "don't track": a null `logged` skips the event log, a null `label` skips
// Google Analytics, and goal 0 skips the card experiment. The order of the fields matters, since
// eventsOf() fills them by position.
struct FailureEvents
{
    const char *logged = nullptr;
    const char *label = nullptr;
    const char *action = "Generic Error";
    int cardValidationGoal = 0;
};

// Forms use all the fields, while instant orders use only `logged`.
FailureEvents eventsOf(ResvanaFailure::Kind kind)
{
    using Kind = ResvanaFailure::Kind;
    constexpr const char *incorrectInput = "Incorrect Input Error";
    switch (kind) {
    case Kind::ConnectionLost:
    case Kind::AlreadyProcessed: return {"connection_lost_while_resvana", "connection_lost"};
    case Kind::CardNumber: return {"incorrect_creditcard_number", "server_cc_number", incorrectInput, 1};
    case Kind::CardExpiry:
        return {"incorrect_creditcard_expiration_date", "server_cc_expiration_date", "Card Expiration Date Error", 4};
    case Kind::CardCVC: return {"incorrect_creditcard_cvc", "server_cvc", incorrectInput};
    case Kind::CardType: return {"incorrect_creditcard_type", "server_cc_type", incorrectInput};
    case Kind::Combination: return {"not_bookable_in_this_combination", "server_not_bookable_in_this_combination"};
    case Kind::RoomFull: return {"room_full_while_resvana", "server_room_full_while_resvana"};
    case Kind::Fraud: return {"2006", "server_fraudulent_resvana"};
    case Kind::ServerError: return {"server_error", "server_error"};
    // Without a name for the event log, this kind reaches only Google Analytics, and only from the
    // forms.
    case Kind::SessionExpired: return {nullptr, "session_expired"};
    // These have their own event in the log but share the label of ServerError, so Google
    // Analytics can't tell them apart.
    case Kind::BadResponse:
    case Kind::PriceChanged:
    case Kind::Other: return {"resvana_error", "server_error"};
    // These end in the empty FailureEvents below, so nothing is tracked by kind. They are listed
    // instead of using a default label, so that the compiler can warn when a new kind isn't
    // handled.
    case Kind::Offline:
    case Kind::SelectionChanged:
    case Kind::DeviceFull:
    case Kind::EarlierReserved:
    case Kind::EarlierUnanswered:
    case Kind::CaptchaRequired: break;
    }
    return {};
}

void personalizationAnalyticsForHotel(const Hotel &hotel)
{
    if (hotel.savedReason != "show_hotel")
        return;
    constexpr std::array buckets{5, 10, 20, 50};
    // Finds the first bucket that isn't below the ranking: 7 leads to "less than 10", and 60 is
    // beyond the last bucket, so it becomes "50++".
    const auto bucket = std::ranges::lower_bound(buckets, hotel.ranking);
    const bool isFiltered = HotelResults::instance().isFiltered();
    const bool isSorted = HotelResults::instance().sortType() != HotelSortType::Popularity;
    const char *const list =
        isFiltered ? (isSorted ? "filtered & sorted" : "filtered") : (isSorted ? "sorted" : "unfiltered/unsorted");
    GoogleAnalyticsHelper::trackEvent(QStringLiteral("Rank for %1 hotel").arg(list), "Personalization Ranking",
                                      bucket == buckets.end() ? "50++" : QStringLiteral("less than %1").arg(*bucket));
}

} // namespace

// The timer and the goals apply to each path, the rest to tablet forms only. The phone's
// counterpart of the A/A goals is tracked with the response, in trackResponseGoals().
void SubmissionTracking::willSend() const
{
    RKKPITimer::sharedKPITimer().startTimingKPI(timerName());
    trackResvanaSpecificGoals(order_);
    if (!isTablet())
        return;
    trackAAExperiment("aa_resvana_process_ipad", 2);
    EventLog::skrell("book_step_2",
                     DeepLinkingAnalytic::dictionaryByAppendingParameters(trackingParametersForAllBlocks(stay_)));
}

void SubmissionTracking::didFail(const ResvanaFailure &failure) const
{
    RKKPITimer::sharedKPITimer().stopTimingKPI(timerName());
    // Tracked in addition to the failure itself, and before it: trackInstantFailure() relies on
    // this having been done.
    if (failure.response())
        trackBadResponse(*failure.response());
    if (isInstant())
        trackInstantFailure(failure);
    else
        trackFailureOfForm(failure);
}

void SubmissionTracking::trackFailureOfForm(const ResvanaFailure &failure) const
{
    // Doesn't replace the event of the failure's kind, so one failure can log both.
    if (!isTablet() && isForLastNight())
        EventLog::skrell("resvana_after_midnight_error", failure.error());
    const FailureEvents events = eventsOf(failure.kind());
    if (events.logged)
        EventLog::skrell(events.logged, failure.error());
    if (!events.label)
        return;
    GoogleAnalyticsHelper::trackEvent(events.action, "Resvana Process - Validation Error", events.label);
    // Only a wrong card number (goal 1) and a wrong expiry date (goal 4) get here.
    if (events.cardValidationGoal != 0)
        trackCustomGoal(events.cardValidationGoal, improvedCardValidationExperiment);
}

void SubmissionTracking::trackInstantFailure(const ResvanaFailure &failure) const
{
    if (failure.response()) {
        if (isForLastNight())
            EventLog::skrell(eventName("resvana_after_midnight_error"), SkrellType::Error);
        // trackBadResponse() has already tracked the flow and logged the response, so going on
        // would count them twice.
        return;
    }
    if (!failure.error()) // not a response to this order
        return;
    trackReservationFlow(order_);
    const char *const event = eventsOf(failure.kind()).logged;
    // AlreadyProcessed shares its event name with ConnectionLost. The forms log it for both,
    // instant orders only for a lost connection.
    if (event && failure.kind() != ResvanaFailure::Kind::AlreadyProcessed)
        EventLog::skrell(eventName(event), failure.error());
}

// The server did respond, so the flow and the response goals are tracked here just as for a
// success.
void SubmissionTracking::trackBadResponse(const QVariant &response) const
{
    trackReservationFlow(order_);
    trackResponseGoals();
    QVariantMap withoutPin = response.toMap();
    // Keeps the reservation's PIN out of the event log. Only this copy changes, not the response.
    withoutPin.remove("pincode");
    if (response.typeId() == QMetaType::QVariantMap)
        return EventLog::skrell("bookprocess_bad_response", SkrellType::Error, {{"response", withoutPin}});
    // For anything but a map, only the name of its type is logged, not its content.
    EventLog::skrell(eventName("bookprocess_bad_response"), SkrellType::Error,
                     {{"response", QStringLiteral("NSDictionary expected '%1' received").arg(response.typeName())}});
}

// True for an order made after midnight for the night that has already begun, such as a check-in
// on 1 May when today is 2 May.
bool SubmissionTracking::isForLastNight() const
{
    return stay_.checkin() == Calendar::today().addDays(-1);
}

// Shared by didReserve() and trackBadResponse(), so these goals count responses and not only
// reservations.
void SubmissionTracking::trackResponseGoals() const
{
    const Hotel &hotel = orEmpty(stay_.hotel());
    if (order_.path != ResvanaOrder::Path::PhoneForm
        && (hotel.isLumaroDeal || !hotel.lumaroFreebies.freebies().isEmpty())) {
        // trackStage() would ignore this tag on tablets.
        RZFlatExperimentsController::sharedController().trackStageNumber(isInstant() ? 1 : 4,
                                                                         "lumaro_freebies_become_benefits_iphone");
    }
    if (isInstant())
        return;
    if (!isTablet()) {
        trackAAExperiment("aa_resvana_process_iphone", 3);
        if (dealType(stay_) == DealType::Smart)
            trackPredefinedGoal("smart_deal");
    }
    // The comparison makes sense only with a search of the same session. Dates and place are
    // compared separately, so a stay that differs in both tracks both goals.
    if (const auto &searches = RecentSearchesCloud::instance();
        searches->isPreviousSearchLocationWithinTheSameTimeSession()) {
        if (!searches->isPreviousSearchDatesEqualToResvanaDates(*stay_.searchOptions()))
            trackPredefinedGoal("booked_for_different_dates");
        if (!searches->isPreviousSearchLocationEqualToResvanaLocation(*stay_.searchOptions()))
            trackPredefinedGoal("booked_for_different_ufi");
    }
    if (hasLumaroDeal(stay_))
        trackPredefinedGoal("lumaro_resvana");
}

// The order of the steps matters: the tracking parameters have to be complete before an event that
// sends them. Instant orders therefore fill them in before the first event, and forms just before
// the last one.
void SubmissionTracking::didReserve(const QString &number) const
{
    RKKPITimer::sharedKPITimer().stopTimingKPI(timerName());
    trackReservationFlow(order_);
    trackResponseGoals();
    trackResvana(stay_, number);
    if (isInstant()) // the forms send these values with a later event
        completeTrackingParameters();
    EventLog::skrell(
        "success_resvana",
        DeepLinkingAnalytic::dictionaryByAppendingParameters(trackingParametersForSuccessResvana(stay_, number)));
    if (!isTablet())
        joinAdvertisingSegments(stay_);
    // Instant orders end here. The goals, the parameters event and the ranking below are for
    // forms.
    if (isInstant())
        return EventLog::skrell(eventName("resvana_successfull"));
    trackSuccessGoals();
    completeTrackingParameters();
    EventLog::skrell("resvana_successfull", stay_.trackingParameters.asDictionary());
    personalizationAnalyticsForHotel(*stay_.hotel());
}

void SubmissionTracking::trackSuccessGoals() const
{
    // An order without a card is compared as if it had an empty one.
    const auto isUsed = [&](const auto &card) { return card->storedCardId == orEmpty(order_.card()).storedCardId; };
    if (std::ranges::any_of(bookableStoredCreditCards(stay_), isUsed))
        trackPredefinedGoal("profile_resvana_with_stored_cc");
    trackPredefinedGoal(RequestIdentity::current().isSignedIn() ? "registered_resvana"
                                                                : "registered_resvana_logged_out");
    if (!isTablet() && totalNumberOfRooms(stay_) > 1)
        trackCustomGoal(3, "room_list_new_room_selection_iphone");
}

// Takes filters and sorting as they are at the time of the success, not when the order was sent.
// It can be const although it changes the stay, because stay_ is a reference.
void SubmissionTracking::completeTrackingParameters() const
{
    const auto filters = HotelResults::instance().filters().active();
    RZResvanaTrackingParameters &parameters = stay_.trackingParameters;
    parameters.platform = hardwareMachineName();
    parameters.osVersion = systemVersion();
    parameters.appVersion = appVersionWithDevice();
    parameters.filtersCount = int(filters.size());
    // A type is given only if exactly one filter is active. With none or several the text is
    // empty, and filtersCount tells these cases apart.
    parameters.singleFilterType = filters.size() == 1 ? QString::number(int(filters.front()->filterType())) : QString();
    parameters.sortType = int(HotelResults::instance().sortType());
}

void SubmissionTracking::didStore(const RZCompletedResvana &local, const RZCompletedResvana *stored,
                                  const Error &error) const
{
    // Doesn't return, because the prices are still compared if there is a stored record despite
    // the error.
    if (error) {
        EventLog::skrell("error_importing_resvana",
                         {{"error_message", error.message()}, {"bn", local.resvana_id}, {"area", "Resvana Process"}});
    }
    if (!stored || order_.path == ResvanaOrder::Path::PhoneForm)
        return;
    const double shown = totalPrice(local), charged = totalPrice(*stored);
    // Leaves room for rounding: 100.00 and 100.004 count as equal, while 100.00 shown and 102.00
    // charged are reported as "higher".
    if (std::abs(charged - shown) <= 0.01)
        return;
    EventLog::skrell(
        eventName("resvana_cloud_resvana_total_price_different_from_current_resvana_total_price_value_ipad"),
        {{"resvana_id", stored->resvana_id},
         {"resvana_cloud_total_price", charged},
         {"current_resvana_total_price_value", shown}});
    GoogleAnalyticsHelper::trackEvent(
        "Resvana cloud resvanas total price different than current resvanas total price value",
        "Resvana price mismatch",
        charged > shown ? "resvana cloud resvana price higher" : "resvana cloud resvana price lower");
}
