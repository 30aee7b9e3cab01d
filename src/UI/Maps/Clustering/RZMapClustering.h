#pragma once

#include "UI/Maps/Clustering/MapViewport.h"

// Reduces the annotations in view to those worth showing. Called on a background thread.
class RZMapClustering
{
public:
    virtual ~RZMapClustering() = default;
    virtual MapAnnotations processVisibleAnnotations(const MapAnnotations &candidates,
                                                     const MapAnnotationSet &currentVisibleAnnotations,
                                                     const MapViewport &viewport) const = 0;
};
