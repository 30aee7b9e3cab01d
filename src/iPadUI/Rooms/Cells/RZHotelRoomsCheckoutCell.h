#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// The total price of the selected rooms. Self-sizing.
class RZHotelRoomsCheckoutCell : public UITableViewCell
{
public:
    RZHotelRoomsCheckoutCell();

    void setTotalPrice(const QString &price);

private:
    const std::shared_ptr<UILabel> totalPriceLabel_;
};
