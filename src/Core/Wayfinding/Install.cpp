#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"

static void removeMapsWithoutReservation()
{
    std::set<qint64> hotels;
    for (const auto &resvana : AggregateResvanaCloud::instance()->resvanas())
        hotels.insert(resvana->hotelIdentifier.value_or(0));
    OfflineMapDownloader::sharedInstance().removeAllExcept(hotels);
}

// Those of a user whose session expired before the application was restarted are still there.
static void removeMapsWhenReservationsHaveLoaded()
{
    AggregateResvanaCloud::instance()->refreshResvanas([](const CompletedResvanas &, const Error &firstError) {
        const auto loaded = [](const CompletedResvanas &, const Error &error) {
            if (!error)
                removeMapsWithoutReservation();
        };
        // The second page may have the user's own.
        if (firstError || !AggregateResvanaCloud::instance()->downloadMoreResvanas(loaded))
            loaded({}, firstError);
    });
}

void installCoreWayfinding(Lifecycle &app)
{
    app.on(LaunchPhase::Refresh, [&app] {
        OfflineMapDownloader::sharedInstance(); // removes abandoned downloads
        // Later, because the store of reservations forgets the user's first.
        app.keep(AccountSession::onUserChange([] { DispatchQueue::main().async(removeMapsWithoutReservation); }));
        app.keep(NotificationCenter::observe(UserProfileChangedNotification, [](const Notification &notice) {
            if (UserProfileChange(notice.info).hasSignedIn())
                removeMapsWhenReservationsHaveLoaded();
        }));
    });
}
