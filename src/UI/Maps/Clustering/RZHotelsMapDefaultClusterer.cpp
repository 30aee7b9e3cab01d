/*
 * Thins out candidate annotations by dividing the viewport into grid cells and reducing the
 * crowded ones. The number of candidates picks a grade, which sets the cell size and how many
 * annotations a cell may hold. A crowded cell keeps those already shown or, if there are none,
 * becomes one cluster. Candidates outside the grid's cells are dropped, but if no grade fits, the
 * list is returned unchanged.
 */
#include "UI/Maps/Clustering/RZHotelsMapDefaultClusterer.h"

#include "FoundationExtensions/Sequences.h"
#include "UI/Maps/Clustering/RZHotelsMapClusterAnnotation.h"
#include "UI/Maps/Clustering/RZMapGrid.h"

namespace {

constexpr size_t anyCount = std::numeric_limits<size_t>::max();

// The cluster stands on the member nearest to the cell's centre, so never in the sea.
MapAnnotation clusterAnnotationFor(RZMapGridRect cell)
{
    const MKMapPoint center = MKMapRectGetCenter(cell.mapRect);
    const auto distanceFromCenter = [&](const MapAnnotation &annotation) {
        const MKMapPoint point = mapPointNear(cell.mapRect, annotation->mapPoint());
        return std::hypot(point.x - center.x, point.y - center.y);
    };
    // The cell must not be empty, and the coordinate has to be read before the annotations are
    // moved into the cluster.
    const CLLocationCoordinate2D coordinate =
        (*std::ranges::min_element(cell.annotations, {}, distanceFromCenter))->coordinate();
    return std::make_shared<RZHotelsMapClusterAnnotation>(std::move(cell.annotations), coordinate);
}

// Pins that are already on the map stay, so that panning doesn't turn them into clusters.
MapAnnotations annotationsForCrowdedCell(RZMapGridRect cell, const MapAnnotationSet &shown)
{
    // If two of eight annotations are already shown, those two stay and the other six are left out
    // without a cluster.
    MapAnnotations kept = filtered(cell.annotations, [&](const MapAnnotation &each) { return shown.contains(each); });
    if (kept.empty())
        kept.push_back(clusterAnnotationFor(std::move(cell)));
    return kept;
}

} // namespace

// With 90 candidates the second grade applies, as 100 is the first limit not below 90: cells are
// 40 points wide and hold up to 5. Above 300, the limit of 0 turns even a lone annotation into a
// cluster unless it is already shown.
RZHotelsMapDefaultClusterer::RZHotelsMapDefaultClusterer()
    : grades_{{75, 1000, anyCount}, {100, 40, 5}, {150, 75, 3}, {300, 100, 1}, {anyCount, 100, 0}}
{
}

RZHotelsMapDefaultClusterer::RZHotelsMapDefaultClusterer(Grades grades) : grades_(std::move(grades))
{
    // The lower_bound in processVisibleAnnotations needs ascending limits.
    std::ranges::sort(grades_, {}, &RZHotelsMapDefaultClustererGrade::maxNumberOfAnnotations);
}

MapAnnotations RZHotelsMapDefaultClusterer::processVisibleAnnotations(const MapAnnotations &candidates,
                                                                      const MapAnnotationSet &currentVisibleAnnotations,
                                                                      const MapViewport &viewport) const
{
    const auto grade = std::ranges::lower_bound(grades_, candidates.size(), {},
                                                &RZHotelsMapDefaultClustererGrade::maxNumberOfAnnotations);
    if (grade == grades_.end())
        return candidates;

    MapAnnotations result;
    for (RZMapGridRect &cell : RZMapGrid(viewport, grade->sideLength).gridRects(candidates)) {
        const bool isCrowded = cell.annotations.size() > grade->maxNumberOfAnnotationsInRect;
        std::ranges::move(isCrowded ? annotationsForCrowdedCell(std::move(cell), currentVisibleAnnotations)
                                    : std::move(cell.annotations),
                          std::back_inserter(result));
    }
    return result;
}
