/*
 * Turns a region and a view size into options for the platform's snapshotter, and wraps its result
 * for the caller.
 */
#include "UI/MapSnapshots/RZMapSnaphot.h"

#include "Core/Support/GeographicHelpers.h"

#include <cmath>

RequestHandle RZMapSnaphot::getSnapshot(const MKCoordinateRegion &region, const QSizeF &viewSize,
                                        const UIEdgeInsets &insets, Completion completion)
{
    return MKMapSnapshotter::start(
        optionsForRegion(region, viewSize, insets),
        [completion = std::move(completion)](const MKMapSnapshot &snapshot, const Error &error) {
            completion(error ? nullptr : std::make_shared<const RZMapSnaphot>(snapshot), error);
        });
}

MKMapSnapshotOptions RZMapSnaphot::optionsForRegion(const MKCoordinateRegion &region, const QSizeF &viewSize,
                                                    const UIEdgeInsets &insets)
{
    // An empty size would lead to a division by zero below.
    if (viewSize.isEmpty())
        return {};
    // Map points per view point at which the view spans the largest allowed part of the world. The
    // tighter axis wins: in a square view that is the width, limited to half the world.
    const double largestScale = std::min(MKMapSizeWorld * maxVertMapPortion / viewSize.height(),
                                         MKMapSizeWorld * maxHorzMapPortion / viewSize.width());
    const MKMapRect rect = mapRectFittingCoordinateRegionInViewSize(region, viewSize, insets, largestScale);
    // An extent of 131,072,000 map points gives 500 image points. The cap applies before the
    // view's extent, so the image is never smaller than the view, even beyond 1365.
    const auto imageExtent = [](double mapExtent, double viewExtent) {
        return std::ceil(std::max(std::min(mapExtent / maxMapPointsPerPoint, maxImageSize), viewExtent));
    };
    return {.mapRect = rect,
            .size = {imageExtent(rect.width, viewSize.width()), imageExtent(rect.height, viewSize.height())}};
}
