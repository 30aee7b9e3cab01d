#pragma once

#include "UI/Photos/RZHotelImage.h"
#include "iPhoneUI/ViewControllers/Gallery/Overlays/RZFullScreenAuxiliaryView.h"
#include "iPhoneUI/ViewControllers/Gallery/Overlays/RZRoomInfoGalleryView.h"

class RZFullScreenRoomInfoAuxiliaryViewDelegate : public RZFullScreenAuxiliaryViewDelegate
{
public:
    virtual void roomInfoAuxiliaryViewTriggeredShowRoom() = 0;
};

// Adds the cheapest offer of the room in the photo above the toolbar.
class RZFullScreenRoomInfoAuxiliaryView : public RZFullScreenAuxiliaryView
{
public:
    explicit RZFullScreenRoomInfoAuxiliaryView(Weak<RZFullScreenRoomInfoAuxiliaryViewDelegate> delegate);

    void setHotelImage(const std::shared_ptr<RZHotelImage> &image);
    // The offset is the distance to the nearest page. At half a page the room is invisible.
    void adjustVisibilityForScrollOffset(double offset);

protected:
    QRectF frameForBottomGradient() const override;

private:
    bool showsRoom() const { return hotelImage_ && !hotelImage_->rooms().empty(); }
    void adjustForRoom(bool animated);

    const std::shared_ptr<RZRoomInfoGalleryView> roomInfoView_;
    std::shared_ptr<RZHotelImage> hotelImage_;
    Subscription roomsObservation_;
};
