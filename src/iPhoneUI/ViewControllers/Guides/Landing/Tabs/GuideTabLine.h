/*
 * Declares the tab line, which reports taps and drags to its owner through callbacks and knows
 * nothing about the content of the tabs.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewDataSource.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"

// A line of tabs that scrolls sideways. The first one is selected at the start.
class GuideTabLine : public UICollectionView,
                     public UICollectionViewDataSource,
                     public UICollectionViewDelegateFlowLayout
{
public:
    // Both functions are called without a check, so both must be set: calling an empty
    // std::function throws.
    struct Actions
    {
        // Tabs are numbered from 0 in the order of the titles given to the constructor.
        std::function<void(size_t tab)> tabTapped;
        std::function<void()> dragged;
    };

    GuideTabLine(const QStringList &titles, Actions actions);

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(titles_.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                      const IndexPath &path) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &, const IndexPath &path) override;
    void scrollViewWillBeginDragging(UIScrollView &) override { actions_.dragged(); }

private:
    // Constant, so that the number of items and the tab numbers can't change under the collection
    // view.
    const QStringList titles_;
    const Actions actions_;
};
