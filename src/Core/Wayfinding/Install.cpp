#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Platform/Foundation/DispatchQueue.h"

static void removeMapsWithoutReservation()
{
    std::set<int> hotels;
    for (const auto &resvana : AggregateResvanaCloud::instance()->resvanas())
        hotels.insert(int(resvana->hotelIdentifier.value_or(0)));
    DispatchQueue::background().async([hotels] { OfflineMapStore::removeAllExcept(hotels); });
}

void installCoreWayfinding(Lifecycle &app)
{
    app.on(LaunchPhase::Services, [&app] {
        app.keep(AccountSession::onEnd([](AccountSession::End reason) {
            // After an expired session mostly the same user returns. The store of reservations forgets the user's
            // first.
            if (reason != AccountSession::End::TokenExpired)
                DispatchQueue::main().async(removeMapsWithoutReservation);
        }));
    });
    app.on(LaunchPhase::Refresh, [] { OfflineMapDownloader::sharedInstance(); }); // removes abandoned downloads
}
