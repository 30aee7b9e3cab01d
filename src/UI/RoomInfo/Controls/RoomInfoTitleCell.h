#pragma once

#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class RZRoomBlock;
class UIButton;

// An offer's name and price above a counter of its rooms. Self-sizing; a server-driven layout binds to "room".
// Shown only in the catalogue.
class RoomInfoTitleCell : public SSVTableViewCell
{
public:
    struct Actions
    {
        std::function<void()> minus, plus;
        std::function<void()> notAvailable; // a tap on the disabled plus button
    };

    RoomInfoTitleCell(std::shared_ptr<const RZRoomBlock> room, const Actions &actions);

    // Call it after the selection has changed.
    void updatePriceLabel();

private:
    void layOutViews();
    std::shared_ptr<UIView> makeCounter();
    bool isElementByDefault() const override { return false; }

    const std::shared_ptr<const RZRoomBlock> room_;
    const std::shared_ptr<UIButton> minusButton_, addButton_, plusButton_, notAvailableButton_;
};
