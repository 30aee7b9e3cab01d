#include "Core/Stores/Reservations/ResvanaCloudQueryingHelper.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/Clock.h"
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
    app.on(LaunchPhase::Refresh, [&app] {
        AggregateResvanaCloud::instance()->refreshResvanas();
        // The window may have been behind others for days. The response replaces the start screen's cards, so it must
        // not arrive during the click that activates the window.
        app.on(AppEvent::DidBecomeActive,
               [] { Clock::after(1, [] { AggregateResvanaCloud::instance()->refreshResvanasIfNeeded(); }).release(); });
    });
    app.on(AppEvent::WillEnterForeground, [] { AggregateResvanaCloud::instance()->refreshResvanasIfNeeded(); });
    // Otherwise each return to a window that is open for weeks would load all pages ever reached.
    app.on(AppEvent::NewSession, [] { AggregateResvanaCloud::instance()->shortenList(); });
    app.on(AppEvent::ConnectionChanged, [] {
        if (ApplicationServices::shared().online())
            AggregateResvanaCloud::instance()->refreshResvanas();
    });
    app.on(AppEvent::LanguageChanged, [] { AggregateResvanaCloud::instance()->updateTexts(); });
    app.on(AppEvent::WillTerminate, [] { AggregateResvanaCloud::instance()->waitUntilSaved(); });
}
