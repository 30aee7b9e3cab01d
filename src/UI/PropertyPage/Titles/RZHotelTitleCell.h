#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class Hotel;

// A property's name with its stars and icons. Sizes itself.
class RZHotelTitleCell : public UITableViewCell
{
public:
    RZHotelTitleCell();

    void configureWithHotel(const Hotel &hotel);

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitHeader; }

private:
    const std::shared_ptr<UILabel> hotelNameLabel_;
};
