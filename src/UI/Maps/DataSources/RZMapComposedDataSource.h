#pragma once

#include "UI/Maps/DataSources/RZMapDataSource.h"

// Lets several data sources share one map. As the map's delegate, it passes region changes to all of them and events
// about an annotation to its owner. The outer delegate is called first.
class RZMapComposedDataSource : public Object, public MKMapViewDelegate
{
public:
    // An annotation that several of them claim belongs to the first.
    explicit RZMapComposedDataSource(std::vector<std::shared_ptr<RZMapDataSource>> dataSources)
        : dataSources_(std::move(dataSources))
    {
    }

    void setDelegate(const Weak<RZMapDataSourceDelegate> &delegate);
    void setMapViewDelegate(Weak<MKMapViewDelegate> delegate) { mapViewDelegate_ = std::move(delegate); }

    MapAnnotationSet visibleAnnotations() const;
    RZMapDataSource *dataSourceForAnnotation(const std::shared_ptr<MKAnnotation> &annotation) const;

    void mapViewRegionWillChange(MKMapView &mapView, bool animated) override;
    void mapViewRegionDidChange(MKMapView &mapView, bool animated) override;
    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &mapView, const std::shared_ptr<MKAnnotation> &annotation) override;
    void mapViewDidAddAnnotationViews(MKMapView &mapView,
                                      const std::vector<std::shared_ptr<MKAnnotationView>> &views) override;
    void mapViewDidSelectAnnotationView(MKMapView &mapView, MKAnnotationView &view) override;
    void mapViewDidDeselectAnnotationView(MKMapView &mapView, MKAnnotationView &view) override;
    void mapViewCalloutAccessoryControlTapped(MKMapView &mapView, MKAnnotationView &view, UIControl &control) override;

private:
    std::vector<MKMapViewDelegate *> allReceivers() const;
    std::vector<MKMapViewDelegate *> receiversFor(const std::shared_ptr<MKAnnotation> &annotation) const;

    const std::vector<std::shared_ptr<RZMapDataSource>> dataSources_;
    Weak<MKMapViewDelegate> mapViewDelegate_;
};
