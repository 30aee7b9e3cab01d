/*
 * Declares the card's fixed height, its two callbacks and the parts that setHotel() refills.
 */
#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class PressableControl;
class RZRatingIconView;
class UILabel;
class URLImageView;

// The card of a property on the wishlist's map.
class RZMapWishlistCalloutView : public UIView
{
public:
    // Used for the photo's size in the card and for the height constraint on the map, so both
    // follow a change here.
    static constexpr double defaultHeight = 110;

    RZMapWishlistCalloutView(std::function<void()> tapped, std::function<void()> dismissed);

    void setHotel(const Hotel &hotel);

private:
    const std::shared_ptr<URLImageView> hotelImageView_;
    const std::shared_ptr<RZRatingIconView> starRatingView_;
    const std::shared_ptr<UILabel> hotelTitleLabel_, reviewRatingLabel_, calloutApartmentLabel_;
    std::shared_ptr<PressableControl> backgroundButton_;
};
