#pragma once

#include "UI/Maps/Clustering/RZMapClustering.h"

struct RZHotelsMapDefaultClustererGrade
{
    size_t maxNumberOfAnnotations;       // the grade applies up to this many candidates
    double sideLength;                   // of a grid cell, in screen points
    size_t maxNumberOfAnnotationsInRect; // a cell with more becomes a cluster
};

// Replaces the annotations of each crowded grid cell with a cluster. The more there are in view, the fewer a cell may
// show. Immutable.
class RZHotelsMapDefaultClusterer : public RZMapClustering
{
public:
    using Grades = std::vector<RZHotelsMapDefaultClustererGrade>;

    RZHotelsMapDefaultClusterer();
    explicit RZHotelsMapDefaultClusterer(Grades grades);

    MapAnnotations processVisibleAnnotations(const MapAnnotations &candidates,
                                             const MapAnnotationSet &currentVisibleAnnotations,
                                             const MapViewport &viewport) const override;

private:
    Grades grades_;
};
