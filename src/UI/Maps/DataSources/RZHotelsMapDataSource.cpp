/*
 * Turns a map's annotations into pin views and keeps the selected property in step between the
 * map, its pin and a delegate. Pins are drawn by configureAnnotationView, which compares with
 * selectedAnnotation_, so a pin has to be refreshed after that field changes. Selections made in
 * code and by tapping meet in selectAnnotation, which doesn't tell the delegate itself; the map's
 * selection callbacks do.
 */
#include "UI/Maps/DataSources/RZHotelsMapDataSource.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/MapView/MKMapView.h"
#include "UI/Maps/Clustering/RZHotelsMapClusterAnnotation.h"
#include "UI/Maps/Pins/RZHotelsMapBasicAnnotationView.h"

using PinPosition = RZHotelsMapAnnotationView::Position;

static std::shared_ptr<RZHotelsMapClusterAnnotation> asCluster(const std::shared_ptr<MKAnnotation> &annotation)
{
    return std::dynamic_pointer_cast<RZHotelsMapClusterAnnotation>(annotation);
}

MapAnnotationSet RZHotelsMapDataSource::annotationsFor(const Hotels &hotels)
{
    MapAnnotationSet annotations(hotels.size());
    for (const auto &hotel : hotels)
        annotations.insert(std::make_shared<RZHotelsMapAnnotation>(hotel));
    return annotations;
}

void RZHotelsMapDataSource::setNeedsReloadAnnotations()
{
    // The reload runs from the clock instead of within this call, so the caller can finish its own
    // changes first.
    pendingReload_ = Clock::after(0, [this] { reloadAnnotations(); });
}

// Views

std::shared_ptr<MKAnnotationView>
RZHotelsMapDataSource::mapViewViewForAnnotation(MKMapView &mapView, const std::shared_ptr<MKAnnotation> &annotation)
{
    if (!std::dynamic_pointer_cast<RZHotelsMapAnnotation>(annotation))
        return nullptr;
    // Separate identifiers keep cluster views and property views from being reused for each other.
    const QString identifier = asCluster(annotation) ? "RZHotelsMapClusterAnnotationView" : "RZHotelsMapAnnotationView";
    const auto view = mapView.reusableAnnotationView<RZHotelsMapBasicAnnotationView>(annotation, identifier);
    configureAnnotationView(*view);
    return view;
}

void RZHotelsMapDataSource::configureAnnotationView(MKAnnotationView &view) const
{
    auto &pinView = static_cast<RZHotelsMapAnnotationView &>(view);
    // Clusters have to be handled first: they are RZHotelsMapAnnotations too, but their hotel() is
    // null and is dereferenced below.
    if (const auto cluster = asCluster(view.annotation())) {
        showClusterPin(view, ClusterPinKind::District, cluster->annotations().size());
        pinView.setDesiredPositionOnAppearance(PinPosition::Back);
        return;
    }
    const auto annotation = std::static_pointer_cast<RZHotelsMapAnnotation>(view.annotation());
    const HotelPin pin = pinFor(*annotation->hotel(), annotation == selectedAnnotation_);
    showPin(view, pin);
    pinView.setDesiredPositionOnAppearance(pin.standsOut ? PinPosition::Front : PinPosition::Back);
}

void RZHotelsMapDataSource::refreshPin(const MapAnnotation &annotation, const MKMapView &mapView) const
{
    // An annotation without a view is skipped; its pin is configured when the map asks for one.
    if (const auto view = mapView.viewForAnnotation(annotation.get()))
        configureAnnotationView(*view);
}

void RZHotelsMapDataSource::refreshPins(const MKMapView &mapView) const
{
    for (const MapAnnotation &annotation : visibleAnnotations())
        refreshPin(annotation, mapView);
}

static void moveToDesiredPosition(RZHotelsMapAnnotationView &view)
{
    if (view.desiredPositionOnAppearance() == PinPosition::Front)
        view.superview()->bringSubviewToFront(&view);
    else if (view.desiredPositionOnAppearance() == PinPosition::Back)
        view.superview()->sendSubviewToBack(&view);
}

void RZHotelsMapDataSource::mapViewDidAddAnnotationViews(MKMapView &,
                                                         const std::vector<std::shared_ptr<MKAnnotationView>> &views)
{
    for (const auto &view : views) {
        moveToDesiredPosition(static_cast<RZHotelsMapAnnotationView &>(*view));
        // The translation is scaled as well, so a pin 40 high starts 4 points lower, at a tenth of
        // its size, and grows into place.
        const QTransform shrunk = QTransform::fromScale(0.1, 0.1).translate(0, view->bounds().height());
        UIView::performWithoutAnimation([&] { view->setTransform(shrunk); });
        UIView::animate(0.25, [&] { view->setTransform({}); });
    }
}

// Selection

void RZHotelsMapDataSource::selectAnnotation(MapAnnotation annotation, MKMapView &mapView)
{
    if (annotation == selectedAnnotation_)
        return;
    // The field is cleared before the map is told. That way refreshPin draws the previous pin as
    // unselected, and a deselection callback arriving meanwhile finds null already selected and
    // returns at the top.
    if (const MapAnnotation previous = std::exchange(selectedAnnotation_, nullptr)) {
        mapView.deselectAnnotation(previous, false);
        refreshPin(previous, mapView);
    }
    // Also set before the map call, so a selection callback for the same annotation ends at the
    // check above and the pin is drawn as selected.
    selectedAnnotation_ = annotation;
    mapView.selectAnnotation(annotation, false);
    refreshPin(annotation, mapView);
}

void RZHotelsMapDataSource::mapViewDidSelectAnnotationView(MKMapView &mapView, MKAnnotationView &view)
{
    if (const auto cluster = asCluster(view.annotation())) {
        // A cluster doesn't become the selection: it is deselected at once, the map zooms to its
        // members and the delegate isn't told here.
        mapView.deselectAnnotation(cluster, false);
        zoomToAnnotations(mapView, cluster->annotations(), true);
    } else if (const auto annotation = std::dynamic_pointer_cast<RZHotelsMapAnnotation>(view.annotation())) {
        // Done first, so the delegate finds the new selection in place. The delegate is told even
        // if the annotation was already selected.
        selectAnnotation(annotation, mapView);
        if (selectionDelegate_)
            selectionDelegate_->hotelsMapDataSourceDidSelectAnnotation(annotation);
    }
}

void RZHotelsMapDataSource::mapViewDidDeselectAnnotationView(MKMapView &mapView, MKAnnotationView &)
{
    selectAnnotation(nullptr, mapView);
    if (selectionDelegate_)
        selectionDelegate_->hotelsMapDataSourceDidSelectAnnotation(nullptr);
}
