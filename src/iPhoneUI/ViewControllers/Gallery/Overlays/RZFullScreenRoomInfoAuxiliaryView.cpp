/*
 * Adds a room panel above the toolbar and keeps it in step with the current photo. The panel is
 * refilled when the photo changes or its rooms do, and its opacity depends on both the presence of
 * rooms and the paging offset.
 */
#include "iPhoneUI/ViewControllers/Gallery/Overlays/RZFullScreenRoomInfoAuxiliaryView.h"

#include "Platform/Views/Arrangement.h"

RZFullScreenRoomInfoAuxiliaryView::RZFullScreenRoomInfoAuxiliaryView(
    Weak<RZFullScreenRoomInfoAuxiliaryViewDelegate> delegate)
    : RZFullScreenAuxiliaryView(delegate), roomInfoView_(std::make_shared<RZRoomInfoGalleryView>([delegate] {
          if (delegate)
              delegate->roomInfoAuxiliaryViewTriggeredShowRoom();
      }))
{
    addConstrainedSubviews(*this, {roomInfoView_});
    activate({
        roomInfoView_->left() == left(),
        roomInfoView_->right() == right(),
        roomInfoView_->bottom() == toolbar().top(),
    });
}

void RZFullScreenRoomInfoAuxiliaryView::setHotelImage(const std::shared_ptr<RZHotelImage> &image)
{
    if (image == hotelImage_)
        return;
    roomsObservation_ = image->observe("rooms", [this] { adjustForRoom(true); });
    hotelImage_ = image;
    // A new photo shows its panel at once; rooms that arrive later fade in.
    adjustForRoom(false);
}

void RZFullScreenRoomInfoAuxiliaryView::adjustForRoom(bool animated)
{
    if (const auto room = hotelImage_->cheapestRoom())
        roomInfoView_->updateWithRoom(*room, hotelImage_->searchOptions().numberOfNights());
    UIView::animate(animated ? 0.3 : 0, [this] { adjustVisibilityForScrollOffset(0); });
    setNeedsLayout(); // for the gradient
}

void RZFullScreenRoomInfoAuxiliaryView::adjustVisibilityForScrollOffset(double offset)
{
    // An offset of 0.25 gives an opacity of 0.5; from 0.5 on, the maximum keeps it at 0 instead of
    // going negative.
    roomInfoView_->setAlpha(showsRoom() ? std::max(0.0, 1 - 2 * offset) : 0);
}

QRectF RZFullScreenRoomInfoAuxiliaryView::frameForBottomGradient() const
{
    const QRectF covered = showsRoom() ? toolbar().frame().united(roomInfoView_->frame()) : toolbar().frame();
    // Raises the upper edge by 40 points, so that the fade begins above the text.
    return covered.adjusted(0, -40, 0, 0);
}
