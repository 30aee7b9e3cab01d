#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QtGlobal>

#include <vector>

struct RKVertex;

// The stretch of a way between two neighbouring vertices.
struct RKEdge
{
    RKVertex *vertex1, *vertex2;

    RKVertex &getOtherVertex(const RKVertex &vertex) const { return &vertex == vertex1 ? *vertex2 : *vertex1; }
};

// A point where a way bends, ends or meets another.
struct RKVertex
{
    CLLocationCoordinate2D coordinate;
    std::vector<RKEdge> edges = {};

    // These belong to the search that set them last.
    quint64 routeHash = 0;
    double distanceFromStart = 0, totalDistance = 0;
    RKVertex *parentVertex = nullptr;
    bool isClosed = false;

    void configureForHash(quint64 hash)
    {
        routeHash = hash;
        distanceFromStart = totalDistance = 0;
        parentVertex = nullptr;
        isClosed = false;
    }
};
