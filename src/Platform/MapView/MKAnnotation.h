#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Maps/MapGeometry.h"

#include <QString>

// A place that a map marks. A map follows whatever it says has changed: "coordinate", "title", "subtitle".
class MKAnnotation : public Object
{
public:
    virtual CLLocationCoordinate2D coordinate() const = 0;
    virtual QString title() const { return {}; }
    virtual QString subtitle() const { return {}; }

    const Fields &fields() const override;
};
