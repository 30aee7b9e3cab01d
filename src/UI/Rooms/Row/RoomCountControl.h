#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class Hotel;
class RZRoomBlock;
class UIButton;
class UILabel;

// Selects rooms of an offer: a counter, or a reserve button under the room selection experiment.
class RoomCountControl : public FrameLayoutView
{
public:
    struct Actions
    {
        std::function<void()> plus, minus, select;
        std::function<void()> notAvailable; // a tap on the disabled plus button
    };

    explicit RoomCountControl(const Actions &actions);

    // The reserve button adds a room to the selection instead of replacing it.
    bool addsRooms() const { return addsRooms_; }
    void setAddsRooms(bool adds) { addsRooms_ = adds; }
    void show(const RZRoomBlock &room, const Hotel &hotel);

private:
    QSizeF arrange(const FrameLayout &layout) const override;
    void showCounter(const RZRoomBlock &room, const Hotel &hotel);
    void showReserveButton(const RZRoomBlock &room);

    const std::shared_ptr<UIButton> removeButton_, addButton_, notAvailableButton_, selectRoomButton_;
    const std::shared_ptr<UILabel> roomCountLabel_;
    bool addsRooms_ = false;
};
