/*
 * The view acts as data source and delegate of its own collection and receives user updates too.
 * Facilities are addressed by their row in the profile's list, which ties the order of the tags to
 * that list.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

class UILabel;

// The newer choice of facilities: tags with a plus or a tick.
class RKCAmenitiesView : public UIView,
                         public RZUserUpdater,
                         public UICollectionViewDataSource,
                         public UICollectionViewDelegate
{
public:
    RKCAmenitiesView();

    void layoutSubviews() override;

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override;
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &tags,
                                                                               const IndexPath &path) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &tags, const IndexPath &path) override;

private:
    class Cell;

    // Reloads everything, so it also serves when a single preference changes.
    void userChanged() override;
    // The row isn't checked, so the path must come from the current list; one kept from before a
    // change of user may lie outside it.
    qint64 facilityAt(const IndexPath &path) const { return profile().preferrableFacilities[size_t(path.row)]; }
    QString nameAt(const IndexPath &path) const;
    QSizeF sizeOfTag(const IndexPath &path) const;

    const std::shared_ptr<UILabel> labelTitle_;
    std::shared_ptr<UICollectionView> collectionTags_;
    // Its constant is the content height found in the last layout pass.
    std::shared_ptr<NSLayoutConstraint> constraintCollectionTagsHeight_;
};
