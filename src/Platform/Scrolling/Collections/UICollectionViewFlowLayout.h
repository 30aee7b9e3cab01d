#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"
#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"

#include <map>

enum class UICollectionViewScrollDirection { Vertical, Horizontal };

// Arranges items in wrapping lines, with a header for each section. With vertical scrolling, lines start at the
// leading edge.
class UICollectionViewFlowLayout : public UICollectionViewLayout
{
public:
    void setScrollDirection(UICollectionViewScrollDirection direction) { set(direction_, direction); }
    double minimumLineSpacing() const { return lineSpacing_; }
    void setMinimumLineSpacing(double spacing) { set(lineSpacing_, spacing); }
    double minimumInteritemSpacing() const { return itemSpacing_; }
    void setMinimumInteritemSpacing(double spacing) { set(itemSpacing_, spacing); }
    const QSizeF &itemSize() const { return itemSize_; }
    void setItemSize(const QSizeF &size) { set(itemSize_, size); }
    // If set, cells size themselves when they become visible.
    void setEstimatedItemSize(const QSizeF &size) { set(estimatedItemSize_, size); }
    // Only the dimension along the scroll direction is used.
    const QSizeF &headerReferenceSize() const { return headerSize_; }
    void setHeaderReferenceSize(const QSizeF &size) { set(headerSize_, size); }
    const UIEdgeInsets &sectionInset() const { return sectionInset_; }
    void setSectionInset(const UIEdgeInsets &inset) { set(sectionInset_, inset); }
    // Pinned headers stay visible while items of their section are.
    void setSectionHeadersPinToVisibleBounds(bool pins) { set(pinsHeaders_, pins); }

    void prepareLayout() override;
    QSizeF collectionViewContentSize() override;
    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override;
    Attributes layoutAttributesForItemAtIndexPath(const IndexPath &path) override;
    Attributes layoutAttributesForSupplementaryViewOfKind(const QString &kind, const IndexPath &path) override;
    void invalidateLayoutWithContext(const Context &context) override;
    bool shouldInvalidateLayoutForBoundsChange(const QRectF &bounds) override;
    std::unique_ptr<Context> invalidationContextForBoundsChange(const QRectF &bounds) const override;
    bool asksCellsForTheirSize() const override { return !estimatedItemSize_.isEmpty(); }
    bool shouldInvalidateLayoutForPreferredLayoutAttributes(const UICollectionViewLayoutAttributes &preferred,
                                                            const UICollectionViewLayoutAttributes &original) override;
    std::unique_ptr<Context>
    invalidationContextForPreferredLayoutAttributes(const UICollectionViewLayoutAttributes &preferred,
                                                    const UICollectionViewLayoutAttributes &original) override;

protected:
    // Override to use an attributes subclass.
    virtual Attributes makeLayoutAttributes() const { return std::make_shared<UICollectionViewLayoutAttributes>(); }
    void dataChanged(const ListMapping &mapping) override;

private:
    // A horizontal layout is computed as a vertical one and transposed.
    struct Line
    {
        int first, end; // items
        double top, bottom;
    };
    struct Section
    {
        double top, itemsTop, bottom; // the header is above itemsTop
        std::vector<QRectF> items;
        std::vector<Line> lines;
    };

    template <class T>
    void set(T &member, const T &value)
    {
        if (member == value)
            return;
        member = value;
        invalidateLayout();
    }
    bool isSideways() const { return direction_ == UICollectionViewScrollDirection::Horizontal; }
    QSizeF turned(const QSizeF &size) const { return isSideways() ? size.transposed() : size; }
    QRectF turned(const QRectF &rect) const;
    QRectF mirrored(const QRectF &rect) const; // in right-to-left layouts
    UIEdgeInsets turned(const UIEdgeInsets &insets) const;
    double widthIn(const QRectF &bounds) const;
    UICollectionViewDelegateFlowLayout &measures() const;

    double placeItems(Section &section, int index, double top, const UIEdgeInsets &inset);
    QSizeF sizeOfItem(const IndexPath &path);
    Attributes attributes(const UICollectionElement &element, const QRectF &frame) const;
    Attributes attributesOfItem(const IndexPath &path) const;
    Attributes attributesOfHeader(int section) const;

    UICollectionViewScrollDirection direction_ = UICollectionViewScrollDirection::Vertical;
    double lineSpacing_ = 10, itemSpacing_ = 10;
    QSizeF itemSize_{50, 50};
    QSizeF estimatedItemSize_{0, 0}, headerSize_{0, 0};
    UIEdgeInsets sectionInset_;
    bool pinsHeaders_ = false;

    std::vector<Section> sections_;
    std::map<IndexPath, QSizeF> preferredSizes_; // from self-sizing cells
    double width_ = 0;
    bool needsPlaces_ = true;
};
