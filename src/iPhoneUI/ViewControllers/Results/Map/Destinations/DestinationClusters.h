#pragma once

#include "UI/Maps/Annotations/ClusterAnnotation.h"
#include "UI/Maps/Annotations/HotelAnnotation.h"

#include <map>

// Groups properties by city or by district.
class DestinationClusters
{
public:
    using Clusters = std::vector<std::shared_ptr<ClusterAnnotation>>;

    using Key = std::pair<LocationType, qint64>;

    explicit DestinationClusters(ClusterPinKind type) : type_(type) {}

    // A location keeps its cluster object while it has members. A property without a district joins the nearest
    // district of its city, or a cluster of the city if that has no districts.
    void update(const HotelAnnotations &annotations);
    Clusters clusters() const;

private:
    const ClusterPinKind type_;
    std::map<Key, std::shared_ptr<ClusterAnnotation>> clusters_;
};
