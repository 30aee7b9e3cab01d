/*
 * Adds the operations of property pins to a composed data source, applying them to the layers it
 * was built from.
 */
#pragma once

#include "UI/Maps/DataSources/RZHotelsMapDataSource.h"
#include "UI/Maps/DataSources/RZMapComposedDataSource.h"

// Several layers of property pins with one selection across them.
class RZHotelsMapComposedDataSource : public RZMapComposedDataSource
{
public:
    explicit RZHotelsMapComposedDataSource(const std::vector<std::shared_ptr<RZHotelsMapDataSource>> &layers)
        : RZMapComposedDataSource({layers.begin(), layers.end()}), layers_(layers)
    {
    }

    void setHotelsMapDataSourceDelegate(const Weak<RZHotelsMapDataSourceDelegate> &delegate);
    void setNeedsReloadAnnotations();

    MapAnnotation selectedAnnotation() const;
    // Null clears the selection.
    void selectAnnotation(const MapAnnotation &annotation, MKMapView &mapView);

private:
    // The same layers that the base class was given, kept with their more specific type so that
    // the property pin methods can be called on them.
    const std::vector<std::shared_ptr<RZHotelsMapDataSource>> layers_;
};
