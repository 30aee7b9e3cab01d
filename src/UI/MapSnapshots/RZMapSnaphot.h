#pragma once

#include "Platform/MapView/MKMapSnapshotter.h"

// A still image of the map, with conversions between its points and the map's.
class RZMapSnaphot
{
public:
    // The snapshot is null if there is an error.
    using Completion = std::function<void(const std::shared_ptr<const RZMapSnaphot> &snapshot, const Error &error)>;

    static constexpr double maxImageSize = 1365;
    static constexpr double maxMapPointsPerPoint = 262144;
    static constexpr double maxHorzMapPortion = 0.5, maxVertMapPortion = 1; // of the world

    // Completes on the main queue.
    static RequestHandle getSnapshot(const MKCoordinateRegion &region, const QSizeF &viewSize,
                                     const UIEdgeInsets &insets, Completion completion);
    // A large area gets an image larger than the view, so that it keeps enough detail.
    static MKMapSnapshotOptions optionsForRegion(const MKCoordinateRegion &region, const QSizeF &viewSize,
                                                 const UIEdgeInsets &insets);

    explicit RZMapSnaphot(MKMapSnapshot snapshot) : snapshot_(std::move(snapshot)) {}

    const QImage &image() const { return snapshot_.image; }
    QSizeF size() const { return snapshot_.camera.size; }
    MKMapRect mapRect() const { return snapshot_.camera.visibleRect(); }
    MKCoordinateRegion region() const { return regionForMapRect(mapRect()); }
    // Image points per map point.
    double zoomScale() const { return snapshot_.camera.scale; }

    // The map wraps around, so these two return the copy of the place that is nearest to the image's middle.
    QPointF pointForCoordinate(const CLLocationCoordinate2D &coordinate) const
    {
        return pointForMapPoint(MKMapPointForCoordinate(coordinate));
    }
    QPointF pointForMapPoint(const MKMapPoint &point) const { return snapshot_.camera.pointFor(point); }
    MKMapPoint mapPointForPoint(const QPointF &point) const { return snapshot_.camera.placeAt(point); }
    CLLocationCoordinate2D coordinateForPoint(const QPointF &point) const
    {
        return MKCoordinateForMapPoint(mapPointForPoint(point));
    }

private:
    MKMapSnapshot snapshot_;
};
