/*
 * Places items in wrapping lines, section after section, and answers geometry queries from the
 * stored result. The arithmetic assumes vertical scrolling from left to right: metrics are
 * transposed on the way in for horizontal scrolling, and frames are transposed or mirrored on the
 * way out. prepareLayout() must run before the queries, since they read the sections and the width
 * it stores. It recomputes them after an invalidation or when the width has changed.
 */
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"

#include "Platform/Scrolling/Collections/UICollectionView.h"

// Transposing and mirroring

QRectF UICollectionViewFlowLayout::turned(const QRectF &rect) const
{
    return isSideways() ? QRectF(rect.y(), rect.x(), rect.height(), rect.width()) : rect;
}

QRectF UICollectionViewFlowLayout::mirrored(const QRectF &rect) const
{
    // The flip maps x to width_ - right, so with a width of 300 an item from 0 to 50 moves to 250
    // to 300. Flipping twice restores the rect, which lets queries use it in the other direction.
    const bool isMirrored = !isSideways() && collectionView()->isRightToLeft();
    return isMirrored ? QRectF(QPointF(width_ - rect.right(), rect.y()), rect.size()) : rect;
}

UIEdgeInsets UICollectionViewFlowLayout::turned(const UIEdgeInsets &insets) const
{
    return isSideways() ? UIEdgeInsets{insets.left, insets.top, insets.right, insets.bottom} : insets;
}

// The room across the scroll direction. In a vertical layout, bounds 320 wide with left and right
// content insets of 10 give 300.
double UICollectionViewFlowLayout::widthIn(const QRectF &bounds) const
{
    const UIEdgeInsets insets = turned(collectionView()->contentInset());
    return turned(bounds).width() - insets.left - insets.right;
}

// The delegate, or a default implementation if there is none.
UICollectionViewDelegateFlowLayout &UICollectionViewFlowLayout::measures() const
{
    static UICollectionViewDelegateFlowLayout standard;
    // Null both without a delegate and with one that doesn't implement the flow layout interface.
    auto *delegate = dynamic_cast<UICollectionViewDelegateFlowLayout *>(collectionView()->delegate());
    return delegate ? *delegate : standard;
}

// Geometry

void UICollectionViewFlowLayout::prepareLayout()
{
    UICollectionView &collection = *collectionView();
    // A subclass may invalidate its layout on every scroll step, which moves no items.
    const double width = widthIn(collection.bounds());
    // exchange() stands first so that the flag is cleared even when a new width alone would force
    // the work.
    if (!std::exchange(needsPlaces_, false) && width == width_)
        return;
    width_ = width;
    UICollectionViewDelegateFlowLayout &measures = this->measures();
    sections_.clear();
    double top = 0;
    for (int index = 0; index < collection.numberOfSections(); ++index) {
        const UIEdgeInsets inset =
            turned(measures.collectionViewLayoutInsetForSectionAtIndex(collection, *this, index));
        Section section;
        section.top = top;
        section.itemsTop = top
            + turned(measures.collectionViewLayoutReferenceSizeForHeaderInSection(collection, *this, index)).height();
        // With a header of 40, insets of 10 and two lines of 50 spaced by 10, a section at 0 has
        // itemsTop 40, items from 50 to 160 and bottom 170, where the next section starts.
        top = section.bottom = placeItems(section, index, section.itemsTop + inset.top, inset) + inset.bottom;
        sections_.push_back(std::move(section));
    }
}

// Appends the section's items and lines from top onwards and returns the bottom of the last line,
// without trailing line spacing. A section without items returns top unchanged.
double UICollectionViewFlowLayout::placeItems(Section &section, int index, double top, const UIEdgeInsets &inset)
{
    const int count = collectionView()->numberOfItemsInSection(index);
    const double lineSpacing =
        measures().collectionViewLayoutMinimumLineSpacingForSectionAtIndex(*collectionView(), *this, index);
    const double minGap =
        measures().collectionViewLayoutMinimumInteritemSpacingForSectionAtIndex(*collectionView(), *this, index);
    const double room = width_ - inset.left - inset.right;
    section.items.reserve(size_t(count));

    double filled = 0, height = 0; // of the line so far
    double start = inset.left, gap = minGap;
    const auto endLine = [&](int first, int end, bool isLast) {
        // Full lines are justified. The last line aligns with the columns above it.
        const double sizes = filled - (end - first - 1) * minGap;
        if (!isLast) {
            // In a room of 320 with a minimum gap of 5, three items of 100 fill 310, a fourth
            // doesn't fit, and the gap becomes (320 - 300) / 2 = 10. A single item is centred
            // instead, which also avoids dividing by zero.
            start = end - first == 1 ? inset.left + (room - sizes) / 2 : inset.left;
            gap = end - first == 1 ? minGap : (room - sizes) / (end - first - 1);
        } else if (sizes + (end - first - 1) * gap > room) {
            // The gap taken over from the line above can be too wide for the items of the last
            // line.
            gap = minGap;
        }
        double left = start;
        for (int i = first; i < end; ++i) {
            QRectF &item = section.items[size_t(i)];
            item.moveTopLeft({left, top + (height - item.height()) / 2});
            left += item.width() + gap;
        }
        section.lines.push_back({first, end, top, top + height});
        top += height;
    };
    int first = 0;
    for (int i = 0; i < count; ++i) {
        const QSizeF size =
            turned(measures().collectionViewLayoutSizeForItemAtIndexPath(*collectionView(), *this, {index, i}));
        // Sizes meant to add up to exactly the room, such as thirds of it, can exceed it by a
        // rounding error and would wrap without this margin.
        constexpr double tolerance = 1e-6;
        // An item wider than the room still gets a line of its own, because i > first prevents
        // ending an empty line.
        if (i > first && filled + minGap + size.width() > room + tolerance) {
            // endLine() reads top, filled and height by reference, so it must run before they are
            // changed for the next line.
            endLine(first, i, false);
            top += lineSpacing;
            first = i;
            filled = height = 0;
        }
        filled += size.width() + (i > first ? minGap : 0);
        height = std::max(height, size.height());
        section.items.push_back({{}, size});
    }
    if (count > 0)
        endLine(first, count, true);
    return top;
}

