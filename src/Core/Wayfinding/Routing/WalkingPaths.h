#pragma once

#include "Core/Wayfinding/Routing/RKVertex.h"

class QJsonObject;

// The paths around a property. Ways that share a node meet there.
class WalkingPaths
{
public:
    // {"nodes": {"<id>": {"lat", "lon"}}, "ways": {"<any>": {"nds": ["<node id>", …]}}}. A node that is missing
    // interrupts its way.
    explicit WalkingPaths(const QJsonObject &file);
    WalkingPaths(const WalkingPaths &) = delete;
    WalkingPaths &operator=(const WalkingPaths &) = delete;

    size_t size() const { return vertices_.size(); }
    // Null if there are no paths.
    RKVertex *closestVertexTo(const CLLocationCoordinate2D &coordinate);

private:
    std::vector<RKVertex> vertices_; // doesn't move after construction, because the edges point into it
};
