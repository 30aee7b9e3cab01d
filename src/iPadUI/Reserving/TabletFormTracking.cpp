/*
 * Reports the stages of the tablet's form to several tracking services, from loading to
 * confirming, with sign-in, going back and failed validation between. The functions are static and
 * keep no state, so what they report comes from their arguments.
 */
#include "iPadUI/Reserving/TabletFormTracking.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Reserving/Fields/ResvanaDetailBase.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

void TabletFormTracking::didLoad()
{
    trackStage(1, "exclude_hardcoded_credit_cards");
    trackStage(8, "etlib_staged_experiment");
}

void TabletFormTracking::willAppear(const Resvana &stay)
{
    GoogleAnalyticsHelper::trackScreen("Resvana Process");
    EventLog::skrell("book_step_1",
                     DeepLinkingAnalytic::dictionaryByAppendingParameters(trackingParametersForAllBlocks(stay)));
}

void TabletFormTracking::didAppear(const Resvana &stay)
{
    // The timer stops once the form has appeared, not in willAppear(), so the time includes the
    // appearance itself.
    RKKPITimer::sharedKPITimer().stopTimingKPI("timer_book_process");
    RZUFFunnelTrafficTracking::trackUserArriveToBookProcess(*stay.searchOptions());
}

void TabletFormTracking::didGoBack()
{
    trackPredefinedGoal("back_to_hotel_from_resvana_ipad");
}

void TabletFormTracking::didTapSignIn()
{
    GoogleAnalyticsHelper::trackEvent("tap", "resvana_process", "log_in");
}

void TabletFormTracking::didTapConfirm(const Resvana &stay)
{
    trackBusinessFunnelStep("bbse_aa_book", *stay.searchOptions());
}

void TabletFormTracking::didFailValidation(const RZFieldsValidating::Field &field)
{
    const QString category = QStringLiteral("Resvana Process - Validation Error");
    // A field that holds a detail is reported by its field name, whatever the reason for the
    // failure. Anything else counts as the card's CVC, so a further alternative in this variant
    // would need its own branch.
    if (const auto *detail = std::get_if<std::shared_ptr<ResvanaDetailBase>>(&field))
        GoogleAnalyticsHelper::trackEvent("Empty Input Error", category, (*detail)->fieldName());
    else
        GoogleAnalyticsHelper::trackEvent("Card CVC Error", category, "cc_cvc");
}
