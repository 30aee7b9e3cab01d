/*
 * Splits the first section into pages, each a grid filled row by row. Preparation derives the item
 * size, the grid and the item count from the view, and the content size and frames follow from
 * those values by arithmetic. The setters therefore only store their value and invalidate the
 * layout.
 */
#include "UI/Presentation/Scrolling/RZHorizontalPagesCollectionViewLayout.h"

#include "Platform/Scrolling/Collections/UICollectionView.h"

void RZHorizontalPagesCollectionViewLayout::setHorizontalItemsCount(int count)
{
    // The width is later divided by this count, so it can't be zero.
    itemsCount_ = std::max(1, count);
    invalidateLayout();
}

void RZHorizontalPagesCollectionViewLayout::setItemSize(const QSizeF &size)
{
    givenSize_ = size;
    invalidateLayout();
}

// Returns at least 1.
static int howManyFit(double length, double available)
{
    // Items that fit only in part don't count: 320 with a length of 100 gives 3. Callers divide by
    // the result.
    return length > 0 ? std::max(1, int(available / length)) : 1;
}

void RZHorizontalPagesCollectionViewLayout::prepareLayout()
{
    constexpr double minHeight = 120;
    page_ = collectionView()->bounds().size();
    // One less than an equal share: 4 items in a width of 320 get 79 each, and the minimum makes
    // them 120 high.
    const double share = page_.width() / itemsCount_ - 1;
    itemSize_ = givenSize_.value_or(QSizeF(share, std::max(share, minHeight)));
    columns_ = givenSize_ ? howManyFit(itemSize_.width(), page_.width()) : itemsCount_;
    rows_ = howManyFit(itemSize_.height(), page_.height());
    count_ = collectionView()->numberOfSections() > 0 ? collectionView()->numberOfItemsInSection(0) : 0;
}

QSizeF RZHorizontalPagesCollectionViewLayout::collectionViewContentSize()
{
    // Rounds up: at 12 to a page, 25 items need 3 pages and no items need none.
    const int onePage = rows_ * columns_, pages = (count_ + onePage - 1) / onePage;
    return {pages * page_.width(), page_.height()};
}

UICollectionViewElements RZHorizontalPagesCollectionViewLayout::layoutAttributesForElementsInRect(const QRectF &rect)
{
    UICollectionViewElements elements;
    for (int item = 0; item < count_; ++item) {
        const Attributes attributes = layoutAttributesForItemAtIndexPath({0, item});
        if (attributes->frame().intersects(rect))
            elements.push_back(attributes);
    }
    return elements;
}

UICollectionViewLayout::Attributes
RZHorizontalPagesCollectionViewLayout::layoutAttributesForItemAtIndexPath(const IndexPath &path)
{
    // With 3 columns and 2 rows, item 10 is in column 1, row 1 of page 1, all counted from zero.
    const int column = path.item() % columns_, row = path.item() / columns_ % rows_;
    const int page = path.item() / (columns_ * rows_);
    const Attributes attributes = UICollectionViewLayoutAttributes::forCell(path);
    attributes->setFrame({{page * page_.width() + column * itemSize_.width(), row * itemSize_.height()}, itemSize_});
    return attributes;
}

bool RZHorizontalPagesCollectionViewLayout::shouldInvalidateLayoutForBoundsChange(const QRectF &bounds)
{
    // Scrolling moves only the origin of the bounds, which leaves the grid valid.
    return bounds.size() != page_;
}
