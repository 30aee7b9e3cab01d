#pragma once

#include "servers/World/Streets/Waters.h"

#include "Platform/MapServices/MapFeature.h"

#include <array>
#include <optional>

// What one cell of the lattice holds. Positions are in plan points, except for the waters.
struct Quarter
{
    struct Road
    {
        MapFeature::Kind kind;
        QLineF line;
        QString name;
        bool crossesCountry = false; // a border that exists even between fields
    };
    struct Block
    {
        QPolygonF outline; // along the middle of its streets
        bool isDense;      // terraces instead of detached houses
    };
    enum Side { North, East, South, West };

    QPoint index;
    double metre = 1;
    bool isNearTown = false; // otherwise it has nothing but waters
    bool isBuiltUp = false;

    std::array<Road, 4> borders;
    std::vector<Road> streets;
    std::optional<QLineF> railway;
    std::vector<MapFeature> areas;
    std::vector<MapFeature> footpaths;
    std::vector<MapFeature> landmarks;
    std::vector<Block> blocks;
    Waters waters;
};
