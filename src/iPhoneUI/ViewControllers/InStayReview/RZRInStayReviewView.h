/*
 * Acts as data source and delegate of its own collection view, with one item for each page. Page
 * numbers are positions in the list passed to the constructor, in the callbacks as well as in
 * scrollToPage. Both callbacks are called unchecked, so the owner has to set them before the view
 * is displayed.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewDataSource.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"
#include "UI/Presentation/Scrolling/RZCollectionView.h"
#include "UI/Reviews/InStay/RZRInStayReviewItemView.h"

class UIPageControl;

// Pages side by side, with dots below them.
class RZRInStayReviewView : public UIView, public UICollectionViewDataSource, public UICollectionViewDelegateFlowLayout
{
public:
    using Pages = std::vector<std::shared_ptr<RZRInStayReviewItemView>>;

    explicit RZRInStayReviewView(Pages pages);

    void scrollToPage(size_t page);

    // When a part of it becomes visible.
    std::function<void(size_t page)> willDisplayPage;
    // When it has come to rest.
    std::function<void(size_t page)> didScrollToPage;

    void layoutSubviews() override;

private:
    void scrollingEnded();

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(pages_.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override;
    // Every item is as large as the visible area, so page n starts at n times the width.
    // scrollViewDidScroll counts on this.
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &view, UICollectionViewFlowLayout &,
                                                      const IndexPath &) override
    {
        return view.bounds().size();
    }
    void collectionViewWillDisplayCell(UICollectionView &, UICollectionViewCell &, const IndexPath &path) override;
    void scrollViewDidScroll(UIScrollView &scroll) override;
    // A scroll started by scrollToPage ends here, while a swipe ends in
    // scrollViewDidEndDecelerating. Both have to report the page.
    void scrollViewDidEndScrollingAnimation(UIScrollView &) override { scrollingEnded(); }
    void scrollViewDidEndDecelerating(UIScrollView &) override { scrollingEnded(); }

    const Pages pages_;
    const std::shared_ptr<RZCollectionView> collectionView_;
    const std::shared_ptr<UIPageControl> pageControl_;
};
