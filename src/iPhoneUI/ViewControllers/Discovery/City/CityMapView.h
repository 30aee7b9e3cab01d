#pragma once

#include "Core/DataModel/Locations/City.h"
#include "UI/MapSnapshots/RZMapSnapshotView.h"

class MKPolyline;

// Where a city is: a still map with an arc from the user's position, if that is known.
class CityMapView : public RZMapSnapshotView, public RZMapSnapshotViewDelegate
{
public:
    explicit CityMapView(const std::shared_ptr<const City> &city);

private:
    std::shared_ptr<MKAnnotationView>
    mapSnapshotViewViewForAnnotation(RZMapSnapshotView &, const std::shared_ptr<MKAnnotation> &annotation) override;
    std::shared_ptr<MKOverlayRenderer>
    mapSnapshotViewRendererForOverlay(RZMapSnapshotView &, const std::shared_ptr<MKOverlay> &overlay) override;
};
