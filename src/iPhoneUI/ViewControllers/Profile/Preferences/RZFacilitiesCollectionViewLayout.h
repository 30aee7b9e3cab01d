#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"

class AttributedString;

// A cloud of tags: centred lines that wrap. Only the first section is laid out.
class RZFacilitiesCollectionViewLayout : public UICollectionViewLayout
{
public:
    using SizeForItem = std::function<QSizeF(const IndexPath &path)>;

    // The spacing depends on the experiment with the improved preferences.
    explicit RZFacilitiesCollectionViewLayout(SizeForItem sizeForItem);

    double interItemSpacing() const { return interItemSpacing_; }
    double interLineSpacing() const { return interLineSpacing_; }

    void prepareLayout() override;
    QSizeF collectionViewContentSize() override { return {maxWidth_, contentHeight_}; }
    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override;
    Attributes layoutAttributesForItemAtIndexPath(const IndexPath &path) override;
    bool shouldInvalidateLayoutForBoundsChange(const QRectF &bounds) override { return bounds.width() != maxWidth_; }

private:
    void placeLine(std::span<const Attributes> line, double width);

    const SizeForItem sizeForItem_;
    const double interItemSpacing_, interLineSpacing_;
    double maxWidth_ = 0, contentHeight_ = 0;
    UICollectionViewElements cachedAttributes_;
};

// The size of a facility's tag. A long name wraps at the width of the collection view.
QSizeF facilityTagSize(const AttributedString &name, double verticalPadding, const UICollectionView &tags);
