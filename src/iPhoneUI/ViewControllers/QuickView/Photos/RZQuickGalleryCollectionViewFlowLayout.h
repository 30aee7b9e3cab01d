#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"

// Packs photos into two rows, one screenful after the other. A landscape photo takes two slots.
class RZQuickGalleryCollectionViewFlowLayout : public UICollectionViewLayout
{
public:
    // A photo takes one slot until its orientation is known.
    void prepareForFullReload(size_t numberOfImages);
    // A known orientation never changes.
    void updateLayoutForRow(size_t row, bool isLandscape);

    void prepareLayout() override;
    QSizeF collectionViewContentSize() override;
    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override;
    Attributes layoutAttributesForItemAtIndexPath(const IndexPath &path) override;

private:
    std::vector<std::optional<bool>> isLandscape_;
    std::vector<QRectF> frames_;
    double maxEdgeX_ = 0;
};
