#pragma once

#include "Platform/Scrolling/UICollectionViewLayout.h"

#include <map>

// A strip of tiles that scrolls sideways: a large one, then four small ones in two columns, and again. A small one that
// would stand alone at the end is as high as the strip.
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
