/*
 * Lets a collection view delegate vary the flow layout's metrics by item or section. The layout
 * finds this interface by a dynamic_cast of the collection view's delegate and calls it while
 * computing places, passing itself so that a default can read its properties. The answers go into
 * stored geometry, so a changed one is picked up only when the places are next computed.
 */
#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegate.h"

class UICollectionViewFlowLayout;

// Per-item and per-section metrics. The defaults are the layout's properties.
class UICollectionViewDelegateFlowLayout : public UICollectionViewDelegate
{
public:
    virtual QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &layout,
                                                              const IndexPath &);
    virtual UIEdgeInsets collectionViewLayoutInsetForSectionAtIndex(UICollectionView &,
                                                                    UICollectionViewFlowLayout &layout, int section);
    virtual double collectionViewLayoutMinimumLineSpacingForSectionAtIndex(UICollectionView &,
                                                                           UICollectionViewFlowLayout &layout,
                                                                           int section);
    virtual double collectionViewLayoutMinimumInteritemSpacingForSectionAtIndex(UICollectionView &,
                                                                                UICollectionViewFlowLayout &layout,
                                                                                int section);
    // Only the height counts for vertical scrolling and only the width for horizontal; zero there
    // means no header.
    virtual QSizeF collectionViewLayoutReferenceSizeForHeaderInSection(UICollectionView &,
                                                                       UICollectionViewFlowLayout &layout, int section);
};
