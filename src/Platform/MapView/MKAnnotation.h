#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Maps/MapGeometry.h"

#include <QString>

// A location marked on a map. The map observes "coordinate", "title" and "subtitle".
class MKAnnotation : public Object
{
public:
    virtual CLLocationCoordinate2D coordinate() const = 0;
    virtual QString title() const { return {}; }
    virtual QString subtitle() const { return {}; }

    const Fields &fields() const override;
};
