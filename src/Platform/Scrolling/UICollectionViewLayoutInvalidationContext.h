#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <QPointF>

// What of a layout no longer holds. A layout that can tell more has its own kind.
struct UICollectionViewLayoutInvalidationContext
{
    virtual ~UICollectionViewLayoutInvalidationContext() = default;

    bool invalidateEverything = false;
    // The numbers of sections and items; implied by everything.
    bool invalidateDataSourceCounts = false;
    std::vector<IndexPath> invalidatedItemIndexPaths;
    // How far the offset moves together with the new layout.
    QPointF contentOffsetAdjustment;
};

struct UICollectionViewFlowLayoutInvalidationContext : UICollectionViewLayoutInvalidationContext
{
    // Without it, only what sticks to the edges is placed anew.
    bool invalidateFlowLayoutDelegateMetrics = true;
};
