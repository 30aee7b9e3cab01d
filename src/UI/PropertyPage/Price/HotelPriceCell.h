#pragma once

#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "UI/PropertyPage/Price/RZHotelPriceTableViewCell.h"

// The price row without budget and bonus points, whose loyalty badge also shows the freebies.
// Shown only in the catalogue.
class HotelPriceCell : public RZHotelPriceTableViewCell
{
protected:
    UIImage lumaroImage(const Hotel &hotel) const override
    {
        return teaserIconForHotel(hotel, RZDotLumaroIcon::usualHeight);
    }
    bool showsBusinessBadges() const override { return false; }
};
