#include "iPhoneUI/ViewControllers/Results/Map/Destinations/DestinationClusters.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/District.h"
#include "Core/Support/GeographicHelpers.h"

namespace {

struct LocationGroup
{
    std::shared_ptr<const Location> location;
    HotelAnnotations members;
};

using LocationGroups = std::map<std::pair<LocationType, qint64>, LocationGroup>;

void addToGroup(LocationGroups &groups, const std::shared_ptr<const Location> &location, const std::shared_ptr<HotelAnnotation> &member)
{
    LocationGroup &group = groups[{location->locationType(), location->ID()}];
    group.location = location;
    group.members.push_back(member);
}

std::shared_ptr<const Location> nearestDistrictOrCity(const LocationGroups &groups, const Hotel &hotel)
{
    std::shared_ptr<const Location> nearest = city(hotel);
    double shortest = std::numeric_limits<double>::infinity();
    for (const auto &[key, group] : groups) {
        if (key.first != LocationType::District || group.members.front()->hotel()->city_id != hotel.city_id)
            continue;
        if (const double distance = haversineDistanceKm(group.location->coordinate(), hotel.location); distance < shortest) {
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
        if (const auto own = type == ClusterPinKind::District ? district(hotel) : nullptr)
            addToGroup(groups, own, annotation);
        else if (hotel.city_id != 0)
            withoutDistrict.push_back(annotation);
    }
    for (const auto &annotation : withoutDistrict)
        addToGroup(groups, nearestDistrictOrCity(groups, *annotation->hotel()), annotation);
    return groups;
}

} // namespace

void DestinationClusters::update(const HotelAnnotations &annotations)
{
    const Clusters earlier = std::exchange(clusters_, {});
    for (const auto &entry : groupedByLocation(annotations, type_)) {
        const LocationGroup &group = entry.second;
        const auto known = std::ranges::find(earlier, group.location->ufiWithType(), [](const auto &cluster) { return cluster->location()->ufiWithType(); });
        clusters_.push_back(known != earlier.end() ? *known : std::make_shared<ClusterAnnotation>(group.location, type_));
        clusters_.back()->setHotelAnnotations(group.members);
    }
}
