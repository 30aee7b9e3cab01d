#pragma once

#include "Core/Stores/Results/HotelResults.h"
#include "UI/Maps/DataSources/RZMapDataSource.h"
#include "UI/Maps/Pins/HotelPins.h"

class RZHotelsMapDataSourceDelegate
{
public:
    virtual ~RZHotelsMapDataSourceDelegate() = default;
    // Null after a pin was deselected.
    virtual void hotelsMapDataSourceDidSelectAnnotation(const MapAnnotation &annotation) = 0;
};

// One layer of property pins: their views, the selection, and zooming into a tapped cluster.
class RZHotelsMapDataSource : public RZMapDataSource
{
public:
    // The results must outlive the data source.
    explicit RZHotelsMapDataSource(const HotelResults &hotelResults,
                                   std::shared_ptr<const RZMapClustering> clusterer = nullptr)
        : RZMapDataSource(std::move(clusterer)), hotelResults_(hotelResults)
    {
    }

    void setHotelsMapDataSourceDelegate(Weak<RZHotelsMapDataSourceDelegate> delegate)
    {
        selectionDelegate_ = std::move(delegate);
    }

    // Coalesced until the next pass of the event loop.
    void setNeedsReloadAnnotations();
    virtual void reloadAnnotations() = 0;

    const MapAnnotation &selectedAnnotation() const { return selectedAnnotation_; }
    // Null clears the selection.
    void selectAnnotation(MapAnnotation annotation, MKMapView &mapView);
    // Redraws the pins on screen, for example after a wishlist has changed.
    void refreshPins(const MKMapView &mapView) const;

    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &mapView, const std::shared_ptr<MKAnnotation> &annotation) override;
    void mapViewDidAddAnnotationViews(MKMapView &mapView,
                                      const std::vector<std::shared_ptr<MKAnnotationView>> &views) override;
    void mapViewDidSelectAnnotationView(MKMapView &mapView, MKAnnotationView &view) override;
    void mapViewDidDeselectAnnotationView(MKMapView &mapView, MKAnnotationView &view) override;

protected:
    static MapAnnotationSet annotationsFor(const Hotels &hotels);
    const HotelResults &hotelResults() const { return hotelResults_; }
    virtual HotelPin pinFor(const Hotel &hotel, bool isSelected) const = 0;

private:
    void configureAnnotationView(MKAnnotationView &view) const;
    void refreshPin(const MapAnnotation &annotation, const MKMapView &mapView) const;

    const HotelResults &hotelResults_;
    Weak<RZHotelsMapDataSourceDelegate> selectionDelegate_;
    MapAnnotation selectedAnnotation_;
    Subscription pendingReload_;
};
