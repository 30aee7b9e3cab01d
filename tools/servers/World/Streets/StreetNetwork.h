#pragma once

#include "servers/World/Streets/Quarter.h"
#include "servers/World/Streets/StreetRegion.h"

#include "Platform/Maps/MapGeometry.h"

#include <memory>

// A place for a house beside a street.
struct Plot
{
    CLLocationCoordinate2D coordinate;
    QString street;
    int houseNumber = 1;
};

struct Landmark
{
    MapFeature::Kind kind; // a station, garden, museum and so on
    QString name;
    CLLocationCoordinate2D coordinate;
    double metresAway;
};

// The streets, parks, buildings and landmarks of all towns. They depend only on the seed and are generated as they are
// asked for. Areas and features are in map points; features may extend beyond the area.
class StreetNetwork
{
public:
    StreetNetwork(const WorldAtlas &atlas, quint64 seed) : atlas_(atlas), seed_(seed), lattice_(seed) {}

    // Moves towards the town centre until there is a street on land.
    Plot plotNear(const CLLocationCoordinate2D &wanted, const CLLocationCoordinate2D &townCentre);
    // The nearest first.
    std::vector<Landmark> landmarksAround(const CLLocationCoordinate2D &coordinate, double metres);

    // Roads, paths and railways on land, of the given kind and the more important ones. Their curves have a point at
    // least every `step`.
    std::vector<MapFeature> lines(const QRectF &area, MapFeature::Kind least, double step);
    std::vector<MapFeature> landUse(const QRectF &area, double step);
    std::vector<MapFeature> buildings(const QRectF &area);
    // Districts and landmarks.
    std::vector<MapFeature> points(const QRectF &area);
    // The area must not be larger than a region, nor reach more than a kilometre beyond one.
    Waters waters(const QRectF &area);

private:
    const StreetRegion &regionAt(const QPointF &point);
    std::shared_ptr<const Quarter> quarter(const QPoint &index);
    std::vector<std::shared_ptr<const Quarter>> quartersNearTowns(const QRectF &area);
    std::vector<MapFeature> plannedLines(const Quarter &quarter);
    std::optional<Plot> plotAt(const QPointF &point);

    const WorldAtlas &atlas_;
    const quint64 seed_;
    const StreetLattice lattice_;
    Coast coast_;
    QHash<QPoint, std::shared_ptr<const StreetRegion>> regions_;
    QHash<QPoint, std::shared_ptr<const Quarter>> quarters_;
};
