/*
 * Shows photos full screen under one overlay, chosen when the view loads: a caption, a room or a
 * plain counter. Scrolling and layout both lead to updateOverlay, which reads the current page and
 * passes its number, caption or room to the overlay. The overlay's buttons come back through the
 * delegate methods, which turn the page, close the gallery or open a room screen. The author view
 * is filled separately, in updateGuestInfo.
 */
#include "iPhoneUI/ViewControllers/Gallery/RZFullScreenGalleryViewController.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Photos/RZReviewPhotoImage.h"

#include <QKeyEvent>

RZFullScreenGalleryViewController::RZFullScreenGalleryViewController(RZGImages images,
                                                                     std::shared_ptr<RZGImage> selectedImage)
    : RZGFullScreenGalleryViewController(std::move(images), std::move(selectedImage))
{
    setBackgroundColor(Qt::black);
}

void RZFullScreenGalleryViewController::viewDidLoad()
{
    RZGFullScreenGalleryViewController::viewDidLoad();
    // makeOverlay has to run before setAuxiliaryView, which takes the overlay it creates.
    makeOverlay();
    setAuxiliaryView(overlay_);
    setGuestInfoView(guestInfoView_);
}

// Photo info wins over room info. At most one of captionOverlay_ and roomOverlay_ is set, and
// updateOverlay tests these pointers to see what else to update.
void RZFullScreenGalleryViewController::makeOverlay()
{
    const bool showsRoomInfo = trackVariant(galleryRoomInfoExperiment) != 0;
    if (showsPhotoInfo_)
        overlay_ = captionOverlay_ = std::make_shared<RZFullscreenPhotoInfoAuxiliaryView>(this);
    else if (showsRoomInfo)
        overlay_ = roomOverlay_ = std::make_shared<RZFullScreenRoomInfoAuxiliaryView>(this);
    else
        overlay_ = std::make_shared<RZFullScreenAuxiliaryView>(this);
}

void RZFullScreenGalleryViewController::viewWillAppear(bool animated)
{
    RZGFullScreenGalleryViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Hotel Screen - Gallery Detail");
}

void RZFullScreenGalleryViewController::viewDidAppear(bool animated)
{
    RZGFullScreenGalleryViewController::viewDidAppear(animated);
    becomeFirstResponder();
}

bool RZFullScreenGalleryViewController::keyPressed(const QKeyEvent &event)
{
    if (event.key() != Qt::Key_Left && event.key() != Qt::Key_Right)
        return RZGFullScreenGalleryViewController::keyPressed(event);
    event.key() == Qt::Key_Right ? auxiliaryViewTriggeredNextImage() : auxiliaryViewTriggeredPreviousImage();
    return true;
}

void RZFullScreenGalleryViewController::viewDidLayoutSubviews()
{
    RZGFullScreenGalleryViewController::viewDidLayoutSubviews();
    updateOverlay();
}

void RZFullScreenGalleryViewController::viewWillTransitionToSize(const QSizeF &size,
                                                                 UIViewControllerTransitionCoordinator &coordinator)
{
    RZGFullScreenGalleryViewController::viewWillTransitionToSize(size, coordinator);
    // isVisible is tested first, so a gallery that is off screen neither touches the navigation
    // bar nor tracks this variant.
    if (isVisible() && trackVariant("hp_ipad_use_same_screen_room_detail_ipad") == 0)
        setNavigationBarAlpha(0);
}

void RZFullScreenGalleryViewController::updateOverlay()
{
    // The base class's viewDidLoad runs before makeOverlay, so a scroll or layout callback could
    // come while there is no overlay yet.
    if (!overlay_)
        return;
    // Pages count from 0, the counter from 1: page 0 of 12 photos is passed as 1 and 12.
    overlay_->setPhotoNumber(currentPage() + 1, int(images().size()));
    if (roomOverlay_)
        updateRoomOverlay();
    if (const auto photo = imageAtPage<RZReviewPhotoImage>(currentPage()); photo && captionOverlay_)
        captionOverlay_->setCaption(photo->title, photo->subtitle);
}

void RZFullScreenGalleryViewController::updateRoomOverlay()
{
    const int page = currentPage();
    const auto image = imageAtPage<RZHotelImage>(page);
    if (!image)
        return;
    // The signed distance from the current page. With page 3 current, position 3.3 gives 0.3 and
    // neighbour 4, and position 2.8 gives -0.2 and neighbour 2. If the neighbour shows the same
    // room the overlay gets 0, so it does not change during the swipe; otherwise it gets 0.3 or
    // 0.2. A missing neighbour counts as another room.
    const double offset = pagePosition() - page;
    const auto neighbour = imageAtPage<RZHotelImage>(offset > 0 ? page + 1 : page - 1);
    const bool staysInRoom = neighbour && image->representSameRoomOfHotelImage(*neighbour);
    roomOverlay_->setHotelImage(image);
    roomOverlay_->adjustVisibilityForScrollOffset(staysInRoom ? 0 : std::abs(offset));
}

bool RZFullScreenGalleryViewController::updateGuestInfo()
{
    const auto image = std::dynamic_pointer_cast<RZGURLImage>(selectedImage());
    const bool hasAuthor = image && image->info();
    overlay_->updateTopGradientHeightOffset(hasAuthor ? 90 : 0);
    if (hasAuthor)
        guestInfoViewConfigurator_.setupView(guestInfoView_, *image->info());
    return hasAuthor;
}

void RZFullScreenGalleryViewController::auxiliaryViewTriggeredClose()
{
    // The pop removes whatever screen is on top of the stack, so it is done only while that is the
    // gallery.
    if (auto *navigation = navigationController(*this); navigation && isVisible())
        navigation->popViewController(true);
}

void RZFullScreenGalleryViewController::roomInfoAuxiliaryViewTriggeredShowRoom()
{
    const auto image = imageAtPage<RZHotelImage>(currentPage());
    if (!image || !resvana_)
        return;
    const RZRoomBlocks &rooms = image->rooms();
    // A single room opens its own details. Any other number opens the availability list with these
    // rooms. Goals 1 and 2 tell the two paths apart, and only the first also records a funnel
    // step.
    if (rooms.size() == 1) {
        trackCustomGoal(1, galleryRoomInfoExperiment);
        trackBusinessFunnelStep("bbse_aa_room_details", *resvana_->searchOptions());
        open(*this, RoomInfoRoute{.stay = resvana_, .room = rooms.front(), .hotel = resvana_->hotel()});
    } else {
        trackCustomGoal(2, galleryRoomInfoExperiment);
        open(*this, AvailabilityRoute{.hotel = resvana_->hotel(), .roomsToDisplay = rooms});
    }
    // The room screen may not support the gallery's orientation.
    attemptRotationToDeviceOrientation();
}
