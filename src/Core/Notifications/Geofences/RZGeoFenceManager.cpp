/*
 * Links monitored regions to stored records, so that a crossing reaches the fence's owner as a
 * notification. The region holds the identifier, centre and radius, and the record under the same
 * identifier holds the notification's name and the owner's data. The monitor calls
 * performActionForRegion(), which joins the two again and posts the result.
 */
#include "Core/Notifications/Geofences/RZGeoFenceManager.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

// Nullopt for a region that no fence belongs to.
static std::optional<RZGeoFence> fenceForRegion(const CLMonitoredRegion &region)
{
    const QVariantMap record =
        KeyValueStorage::defaultStorage().objectForKey(region.identifier, RZGeoFenceManagerDomain).toMap();
    if (record.isEmpty())
        return std::nullopt;
    return RZGeoFence{region.identifier, region.center, region.radius, record["notificationKey"].toString(),
                      record["data"].toMap()};
}

static void performActionForRegion(const CLMonitoredRegion &region, bool entered)
{
    const auto status = entered ? RZGeoFenceStatus::Entered : RZGeoFenceStatus::Left;
    // A region without a record has no name to post under, so its crossing is ignored.
    if (const auto fence = fenceForRegion(region))
        NotificationCenter::post(
            fence->notificationKey, nullptr,
            {{RZGeoFenceDataKey, QVariant::fromValue(*fence)}, {RZGeoFenceStatusKey, int(status)}});
}

RZGeoFenceManager &RZGeoFenceManager::sharedManager()
{
    return singleton<RZGeoFenceManager>();
}

RZGeoFenceManager::RZGeoFenceManager() : monitor_(performActionForRegion) {}

std::vector<RZGeoFence> RZGeoFenceManager::fences() const
{
    return mapped(monitor_.monitoredRegions(), fenceForRegion);
}

void RZGeoFenceManager::addFence(const RZGeoFence &fence)
{
    KeyValueStorage::defaultStorage().storeObject(
        QVariantMap{{"notificationKey", fence.notificationKey}, {"data", fence.data}}, fence.identifier,
        RZGeoFenceManagerDomain);
    // Monitoring starts after the record is stored, so that a crossing reported at once finds it.
    monitor_.startMonitoringForRegion({fence.identifier, fence.coordinate, fence.radius});
}

void RZGeoFenceManager::removeFence(const RZGeoFence &fence)
{
    // With the record removed first, a late crossing finds nothing to post.
    KeyValueStorage::defaultStorage().removeObjectForKey(fence.identifier, RZGeoFenceManagerDomain);
    monitor_.stopMonitoringForRegion(fence.identifier);
}
