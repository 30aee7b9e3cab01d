/*
 * Feeds one thumbnail grid from several galleries, with a segmented control as the switch. A
 * segment's index is also the gallery's position in galleries_, so both grow only at the end. A
 * tap on the control or a newly added gallery leads to showSelectedGallery, which passes the
 * chosen gallery's images and guest-photo flag to this grid.
 */
#include "iPhoneUI/ViewControllers/Gallery/RZThumbnailsGalleryContainerController.h"

#include "Platform/Containers/Navigation/UINavigationItem.h"

RZThumbnailsGalleryContainerController::RZThumbnailsGalleryContainerController()
{
    photoTypeSwitcherControl_->on(ValueChanged, guarded(this, [this] { showSelectedGallery(); }));
}

void RZThumbnailsGalleryContainerController::addGallery(std::shared_ptr<RZGGalleryViewController> gallery)
{
    const int index = int(galleries_.size());
    photoTypeSwitcherControl_->insertSegment(gallery->title().isEmpty() ? "!!!" : gallery->title(), index);
    // The raw pointer stays valid because galleries_ keeps the gallery and nothing here removes
    // it.
    titleChanges_ += gallery->observe("title", [this, index, gallery = gallery.get()] {
        photoTypeSwitcherControl_->setTitle(gallery->title(), index);
    });
    photoTypeSwitcherControl_->setSelectedSegmentIndex(0);
    galleries_.push_back(std::move(gallery));
    showSelectedGallery();
}

void RZThumbnailsGalleryContainerController::viewWillAppear(bool animated)
{
    RZThumbnailsGalleryViewController::viewWillAppear(animated);
    const auto *navigation = navigationController(*this);
    // A single gallery needs no switch. A title view that is already there is kept, so coming back
    // to this screen does not set it again.
    if (!navigation || galleries_.size() < 2 || navigationItem(*this).titleView())
        return;
    const double width = 0.7 * navigation->navigationBar()->bounds().width();
    photoTypeSwitcherControl_->setFrame({0, 0, width, photoTypeSwitcherControl_->intrinsicContentSize().height()});
    navigationItem(*this).setTitleView(photoTypeSwitcherControl_);
}

void RZThumbnailsGalleryContainerController::showSelectedGallery()
{
    const int index = photoTypeSwitcherControl_->selectedSegmentIndex();
    if (index == UISegmentedControl::noSegment || galleries_[index].get() == currentGallery_)
        return;
    currentGallery_ = galleries_[index].get();
    setImages(currentGallery_->images());
    setGuestPhotosShown(currentGallery_->isGuestPhotosShown());
    // Scrolls to the top: with a top inset of 64 the offset is -64, which puts the first row just
    // below the inset.
    if (isViewLoaded())
        collectionView().setContentOffset({0, -collectionView().contentInset().top});
}
