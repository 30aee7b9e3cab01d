#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UserDefaults.h"

// The ID of the user whose maps are on the device, also while their session has expired.
static const QString mapsUserKey = QStringLiteral("OfflineMapsUser");

static void rememberUser()
{
    const qint64 user = RequestIdentity::current().userID;
    UserDefaults::standard()->set(mapsUserKey, user == 0 ? QVariant() : user);
}

static void removeMapsWithoutReservation()
{
    std::set<qint64> hotels;
    for (const auto &resvana : AggregateResvanaCloud::instance()->resvanas())
        hotels.insert(resvana->hotelIdentifier.value_or(0));
    OfflineMapDownloader::sharedInstance().removeAllExcept(hotels);
    // After the maps. If the application ends before, the next user's sign-in removes them.
    DispatchQueue::background().barrier(rememberUser);
}

// An earlier run may have left the maps of a user whose session had expired.
static void userDidSignIn()
{
    const qint64 former = UserDefaults::standard()->integer(mapsUserKey);
    if (former != 0 && former != RequestIdentity::current().userID)
        removeMapsWithoutReservation();
    else
        rememberUser();
}

void installCoreWayfinding(Lifecycle &app)
{
    app.on(LaunchPhase::Refresh, [&app] {
        OfflineMapDownloader::sharedInstance(); // removes abandoned downloads
        if (!UserDefaults::standard()->contains(mapsUserKey))
            rememberUser(); // earlier versions didn't
        // Later, because the store of reservations forgets the user's first.
        app.keep(AccountSession::onUserChange([] { DispatchQueue::main().async(removeMapsWithoutReservation); }));
        app.keep(NotificationCenter::observe(UserProfileChangedNotification, [](const Notification &notice) {
            if (UserProfileChange(notice.info).hasSignedIn())
                userDidSignIn();
        }));
    });
}
