#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"

#include <map>

// A horizontal strip of tiles in a repeating pattern: one large, then four small in two columns. A single small tile at
// the end gets the full height. Shown only in the catalogue.
class RZCollectionViewFoursLayout : public UICollectionViewLayout
{
public:
    void prepareLayout() override;
    QSizeF collectionViewContentSize() override;
    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override;
    Attributes layoutAttributesForItemAtIndexPath(const IndexPath &path) override;

private:
    std::map<IndexPath, Attributes> tiles_;
};