QSizeF UICollectionViewFlowLayout::collectionViewContentSize()
{
    return turned(QSizeF(width_, sections_.empty() ? 0 : sections_.back().bottom));
}

// Attributes

UICollectionViewLayout::Attributes UICollectionViewFlowLayout::attributes(const UICollectionElement &element,
                                                                          const QRectF &frame) const
{
    const Attributes attributes = makeLayoutAttributes();
    attributes->setElement(element);
    attributes->setFrame(mirrored(turned(frame)));
    return attributes;
}

// Indexes without checks, so callers must pass a path that exists in sections_.
UICollectionViewLayout::Attributes UICollectionViewFlowLayout::attributesOfItem(const IndexPath &path) const
{
    return attributes({UICollectionElementCategory::Cell, {}, path},
                      sections_[size_t(path.section)].items[size_t(path.item())]);
}

UICollectionViewLayout::Attributes UICollectionViewFlowLayout::attributesOfHeader(int index) const
{
    const Section &section = sections_[size_t(index)];
    const double height = section.itemsTop - section.top;
    // A section without a header gives null, which callers have to expect.
    if (height <= 0)
        return nullptr;
    return attributes(
        {UICollectionElementCategory::SupplementaryView, UICollectionElementKindSectionHeader, {index, 0}},
        {0, section.top, width_, height});
}

UICollectionViewElements UICollectionViewFlowLayout::layoutAttributesForElementsInRect(const QRectF &rect)
{
    UICollectionViewElements elements;
    // Elements that end at an edge can reach beyond it by a rounding error.
    constexpr double tolerance = 1e-6;
    const QRectF inner = rect.adjusted(tolerance, tolerance, -tolerance, -tolerance);
    const QRectF visible = inner.isEmpty() ? rect : inner; // intersects() would accept a negative size
    // Items are stored before transposing and mirroring, so the rect is converted to their
    // coordinates. Headers are compared with the unconverted rect below, because their attributes
    // already hold final frames.
    const QRectF seen = turned(mirrored(visible));
    // The binary search relies on bottoms that ascend from section to section. It skips sections
    // that end at or above the rect, and the loop stops at the first one that starts at or below
    // its bottom.
    const auto firstSection = std::ranges::upper_bound(sections_, seen.top(), {}, &Section::bottom);
    for (auto section = firstSection; section != sections_.end() && section->top < seen.bottom(); ++section) {
        const int index = int(section - sections_.begin());
        if (const Attributes header = attributesOfHeader(index); header && header->frame().intersects(visible))
            elements.push_back(header);
        const auto firstLine = std::ranges::upper_bound(section->lines, seen.top(), {}, &Line::bottom);
        for (auto line = firstLine; line != section->lines.end() && line->top < seen.bottom(); ++line) {
            for (int item = line->first; item < line->end; ++item) {
                if (section->items[size_t(item)].intersects(seen))
                    elements.push_back(attributesOfItem({index, item}));
            }
        }
    }
    return elements;
}

UICollectionViewLayout::Attributes UICollectionViewFlowLayout::layoutAttributesForItemAtIndexPath(const IndexPath &path)
{
    const bool isThere = path.section >= 0 && path.section < int(sections_.size()) && path.item() >= 0
        && path.item() < int(sections_[size_t(path.section)].items.size());
    return isThere ? attributesOfItem(path) : nullptr;
}

UICollectionViewLayout::Attributes
UICollectionViewFlowLayout::layoutAttributesForSupplementaryViewOfKind(const QString &kind, const IndexPath &path)
{
    const bool isThere = path.section >= 0 && path.section < int(sections_.size());
    return isThere && kind == UICollectionElementKindSectionHeader ? attributesOfHeader(path.section) : nullptr;
}

// Invalidation

void UICollectionViewFlowLayout::invalidateLayout()
{
    // Without the flag, prepareLayout() would return early at an unchanged width and keep the old
    // places.
    needsPlaces_ = true;
    UICollectionViewLayout::invalidateLayout();
}

bool UICollectionViewFlowLayout::shouldInvalidateLayoutForBoundsChange(const QRectF &bounds)
{
    // Moving along the scroll direction leaves this width alone and so causes no invalidation,
    // while a change of size across it does.
    return widthIn(bounds) != width_;
}
