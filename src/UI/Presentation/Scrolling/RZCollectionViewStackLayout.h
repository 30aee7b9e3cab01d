#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"

// A stack of cards, each offset up and to the right behind the previous one. Cards animate in from and out to the top
// left corner. Shown only in the catalogue.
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
