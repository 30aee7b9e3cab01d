#pragma once

#include "Platform/Scrolling/UICollectionViewLayout.h"

// A pile of cards. Each peeks out behind the one before it, at the top and at the right. New ones fly in from the
// corner at the top left, and others out to it.
class RZCollectionViewStackLayout : public UICollectionViewLayout
{
public:
    QSizeF itemSize() const;

    QSizeF collectionViewContentSize() override;
    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override;
    Attributes layoutAttributesForItemAtIndexPath(const IndexPath &path) override;
    void prepareForCollectionViewUpdates(const std::vector<ListChange> &changes) override;
    void finalizeCollectionViewUpdates() override;
    Attributes initialLayoutAttributesForAppearingItemAtIndexPath(const IndexPath &path) override;
    Attributes finalLayoutAttributesForDisappearingItemAtIndexPath(const IndexPath &path) override;

private:
    IndexPath deleted_, inserted_;
};
