/*
 * Loads facilities together with their groups and puts lists of them in order, by name or by rank.
 * Both kinds of rank come from ranksOf(), one for a property's facilities and one for the user's
 * preferences. The sorting functions take their list by value and return it, so the cache's own
 * order doesn't change. Creating a record looks up its groups in the cache of facility types, so
 * that cache is read while facilities load.
 */
#include "Core/DataModel/References/HotelFacility.h"

#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Device.h"

HotelFacility::HotelFacility(qint64 id, const QString &name, const QVariantMap &row)
    : BaseType(id, name),
      facilityType_(FacilityTypesCache::instance().forID(row.value("facilitytype_id").toLongLong())),
      altFacilityType_(FacilityTypesCache::instance().forID(row.value("alt_facilitytype_id").toLongLong())),
      type_(row.value("type").toString())
{
    // The main group stands in for a missing alternative. Both are null if neither lookup finds a
    // record.
    if (!altFacilityType_)
        altFacilityType_ = facilityType_;
}

namespace {

// Two independent positions, where a lower number comes first in ascending order. Facility 47, for
// example, has no rank on the property but is second in the preferences.
struct Ranks
{
    int onProperty;
    int inPreferences;
};

// Must stay above every rank in the table, so that facilities without one come last in ascending
// order.
constexpr int unranked = 1000;

// Facilities listed together share both ranks: 103 and 104 both get {2, 6}. The sorts by rank are
// stable, so such facilities keep their incoming order.
Ranks ranksOf(qint64 facility)
{
    switch (facility) {
    case 107:
    case 163: return {1, 1};
    case 96: return {1, 2};
    case 103:
    case 104:
    case 119:
    case 120:
    case 121:
    case 122:
    case 148: return {2, 6};
    case 2:
    case 46:
    case 52:
    case 160:
    case 161:
    case 162: return {3, 7};
    case 4: return {4, 3};
    case 54: return {5, 4};
    case 3:
    case 24:
    case 43:
    case 115:
    case 116: return {6, 9};
    case 28: return {7, 10};
    case 11: return {8, 8};
    case 16: return {9, 11};
    case 128:
    case 129: return {10, 12};
    case 47: return {unranked, 2};
    case 25: return {unranked, 5};
    case 7:
    case 117: return {unranked, 13};
    case 8: return {unranked, 14};
    }
    return {unranked, unranked};
}

HotelFacility::Facilities sortedByName(HotelFacility::Facilities facilities)
{
    sortAlphabetically(facilities, [](const auto &facility) { return facility->string(); });
    return facilities;
}

} // namespace

int HotelFacility::facilityRank() const
{
    return ranksOf(ID()).onProperty;
}

int HotelFacility::rankOfPreferenceFacilityId(qint64 facility)
{
    return ranksOf(facility).inPreferences;
}

HotelFacility::Facilities HotelFacility::all()
{
    return sortedByName(HotelFacilitiesCache::instance().all());
}

HotelFacility::Facilities HotelFacility::relevant(bool isBusinessTrip)
{
    // The order of these IDs doesn't matter, as the result is sorted by name.
    std::vector<qint64> ids{2, 3, 4, 11, 16, 17, 25, 28, 46, 47, 52, 54, 96, 103, 107};
    // For a business trip on a device that isn't a tablet, 64 takes the place of 4 and 28, which
    // turns 15 IDs into 14.
    if (isBusinessTrip && !Device::isTablet()) {
        std::erase_if(ids, [](qint64 id) { return id == 4 || id == 28; });
        ids.push_back(64);
    }
    if (trackVariant("ios_uf_filters_outdoor_pool") != 0)
        ids.push_back(104);
    return sortedByName(mapped(ids, [](qint64 id) { return HotelFacilitiesCache::instance().forID(id); }));
}

HotelFacility::Facilities HotelFacility::sortedByRankFacility(Facilities facilities, bool ascending)
{
    // Descending order swaps the comparison instead of reversing the result, so equal ranks keep
    // their incoming order in both directions.
    std::ranges::stable_sort(facilities, [ascending](const auto &a, const auto &b) {
        return ascending ? a->facilityRank() < b->facilityRank() : a->facilityRank() > b->facilityRank();
    });
    return facilities;
}

std::vector<qint64> HotelFacility::sortedUserPreferenceFacilityIds(std::vector<qint64> facilities)
{
    // The IDs {2, 47, 107} have the ranks 7, 2 and 1 and become {107, 47, 2}. IDs without a rank
    // go to the end.
    std::ranges::stable_sort(facilities, {}, rankOfPreferenceFacilityId);
    return facilities;
}
