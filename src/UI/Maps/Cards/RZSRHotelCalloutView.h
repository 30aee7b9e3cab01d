#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class RZRatingIconView;
class RZSRHotelCalloutView;
class UIButton;
class UIImageView;
class UILabel;
class URLImageView;

class RZSRHotelCalloutViewDelegate
{
public:
    virtual ~RZSRHotelCalloutViewDelegate() = default;
    virtual void calloutViewWasTapped(RZSRHotelCalloutView &view) = 0;
    virtual void calloutViewWasDismissed(RZSRHotelCalloutView &view) = 0;
};

// The card of the selected property over a map.
class RZSRHotelCalloutView : public UIView
{
public:
    static constexpr double margin = 8; // around the card

    RZSRHotelCalloutView();

    void setDelegate(Weak<RZSRHotelCalloutViewDelegate> delegate) { delegate_ = std::move(delegate); }
    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    // Also shows the view and makes it tall enough for the card and its margins.
    void setHotel(const std::shared_ptr<Hotel> &hotel);
    // Of the card, including the loyalty bar.
    double possibleHeight() const;

    void layoutSubviews() override;

private:
    void styleViews();
    void connectButtons();
    void showTexts();
    void showPrice();
    void showLumaroBar();
    void place(UIView &view, const QRectF &leftToRightFrame) const;

    std::shared_ptr<Hotel> hotel_;
    Weak<RZSRHotelCalloutViewDelegate> delegate_;
    const std::shared_ptr<UIView> backgroundView_, lumaroContainer_;
    const std::shared_ptr<UIImageView> lumaroIcon_;
    const std::shared_ptr<URLImageView> hotelImageView_;
    const std::shared_ptr<RZRatingIconView> starRatingView_;
    const std::shared_ptr<UILabel> hotelTitleLabel_, apartmentLabel_, reviewRatingLabel_, hotelDescriptionLabel_,
        priceLabel_, notAvailableLabel_, chevron_;
    const std::shared_ptr<UIButton> backgroundButton_, closeButton_;
};
