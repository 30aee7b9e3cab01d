#pragma once

#include "Platform/Foundation/Error.h"

#include <memory>
#include <set>

class MBTilesOverlay;
class RZCompletedResvana;

// The downloaded surroundings of reserved properties: a map, and a routing graph in JSON. They lie in the caches
// folder, because they can be downloaded again.
class OfflineMapStore
{
public:
    static QString getSavePathMainDirectory();
    static QString getSavePathForHotelId(int hotelID);
    static QString getJSONSavePathForHotelId(int hotelID);

    static bool hasSavedMapForHotelId(int hotelID);
    static bool hasSavedJSONForHotelId(int hotelID);
    static void removeSavedMapForHotelId(int hotelID);
    static void removeSavedJSONForHotelId(int hotelID);
    static void removeAllExcept(const std::set<int> &hotelIDs);

    // Null if the file isn't a map. Can block.
    static std::shared_ptr<MBTilesOverlay> openMap(const QString &file);

    // These check a download and replace the earlier version with it. A failure leaves that untouched. They can block.
    static Error installMap(int hotelID, const QString &file);
    static Error installJSON(int hotelID, const QString &archive);
    static inline const QString errorDomain = QStringLiteral("OfflineMapError");
    enum ErrorCode { NotAMap = 1, NoRoutingGraph };

    // Whether the user has declined the map of this reservation.
    static bool isOfflineMapMutedForResvana(const RZCompletedResvana &resvana);
    static void muteOfflineMapForResvana(const RZCompletedResvana &resvana);
};
