#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A row with the button of the best price guarantee. Self-sizing. Shown only in the catalogue.
class RZHotelRoomBestPriceTableViewCell : public UITableViewCell
{
public:
    explicit RZHotelRoomBestPriceTableViewCell(std::function<void()> action);

private:
    bool isElementByDefault() const override { return false; }
};
