#pragma once

#include "Platform/Controls/UILabel.h"

class RZRoomBlock;

// The caption of a room's photo. It is hidden without a room.
class RZHotelRoomPhotoDetailsView : public UIView
{
public:
    RZHotelRoomPhotoDetailsView();

    void setRoom(const RZRoomBlock *room);

private:
    const std::shared_ptr<UILabel> nameLabel_, detailsLabel_, urgencyLabel_;
};
