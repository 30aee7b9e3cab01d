/*
 * Keeps the shown annotations in step with the map's region. Region callbacks request an update,
 * which is deferred, computed by an operation from a snapshot, and brought back to apply, which
 * tells the delegate and replaces visibleAnnotations_. A zoom leads to a reload, which first
 * removes everything shown, while a pan applies only the difference. setAnnotations just stores
 * the set and notifies the delegate; the map changes after the next requested update.
 */
#include "UI/Maps/DataSources/RZMapDataSource.h"

#include "Core/Support/GeographicHelpers.h"
#include "FoundationExtensions/RZOperationQueue.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/MapView/MKMapView.h"

RZMapDataSource::RZMapDataSource(std::shared_ptr<const RZMapClustering> clusterer)
    : clusterer_(std::move(clusterer)), operationQueue_(std::make_shared<RZOperationQueue>())
{
    operationQueue_->setMaxConcurrentOperationCount(1);
}

RZMapDataSource::~RZMapDataSource()
{
    operationQueue_->cancelAllOperations();
}

void RZMapDataSource::setAnnotations(MapAnnotationSet annotations)
{
    // A new set is made instead of changing the old one, because operations share the old one and
    // read it in the background.
    annotations_ = std::make_shared<MapAnnotationSet>(std::move(annotations));
    if (delegate_)
        delegate_->mapDataSourceAnnotationsDidChange(*this);
}

bool RZMapDataSource::ownsAnnotation(const MapAnnotation &annotation) const
{
    // Clusters are found only among the visible annotations, and so are pins that are still shown
    // after a newer set has dropped them.
    return annotation && (visibleAnnotations_.contains(annotation) || annotations_->contains(annotation));
}

void RZMapDataSource::setNeedsReloadVisibleAnnotations(MKMapView &mapView)
{
    // The flag stays set until an update runs, so a plain update request that replaces this one
    // still reloads.
    needsReload_ = true;
    setNeedsUpdateVisibleAnnotations(mapView);
}

void RZMapDataSource::setNeedsUpdateVisibleAnnotations(MKMapView &mapView)
{
    operationQueue_->cancelAllOperations();
    pendingUpdate_ = Clock::after(0, guarded(&mapView, [this, &mapView] { updateVisibleAnnotations(mapView); }));
}

void RZMapDataSource::updateVisibleAnnotations(const MKMapView &mapView)
{
    // This must come before the input is built: it empties visibleAnnotations_, so the operation
    // treats every wanted annotation as new and the clusterer sees no earlier clusters.
    if (std::exchange(needsReload_, false))
        apply({.visible = {}, .added = {}, .removed = {visibleAnnotations_.begin(), visibleAnnotations_.end()}});
    using Operation = RZMapUpdateVisibleAnnotationsOperation;
    operationQueue_->addOperation(std::make_shared<Operation>(
        Operation::Input{annotations_, visibleAnnotations_, MapViewport::of(mapView), clusterer_},
        guarded(this, [this](const VisibleAnnotationsChange &change) { apply(change); })));
}

void RZMapDataSource::apply(const VisibleAnnotationsChange &change)
{
    // Removing a selected pin reports its deselection, and until then it must still belong to this data source.
    if (delegate_ && !change.removed.empty())
        delegate_->mapDataSourceDidRemoveVisibleAnnotations(*this, change.removed);
    visibleAnnotations_ = change.visible;
    // Additions are reported after the assignment, so ownsAnnotation already recognises new
    // clusters when the delegate adds them to the map.
    if (delegate_ && !change.added.empty())
        delegate_->mapDataSourceDidAddVisibleAnnotations(*this, change.added);
}

void RZMapDataSource::mapViewRegionWillChange(MKMapView &mapView, bool)
{
    constexpr double updateInterval = 0.3;
    regionBeforeChange_ = mapView.region();
    if (!updatesWhilePanning_ || regionChangeTimer_)
        return;
    // The null rectangle differs from any real one, so the first tick requests an update.
    previousVisibleMapRect_ = MKMapRectNull;
    regionChangeTimer_ =
        Clock::every(updateInterval, guarded(&mapView, [this, &mapView] { followRegionChange(mapView); }));
}

void RZMapDataSource::followRegionChange(MKMapView &mapView)
{
    // Stores the current rectangle and compares it with the one from the last tick, so a map at
    // rest causes no work.
    if (std::exchange(previousVisibleMapRect_, mapView.visibleMapRect()) == mapView.visibleMapRect())
        return;
    // A zoom stops the updates during the gesture; the reload follows in mapViewRegionDidChange.
    if (zoomLevelDidChange(mapView))
        regionChangeTimer_.end();
    else
        setNeedsUpdateVisibleAnnotations(mapView);
}

void RZMapDataSource::mapViewRegionDidChange(MKMapView &mapView, bool)
{
    regionChangeTimer_.end();
    if (zoomLevelDidChange(mapView))
        setNeedsReloadVisibleAnnotations(mapView);
    else
        setNeedsUpdateVisibleAnnotations(mapView);
}

bool RZMapDataSource::zoomLevelDidChange(const MKMapView &mapView) const
{
    // Measured in degrees of longitude against the span before the change: 0.50 to 0.52 is a zoom,
    // 0.500 to 0.505 still counts as a pan.
    return std::abs(mapView.region().span.longitudeDelta - regionBeforeChange_.span.longitudeDelta) > 0.01;
}

void zoomToAnnotations(MKMapView &mapView, const MapAnnotations &annotations, bool animated)
{
    if (!annotations.empty())
        mapView.setRegion(coordinateRegionFittingAnnotations(annotations, mapView.region()), animated);
}
