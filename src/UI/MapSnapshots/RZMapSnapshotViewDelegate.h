/*
 * Lets an object decide how a snapshot view draws its annotations and overlays. The view asks
 * while an item is being added and keeps the answer, so a delegate set later doesn't affect items
 * already there.
 */
#pragma once

#include <memory>

class MKAnnotation;
class MKAnnotationView;
class MKOverlay;
class MKOverlayRenderer;
class RZMapSnapshotView;

class RZMapSnapshotViewDelegate
{
public:
    virtual ~RZMapSnapshotViewDelegate() = default;
    // Null selects the default pin.
    virtual std::shared_ptr<MKAnnotationView>
    mapSnapshotViewViewForAnnotation(RZMapSnapshotView &view, const std::shared_ptr<MKAnnotation> &annotation) = 0;
    // Null leaves the overlay undrawn.
    virtual std::shared_ptr<MKOverlayRenderer>
    mapSnapshotViewRendererForOverlay(RZMapSnapshotView &view, const std::shared_ptr<MKOverlay> &overlay) = 0;
};
