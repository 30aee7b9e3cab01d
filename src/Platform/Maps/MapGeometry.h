#pragma once

#include <limits>

// Geographic coordinates in degrees, and map points: a square Mercator projection of the world with its origin in the
// north-west.

struct CLLocationCoordinate2D
{
    double latitude = 0, longitude = 0;
    friend bool operator==(const CLLocationCoordinate2D &, const CLLocationCoordinate2D &) = default;
};

constexpr bool CLLocationCoordinate2DIsValid(const CLLocationCoordinate2D &coordinate)
{
    return coordinate.latitude >= -90 && coordinate.latitude <= 90 && coordinate.longitude >= -180
        && coordinate.longitude <= 180;
}

// The great-circle distance.
double metersBetween(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to);

struct MKCoordinateSpan
{
    double latitudeDelta = 0, longitudeDelta = 0;
    friend bool operator==(const MKCoordinateSpan &, const MKCoordinateSpan &) = default;
};

struct MKCoordinateRegion
{
    CLLocationCoordinate2D center;
    MKCoordinateSpan span;
    friend bool operator==(const MKCoordinateRegion &, const MKCoordinateRegion &) = default;
};

// A region with the given north-south and east-west extent in metres.
MKCoordinateRegion MKCoordinateRegionMakeWithDistance(const CLLocationCoordinate2D &center, double latitudinalMeters,
                                                      double longitudinalMeters);

struct MKMapPoint
{
    double x = 0, y = 0;
    friend bool operator==(const MKMapPoint &, const MKMapPoint &) = default;
};

struct MKMapRect
{
    double x = 0, y = 0, width = 0, height = 0;
    friend bool operator==(const MKMapRect &, const MKMapRect &) = default;
};

inline constexpr double MKMapSizeWorld = 268435456; // width and height
inline constexpr MKMapRect MKMapRectWorld{0, 0, MKMapSizeWorld, MKMapSizeWorld};
// Contains nothing and intersects nothing.
inline constexpr MKMapRect MKMapRectNull{std::numeric_limits<double>::infinity(),
                                         std::numeric_limits<double>::infinity(), 0, 0};

// Latitudes beyond the map's northern or southern edge are clamped.
MKMapPoint MKMapPointForCoordinate(const CLLocationCoordinate2D &coordinate);
CLLocationCoordinate2D MKCoordinateForMapPoint(const MKMapPoint &point);
double MKMetersBetweenMapPoints(const MKMapPoint &from, const MKMapPoint &to);
double MKMetersPerMapPointAtLatitude(double latitude);

bool MKMapRectIsNull(const MKMapRect &rect);
MKMapPoint MKMapRectGetCenter(const MKMapRect &rect);
// The smallest rectangle that holds both points.
MKMapRect MKMapRectSpanning(const MKMapPoint &a, const MKMapPoint &b);
// Negative distances grow the rectangle.
MKMapRect MKMapRectInset(const MKMapRect &rect, double dx, double dy);
MKMapRect MKMapRectOffset(const MKMapRect &rect, double dx, double dy);
MKMapRect MKMapRectUnion(const MKMapRect &a, const MKMapRect &b);
// The eastern and southern edges don't belong to the rectangle.
bool MKMapRectContainsPoint(const MKMapRect &rect, const MKMapPoint &point);
bool MKMapRectContainsRect(const MKMapRect &outer, const MKMapRect &inner);
bool MKMapRectIntersectsRect(const MKMapRect &a, const MKMapRect &b);
