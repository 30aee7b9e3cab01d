/*
 * Declares a view that owns its cards and is data source and delegate of its own collection, so
 * that callers only need show().
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewDataSource.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegate.h"
#include "Platform/Views/UIView.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PlaceCardCell.h"

class RZCollectionView;

// A titled row of places that scrolls sideways.
class PlaceStrip : public UIView, public UICollectionViewDataSource, public UICollectionViewDelegate
{
public:
    PlaceStrip();

    // Replaces title, cards and handler together, and may be called again. The handler is kept and
    // run for each tap, so it must not be empty, and whatever it refers to must live as long as
    // the strip can be tapped.
    void show(const QString &title, std::vector<PlaceCard> cards, std::function<void(const PlaceCard &)> select);

private:
    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(cards_.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &collection,
                                                                               const IndexPath &path) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &collection, const IndexPath &path) override;

    const std::shared_ptr<UILabel> title_;
    const std::shared_ptr<RZCollectionView> collection_;
    std::vector<PlaceCard> cards_;
    std::function<void(const PlaceCard &)> select_;
};
