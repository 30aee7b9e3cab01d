#pragma once

#include "servers/World/Streets/Coast.h"
#include "servers/World/Streets/StreetLattice.h"
#include "servers/World/WorldAtlas.h"

// A town or one of its districts, as a built-up disc in map points.
struct Settlement
{
    const AtlasPlace *place;
    QPointF centre;
    double radius;
    QPoint node;                        // of the lattice, near the centre
    std::optional<QPoint> station = {}; // the cell at whose western border it is; the railway follows that row

    bool isTown() const { return place->kind == PlaceKind::City; }
    bool isCity() const { return isTown() && place->properties > 250; }
    bool hasMetro() const { return station && place->properties > 450; }
};

// The settlements and the sea in and around one square of the world, which is as large as the coarsest map tile.
struct StreetRegion
{
    static constexpr double size = 262144;
    static constexpr int railwayCells = 16; // on each side of the station

    StreetRegion(const QPoint &index, const WorldAtlas &atlas, Coast &coast, const StreetLattice &lattice);

    std::vector<Settlement> settlements; // the largest town first
    Waters waters;
};
