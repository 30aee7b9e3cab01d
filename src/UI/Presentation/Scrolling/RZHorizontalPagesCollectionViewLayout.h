#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"

#include <optional>

// Items in rows on pages as wide as the view, one page beside the other. Only the first section is shown. Shown only in
// the catalogue.
class RZHorizontalPagesCollectionViewLayout : public UICollectionViewLayout
{
public:
    // Items per row. They share the width unless an item size is set.
    void setHorizontalItemsCount(int count);
    void setItemSize(const QSizeF &size);

    void prepareLayout() override;
    QSizeF collectionViewContentSize() override;
    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override;
    Attributes layoutAttributesForItemAtIndexPath(const IndexPath &path) override;
    bool shouldInvalidateLayoutForBoundsChange(const QRectF &bounds) override;

private:
    int itemsCount_ = 3;
    std::optional<QSizeF> givenSize_;

    // Computed from the view's current size.
    QSizeF page_, itemSize_;
    int count_ = 0, columns_ = 1, rows_ = 1;
};
