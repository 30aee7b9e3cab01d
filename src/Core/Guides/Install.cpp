/*
 * Connects the guides with the rest of the application. Two small adapters answer the general
 * guide interfaces from the stored guides and from the catalogue of published ones.
 * installCoreGuides registers handlers for launch phases and application events: they plug the
 * adapters in, create the services that watch for changes, leave their subscriptions with the
 * application, and put off work that can wait.
 */
#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Guides/Content/FormerGuidePhotos.h"
#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Core/Guides/Notifying/DownloadedGuideNotifications.h"
#include "Core/Guides/Notifying/GuideDownloadReminder.h"
#include "Core/Guides/Ratings/RZRRatePOIService.h"
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Stores/Destinations/CityGuides.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

namespace {

// Holds no state: each call goes to the shared persistence, so an answer is as current as the
// store.
class GuideSummaries : public CityGuideStore
{
public:
    std::optional<CityGuideSummary> getCityGuideForUFI(qint64 city) const override
    {
        const auto guide = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(city);
        if (!guide)
            return std::nullopt;
        // Only these three fields are passed on, so users of the interface don't depend on the
        // guide's content.
        return CityGuideSummary{guide->city.cityUFI, guide->city.cityName, guide->city.cityPhotoPath};
    }
    CityGuideState validateGuideStateForCity(qint64 city) const override
    {
        return CityGuidesPersistence::sharedPersistence()->validateGuideStateForCity(city);
    }
    void downloadCityGuide(qint64 city) override
    {
        CityGuidesPersistence::sharedPersistence()->downloadCityGuide(city);
    }
};

// Answers from the catalogue and not from the store, so a guide can be available here without
// having been downloaded.
class PublishedCityGuides : public CityGuides
{
public:
    bool isGuideAvailableForCityUFI(qint64 city) const override
    {
        return RZTravelGuidesCityService::sharedInstance().isGuideAvailableForCityUFI(city);
    }
};

} // namespace

void installCoreGuides(Lifecycle &app)
{
    app.on(LaunchPhase::PlugIn, [] {
        PluggedIn<CityGuideStore>::set(std::make_shared<GuideSummaries>());
        PluggedIn<GuidePhotosMigration>::set(std::make_shared<FormerGuidePhotos>());
        CityGuides::plugIn(std::make_shared<PublishedCityGuides>());
    });
    app.on(LaunchPhase::Connect, [&app] {
        CityGuidesPersistence::sharedPersistence(); // removes the guides when the language changes
        GuideStays::instance();                     // removes the account's stays when its session ends
        app.keep(observeDownloadedGuides());
        // An expired token leaves the places where they are; any other end of the session puts
        // them away.
        app.keep(AccountSession::onEnd([](AccountSession::End reason) {
            if (reason == AccountSession::End::TokenExpired)
                return;
            RZTripAssistant::putAwayPlaces();
        }));
        // Profiles change for other reasons too, so only a change that leaves the user signed in
        // is passed on.
        app.keep(NotificationCenter::observe(UserProfileChangedNotification, [](const Notification &notice) {
            if (UserProfileChange(notice.info).isSignedIn)
                RZTripAssistant::userDidSignIn();
        }));
    });
    // The two handlers share one reminder, since its timer and flag must last from entering the
    // background until the return. Their copies of the pointer keep it alive after this function
    // has returned.
    const auto reminder = std::make_shared<GuideDownloadReminder>();
    app.on(AppEvent::DidEnterBackground, [reminder] { reminder->didEnterBackground(); });
    app.on(AppEvent::WillEnterForeground, [reminder] { reminder->willEnterForeground(); });
    // At every activation, not just at launch.
    app.on(AppEvent::DidBecomeActive, [] { RZRRatePOIService::service()->start(); });
    app.on(LaunchPhase::Refresh, [&app] {
        constexpr double delay = 3; // the first screen's requests go first
        // app is captured by reference, so it must outlive its handlers.
        app.keep(Clock::after(delay, [] {
            RZTravelGuidesCityService::sharedInstance().loadAvailableGuides();
            RZTravelGuidesDownloader::defaultDownloader(); // removes abandoned downloads
            GuideStays::instance()->updateUnlockedGuidesList();
            EventLog::skrell("city_guides_points_accumulated",
                             {{"points", RZTravelGuidesGoalTracking::sharedInstance().usagePoints()}});
        }));
    });
}
