/*
 * An interface that supplies counts, cells and supplementary views on request, where only the item
 * count and the cell have to be implemented.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

class UICollectionView;

// Provides a collection view's items and views.
class UICollectionViewDataSource
{
public:
    virtual ~UICollectionViewDataSource() = default;

    // One section by default, so a source with a flat list needs no override.
    virtual int numberOfSectionsInCollectionView(UICollectionView &) { return 1; }
    virtual int collectionViewNumberOfItemsInSection(UICollectionView &, int section) = 0;
    virtual std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                                       const IndexPath &path) = 0;
    virtual std::shared_ptr<UICollectionReusableView>
    collectionViewViewForSupplementaryElementOfKind(UICollectionView &, const QString & /*kind*/, const IndexPath &)
    {
        return nullptr;
    }
};
