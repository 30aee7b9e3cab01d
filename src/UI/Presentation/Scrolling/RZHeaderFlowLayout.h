#pragma once

#include "Platform/Scrolling/UICollectionViewFlowLayout.h"

// The kind of the header above all sections. It has a path without an item.
inline const QString RZHeaderFlowLayoutStickHeader = QStringLiteral("RZHeaderFlowLayoutStickHeader");

// A flow with a header above all sections, which shrinks while the content scrolls up and grows while it is drawn down.
// The sections' own headers stay in sight for as long as their sections do.
class RZHeaderFlowLayout : public UICollectionViewFlowLayout
{
public:
    // Empty: there is no such header.
    const QSizeF &parallaxHeaderReferenceSize() const { return referenceSize_; }
    void setParallaxHeaderReferenceSize(const QSizeF &size);
    // Only its height counts.
    void setParallaxHeaderMinimumReferenceSize(const QSizeF &size) { minimumHeight_ = size.height(); }
    // Once it is as small as it gets, it stays.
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
    double topOfSight() const;
    Attributes parallaxHeader() const;
    void stick(UICollectionViewLayoutAttributes &header, const QRectF &lastItem) const;
    Attributes movedDown(const Attributes &attributes) const;

    QSizeF referenceSize_{0, 0};
    double minimumHeight_ = 0;
    bool staysOnTop_ = false;
    bool sectionHeadersStick_ = true;
};
