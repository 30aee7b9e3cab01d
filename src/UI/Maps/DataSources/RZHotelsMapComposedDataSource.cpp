/*
 * Forwards calls to the layers and keeps one selection across them: selectAnnotation clears the
 * layers that don't own the annotation before the owner selects it.
 */
#include "UI/Maps/DataSources/RZHotelsMapComposedDataSource.h"

void RZHotelsMapComposedDataSource::setHotelsMapDataSourceDelegate(const Weak<RZHotelsMapDataSourceDelegate> &delegate)
{
    for (const auto &layer : layers_)
        layer->setHotelsMapDataSourceDelegate(delegate);
}

void RZHotelsMapComposedDataSource::setNeedsReloadAnnotations()
{
    for (const auto &layer : layers_)
        layer->setNeedsReloadAnnotations();
}

MapAnnotation RZHotelsMapComposedDataSource::selectedAnnotation() const
{
    for (const auto &layer : layers_) {
        if (layer->selectedAnnotation())
            return layer->selectedAnnotation();
    }
    return nullptr;
}

void RZHotelsMapComposedDataSource::selectAnnotation(const MapAnnotation &annotation, MKMapView &mapView)
{
    // The cast relies on the constructor accepting only RZHotelsMapDataSource layers.
    auto *const owner = static_cast<RZHotelsMapDataSource *>(dataSourceForAnnotation(annotation));
    for (const auto &layer : layers_) {
        if (layer.get() != owner)
            layer->selectAnnotation(nullptr, mapView);
    }
    // Without an owner, as when the selection is cleared, the loop above has already cleared every
    // layer.
    if (owner)
        owner->selectAnnotation(annotation, mapView);
}
