#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/MapView/MapCamera.h"
#include "Platform/Maps/MKMapType.h"

#include <QImage>

struct MKMapSnapshotOptions
{
    MKMapRect mapRect; // widened to the proportions of the size
    QSizeF size;       // in points
    MKMapType mapType = MKMapType::Standard;
};

// A still image of the map, at the screen's scale.
struct MKMapSnapshot
{
    QImage image;
    MapCamera camera;

    // In image points. Doesn't wrap: longitudes that differ by 360 degrees are a world's width apart.
    QPointF pointForCoordinate(const CLLocationCoordinate2D &coordinate) const;
};

// Renders snapshots in the background. Main thread only.
class MKMapSnapshotter
{
public:
    using Completion = std::function<void(const MKMapSnapshot &snapshot, const Error &error)>;

    // Unless cancelled, the completion runs once on the main queue. Fails for an empty size, and if the streets can't
    // be loaded.
    static RequestHandle start(const MKMapSnapshotOptions &options, Completion completion);
};
