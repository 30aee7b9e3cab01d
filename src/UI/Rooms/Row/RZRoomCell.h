#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "UI/Rooms/Cells/FittedContentCell.h"
#include "UI/Rooms/Row/RZRoomCellDelegate.h"

class Hotel;
class RoomRowView;

// An offer in a list, with the controls that select its rooms in the reservation in progress. Self-sizing.
class RZRoomCell : public FittedContentCell
{
public:
    explicit RZRoomCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                        const QString &reuseIdentifier = {});

    void setSelectionDelegate(Weak<RZRoomCellDelegate> delegate) { selectionDelegate_ = std::move(delegate); }
    void setDelegate(Weak<RZRoomTableViewCellDelegate> delegate) { delegate_ = std::move(delegate); }
    // For a list that adds a room to an open form. Set it before the room.
    void setAddingRooms(bool isAdding);

    const std::shared_ptr<const RZRoomBlock> &room() const { return room_; }
    // Business trips show a partner's bonus points.
    void setRoom(std::shared_ptr<const RZRoomBlock> room, std::shared_ptr<const Hotel> hotel, TravelPurpose purpose);
    // The cell updates itself after a tap. Call this for the other rows, whose limit may have changed.
    void updateSelectionState();

private:
    void update();
    void updateColors();
    void plusButtonTapped();
    void minusButtonTapped();
    void selectRoomButtonTapped();
    void notAvailableButtonTapped();

    const std::shared_ptr<RoomRowView> row_;
    std::shared_ptr<const RZRoomBlock> room_;
    std::shared_ptr<const Hotel> hotel_;
    TravelPurpose travelPurpose_{};
    Weak<RZRoomCellDelegate> selectionDelegate_;
    Weak<RZRoomTableViewCellDelegate> delegate_;
};
