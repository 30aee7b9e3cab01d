/*
 * Places cards in a diagonal stack with the first card in front at the bottom left. Frames are
 * computed on request from the item's index, the screen's width and the view's height, and nothing
 * is cached. While an update runs, the layout remembers an inserted and a deleted path, and the
 * cards at those paths start or end their animation in the corner.
 */
#include "UI/Presentation/Scrolling/RZCollectionViewStackLayout.h"

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/ListChange.h"
#include "Platform/Views/UIScreen.h"

QSizeF RZCollectionViewStackLayout::itemSize() const
{
    // On a screen 400 wide, a card is 272 by 170.
    const double width = UIScreen::main().bounds().width() * 0.68;
    return {width, width * 0.625};
}

QSizeF RZCollectionViewStackLayout::collectionViewContentSize()
{
    return collectionView()->bounds().size();
}

UICollectionViewElements RZCollectionViewStackLayout::layoutAttributesForElementsInRect(const QRectF &rect)
{
    UICollectionViewElements elements;
    for (int section = 0; section < collectionView()->numberOfSections(); ++section) {
        for (int item = 0; item < collectionView()->numberOfItemsInSection(section); ++item) {
            const Attributes card = layoutAttributesForItemAtIndexPath({section, item});
            if (card->frame().intersects(rect))
                elements.push_back(card);
        }
    }
    return elements;
}

UICollectionViewLayout::Attributes
RZCollectionViewStackLayout::layoutAttributesForItemAtIndexPath(const IndexPath &path)
{
    constexpr double peek = 8;
    // In a view 300 high with cards 170 high, item 0 has its top at 130, and item 2 has its top at
    // 114 and its left at 16.
    const double shift = peek * path.item();
    const QSizeF size = itemSize();
    const Attributes card = UICollectionViewLayoutAttributes::forCell(path);
    card->setFrame({{shift, collectionView()->bounds().height() - size.height() - shift}, size});
    // Negated so that earlier cards cover later ones.
    card->setZIndex(-path.item());
    return card;
}

void RZCollectionViewStackLayout::prepareForCollectionViewUpdates(const std::vector<ListChange> &changes)
{
    // Deletions are numbered as before the update and insertions as after it, like the paths that
    // the two animation methods receive. A later change of the same kind replaces the earlier one.
    for (const ListChange &change : changes) {
        if (change.kind == ListChange::Kind::Delete)
            deleted_ = change.before;
        else if (change.kind == ListChange::Kind::Insert)
            inserted_ = change.after;
    }
}

void RZCollectionViewStackLayout::finalizeCollectionViewUpdates()
{
    // Otherwise the next update would animate whatever is at the old paths from or to the corner.
    deleted_ = inserted_ = {};
}

static UICollectionViewLayout::Attributes inCorner(const UICollectionViewLayoutAttributes &card)
{
    const auto attributes = card.copy();
    // Only the center moves, to the content's origin; the size and stacking order stay.
    attributes->setCenter({});
    return attributes;
}

UICollectionViewLayout::Attributes
RZCollectionViewStackLayout::initialLayoutAttributesForAppearingItemAtIndexPath(const IndexPath &path)
{
    return path == inserted_ ? inCorner(*layoutAttributesForItemAtIndexPath(path))
                             : UICollectionViewLayout::initialLayoutAttributesForAppearingItemAtIndexPath(path);
}

UICollectionViewLayout::Attributes
RZCollectionViewStackLayout::finalLayoutAttributesForDisappearingItemAtIndexPath(const IndexPath &path)
{
    return path == deleted_ ? inCorner(*layoutAttributesForItemAtIndexPath(path))
                            : UICollectionViewLayout::finalLayoutAttributesForDisappearingItemAtIndexPath(path);
}
