/*
 * Reports what happens on the property page to the event log, analytics and the experiments. The
 * functions keep no state of their own; the page calls them from its lifecycle methods and when a
 * property is set or fails to load. The saved reason and search statistics must be written to the
 * property before trackHotelPageOpened(), which reads them from there.
 */
#include "iPhoneUI/ViewControllers/Property/HotelPageTracking.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZIADSegmentsManager.h"
#include "UI/MatchForYou/MatchForYou.h"

static QString orNullText(const QString &text)
{
    return text.isEmpty() ? QStringLiteral("null") : text;
}

// A tag not seen before reads as an invalid variant, which toInt() turns into 0. Two results
// tagged "a", "b" and "a" therefore give a = 2 and b = 1.
QVariantMap searchTagsStats()
{
    QVariantMap counts;
    for (const auto &hotel : HotelResults::instance().allRelevant()) {
        for (const QString &tag : hotel->searchTags)
            counts[tag] = counts[tag].toInt() + 1;
    }
    return counts;
}

void trackHotelPageOpened(const Hotel &hotel, int listType)
{
    // An empty map is logged as the text "null", in line with orNullText() for the strings.
    const QVariant stats = hotel.savedSearchTagsStats.isEmpty() ? QVariant("null") : hotel.savedSearchTagsStats;
    EventLog::skrell("open_hotel_page",
                     {
                         {"listType", listType},
                         {"hid", hotel.hotel_id},
                         {"reason", orNullText(hotel.savedReason)},
                         {"searchTags", orNullText(hotel.searchTagsString())},
                         {"savedSearchTagsStats", stats},
                         {"currentSearchTagsStats", stats},
                     });
    // Properties without any review are left out: this stage is for those that have some, but too
    // few.
    if (hotel.reviewCount > 0 && !hasEnoughReviews(hotel))
        trackStage(1, "revc_no_review_score_iphone");
    if (hotel.isSmartDeal)
        trackPredefinedGoal("smart_deal_seen");
    trackGAIfHotelMatchedForYou(hotel);
}

void trackHotelPageLoaded()
{
    trackExposure("aa_hp_iphone");
    trackCustomGoal(3, "aa_startup_iphone");
    trackPredefinedGoal("customer_reached_hotel_view");
    trackStage(5, "etlib_staged_experiment");
    trackExposure("et_aa_ios_hotel_screen");
    trackExposure("hp_improve_description_expanding_animation");
}

void trackHotelPageWillAppear()
{
    GoogleAnalyticsHelper::trackScreen("Hotel View");
    RZIADSegmentsManager::addClientToSegment("f2a2ba");
}

void trackExitFromHotelPage()
{
    trackPredefinedGoal("mobile_user_exits_app_from_hotel_page");
}

void trackHotelLoadingFailure(const Error &error)
{
    // An error that tests false means that the request itself didn't fail but brought no property.
    // Passing both values to one arg() call keeps a "%2" inside the domain from being replaced.
    const QString label = error
        ? QString("Hotel loading error %1 \nCode %2").arg(error.domain(), QString::number(error.code()))
        : QStringLiteral("hotel_not_available");
    GoogleAnalyticsHelper::trackEvent("competitor_hotel_loading_failure", "hotel_view", label);
}
