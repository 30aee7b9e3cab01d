/*
 * Shows the gallery's images as a grid and hands the selected one over to a child gallery. A tap
 * selects an image and presents the child; appearanceTransitionForChild() picks the animation, and
 * the begin and end steps of a transition hide and show the selected thumbnail. The flag
 * selectedImageHidden_ ties these together: it is applied to the cell on screen and again to cells
 * made later, and it has to be cleared before the images or the selection change.
 */
#include "Gallery/RZGThumbnailsGalleryViewController.h"

#include "Gallery/Cells/RZGThumbnailCell.h"
#include "Gallery/Transitions/RZGFadeTransition.h"
#include "Gallery/Transitions/RZGFullScreenGalleryAppearanceTransition.h"
#include "Platform/Foundation/SharedPointerTo.h"

RZGThumbnailsGalleryViewController::RZGThumbnailsGalleryViewController(RZGImages images,
                                                                       std::shared_ptr<RZGImage> selectedImage)
    : RZGGalleryViewController(std::move(images), std::move(selectedImage))
{
    setLayoutDescriptions({.numberOfColumns = 4}, {.numberOfColumns = 8});
}

void RZGThumbnailsGalleryViewController::pushToNavigationController(UINavigationController &navigation, bool fullScreen)
{
    const auto grid = sharedPointerTo(*this);
    // A full-screen start needs a selected image, so the first one is taken if none is set.
    // Without a selection or a child, the grid is pushed alone.
    if (fullScreen && !selectedImage())
        setSelectedImage(imageAtIndexPath({0, 0}));
    const auto child = fullScreen && selectedImage() ? makeViewControllerForSelectedImage() : nullptr;
    if (!child)
        return navigation.pushViewController(grid, true);
    auto stack = navigation.viewControllers();
    // Both controllers enter the stack in one step, so the user sees one animation, to the child,
    // and going back leads to the grid.
    stack.insert(stack.end(), {grid, child});
    navigation.setViewControllers(stack, true);
}

void RZGThumbnailsGalleryViewController::setImages(RZGImages images)
{
    // Must come first: the hidden cell is found by the selected image's index path, which the new
    // images may change.
    setSelectedImageHidden(false);
    RZGGalleryViewController::setImages(std::move(images));
}

void RZGThumbnailsGalleryViewController::setSelectedImage(std::shared_ptr<RZGImage> image)
{
    // The old selection's cell has to be shown while indexPathForSelectedImage() still leads to
    // it.
    setSelectedImageHidden(false);
    RZGGalleryViewController::setSelectedImage(std::move(image));
}

void RZGThumbnailsGalleryViewController::setSelectedImageHidden(bool hidden)
{
    // The new state is stored even if the cell isn't on screen;
    // collectionViewCellForItemAtIndexPath() applies it when the cell is made.
    if (std::exchange(selectedImageHidden_, hidden) == hidden)
        return;
    if (const auto cell = collectionView().cellForItemAtIndexPath(indexPathForSelectedImage()))
        cell->setHidden(hidden);
}

RZGGalleryViewController::Animator RZGThumbnailsGalleryViewController::appearanceTransitionForChild()
{
    UIImage picture;
    if (const auto &image = selectedImage()) {
        // The animation thumbnail is preferred to the loaded one. If both are null, or nothing is
        // selected, the child fades in.
        picture = image->animationThumbnail();
        if (picture.isNull())
            picture = image->loadedThumbnail();
    }
    if (picture.isNull())
        return std::make_shared<RZGFadeTransition>(RZGFadeTransition::Direction::Appearance);
    return std::make_shared<RZGFullScreenGalleryAppearanceTransition>(picture);
}

void RZGThumbnailsGalleryViewController::beginTransition(const RZGAnimatedTransition &transition)
{
    // Revealing comes before hiding and before the transition asks for the thumbnail's rectangle,
    // both of which need the cell in view.
    revealSelectedImage();
    setSelectedImageHidden(transition.shouldHideImage());
}

std::shared_ptr<RZGImageCell> RZGThumbnailsGalleryViewController::makeCell() const
{
    return std::make_shared<RZGThumbnailCell>(resources());
}

std::shared_ptr<UICollectionViewCell>
RZGThumbnailsGalleryViewController::collectionViewCellForItemAtIndexPath(UICollectionView &collectionView,
                                                                         const IndexPath &path)
{
    if (layoutDescription().numberOfColumns > 0)
        images()[path.item()]->prepareThumbnailForSize(thumbnailSize());
    const auto cell = RZGGalleryViewController::collectionViewCellForItemAtIndexPath(collectionView, path);
    // Set for both values, because a reused cell may still be hidden from its earlier image.
    cell->setHidden(selectedImageHidden_ && path == indexPathForSelectedImage());
    return cell;
}

void RZGThumbnailsGalleryViewController::collectionViewDidSelectItemAtIndexPath(UICollectionView &collectionView,
                                                                                const IndexPath &path)
{
    collectionView.deselectItemAtIndexPath(path, false);
    const auto image = imageAtIndexPath(path);
    // A true result ends the tap here, with the selection unchanged.
    if (!image || requestImageIfNecessary(image))
        return;
    setSelectedImage(image);
    presentGalleryForSelectedImage(true);
}

void RZGThumbnailsGalleryViewController::collectionViewDidEndDisplayingCell(UICollectionView &, UICollectionViewCell &,
                                                                            const IndexPath &path)
{
    // Leaves it to the image cache how many pictures stay in memory.
    if (const auto image = imageAtIndexPath(path); image && !childGalleryViewController())
        image->clear();
}

QSizeF RZGThumbnailsGalleryViewController::thumbnailSize()
{
    return layoutDescription().thumbnailSize(galleryView().collectionViewFlowLayout().minimumInteritemSpacing());
}
