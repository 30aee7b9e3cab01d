#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"

// The element kind of the parallax header. Its index path has no item.
inline const QString RZHeaderFlowLayoutStickHeader = QStringLiteral("RZHeaderFlowLayoutStickHeader");

// A flow layout with sticky section headers and a parallax header that shrinks on scrolling and stretches when pulled
// down.
class RZHeaderFlowLayout : public UICollectionViewFlowLayout
{
public:
    // An empty size disables the parallax header.
    const QSizeF &parallaxHeaderReferenceSize() const { return referenceSize_; }
    void setParallaxHeaderReferenceSize(const QSizeF &size);
    // Only the height is used.
    void setParallaxHeaderMinimumReferenceSize(const QSizeF &size) { minimumHeight_ = size.height(); }
    // Pins the header at its minimum size.
    void setParallaxHeaderAlwaysOnTop(bool staysOnTop) { staysOnTop_ = staysOnTop; }
    void setDisableStickyHeaders(bool disable) { sectionHeadersStick_ = !disable; }

    QSizeF collectionViewContentSize() override;
    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override;
    Attributes layoutAttributesForItemAtIndexPath(const IndexPath &path) override;
    Attributes layoutAttributesForSupplementaryViewOfKind(const QString &kind, const IndexPath &path) override;
    bool shouldInvalidateLayoutForBoundsChange(const QRectF &) override { return true; }
    Attributes initialLayoutAttributesForAppearingSupplementaryElementOfKind(const QString &kind,
                                                                             const IndexPath &path) override;
    Attributes finalLayoutAttributesForDisappearingSupplementaryElementOfKind(const QString &kind,
                                                                              const IndexPath &path) override;

private:
    double visibleTop() const;
    Attributes parallaxHeader() const;
    void stick(UICollectionViewLayoutAttributes &header, const QRectF &lastItem) const;
    Attributes movedDown(const Attributes &attributes) const;

    QSizeF referenceSize_{0, 0};
    double minimumHeight_ = 0;
    bool staysOnTop_ = false;
    bool sectionHeadersStick_ = true;
};
