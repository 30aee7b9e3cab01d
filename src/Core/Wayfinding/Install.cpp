#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"
#include "Platform/Foundation/DispatchQueue.h"

static void removeMapsWithoutReservation()
{
    std::set<qint64> hotels;
    for (const auto &resvana : AggregateResvanaCloud::instance()->resvanas())
        hotels.insert(resvana->hotelIdentifier.value_or(0));
    OfflineMapDownloader::sharedInstance().removeAllExcept(hotels);
}

void installCoreWayfinding(Lifecycle &app)
{
    app.on(LaunchPhase::Refresh, [&app] {
        OfflineMapDownloader::sharedInstance(); // removes abandoned downloads
        // Later, because the store of reservations forgets the user's first.
        app.keep(AccountSession::onUserChange([] { DispatchQueue::main().async(removeMapsWithoutReservation); }));
    });
}
