#pragma once

#include "UI/Rooms/Cells/FittedContentCell.h"

class RZRoomBlock;
class Resvana;

// An offer's name, price and conditions above the button that reserves one room. Self-sizing.
class RZRoomInfoDirectBookCell : public FittedContentCell
{
public:
    enum class Button { Reserve, AddRoom, NotAvailable, Hidden };

    RZRoomInfoDirectBookCell(const Resvana &stay, const RZRoomBlock &room, Button button,
                             std::function<void()> bookRoomButtonTapped);

private:
    bool isElementByDefault() const override { return false; }
};
