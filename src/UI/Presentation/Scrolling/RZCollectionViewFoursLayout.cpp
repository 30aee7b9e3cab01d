/*
 * Lays out cells in blocks of five that run to the right: a large tile of fixed width, then four
 * squares of half the view's height. Preparation stores each frame in a map keyed by index path,
 * and the other methods only read that map, so they depend on preparation having run for the
 * current data.
 */
#include "UI/Presentation/Scrolling/RZCollectionViewFoursLayout.h"

#include "Platform/Scrolling/Collections/UICollectionView.h"

void RZCollectionViewFoursLayout::prepareLayout()
{
    tiles_.clear();
    constexpr double largeWidth = 440;
    const double height = collectionView()->bounds().height(), side = height / 2;
    // Starts one block before zero, because the first item of a block moves it on before using it.
    // At height 200 the blocks start at 0, 640 and 1280.
    double blockLeft = -largeWidth - height; // of the large tile and the four after it
    Attributes last;
    int position = 0;
    for (int section = 0; section < collectionView()->numberOfSections(); ++section) {
        for (int item = 0; item < collectionView()->numberOfItemsInSection(section); ++item) {
            position = item % 5;
            last = UICollectionViewLayoutAttributes::forCell({section, item});
            if (position == 0) {
                blockLeft += largeWidth + height;
                last->setFrame({blockLeft, 0, largeWidth, height});
            } else {
                // Fills column by column: positions 1 and 2 are the left column, 3 and 4 the
                // right.
                const int column = (position - 1) / 2, row = (position - 1) % 2;
                last->setFrame({blockLeft + largeWidth + column * side, row * side, side, side});
            }
            tiles_[last->indexPath()] = last;
        }
    }
    // Seven items end at position 1, alone in its column. The map shares this object, so it sees
    // the new frame. Without items the position is still 0 and the null pointer isn't touched.
    if (position == 1 || position == 3)
        last->setFrame({last->frame().topLeft(), QSizeF(0.75 * height, height)});
}

QSizeF RZCollectionViewFoursLayout::collectionViewContentSize()
{
    const double right = tiles_.empty() ? 0 : tiles_.rbegin()->second->frame().right();
    return {right, collectionView()->bounds().height()};
}

UICollectionViewElements RZCollectionViewFoursLayout::layoutAttributesForElementsInRect(const QRectF &rect)
{
    UICollectionViewElements elements;
    for (const auto &[path, tile] : tiles_) {
        if (tile->frame().intersects(rect))
            elements.push_back(tile);
    }
    return elements;
}

UICollectionViewLayout::Attributes
RZCollectionViewFoursLayout::layoutAttributesForItemAtIndexPath(const IndexPath &path)
{
    const auto tile = tiles_.find(path);
    return tile == tiles_.end() ? nullptr : tile->second;
}
