/*
 * Reserves space above a flow layout for one extra header and keeps section headers in view while
 * their sections scroll past. The base layout knows nothing of that space, so query rectangles are
 * moved up by the header's full height and the results moved down by it. The extra header and the
 * stuck section headers are placed relative to the visible top, so their frames have to be
 * computed again whenever the view scrolls.
 */
#include "UI/Presentation/Scrolling/RZHeaderFlowLayout.h"

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "UI/Presentation/Scrolling/RZHeaderFlowLayoutAttributes.h"

// A pinned parallax header covers the section headers, which cover the items. An unpinned one gets
// 0 and lies beneath them all.
static constexpr int aboveEverything = 2000, aboveItems = 1024, amongItems = 1;

void RZHeaderFlowLayout::setParallaxHeaderReferenceSize(const QSizeF &size)
{
    referenceSize_ = size;
    // The content height and the position of every item depend on this size.
    invalidateLayout();
}

double RZHeaderFlowLayout::visibleTop() const
{
    return collectionView()->bounds().top() + collectionView()->contentInset().top;
}

// Shifts the given object in place, so passing it twice would move it twice. Null is handed back
// as null.
UICollectionViewLayout::Attributes RZHeaderFlowLayout::movedDown(const Attributes &attributes) const
{
    if (attributes)
        attributes->setCenter(attributes->center() + QPointF(0, referenceSize_.height()));
    return attributes;
}

QSizeF RZHeaderFlowLayout::collectionViewContentSize()
{
    if (!collectionView() || !collectionView()->superview())
        return {0, 0};
    return UICollectionViewFlowLayout::collectionViewContentSize() + QSizeF(0, referenceSize_.height());
}

UICollectionViewElements RZHeaderFlowLayout::layoutAttributesForElementsInRect(const QRectF &rect)
{
    if (!collectionView()->dataSource())
        return {};
    // With a header 200 high, a rectangle starting at 500 is looked up at 300 in the base layout.
    UICollectionViewElements elements =
        UICollectionViewFlowLayout::layoutAttributesForElementsInRect(rect.translated(0, -referenceSize_.height()));
    std::map<int, Attributes> headers, lastItems; // by section
    bool isAtStart = rect.top() <= 0;
    for (const Attributes &element : elements) {
        movedDown(element);
        const IndexPath path = element->indexPath();
        const bool isHeader = element->representedElementKind() == UICollectionElementKindSectionHeader;
        element->setZIndex(isHeader ? aboveItems : amongItems);
        if (isHeader) {
            headers[path.section] = element;
        } else if (element->representedElementCategory() == UICollectionElementCategory::Cell) {
            // A rectangle that starts a little below zero can still meet the parallax header, so
            // finding the first cell counts as being at the start too.
            isAtStart = isAtStart || path == IndexPath{0, 0};
            // Compares paths, so the result doesn't depend on the order of the elements.
            Attributes &last = lastItems[path.section];
            if (!last || last->indexPath() < path)
                last = element;
        }
    }
    if ((isAtStart || staysOnTop_) && !referenceSize_.isNull())
        elements.push_back(parallaxHeader());
    if (!sectionHeadersStick_)
        return elements;
    // A section can have cells in the rectangle while its header lies above it. That header is
    // then fetched separately, already moved down, so that it can stick as well. It stays null if
    // the section has none.
    for (const auto &[section, lastItem] : lastItems) {
        Attributes &header = headers[section];
        if (!header) {
            header = layoutAttributesForSupplementaryViewOfKind(UICollectionElementKindSectionHeader, {section, 0});
            if (header)
                elements.push_back(header);
        }
        if (header)
            stick(*header, lastItem->frame());
    }
    return elements;
}

// Sticks until the end of its section pushes it off.
void RZHeaderFlowLayout::stick(UICollectionViewLayoutAttributes &header, const QRectF &lastItem) const
{
    QRectF frame = header.frame();
    // Below a pinned parallax header, section headers stop at its lower edge instead of the
    // visible top.
    const double line = visibleTop() + (staysOnTop_ ? minimumHeight_ : 0);
    // The section's end is applied last and wins. With the line at 300, a header 40 high whose own
    // top is 250 moves to 300, but only to 280 if the last item ends at 320.
    frame.moveTop(std::min(std::max(line, frame.top()), lastItem.bottom() - frame.height()));
    header.setFrame(frame);
    header.setZIndex(aboveItems);
}

UICollectionViewLayout::Attributes RZHeaderFlowLayout::parallaxHeader() const
{
    const double full = referenceSize_.height();
    // With a full height of 200 and a minimum of 50, a visible top of 100 gives height 100, and
    // pulling down to -30 stretches it to 230. From 150 on, the top stays at 150 and the height at
    // 50, so the header scrolls away unless it is pinned.
    double top = std::min(full - minimumHeight_, visibleTop());
    const double height = std::max(0.0, full - top);
    const bool isPinned = staysOnTop_ && height <= minimumHeight_;
    if (isPinned)
        top = visibleTop();
    const auto header = std::make_shared<RZHeaderFlowLayoutAttributes>();
    header->setElement({UICollectionElementCategory::SupplementaryView, RZHeaderFlowLayoutStickHeader, {0}});
    header->setFrame({0, top, referenceSize_.width(), height});
    header->setZIndex(isPinned ? aboveEverything : 0);
    // Equal heights would divide by zero, so a header that can't shrink counts as fully open. With
    // 200 and 50, a height of 230 gives 1.2.
    header->progressiveness = full == minimumHeight_ ? 1 : (height - minimumHeight_) / (full - minimumHeight_);
    return header;
}

UICollectionViewLayout::Attributes RZHeaderFlowLayout::layoutAttributesForItemAtIndexPath(const IndexPath &path)
{
    return movedDown(UICollectionViewFlowLayout::layoutAttributesForItemAtIndexPath(path));
}

UICollectionViewLayout::Attributes RZHeaderFlowLayout::layoutAttributesForSupplementaryViewOfKind(const QString &kind,
                                                                                                  const IndexPath &path)
{
    // Its frame is already in final coordinates and must not be moved down.
    if (kind == RZHeaderFlowLayoutStickHeader)
        return parallaxHeader();
    return movedDown(UICollectionViewFlowLayout::layoutAttributesForSupplementaryViewOfKind(kind, path));
}

// The parallax header doesn't fade in or out.
UICollectionViewLayout::Attributes
RZHeaderFlowLayout::initialLayoutAttributesForAppearingSupplementaryElementOfKind(const QString &kind,
                                                                                  const IndexPath &path)
{
    if (kind == RZHeaderFlowLayoutStickHeader)
        return parallaxHeader();
    return UICollectionViewFlowLayout::initialLayoutAttributesForAppearingSupplementaryElementOfKind(kind, path);
}

UICollectionViewLayout::Attributes
RZHeaderFlowLayout::finalLayoutAttributesForDisappearingSupplementaryElementOfKind(const QString &kind,
                                                                                   const IndexPath &path)
{
    if (kind == RZHeaderFlowLayoutStickHeader)
        return parallaxHeader();
    return UICollectionViewFlowLayout::finalLayoutAttributesForDisappearingSupplementaryElementOfKind(kind, path);
}
