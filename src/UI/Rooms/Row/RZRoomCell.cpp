/*
 * Presents one offer and turns taps on its room controls into delegate calls. The cell doesn't
 * change the reservation itself: it reads the current counts, tells whichever delegates are set,
 * and then redraws plus and minus taps from the reservation. Row content, counter and colours all
 * derive from the stored room and hotel, so setRoom() has to come before any update or tap.
 */
#include "UI/Rooms/Row/RZRoomCell.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Rooms/RoomSelection.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Rooms/Row/RoomRowView.h"
#include "UI/Rooms/Texts/RZRoomBlockStringStyle.h"

// The row's actions capture this cell, which owns the row.
RZRoomCell::RZRoomCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : FittedContentCell(style, reuseIdentifier), row_(std::make_shared<RoomRowView>(RoomCountControl::Actions{
                                                     .plus = [this] { plusButtonTapped(); },
                                                     .minus = [this] { minusButtonTapped(); },
                                                     .select = [this] { selectRoomButtonTapped(); },
                                                     .notAvailable = [this] { notAvailableButtonTapped(); },
                                                 }))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    setContent(row_);
}

void RZRoomCell::setRoom(std::shared_ptr<const RZRoomBlock> room, std::shared_ptr<const Hotel> hotel,
                         TravelPurpose purpose)
{
    room_ = std::move(room);
    hotel_ = std::move(hotel);
    travelPurpose_ = purpose;
    update();
}

void RZRoomCell::update()
{
    row_->show(*room_, *hotel_, travelPurpose_);
    updateColors();
}

// Redraws the counter alone; the rest of the row and the colours are left as they are.
void RZRoomCell::updateSelectionState()
{
    row_->counter().show(*room_, *hotel_);
}

void RZRoomCell::setAddingRooms(bool isAdding)
{
    row_->counter().setAddsRooms(isAdding);
}

void RZRoomCell::updateColors()
{
    // A booked offer turns grey even if it is also a flash deal. With the modal selection
    // experiment active, bookings don't affect the colours.
    if (!modalRoomSelectionExperimentActive() && Resvana::currentResvana()->bookedCountForRoom(*room_) > 0) {
        setBackgroundColor(resvanaGrayColor());
        row_->setSeparatorColor(resvanaGrayColor02());
    } else if (RZRoomBlockStringStyle::showFlashDealStyleForRoom(*room_)) {
        // QColor ignores the alpha part of an RGB number, so this colour is opaque.
        setBackgroundColor(QColor(0x3880D8));
        row_->setSeparatorColor(resvanaNavyBlueColor03());
    } else {
        setBackgroundColor(Qt::white);
        row_->setSeparatorColor(resvanaGrayColor05());
    }
}

// A delegate may reload the table and give this cell another offer, so the actions hold on to theirs.

void RZRoomCell::plusButtonTapped()
{
    const Resvana &stay = *Resvana::currentResvana();
    // At the limit, no delegate is called and the row is only redrawn. Otherwise the first
    // delegate receives the new total, such as 3 when 2 are booked, and the second only the room.
    if (const auto room = room_; canAddRoom(stay, *room)) {
        if (delegate_)
            delegate_->roomTableViewCellDidChangeNumberOfRooms(*this, stay.bookedCountForRoom(*room) + 1);
        if (selectionDelegate_)
            selectionDelegate_->roomCellPlusButtonTappedForRoom(*room);
    }
    // Shows the cell's present offer, which may differ from the tapped one by now.
    update();
}

void RZRoomCell::minusButtonTapped()
{
    const auto room = room_;
    // The count is read before any delegate can change it, and a count of 0 is never lowered.
    if (const int count = Resvana::currentResvana()->bookedCountForRoom(*room); count > 0) {
        if (delegate_)
            delegate_->roomTableViewCellDidChangeNumberOfRooms(*this, count - 1);
        if (selectionDelegate_)
            selectionDelegate_->roomCellMinusButtonTappedForRoom(*room);
    }
    update();
}

void RZRoomCell::selectRoomButtonTapped()
{
    if (!selectionDelegate_)
        return;
    // The same button adds a room or sets the selection, depending on the mode chosen with
    // setAddingRooms(). Unlike plus and minus, it doesn't redraw the row afterwards.
    if (const auto room = room_; row_->counter().addsRooms())
        selectionDelegate_->roomCellAddRoomInCurrentResvana(*room);
    else
        selectionDelegate_->roomCellSetRoomInCurrentResvana(*room);
}

// Reports the refused tap and leaves the selection alone.
void RZRoomCell::notAvailableButtonTapped()
{
    if (delegate_)
        delegate_->roomTableViewCellCannotChangeNumberOfRooms(*this);
}
