/*
 * Declares the questions that let a delegate vary a flow layout's measures by item or by section.
 * The methods are virtual but not pure, so a subclass overrides just those measures that differ
 * from the rest. Each one is handed the layout, from which an override can read the general
 * values.
 */
#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Scrolling/UICollectionViewDelegate.h"

class UICollectionViewFlowLayout;

// Measures for single items and sections. What it doesn't say, the layout's own values do.
class UICollectionViewDelegateFlowLayout : public UICollectionViewDelegate
{
public:
    // The one measure that is asked by item; the others apply to a whole section.
    virtual QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &layout,
                                                              const IndexPath &);
    virtual UIEdgeInsets collectionViewLayoutInsetForSectionAtIndex(UICollectionView &,
                                                                    UICollectionViewFlowLayout &layout, int section);
    // Concerns the gap between successive lines, whereas the next method concerns neighbours
    // within a line. Both are lower limits, not exact gaps.
    virtual double collectionViewLayoutMinimumLineSpacingForSectionAtIndex(UICollectionView &,
                                                                           UICollectionViewFlowLayout &layout,
                                                                           int section);
    virtual double collectionViewLayoutMinimumInteritemSpacingForSectionAtIndex(UICollectionView &,
                                                                                UICollectionViewFlowLayout &layout,
                                                                                int section);
    virtual QSizeF collectionViewLayoutReferenceSizeForHeaderInSection(UICollectionView &,
                                                                       UICollectionViewFlowLayout &layout, int section);
    virtual QSizeF collectionViewLayoutReferenceSizeForFooterInSection(UICollectionView &,
                                                                       UICollectionViewFlowLayout &layout, int section);
};
