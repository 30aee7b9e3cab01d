/*
 * Extends a flow layout with a separator in the gap below each cell but a section's last.
 * Separators are decoration views derived from the cells' attributes, both when a whole area is
 * requested and when a single one is. Their colour travels in the attributes, and their height is
 * the section's line spacing, so without spacing there is no visible line.
 */
#include "UI/Presentation/Scrolling/FlowLayoutWithSeparators.h"

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "UI/Presentation/Scrolling/FlowLayoutWithSeparatorsSeparatorView.h"

FlowLayoutWithSeparators::FlowLayoutWithSeparators()
{
    // The kind must be the same as in separatorUnder(), or the collection view can't match the
    // attributes to this class.
    registerClassForDecorationViewOfKind<FlowLayoutWithSeparatorsSeparatorView>(separatorKind);
}

void FlowLayoutWithSeparators::setSeparatorColor(const QColor &color)
{
    separatorColor_ = color;
    // The colour is copied into the attributes when they are made, so existing ones have to be
    // made again.
    invalidateLayout();
}

void FlowLayoutWithSeparators::setSeparatorInset(double inset)
{
    separatorInset_ = inset;
    invalidateLayout();
}

UICollectionViewElements FlowLayoutWithSeparators::layoutAttributesForElementsInRect(const QRectF &rect)
{
    const UICollectionViewElements elements = UICollectionViewFlowLayout::layoutAttributesForElementsInRect(rect);
    UICollectionViewElements all = elements;
    for (const Attributes &element : elements) {
        // Headers, footers and other decorations get no separator.
        if (element->representedElementCategory() == UICollectionElementCategory::Cell)
            all.push_back(separatorUnder(*element));
    }
    return all;
}

UICollectionViewLayout::Attributes
FlowLayoutWithSeparators::layoutAttributesForDecorationViewOfKind(const QString &kind, const IndexPath &path)
{
    // Another kind, or a path without an item, gives null.
    const Attributes item = kind == separatorKind ? layoutAttributesForItemAtIndexPath(path) : nullptr;
    return item ? separatorUnder(*item) : nullptr;
}

UICollectionViewLayout::Attributes
FlowLayoutWithSeparators::separatorUnder(const UICollectionViewLayoutAttributes &item)
{
    const IndexPath &path = item.indexPath();
    // Rows count from zero, so in a section of 5 items row 4 is the last.
    const bool isLast = path.row == collectionView()->numberOfItemsInSection(path.section) - 1;
    // With an inset of 16, a cell from 0 to 320 gives a line from 16 to 304, which is 288 wide.
    const QRectF frame = item.frame().adjusted(separatorInset_, 0, -separatorInset_, 0);

    const auto separator = std::make_shared<FlowLayoutWithSeparatorsSeparatorLayoutAttributes>();
    separator->setElement({UICollectionElementCategory::DecorationView, separatorKind, path});
    // A cell at y 100 with height 44 and a spacing of 1 puts the line at y 144, 1 point high,
    // which fills the gap exactly. The last row's line has no height, as no gap follows it.
    separator->setFrame({frame.bottomLeft(), QSizeF(frame.width(), isLast ? 0 : lineSpacingOfSection(path.section))});
    separator->setHidden(isLast);
    // One level below its cell, so the cell covers the line if they overlap.
    separator->setZIndex(item.zIndex() - 1);
    separator->separatorColor = separatorColor_;
    return separator;
}

double FlowLayoutWithSeparators::lineSpacingOfSection(int section)
{
    // The delegate can give sections different spacings, so it is asked first. The cast also gives
    // null when there is no delegate, and the layout's own value applies.
    auto *delegate = dynamic_cast<UICollectionViewDelegateFlowLayout *>(collectionView()->delegate());
    return delegate
        ? delegate->collectionViewLayoutMinimumLineSpacingForSectionAtIndex(*collectionView(), *this, section)
        : minimumLineSpacing();
}
