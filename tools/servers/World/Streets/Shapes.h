#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QLineF>
#include <QPolygonF>

#include <optional>

// Plane geometry in map points. Polygons run clockwise on the map and don't repeat their first point.
namespace Shapes {

QPointF pointFor(const CLLocationCoordinate2D &coordinate);
CLLocationCoordinate2D coordinateOf(const QPointF &point);
// The length of a metre at this place.
double metreAt(const QPointF &point);
QRectF squareAround(const QPointF &point, double radius);

double distance(const QPointF &from, const QPointF &to);
// Positive if the point is to the right of the line, which is the inner side of a polygon's edge.
double sideOf(const QLineF &line, const QPointF &point);
// How far along the line, from 0 to 1, its nearest point is.
double nearestFraction(const QLineF &line, const QPointF &point);
double distance(const QLineF &line, const QPointF &point);

QLineF edge(const QPolygonF &polygon, qsizetype index);
QLineF longestEdge(const QPolygonF &polygon);
double area(const QPolygonF &polygon);
QPointF middle(const QPolygonF &polygon);

// What lies to the right of the endless line.
QPolygonF rightOf(const QPolygonF &polygon, const QLineF &line);
QPolygonF leftOf(const QPolygonF &polygon, const QLineF &line);
QPolygonF clipped(QPolygonF polygon, const QRectF &rect);
// The part of the endless line that is inside a convex polygon.
std::optional<QLineF> chord(const QPolygonF &polygon, const QLineF &line);
// A line through a convex polygon at this fraction of its extent along `axis`, and `degrees` from square to it.
QLineF lineAcross(const QPolygonF &polygon, const QLineF &axis, double fraction, double degrees = 0);
double extentAlong(const QPolygonF &polygon, const QLineF &axis);
// Moves the edges of a convex polygon inwards. Empty if nothing remains.
QPolygonF inset(const QPolygonF &polygon, double distance);
QPolygonF scaled(QPolygonF polygon, double factor);
// Cuts each corner, by at most this distance along its edges.
QPolygonF rounded(const QPolygonF &polygon, double distance);

QPolygonF closed(QPolygonF polygon);
// Adds points to a polyline so that no two are further apart than the step.
QPolygonF subdivided(const QPolygonF &polyline, double step);

// Varies smoothly between -1 and 1, with about one hill or valley in each wavelength.
double noise(quint64 seed, const QPointF &point, double wavelength);
QPointF noiseVector(quint64 seed, const QPointF &point, double wavelength);

} // namespace Shapes
