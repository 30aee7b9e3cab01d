#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class RZRatingIconView;

// A property's name and class above its address, which can be copied.
class HotelNameRatingInfoView : public UIView
{
public:
    enum class InfoFormat { Address, AddressAndContact };

    HotelNameRatingInfoView(const Hotel &hotel, InfoFormat format);

    // Without the lines and commas of missing values.
    static QString infoLabelText(const Hotel &hotel, InfoFormat format);

protected:
    void textSizeDidChange() override;

private:
    std::shared_ptr<RZRatingIconView> rating_;
    double iconPadding_;
};
