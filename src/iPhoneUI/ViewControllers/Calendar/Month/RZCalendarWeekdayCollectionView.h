/*
 * A collection view that is its own data source and delegate. It adds no state: the seven items
 * get their text from their index and their size from the view's bounds.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"

// The weekdays above the columns of a month.
class RZCalendarWeekdayCollectionView : public UICollectionView,
                                        public UICollectionViewDataSource,
                                        public UICollectionViewDelegateFlowLayout
{
public:
    // The frame's height is also the height of the names' cells.
    explicit RZCalendarWeekdayCollectionView(const QRectF &frame);

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return 7; }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                      const IndexPath &) override;
};
