/*
 * Declares a view that is the data source and delegate of its own collection view and also follows
 * the user. The tags themselves aren't stored here: they are looked up in the profile by row, and
 * only the folded state belongs to the view.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"
#include "iPhoneUI/ViewControllers/Profile/RZUserUpdater.h"

class UIButton;

// The facilities that the user looks for, as tags. At first only the first lines are visible.
class RZAccountFacilitiesView : public SSVContainerView,
                                public RZUserUpdater,
                                public UICollectionViewDataSource,
                                public UICollectionViewDelegate
{
public:
    RZAccountFacilitiesView();
    const Fields &fields() const override;

    bool isTableCollapsed() const { return tableCollapsed_; }
    void toggleCollapsed();

    void layoutSubviews() override;

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override;
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &tags,
                                                                               const IndexPath &path) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &tags, const IndexPath &path) override;

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    void userChanged() override;
    void updateMoreLessTitle();
    // The row must be below the number of preferrableFacilities, since the index isn't checked.
    // After that list changes, the tags have to be reloaded before they are looked up again, as
    // userChanged does.
    qint64 facilityAt(const IndexPath &path) const { return profile().preferrableFacilities[size_t(path.row)]; }
    QSizeF sizeOfTag(const IndexPath &path) const;
    double collapsedHeight() const;
    void updateHeights();

    // This and the button are filled in by the layout, so they are null until the constructor has
    // loaded it.
    std::shared_ptr<UIView> wrapperView_;
    std::shared_ptr<UIButton> moreLessButton_;
    std::shared_ptr<UICollectionView> collectionView_;
    // Holds the folded or the whole height, whichever updateHeights chose last.
    std::shared_ptr<NSLayoutConstraint> wrapperHeightConstraint_;
    bool tableCollapsed_ = true;
};
