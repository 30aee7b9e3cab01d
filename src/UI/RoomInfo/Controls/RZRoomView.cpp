/*
 * Passes a hotel, a room and a reload down a tree of room views. Direct subviews of this type are
 * visited and repeat the call for their own, so a plain view in between ends the chain.
 */
#include "UI/RoomInfo/Controls/RZRoomView.h"

void RZRoomView::setHotel(const std::shared_ptr<const Hotel> &hotel)
{
    change("hotel", hotel_, hotel);
    for (RZRoomView *view : roomSubviews())
        view->setHotel(hotel);
}

void RZRoomView::setRoom(const std::shared_ptr<const RZRoomBlock> &room)
{
    change("room", room_, room);
    for (RZRoomView *view : roomSubviews())
        view->setRoom(room);
}

void RZRoomView::reloadData()
{
    for (RZRoomView *view : roomSubviews())
        view->reloadData();
    setNeedsUpdateConstraints();
}

std::vector<RZRoomView *> RZRoomView::roomSubviews() const
{
    std::vector<RZRoomView *> views;
    for (const auto &subview : subviews()) {
        if (auto *view = dynamic_cast<RZRoomView *>(subview.get()))
            views.push_back(view);
    }
    return views;
}
