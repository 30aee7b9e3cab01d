#include "Core/Stores/Reservations/ResvanaCloudQueryingHelper.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/Keychain.h"

void installCoreResvanaCloud(Lifecycle &app)
{
    // Not before the account is restored: a store that starts signed out removes the account's reservations.
    app.on(LaunchPhase::Stores, [&app] {
        ReservedHotels::plugIn(ResvanaCloudQueryingHelper::sharedHelper());
        app.keep(NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification, [](const Notification &) {
            HotelResults::instance().setBookedHotelIDs(ResvanaCloudQueryingHelper::sharedHelper()->bookedHotelIDs());
        }));
        app.keep(NotificationCenter::observe(KeychainAnsweredNotification, [](const Notification &) {
            AggregateResvanaCloud::instance()->refreshResvanas();
        }));
    });
    app.on(LaunchPhase::Refresh, [] { AggregateResvanaCloud::instance()->refreshResvanas(); });
    app.on(AppEvent::WillEnterForeground, [] { AggregateResvanaCloud::instance()->refreshResvanasIfNeeded(); });
    app.on(AppEvent::ConnectionChanged, [] {
        if (ApplicationServices::shared().online())
            AggregateResvanaCloud::instance()->refreshResvanas();
    });
    app.on(AppEvent::LanguageChanged, [] { AggregateResvanaCloud::instance()->updateTexts(); });
    app.on(AppEvent::WillTerminate, [] { AggregateResvanaCloud::instance()->waitUntilSaved(); });
}
