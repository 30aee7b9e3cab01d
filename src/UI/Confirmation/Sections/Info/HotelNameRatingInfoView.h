#pragma once

#include "Platform/Views/UIView.h"

class Hotel;

// A property's name and class above its address, which can be copied.
class HotelNameRatingInfoView : public UIView
{
public:
    enum class InfoFormat { Address, AddressAndContact };

    HotelNameRatingInfoView(const Hotel &hotel, InfoFormat format);

    // Without the lines and commas of missing values.
    static QString infoLabelText(const Hotel &hotel, InfoFormat format);
};
