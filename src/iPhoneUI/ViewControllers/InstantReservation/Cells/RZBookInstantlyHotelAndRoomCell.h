/*
 * Declares a summary cell with a photo and three labels, all filled by one call to show() with a
 * hotel and a room block.
 */
#pragma once

#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCell.h"

class Hotel;
class RZRoomBlock;
class URLImageView;

class RZBookInstantlyHotelAndRoomCell : public RZBookInstantlyCell
{
public:
    RZBookInstantlyHotelAndRoomCell();

    void show(const Hotel &hotel, const RZRoomBlock &room);

private:
    void showPhoto(const Hotel &hotel);

    const std::shared_ptr<UILabel> hotelNameLabel_, cityNameLabel_, roomNameLabel_;
    const std::shared_ptr<URLImageView> imageView_;
};
