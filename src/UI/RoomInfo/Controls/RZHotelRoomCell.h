#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZRoomBlock;

// One offer as a card under a title: its photo, price, deals and first six facilities, and a button. Self-sizing.
// Shown only in the catalogue.
class RZHotelRoomCell : public UITableViewCell
{
public:
    RZHotelRoomCell(const QString &title, const RZRoomBlock &room, std::function<void()> bookButtonTapped);

private:
    bool isElementByDefault() const override { return false; }
};
