#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Maps/MapGeometry.h"

#include <ranges>
#include <utility>
#include <vector>

// The great-circle distance.
double haversineDistanceKm(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to);

bool coordinateRegionsAreEqual(const MKCoordinateRegion &a, const MKCoordinateRegion &b);
// The border doesn't belong to the region.
bool coordinateRegionContainsCoordinate(const MKCoordinateRegion &region, const CLLocationCoordinate2D &coordinate);

// The region that holds all coordinates and leaves out the widest stretch of longitudes without any, so that places on
// both sides of the 180th meridian lie close together. Without coordinates, the default.
MKCoordinateRegion coordinateRegionFittingCoordinateValues(std::vector<CLLocationCoordinate2D> coordinates,
                                                           const MKCoordinateRegion &defaultRegion, double minimumSpan,
                                                           double margin);
MKCoordinateRegion coordinateRegionFittingTwoCoordinates(const CLLocationCoordinate2D &a,
                                                         const CLLocationCoordinate2D &b, double minimumSpan);
// For pointers to objects with a coordinate().
template <std::ranges::input_range Annotations>
MKCoordinateRegion coordinateRegionFittingAnnotations(const Annotations &annotations,
                                                      const MKCoordinateRegion &defaultRegion)
{
    std::vector<CLLocationCoordinate2D> coordinates;
    for (const auto &annotation : annotations)
        coordinates.push_back(annotation->coordinate());
    return coordinateRegionFittingCoordinateValues(std::move(coordinates), defaultRegion, 0.005, 0.001);
}

// The part of the map that a view of this size shows when the region fills what its insets leave free. A map point is
// at least 1 / maximumScale points wide on the view.
MKMapRect mapRectFittingCoordinateRegionInViewSize(const MKCoordinateRegion &region, const QSizeF &viewSize,
                                                   const UIEdgeInsets &insets, double maximumScale);

// The southernmost and the northernmost latitude of the map.
std::pair<double, double> worldMapLatitudeLimits();
