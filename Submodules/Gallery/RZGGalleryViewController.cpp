/*
 * Shows a list of images in a collection view and keeps one of them selected across layout
 * changes. Opening the selected image makes a child gallery, links the two weakly in both
 * directions and pushes the child; selections reported back by the child move this gallery along,
 * so that the pop can end at the right item. Only a gallery without a parent gallery takes over
 * the navigation controller's delegate, and it gives the delegate back when it leaves the stack.
 */
#include "Gallery/RZGGalleryViewController.h"

#include "Gallery/Navigation/RZGExtensions.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"

static const QString imageCellIdentifier = QStringLiteral("RZGImageCell");

RZGGalleryViewController::RZGGalleryViewController(RZGImages images, std::shared_ptr<RZGImage> selectedImage)
    : images_(std::move(images)), selectedImage_(std::move(selectedImage))
{
    setExtendedLayoutIncludesOpaqueBars(true);
    memoryWarning_ =
        NotificationCenter::observe(UIApplicationDidReceiveMemoryWarningNotification, [this](const Notification &) {
            for (const auto &image : images_)
                image->clear();
        });
}

// Images

void RZGGalleryViewController::setImages(RZGImages images)
{
    // The selection is kept, even if the new list lacks it; its index path is then empty.
    images_ = std::move(images);
    if (isViewLoaded())
        collectionView().reloadData();
}

IndexPath RZGGalleryViewController::indexPathForImage(const RZGImage *image) const
{
    // Identity first, because the same photo can be listed twice.
    auto match = std::ranges::find(images_, image, &std::shared_ptr<RZGImage>::get);
    // Falls back to an equal photo held in another object. A null image skips this step, which
    // would dereference it, and gets an empty path.
    if (image && match == images_.end())
        match = std::ranges::find_if(images_, [&](const auto &each) { return each->isEqual(*image); });
    return match == images_.end() ? IndexPath() : IndexPath{0, int(match - images_.begin())};
}

std::shared_ptr<RZGImage> RZGGalleryViewController::imageAtIndexPath(const IndexPath &path) const
{
    // A path outside the list, such as one from before the images changed, gives null.
    return path.item() >= 0 && path.item() < std::ssize(images_) ? images_[path.item()] : nullptr;
}

void RZGGalleryViewController::scrollToSelectedImage(bool animated)
{
    if (const IndexPath path = indexPathForSelectedImage())
        collectionView().scrollToItemAtIndexPath(path, ScrollCenteredVertically | ScrollCenteredHorizontally, animated);
}

void RZGGalleryViewController::revealSelectedImage()
{
    const IndexPath path = indexPathForSelectedImage();
    // Scrolls only when the item has no cell, so a grid that already shows it does not jump.
    if (path && !collectionView().cellForItemAtIndexPath(path))
        scrollToSelectedImage(false);
}

bool RZGGalleryViewController::requestImageIfNecessary(const std::shared_ptr<RZGImage> &image)
{
    // Only an image that is missing, not ready and held back by roaming protection counts as a
    // request. For the rest, false leaves the tap to the caller.
    if (hasPicture(*image) || image->isReady() || !image->hasRoamingProtection())
        return false;
    forceDownload(*image); // joins a running download
    // Binds the cell to the image again now that the download has been requested. The image has to
    // be in the list for the path to be valid.
    collectionView().reloadItemsAtIndexPaths({indexPathForImage(image.get())});
    return true;
}

// View

void RZGGalleryViewController::setLayoutDescriptions(const RZGGalleryLayoutDescription &regular,
                                                     const RZGGalleryLayoutDescription &compact)
{
    regularLayoutDescription_ = regular;
    compactLayoutDescription_ = compact;
}

void RZGGalleryViewController::loadView()
{
    // The view comes first, since galleryView() and collectionView() cast and use it. An override
    // of makeGalleryView() therefore has to return an RZGGalleryView.
    setView(makeGalleryView());
    galleryView().backgroundView().setBackgroundColor(backgroundColor_);
    collectionView().registerCellWithReuseIdentifier(imageCellIdentifier, [this] { return makeCell(); });
    collectionView().setDataSource(this);
    collectionView().setDelegate(this);
}

void RZGGalleryViewController::viewDidLoad()
{
    setTitle(resources_.title);
}

void RZGGalleryViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    const auto *navigation = navigationController(*this);
    // The back button shown here belongs to the item of the controller below, so it is set there.
    // A gallery at the bottom of the stack has none below it and skips this.
    if (const auto below = navigation ? rzg_peekViewControllerWithTopOffset(*navigation, 1) : nullptr)
        navigationItem(*below).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
}

void RZGGalleryViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    takeOverNavigation(); // again after a cancelled swipe back
}

void RZGGalleryViewController::viewDidLayoutSubviews()
{
    const bool isCompact = traitCollection().verticalSizeClass == UIUserInterfaceSizeClass::Compact;
    RZGGalleryLayoutDescription description = isCompact ? compactLayoutDescription_ : regularLayoutDescription_;
    description.size = galleryView().availableSize();
    // The new description is stored before the comparison. A pass that changes neither the size
    // nor the chosen description ends here; otherwise every pass would scroll the user back to the
    // selected image.
    if (std::exchange(layoutDescription_, description) == description)
        return;
    galleryView().collectionViewFlowLayout().invalidateLayout();
    scrollToSelectedImage(false);
}

std::shared_ptr<UICollectionViewCell>
RZGGalleryViewController::collectionViewCellForItemAtIndexPath(UICollectionView &collectionView, const IndexPath &path)
{
    const auto cell = collectionView.dequeueReusableCellWithReuseIdentifier<RZGImageCell>(imageCellIdentifier, path);
    cell->setImage(imageAtIndexPath(path));
    // Item 0 of 12 is named with number 1 and count 12.
    if (resources_.photoName)
        cell->setAccessibilityLabel(resources_.photoName(path.item() + 1, int(images_.size())));
    return cell;
}

// Parent and child

std::shared_ptr<RZGGalleryViewController> RZGGalleryViewController::makeViewControllerForSelectedImage()
{
    const auto child = makeChildGallery();
    if (!child)
        return nullptr;
    // The parent link has to be set before the push, because takeOverNavigation() reads it to keep
    // the child from capturing the delegate. The link back to the child lets the handover
    // recognize the pair.
    child->parentGallery_ = this;
    child->resources_ = resources_;
    child->guestPhotosShown_ = guestPhotosShown_;
    childGallery_ = child;
    return child;
}

void RZGGalleryViewController::presentGalleryForSelectedImage(bool animated)
{
    auto *navigation = navigationController(*this);
    // Once a child is on top, a second tap does not push another one.
    if (!navigation || navigation->topViewController().get() != this)
        return;
    if (const auto child = makeViewControllerForSelectedImage())
        navigation->pushViewController(child, animated);
}

void RZGGalleryViewController::galleryViewControllerDidSelectImage(RZGGalleryViewController &,
                                                                   const std::shared_ptr<RZGImage> &image)
{
    // The selection is stored even without a view; the first layout then scrolls to it.
    setSelectedImage(image);
    if (isViewLoaded())
        revealSelectedImage();
}

void RZGGalleryViewController::willMoveToParentViewController(UIViewController *parent)
{
    // A null parent means that the gallery is leaving, so the delegate goes back before the move
    // is done.
    if (!parent)
        navigationHandover_.restoreOriginalDelegate();
}

void RZGGalleryViewController::didMoveToParentViewController(UIViewController *)
{
    takeOverNavigation();
}

void RZGGalleryViewController::takeOverNavigation()
{
    // Also reached after a removal, when there is no navigation controller to capture. Repeated
    // calls are harmless because the handover ignores them while it holds one.
    auto *navigation = dynamic_cast<UINavigationController *>(parentViewController());
    if (navigation && !parentGallery_)
        navigationHandover_.captureOriginalDelegate(*navigation);
}

QRectF RZGGalleryViewController::transitioningRectForTransition(const RZGAnimatedTransition &)
{
    const IndexPath path = indexPathForSelectedImage();
    // Layout attributes exist for items without a cell too, so the transition gets a frame even
    // for an item off screen. Without a selected item in the list the result is an empty
    // rectangle.
    const auto attributes = path ? collectionView().layoutAttributesForItemAtIndexPath(path) : nullptr;
    return attributes ? collectionView().convertRectTo(attributes->frame(), view().get()) : QRectF();
}
