#pragma once

#include "Core/Stores/Results/HotelResults.h"
#include "Platform/MapView/MKMapView.h"
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/DestinationClusters.h"

// Decides what the results map shows in a region: properties while there are few, otherwise districts or cities.
class ResultsMapContent
{
public:
    enum class MapMode { None, Properties, Districts, Cities };

    void setRelevantHotels(const Hotels &hotels);
    void setMapHotels(const Hotels &hotels)
    {
        geoHotelAnnotations_ = annotationsForHotels(hotels, geoHotelAnnotations_);
    }
    const HotelAnnotations &hotelAnnotations() const { return hotelAnnotations_; }

    MapMode mapMode() const { return mapMode_; }
    void updateMapMode();
    MKMapView::Annotations annotationsToShow() const;

    // The user has zoomed into a cluster, so it isn't shown as a cluster again at that zoom level.
    void select(const ClusterAnnotation &cluster);
    void clearSelection();

    MKCoordinateRegion selectedRegion;
    double clusterSpan = 0; // degrees of latitude of the last cluster or results that were fitted

private:
    MapMode calculateMapMode() const;
    DestinationClusters::Clusters districtSet() const;
    DestinationClusters::Clusters citySet() const;
    bool isInRegion(const CLLocationCoordinate2D &coordinate) const;

    HotelAnnotations hotelAnnotations_, geoHotelAnnotations_;
    DestinationClusters districts_{ClusterPinKind::District}, cities_{ClusterPinKind::City};
    MapMode mapMode_ = MapMode::None;
    std::shared_ptr<const Location> selectedCity_, selectedDistrict_;
};
