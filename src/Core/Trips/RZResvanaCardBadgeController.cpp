/*
 * Stores a flag for each reservation that was shown, under its own key in the user's domain, and
 * counts the active trips without one. The badge is worked out anew at each call, so there is no
 * counter to keep in step.
 */
#include "Core/Trips/RZResvanaCardBadgeController.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Trips/Trips.h"

static QString seenKey(const RZCompletedResvana &resvana)
{
    return "RZResvanaCardBadgeControllerKey_" + resvana.resvana_id;
}

int RZResvanaCardBadgeController::countOfUnseenResvanas()
{
    const auto isUnseen = [](const auto &trip) {
        // An empty QVariant reads as false, so a trip without a flag counts as unseen.
        return !KeyValueStorage::defaultStorage().objectForKey(seenKey(*trip), KeyValueStorageUserDomain).toBool();
    };
    return int(std::ranges::count_if(activeTrips(), isUnseen));
}

QString RZResvanaCardBadgeController::badgeCountOfNotSeenResvanas()
{
    const int count = countOfUnseenResvanas();
    return count > 0 ? QString::number(count) : QString();
}

void RZResvanaCardBadgeController::markResvanasAsSeen(const CompletedResvanas &resvanas)
{
    for (const auto &resvana : resvanas)
        KeyValueStorage::defaultStorage().storeObject(true, seenKey(*resvana), KeyValueStorageUserDomain);
}
