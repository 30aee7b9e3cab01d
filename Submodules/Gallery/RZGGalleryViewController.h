#pragma once

#include "Gallery/Cells/RZGImageCell.h"
#include "Gallery/Navigation/RZGNavigationHandover.h"
#include "Gallery/RZGGalleryLayoutDescription.h"
#include "Gallery/RZGGalleryView.h"
#include "Gallery/Transitions/RZGAnimatedTransitioning.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"

class RZGGalleryViewController;

class RZGGalleryViewControllerDelegate
{
public:
    virtual ~RZGGalleryViewControllerDelegate() = default;
    // The user has paged to another image.
    virtual void galleryViewControllerDidSelectImage(RZGGalleryViewController &gallery,
                                                     const std::shared_ptr<RZGImage> &image) = 0;
};

// The base of the grid and the pager: a list of images, one of them selected. A gallery can push a child gallery for
// the selected image, and then follows the child's selection.
class RZGGalleryViewController : public UIViewController,
                                 public RZGAnimatedTransitioning,
                                 public RZGGalleryViewControllerDelegate,
                                 public UICollectionViewDataSource,
                                 public UICollectionViewDelegateFlowLayout
{
public:
    explicit RZGGalleryViewController(RZGImages images = {}, std::shared_ptr<RZGImage> selectedImage = {});

    const RZGImages &images() const { return images_; }
    virtual void setImages(RZGImages images);
    // It need not be one of the images.
    const std::shared_ptr<RZGImage> &selectedImage() const { return selectedImage_; }
    virtual void setSelectedImage(std::shared_ptr<RZGImage> image) { selectedImage_ = std::move(image); }
    IndexPath indexPathForSelectedImage() const { return indexPathForImage(selectedImage_.get()); }
    IndexPath indexPathForImage(const RZGImage *image) const;
    std::shared_ptr<RZGImage> imageAtIndexPath(const IndexPath &path) const;
    void scrollToSelectedImage(bool animated);

    // The parent gallery by default.
    RZGGalleryViewControllerDelegate *delegate() const { return delegate_ ? delegate_.get() : parentGallery_.get(); }
    void setDelegate(Weak<RZGGalleryViewControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    RZGGalleryViewController *parentGalleryViewController() const { return parentGallery_.get(); }
    RZGGalleryViewController *childGalleryViewController() const { return childGallery_.get(); }

    // Whether the full-screen gallery names the author of each photo.
    bool isGuestPhotosShown() const { return guestPhotosShown_; }
    void setGuestPhotosShown(bool shown) { guestPhotosShown_ = shown; }

    // Set these before the view loads.
    const RZGGalleryResources &resources() const { return resources_; }
    void setResources(RZGGalleryResources resources) { resources_ = std::move(resources); }
    const QColor &backgroundColor() const { return backgroundColor_; }
    void setBackgroundColor(const QColor &color) { backgroundColor_ = color; }
    // For a regular and a compact vertical size class.
    void setLayoutDescriptions(const RZGGalleryLayoutDescription &regular, const RZGGalleryLayoutDescription &compact);
    const RZGGalleryLayoutDescription &layoutDescription() const { return layoutDescription_; }

    RZGGalleryView &galleryView() { return static_cast<RZGGalleryView &>(*view()); }
    UICollectionView &collectionView() { return galleryView().collectionView(); }

    // How a gallery pushes its child, and how a child is popped. Null selects the usual slide.
    using Animator = std::shared_ptr<UIViewControllerAnimatedTransitioning>;
    virtual Animator appearanceTransitionForChild() { return nullptr; }
    virtual Animator dismissalTransition() { return nullptr; }
    virtual std::shared_ptr<UIViewControllerInteractiveTransitioning> dismissalInteraction() { return nullptr; }

    void loadView() override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewDidLayoutSubviews() override;
    void willMoveToParentViewController(UIViewController *parent) override;
    void didMoveToParentViewController(UIViewController *parent) override;

    QRectF transitioningRectForTransition(const RZGAnimatedTransition &transition) override;
    void galleryViewControllerDidSelectImage(RZGGalleryViewController &gallery,
                                             const std::shared_ptr<RZGImage> &image) override;
    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override { return int(images_.size()); }
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &collectionView,
                                                                               const IndexPath &path) override;

protected:
    virtual std::shared_ptr<RZGGalleryView> makeGalleryView() { return std::make_shared<RZGGalleryView>(); }
    virtual std::shared_ptr<RZGImageCell> makeCell() const = 0;
    // A gallery of the same images with the same selection; null if a tap opens nothing.
    virtual std::shared_ptr<RZGGalleryViewController> makeChildGallery() { return nullptr; }
    // Makes the child and links it to this gallery.
    std::shared_ptr<RZGGalleryViewController> makeViewControllerForSelectedImage();
    void presentGalleryForSelectedImage(bool animated);
    void revealSelectedImage();

    // Treats a tap on an image that roaming protection holds back as a request to download it. False for other images.
    bool requestImageIfNecessary(const std::shared_ptr<RZGImage> &image);
    // These two refer to the size that this gallery shows.
    virtual bool hasPicture(RZGImage &image) const = 0;
    virtual void forceDownload(RZGImage &image) const = 0;

private:
    void takeOverNavigation();

    RZGImages images_;
    std::shared_ptr<RZGImage> selectedImage_;
    Weak<RZGGalleryViewControllerDelegate> delegate_;
    Weak<RZGGalleryViewController> parentGallery_, childGallery_;
    RZGNavigationHandover navigationHandover_{*this};
    RZGGalleryResources resources_;
    QColor backgroundColor_;
    RZGGalleryLayoutDescription layoutDescription_, regularLayoutDescription_, compactLayoutDescription_;
    bool guestPhotosShown_ = false;
    Subscription memoryWarning_;
};
