/*
 * Chooses which annotations stand for the results in the selected region. New properties rebuild
 * both sets of clusters, updateMapMode then picks a mode from what lies in view, and
 * annotationsToShow builds its list for the stored mode. After a change of region or properties
 * the mode therefore has to be updated before the annotations are read. A selected city or
 * district keeps the map from falling back to the clusters that the user has just opened.
 */
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/ResultsMapContent.h"

#include "Core/Support/GeographicHelpers.h"
#include "FoundationExtensions/Sequences.h"

void ResultsMapContent::setRelevantHotels(const Hotels &hotels)
{
    hotelAnnotations_ = annotationsForHotels(hotels, hotelAnnotations_);
    for (const auto &annotation : hotelAnnotations_)
        annotation->setIsRelevant(true);
    districts_.update(hotelAnnotations_);
    cities_.update(hotelAnnotations_);
}

void ResultsMapContent::select(const ClusterAnnotation &cluster)
{
    (cluster.type() == ClusterPinKind::City ? selectedCity_ : selectedDistrict_) = cluster.location();
}

void ResultsMapContent::clearSelection()
{
    selectedCity_ = selectedDistrict_ = nullptr;
}

void ResultsMapContent::updateMapMode()
{
    const MapMode mode = calculateMapMode();
    // The selection changes just when the mode does. A switch to properties forgets the city but
    // keeps the district, which calculateMapMode needs to stay inside it; a switch to districts or
    // cities does the reverse.
    if (std::exchange(mapMode_, mode) != mode)
        (mode == MapMode::Properties ? selectedCity_ : selectedDistrict_) = nullptr;
}

bool ResultsMapContent::isInRegion(const CLLocationCoordinate2D &coordinate) const
{
    return coordinateRegionContainsCoordinate(selectedRegion, coordinate);
}

ResultsMapContent::MapMode ResultsMapContent::calculateMapMode() const
{
    constexpr int mostProperties = 50, fewClusters = 3;
    const auto isInView = [this](const auto &annotation) { return isInRegion(annotation->coordinate()); };
    const auto isLocationInView = [&](const auto &cluster) { return isInView(cluster->location()); };
    // Exactly 50 properties in view are still shown one by one; 51 go on to the cluster checks.
    if (std::ranges::count_if(hotelAnnotations_, isInView) <= mostProperties)
        return MapMode::Properties;
    // Takes four cities in view; with three, or with a city selected, districts get their turn.
    if (!selectedCity_ && std::ranges::count_if(cities_.clusters(), isLocationInView) > fewClusters)
        return MapMode::Cities;

    // The extra 0.01 degrees absorb small differences after fitting. With a cluster span of 0.2, a
    // region 0.205 high still counts as inside the district; at 0.25 the districts can return.
    const bool isInsideDistrict = selectedDistrict_ && selectedRegion.span.latitudeDelta <= clusterSpan + 0.01;
    // Four districts are needed in total, but one in view is enough.
    const bool hasDistricts =
        std::ssize(districts_.clusters()) > fewClusters && std::ranges::any_of(districts_.clusters(), isInView);
    return hasDistricts && !isInsideDistrict ? MapMode::Districts : MapMode::Properties;
}

DestinationClusters::Clusters ResultsMapContent::districtSet() const
{
    DestinationClusters::Clusters clusters = districts_.clusters();
    for (const auto &cluster : cities_.clusters()) {
        // The other cities stay visible as single clusters beside the districts. Without a
        // selected city, just the districts are shown.
        if (selectedCity_ && cluster->location() != selectedCity_)
            clusters.push_back(cluster);
    }
    return clusters;
}

DestinationClusters::Clusters ResultsMapContent::citySet() const
{
    constexpr size_t mostCities = 35;
    auto clusters =
        filtered(cities_.clusters(), [this](const auto &cluster) { return isInRegion(cluster->coordinate()); });
    // Sorting before the cut keeps the 35 largest, and the stable sort leaves equally large cities
    // in key order.
    std::ranges::stable_sort(clusters, ClusterAnnotation::isLarger);
    // The minimum keeps resize from growing the list with null pointers: 12 clusters stay 12.
    clusters.resize(std::min(clusters.size(), mostCities));
    return clusters;
}

MKMapView::Annotations ResultsMapContent::annotationsToShow() const
{
    MKMapView::Annotations shown;
    const auto add = [&](const auto &annotations) {
        shown.insert(shown.end(), annotations.begin(), annotations.end());
    };
    switch (mapMode_) {
    // The mode before the first update, so the map starts without annotations.
    case MapMode::None: break;
    case MapMode::Properties:
        // Neither list is limited to the region, so properties just outside it are included too.
        add(hotelAnnotations_);
        add(geoHotelAnnotations_);
        break;
    case MapMode::Districts: add(districtSet()); break;
    case MapMode::Cities: add(citySet()); break;
    }
    return shown;
}
