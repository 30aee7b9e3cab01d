#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/MapView/MKMapViewDelegate.h"
#include "UI/Maps/DataSources/RZMapDataSourceDelegate.h"
#include "UI/Maps/DataSources/RZMapUpdateVisibleAnnotationsOperation.h"

class RZOperationQueue;

// Owns annotations and decides which of them, or which clusters, a map shows. As the map's delegate it follows region
// changes: panning updates the shown set, zooming clusters it anew. Main thread only.
class RZMapDataSource : public Object, public MKMapViewDelegate
{
public:
    explicit RZMapDataSource(std::shared_ptr<const RZMapClustering> clusterer = nullptr);
    ~RZMapDataSource() override;

    void setDelegate(Weak<RZMapDataSourceDelegate> delegate) { delegate_ = std::move(delegate); }

    const MapAnnotationSet &annotations() const { return *annotations_; }
    void setAnnotations(MapAnnotationSet annotations);
    // Includes clusters.
    const MapAnnotationSet &visibleAnnotations() const { return visibleAnnotations_; }
    bool ownsAnnotation(const MapAnnotation &annotation) const;

    // Whether pins are also updated during a pan, not only after it.
    void setUpdateVisibleAnnotationOnMapRegionChange(bool updates) { updatesWhilePanning_ = updates; }

    // Requests are coalesced until the next pass of the event loop, and cancel the work in progress.
    void setNeedsReloadVisibleAnnotations(MKMapView &mapView);
    void setNeedsUpdateVisibleAnnotations(MKMapView &mapView);

    void mapViewRegionWillChange(MKMapView &mapView, bool animated) override;
    void mapViewRegionDidChange(MKMapView &mapView, bool animated) override;

private:
    void updateVisibleAnnotations(const MKMapView &mapView);
    void apply(const VisibleAnnotationsChange &change);
    void followRegionChange(MKMapView &mapView);
    bool zoomLevelDidChange(const MKMapView &mapView) const;

    const std::shared_ptr<const RZMapClustering> clusterer_;
    const std::shared_ptr<RZOperationQueue> operationQueue_;
    Weak<RZMapDataSourceDelegate> delegate_;
    std::shared_ptr<const MapAnnotationSet> annotations_ =
        std::make_shared<MapAnnotationSet>(); // shared with operations
    MapAnnotationSet visibleAnnotations_;

    bool needsReload_ = false;
    Subscription pendingUpdate_;

    bool updatesWhilePanning_ = false;
    MKCoordinateRegion regionBeforeChange_;
    MKMapRect previousVisibleMapRect_;
    Subscription regionChangeTimer_;
};

// Does nothing without annotations.
void zoomToAnnotations(MKMapView &mapView, const MapAnnotations &annotations, bool animated);
