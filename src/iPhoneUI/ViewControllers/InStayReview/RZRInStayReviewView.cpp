/*
 * Shows the given pages in a horizontally paged collection view and keeps the dots in step with
 * it. A tap on the dots scrolls the collection, and the scrolling in turn sets the current dot.
 * When the scrolling ends, that dot's index is reported as the page reached.
 */
#include "iPhoneUI/ViewControllers/InStayReview/RZRInStayReviewView.h"

#include "Platform/Controls/UIPageControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Scrolling/PagedCollectionView.h"

RZRInStayReviewView::RZRInStayReviewView(Pages pages)
    : pages_(std::move(pages)), collectionView_(makePagedCollectionView()),
      pageControl_(std::make_shared<UIPageControl>())
{
    setBackgroundColor(Qt::white);
    for (size_t index = 0; index < pages_.size(); ++index) {
        // Each page has a reuse identifier of its own, its index, so a dequeued cell can't hold
        // another page's view.
        collectionView_->registerCellWithReuseIdentifier(QString::number(index), [page = pages_[index]] {
            auto cell = std::make_shared<UICollectionViewCell>();
            cell->setIsAccessibilityElement(false); // what is inside is
            addFillingSubview(*cell->contentView(), page);
            return cell;
        });
    }
    collectionView_->setBackgroundColor(Qt::transparent);
    collectionView_->setDataSource(this);
    collectionView_->setDelegate(this);
    pageControl_->setNumberOfPages(int(pages_.size()));
    pageControl_->setPageIndicatorTintColor(resvanaGrayColor04());
    pageControl_->setCurrentPageIndicatorTintColor(resvanaGrayColor());
    // Holds back the redraw after a tap on the dots, so they change with the scrolling that the
    // tap starts.
    pageControl_->setDefersCurrentPageDisplay(true);
    pageControl_->on(ValueChanged, [this] { scrollToPage(size_t(pageControl_->currentPage())); });

    addSubview(collectionView_);
    addSubview(pageControl_);
}

void RZRInStayReviewView::layoutSubviews()
{
    UIView::layoutSubviews();
    constexpr double spacerShare = 0.06, dotsHeight = 10;
    const QSizeF size = bounds().size();
    // At a height of 500 the spacer is 30 and the footer 70, so the pages get 430 and the dots are
    // centred at 465.
    const double spacerHeight = spacerShare * size.height(), footerHeight = 2 * spacerHeight + dotsHeight;
    collectionView_->setFrame({0, 0, size.width(), size.height() - footerHeight});
    pageControl_->sizeToFit();
    pageControl_->setCenter({size.width() / 2, size.height() - footerHeight / 2});
    for (const auto &page : pages_)
        page->setSpacerHeight(spacerHeight);
}

void RZRInStayReviewView::scrollToPage(size_t page)
{
    collectionView_->scrollToItemAtIndexPath({0, int(page)}, ScrollLeft, true);
}

std::shared_ptr<UICollectionViewCell> RZRInStayReviewView::collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                                                const IndexPath &path)
{
    return collectionView_->dequeueReusableCellWithReuseIdentifier(QString::number(path.item()), path);
}

void RZRInStayReviewView::collectionViewWillDisplayCell(UICollectionView &, UICollectionViewCell &,
                                                        const IndexPath &path)
{
    willDisplayPage(size_t(path.item()));
}

void RZRInStayReviewView::scrollViewDidScroll(UIScrollView &scroll)
{
    // Before the first layout the width can be 0, which must not become a divisor. At a width of
    // 320, an offset of 170 gives 0.53 and so page 1: the dot changes halfway.
    if (scroll.bounds().width() > 0)
        pageControl_->setCurrentPage(qRound(scroll.contentOffset().x() / scroll.bounds().width()));
}

void RZRInStayReviewView::scrollingEnded()
{
    didScrollToPage(size_t(pageControl_->currentPage()));
}
