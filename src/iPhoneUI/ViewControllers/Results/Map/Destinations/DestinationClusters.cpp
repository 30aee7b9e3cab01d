/*
 * Sorts property annotations into groups keyed by location type and ID, then turns the groups into
 * cluster annotations. Grouping takes two passes: properties with a district of their own go
 * first, so that the rest can choose among the districts found. An update carries cluster objects
 * over by key and replaces their members.
 */
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/DestinationClusters.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/District.h"
#include "Core/Support/GeographicHelpers.h"
#include "FoundationExtensions/Sequences.h"

namespace {

struct LocationGroup
{
    std::shared_ptr<const Location> location;
    HotelAnnotations members;
};

using LocationGroups = std::map<DestinationClusters::Key, LocationGroup>;

void addToGroup(LocationGroups &groups, const std::shared_ptr<const Location> &location,
                const std::shared_ptr<HotelAnnotation> &member)
{
    // Cities that aren't in the reference data have no ID of their own.
    const LocationType type = location->locationType();
    // The type is part of the key because cities and districts can share one map: a city with ID 7
    // and a district with ID 7 stay apart.
    LocationGroup &group = groups[{type, type == LocationType::City ? member->hotel()->city_id : location->ID()}];
    group.location = location;
    group.members.push_back(member);
}

std::shared_ptr<const Location> nearestDistrictOrCity(const LocationGroups &groups, const Hotel &hotel)
{
    std::shared_ptr<const Location> nearest = city(hotel);
    double shortest = std::numeric_limits<double>::infinity();
    for (const auto &[key, group] : groups) {
        // A group has at least one member, because addToGroup adds one whenever it creates a
        // group. That first member tells which city the district belongs to.
        if (key.first != LocationType::District || group.members.front()->hotel()->city_id != hotel.city_id)
            continue;
        // A district without a coordinate is placed at its first member.
        const CLLocationCoordinate2D center =
            group.location->hasCoordinate() ? group.location->coordinate() : group.members.front()->coordinate();
        // The strict comparison settles ties by key order: of two districts both 1.2 km away, the
        // one with the lower ID is kept.
        if (const double distance = haversineDistanceKm(center, hotel.location); distance < shortest) {
            shortest = distance;
            nearest = group.location;
        }
    }
    return nearest;
}

LocationGroups groupedByLocation(const HotelAnnotations &annotations, ClusterPinKind type)
{
    LocationGroups groups;
    HotelAnnotations withoutDistrict;
    for (const auto &annotation : annotations) {
        const Hotel &hotel = *annotation->hotel();
        // When grouping by city, this is null for all properties, so they go through the second
        // pass, find no district group and end up in their city. A property with neither a
        // district nor a city ID is left out.
        if (const auto own = type == ClusterPinKind::District ? district(hotel) : nullptr)
            addToGroup(groups, own, annotation);
        else if (hotel.city_id != 0)
            withoutDistrict.push_back(annotation);
    }
    // Members added here don't move a district's centre, which depends on the first member at
    // most, so the order of this loop doesn't change which district a property joins.
    for (const auto &annotation : withoutDistrict)
        addToGroup(groups, nearestDistrictOrCity(groups, *annotation->hotel()), annotation);
    return groups;
}

} // namespace

void DestinationClusters::update(const HotelAnnotations &annotations)
{
    auto earlier = std::exchange(clusters_, {});
    for (auto &[key, group] : groupedByLocation(annotations, type_)) {
        // Looking up a new key inserts a null entry, which leads to a new cluster. Clusters whose
        // location has no members this time are dropped together with the earlier map.
        const auto cluster = earlier[key] ? earlier[key] : std::make_shared<ClusterAnnotation>(group.location, type_);
        cluster->setHotelAnnotations(std::move(group.members));
        clusters_[key] = cluster;
    }
}

DestinationClusters::Clusters DestinationClusters::clusters() const
{
    return mapped(clusters_, [](const auto &entry) { return entry.second; });
}
