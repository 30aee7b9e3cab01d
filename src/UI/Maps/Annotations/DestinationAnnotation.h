#pragma once

#include "Platform/MapView/MKPointAnnotation.h"

// The searched destination. It starts at the centre of its region.
class DestinationAnnotation : public MKPointAnnotation
{
public:
    DestinationAnnotation(const MKCoordinateRegion &region, const QString &title, const QString &subtitle = {})
        : MKPointAnnotation(region.center, title, subtitle), region_(region)
    {
    }

    const MKCoordinateRegion &region() const { return region_; }
    void setRegion(const MKCoordinateRegion &region) { region_ = region; }

private:
    MKCoordinateRegion region_;
};
