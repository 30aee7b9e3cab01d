/*
 * Reports what happens on the confirmation screen. User actions go to Google Analytics under one
 * category, and events about a reservation carry its number and city. Two further functions bundle
 * what is sent when the screen is about to appear and once it has appeared.
 */
#include "Core/Confirmation/Details/ConfirmationTracking.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/Attribution/ReservationEvents.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Wayfinding/Tracking/WayfinderTracking.h"
#include "Platform/Foundation/Calendar.h"

void trackConfirmationEvent(const QString &action)
{
    GoogleAnalyticsHelper::trackEvent(action, confirmationCategory);
}

void logConfirmationEvent(const QString &event, const RZCompletedResvana &resvana, const QVariantMap &data)
{
    skrellForReservation(event, resvana.resvana_id, orEmpty(resvana.hotel).city_id, data);
}

void trackConfirmationWillAppear(const RZCompletedResvana &resvana)
{
    GoogleAnalyticsHelper::trackScreen("New Resvana Confirmation View");
    // Counts from checkout to today, so it is negative before the checkout: one that is three days
    // ahead gives -3.
    const QVariantMap data{{"daysSinceCheckout", resvana.checkout.daysTo(Calendar::today())}};
    logConfirmationEvent("view_confirmation_page", resvana, DeepLinkingAnalytic::dictionaryByAppendingParameters(data));
    trackResvanaConfirmationWithResvana(resvana);
}

void trackConfirmationDidAppear(const RZCompletedResvana &resvana)
{
    const std::string experiment = tagForDevice("bbse_aa_resvana_confirmation");
    const bool isBusinessTrip = resvana.travelPurpose == TravelPurpose::Business;
    const bool isToolUser = signedInProfile().isBusinessToolUser;
    trackExposure(experiment);
    // The stages overlap. A business tool user on a business trip reports 1, 2 and 3, one on
    // another trip only 2, and the goal below is reported in any case.
    if (isBusinessTrip)
        trackStage(1, experiment);
    if (isToolUser)
        trackStage(2, experiment);
    if (isToolUser && isBusinessTrip)
        trackStage(3, experiment);
    trackCustomGoal(1, experiment);
}
