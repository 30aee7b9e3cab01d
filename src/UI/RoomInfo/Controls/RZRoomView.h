#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class Hotel;
class RZRoomBlock;

// A container that hands one property and one offer down to the room views inside it. Shown only in the catalogue.
class RZRoomView : public UIView
{
public:
    const std::shared_ptr<const Hotel> &hotel() const { return hotel_; }
    void setHotel(const std::shared_ptr<const Hotel> &hotel);
    const std::shared_ptr<const RZRoomBlock> &room() const { return room_; }
    void setRoom(const std::shared_ptr<const RZRoomBlock> &room);
    virtual void reloadData();

private:
    std::vector<RZRoomView *> roomSubviews() const;

    std::shared_ptr<const Hotel> hotel_;
    std::shared_ptr<const RZRoomBlock> room_;
};
