/*
 * Declares a photo grid that handles its own data and selection, and passes taps on to a delegate
 * together with the tapped photo's view. The photo list is the single source for the item count,
 * the cells and the badge, so it changes only through setPhotoURLs(), which also reloads the grid.
 */
#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "UI/PhotoStrips/PhotoIndexBadge.h"
#include "UI/PhotoStrips/PhotoThumbnailsViewDelegate.h"

// A horizontal strip of photos in which one large tile alternates with four small ones. Shown only in the catalogue.
class PhotoCollectionView : public UIView, public UICollectionViewDataSource, public UICollectionViewDelegate
{
public:
    explicit PhotoCollectionView(const QRectF &frame = {});

    // Read in layoutSubviews(), so a change shows only after the next layout pass.
    bool showIndexes = false;

    void setDelegate(Weak<PhotoThumbnailsViewDelegate> delegate) { delegate_ = std::move(delegate); }
    void setPhotoURLs(std::vector<PhotoURL> photos);

    void layoutSubviews() override;

private:
    void updateIndex();

    // The section is ignored, because all photos lie in one.
    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(photoURLs_.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &grid,
                                                                               const IndexPath &path) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &grid, const IndexPath &path) override;
    void scrollViewDidScroll(UIScrollView &) override;

    const std::shared_ptr<UICollectionView> collectionView_;
    const std::shared_ptr<PhotoIndexBadge> indexLabel_ = std::make_shared<PhotoIndexBadge>();
    Weak<PhotoThumbnailsViewDelegate> delegate_;
    std::vector<PhotoURL> photoURLs_;
    bool userScrolled_ = false;
};
