#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVTableViewCell.h"

class Hotel;

// A property's name and address above a link to the map. Self-sizing; layouts read "hotel" and "style".
// Shown only in the catalogue.
class HotelTitleCell : public SSVTableViewCell
{
public:
    HotelTitleCell();

    void setHotel(const Hotel &hotel);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
};
