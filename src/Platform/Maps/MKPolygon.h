#pragma once

#include "Platform/Maps/MKMultiPoint.h"

#include <memory>

// A closed shape, from which its interior polygons are cut out.
class MKPolygon : public MKMultiPoint
{
public:
    using Polygons = std::vector<std::shared_ptr<MKPolygon>>;

    explicit MKPolygon(std::vector<MKMapPoint> points, Polygons interiorPolygons = {})
        : MKMultiPoint(std::move(points)), interiorPolygons_(std::move(interiorPolygons))
    {
    }

    const Polygons &interiorPolygons() const { return interiorPolygons_; }

private:
    Polygons interiorPolygons_;
};
