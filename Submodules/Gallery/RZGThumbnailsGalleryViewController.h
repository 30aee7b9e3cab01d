/*
 * Declares the grid end of the gallery transitions. The base class supplies the images, the
 * selection and the collection view; the overrides here add thumbnail cells and sizes and keep the
 * selected thumbnail hidden while its picture travels. Both setters are overridden for that
 * reason: they show the thumbnail again before the base class replaces what identifies it.
 */
#pragma once

#include "Gallery/RZGGalleryViewController.h"

// A grid of square thumbnails. A tap pushes the child gallery, if a subclass makes one.
class RZGThumbnailsGalleryViewController : public RZGGalleryViewController
{
public:
    explicit RZGThumbnailsGalleryViewController(RZGImages images = {}, std::shared_ptr<RZGImage> selectedImage = {});

    // With `fullScreen`, the child gallery is shown at once, with the grid beneath it.
    void pushToNavigationController(UINavigationController &navigation, bool fullScreen);

    void setImages(RZGImages images) override;
    void setSelectedImage(std::shared_ptr<RZGImage> image) override;

    Animator appearanceTransitionForChild() override;
    void beginTransition(const RZGAnimatedTransition &transition) override;
    // Clears the flag whether or not the transition hid the thumbnail, so a cancelled one leaves
    // no gap in the grid.
    void endTransition(const RZGAnimatedTransition &) override { setSelectedImageHidden(false); }

    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &collectionView,
                                                                               const IndexPath &path) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &collectionView, const IndexPath &path) override;
    void collectionViewDidEndDisplayingCell(UICollectionView &, UICollectionViewCell &, const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                      const IndexPath &) override
    {
        return thumbnailSize();
    }

protected:
    std::shared_ptr<RZGImageCell> makeCell() const override;
    bool hasPicture(RZGImage &image) const override { return !image.thumbnail().isNull(); }
    void forceDownload(RZGImage &image) const override { image.loadThumbnailImage(true); }

private:
    void setSelectedImageHidden(bool hidden);
    QSizeF thumbnailSize();

    // Kept here and not just in the cell, which may be off screen or reused for another image.
    bool selectedImageHidden_ = false;
};
