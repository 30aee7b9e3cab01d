/*
 * Declares a layout whose properties are defaults for an optional delegate and whose geometry is
 * cached between invalidations. A setter that changes a value calls invalidateLayout(), which
 * raises needsPlaces_, and the next prepareLayout() then rebuilds sections_ for the current width.
 * The queries read that cache and never fill it, so prepareLayout() has to run before them. A
 * subclass can supply its own attributes type.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"
#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"

enum class UICollectionViewScrollDirection { Vertical, Horizontal };

// Arranges items in wrapping lines, with a header for each section. With vertical scrolling, lines start at the
// leading edge.
class UICollectionViewFlowLayout : public UICollectionViewLayout
{
public:
    // A new direction makes the cached places useless, as they depend on the axis along which
    // lines run.
    void setScrollDirection(UICollectionViewScrollDirection direction) { set(direction_, direction); }
    double minimumLineSpacing() const { return lineSpacing_; }
    void setMinimumLineSpacing(double spacing) { set(lineSpacing_, spacing); }
    double minimumInteritemSpacing() const { return itemSpacing_; }
    void setMinimumInteritemSpacing(double spacing) { set(itemSpacing_, spacing); }
    const QSizeF &itemSize() const { return itemSize_; }
    void setItemSize(const QSizeF &size) { set(itemSize_, size); }
    // Only the dimension along the scroll direction is used.
    const QSizeF &headerReferenceSize() const { return headerSize_; }
    void setHeaderReferenceSize(const QSizeF &size) { set(headerSize_, size); }
    const UIEdgeInsets &sectionInset() const { return sectionInset_; }
    void setSectionInset(const UIEdgeInsets &inset) { set(sectionInset_, inset); }

    void prepareLayout() override;
    QSizeF collectionViewContentSize() override;
    UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &rect) override;
    Attributes layoutAttributesForItemAtIndexPath(const IndexPath &path) override;
    Attributes layoutAttributesForSupplementaryViewOfKind(const QString &kind, const IndexPath &path) override;
    void invalidateLayout() override;
    bool shouldInvalidateLayoutForBoundsChange(const QRectF &bounds) override;

protected:
    // Override to use an attributes subclass.
    virtual Attributes makeLayoutAttributes() const { return std::make_shared<UICollectionViewLayoutAttributes>(); }

private:
    // A horizontal layout is computed as a vertical one and transposed.
    struct Line
    {
        // Indices into Section::items, with end excluded: a first line of three items has 0 and 3,
        // and the next line starts at 3.
        int first, end; // items
        double top, bottom;
    };
    struct Section
    {
        // Measured from the start of the content, not of the section. The bottom includes the
        // section inset and equals the next section's top.
        double top, itemsTop, bottom; // the header is above itemsTop
        std::vector<QRectF> items;
        std::vector<Line> lines;
    };

    template <class T>
    void set(T &member, const T &value)
    {
        // Setting an equal value costs nothing, so callers may repeat it without causing a
        // recompute.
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
    Attributes attributes(const UICollectionElement &element, const QRectF &frame) const;
    Attributes attributesOfItem(const IndexPath &path) const;
    Attributes attributesOfHeader(int section) const;

    UICollectionViewScrollDirection direction_ = UICollectionViewScrollDirection::Vertical;
    double lineSpacing_ = 10, itemSpacing_ = 10;
    QSizeF itemSize_{50, 50};
    QSizeF headerSize_{0, 0};
    UIEdgeInsets sectionInset_;

    std::vector<Section> sections_;
    // The room across the scroll direction at the last computation; mirrored() and the bounds
    // check depend on it.
    double width_ = 0;
    // Starts true so that the first prepareLayout() computes places even if the width is still 0.
    bool needsPlaces_ = true;
};
