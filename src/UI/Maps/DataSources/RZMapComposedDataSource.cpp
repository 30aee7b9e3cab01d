/*
 * Passes map events on to an outer delegate and to the data sources. Region events go to everyone,
 * while events about an annotation go to the outer delegate and to the first source that owns it.
 * The receiver lists are built anew for each event and hold raw pointers, so they must not be kept
 * beyond it. Nulls are erased from them, which makes a missing delegate or an unowned annotation
 * simply shorten the list.
 */
#include "UI/Maps/DataSources/RZMapComposedDataSource.h"

#include "FoundationExtensions/Sequences.h"
#include "Platform/MapView/MKAnnotationView.h"

void RZMapComposedDataSource::setDelegate(const Weak<RZMapDataSourceDelegate> &delegate)
{
    for (const auto &source : dataSources_)
        source->setDelegate(delegate);
}

MapAnnotationSet RZMapComposedDataSource::visibleAnnotations() const
{
    // Of equal annotations from two sources, the one from the earlier source stays, because
    // inserting does not replace an element.
    MapAnnotationSet visible;
    for (const auto &source : dataSources_)
        visible.insert(source->visibleAnnotations().begin(), source->visibleAnnotations().end());
    return visible;
}

RZMapDataSource *RZMapComposedDataSource::dataSourceForAnnotation(const std::shared_ptr<MKAnnotation> &annotation) const
{
    // The cast gives null for annotations of other types, and ownsAnnotation rejects null, so the
    // result for them is null.
    const MapAnnotation pin = std::dynamic_pointer_cast<RZHotelsMapAnnotation>(annotation);
    const auto owner =
        std::ranges::find_if(dataSources_, [&](const auto &source) { return source->ownsAnnotation(pin); });
    return owner != dataSources_.end() ? owner->get() : nullptr;
}

std::vector<MKMapViewDelegate *> RZMapComposedDataSource::allReceivers() const
{
    // The weak delegate yields null once it is gone, and that entry is erased below.
    std::vector<MKMapViewDelegate *> receivers{mapViewDelegate_.get()};
    for (const auto &source : dataSources_)
        receivers.push_back(source.get());
    std::erase(receivers, nullptr);
    return receivers;
}

std::vector<MKMapViewDelegate *>
RZMapComposedDataSource::receiversFor(const std::shared_ptr<MKAnnotation> &annotation) const
{
    // An annotation without an owner still reaches the outer delegate.
    std::vector<MKMapViewDelegate *> receivers{mapViewDelegate_.get(), dataSourceForAnnotation(annotation)};
    std::erase(receivers, nullptr);
    return receivers;
}

void RZMapComposedDataSource::mapViewRegionWillChange(MKMapView &mapView, bool animated)
{
    for (MKMapViewDelegate *receiver : allReceivers())
        receiver->mapViewRegionWillChange(mapView, animated);
}

void RZMapComposedDataSource::mapViewRegionDidChange(MKMapView &mapView, bool animated)
{
    for (MKMapViewDelegate *receiver : allReceivers())
        receiver->mapViewRegionDidChange(mapView, animated);
}

std::shared_ptr<MKAnnotationView>
RZMapComposedDataSource::mapViewViewForAnnotation(MKMapView &mapView, const std::shared_ptr<MKAnnotation> &annotation)
{
    // The first view that is not null wins, so the outer delegate can override the owner's view by
    // returning one.
    for (MKMapViewDelegate *receiver : receiversFor(annotation)) {
        if (auto view = receiver->mapViewViewForAnnotation(mapView, annotation))
            return view;
    }
    return nullptr;
}

void RZMapComposedDataSource::mapViewDidAddAnnotationViews(MKMapView &mapView,
                                                           const std::vector<std::shared_ptr<MKAnnotationView>> &views)
{
    if (mapViewDelegate_)
        mapViewDelegate_->mapViewDidAddAnnotationViews(mapView, views);
    // One batch may mix owners, so each source gets only its own views. Of three views, two owned
    // by the first source and one by the second, the first is called with two and the second with
    // one. A source that owns none is not called.
    for (const auto &source : dataSources_) {
        const auto owned = filtered(
            views, [&](const auto &view) { return dataSourceForAnnotation(view->annotation()) == source.get(); });
        if (!owned.empty())
            source->mapViewDidAddAnnotationViews(mapView, owned);
    }
}

void RZMapComposedDataSource::mapViewDidSelectAnnotationView(MKMapView &mapView, MKAnnotationView &view)
{
    // The owner is looked up before the outer delegate runs, so nothing the delegate does to the
    // annotations changes who is called.
    for (MKMapViewDelegate *receiver : receiversFor(view.annotation()))
        receiver->mapViewDidSelectAnnotationView(mapView, view);
}

void RZMapComposedDataSource::mapViewDidDeselectAnnotationView(MKMapView &mapView, MKAnnotationView &view)
{
    for (MKMapViewDelegate *receiver : receiversFor(view.annotation()))
        receiver->mapViewDidDeselectAnnotationView(mapView, view);
}

void RZMapComposedDataSource::mapViewCalloutAccessoryControlTapped(MKMapView &mapView, MKAnnotationView &view,
                                                                   UIControl &control)
{
    for (MKMapViewDelegate *receiver : receiversFor(view.annotation()))
        receiver->mapViewCalloutAccessoryControlTapped(mapView, view, control);
}
