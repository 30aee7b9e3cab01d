#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <QPointF>

// Describes which parts of a layout are invalid. Layouts may subclass it.
struct UICollectionViewLayoutInvalidationContext
{
    virtual ~UICollectionViewLayoutInvalidationContext() = default;

    bool invalidateEverything = false;
    // The section and item counts. Implied by invalidateEverything.
    bool invalidateDataSourceCounts = false;
    std::vector<IndexPath> invalidatedItemIndexPaths;
    // Added to the content offset when the new layout is applied.
    QPointF contentOffsetAdjustment;
};

struct UICollectionViewFlowLayoutInvalidationContext : UICollectionViewLayoutInvalidationContext
{
    // If false, only pinned headers are repositioned.
    bool invalidateFlowLayoutDelegateMetrics = true;
};
