#pragma once

#include "Core/DataModel/Hotel/PhotoURL.h"
#include "Platform/Scrolling/Collections/UICollectionViewDataSource.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegate.h"
#include "Platform/Views/UIViewController.h"

class Hotel;
class RZQuickGalleryCollectionViewFlowLayout;

// The quick view's photo strip. It shows the list's thumbnail until the property's photos are known.
class RZQuickGalleryViewController : public UIViewController,
                                     public UICollectionViewDataSource,
                                     public UICollectionViewDelegate
{
public:
    explicit RZQuickGalleryViewController(std::shared_ptr<Hotel> hotel);

    // Scrubs while the opening press is held: the way from the finger's furthest point to the leading edge covers all
    // photos. The points are in the coordinates of this controller's view.
    void scrolledToPoint(const QPointF &point, const QPointF &initialGestureLocation);

    void viewDidLoad() override;
    void viewDidDisappear(bool animated) override;

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(imagePhotoURLs_.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &strip,
                                                                               const IndexPath &path) override;
    void collectionViewDidEndDisplayingCell(UICollectionView &, UICollectionViewCell &cell, const IndexPath &) override;
    void scrollViewDidEndDecelerating(UIScrollView &strip) override;

private:
    void callForPhotos();
    void setImagePhotoURLs(std::vector<PhotoURL> photos);
    double scrollRange() const;

    const std::shared_ptr<Hotel> hotel_;
    const std::shared_ptr<RZQuickGalleryCollectionViewFlowLayout> flowLayout_;
    const std::shared_ptr<UICollectionView> galleryCollectionView_;
    std::vector<PhotoURL> imagePhotoURLs_;
    double furthestFinger_ = 0, furthestScrubbed_ = 0, furthestScrolled_ = 0;
};
