/*
 * Declares the card view, which keeps the hotel, the content derived from it and one subview for
 * each part. Its static functions serve callers that need a height or a cache reset but have no
 * card at hand.
 */
#pragma once

#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/Images/URLImageView.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelCardLayout.h"

class Hotel;
class RZDistanceOverlayView;
class RZNoCreditCardNeededView;
class RZSaleTagView;
class RZSoldoutView;

// A search result card: the property's photo, highlights and price.
class HotelSearchResultCardView : public UIView
{
public:
    // Used for a row's estimate until its real height has been computed.
    static constexpr double estimatedCardHeight = 145;
    // The photo's centre, from the leading edge.
    static constexpr double centerOfImageView = HotelCardLayout::margin + HotelCardLayout::thumbnailSide / 2;

    // Give it the values later passed to configureWithHotel, or the height may not fit the card.
    static double cardHeightForWidth(double width, const Hotel &hotel, int numberOfNights, bool isFavorite);
    // Clears the text size cache.
    static void purge() { HotelCardLayout::purge(); }

    HotelSearchResultCardView();

    void configureWithHotel(const std::shared_ptr<Hotel> &hotel, int numberOfNights, bool isFavorite,
                            bool isDistanceViewVisible);
    // Null until the first configureWithHotel.
    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    void setIsFavorite(bool isFavorite);
    void setHighlighted(bool highlighted);

    void layoutSubviews() override;

private:
    void showText(HotelCardText text);
    // Called during layout, when the photo's size is known.
    void showPhoto(const QRectF &frame);
    void showDistance(bool isVisible);
    void showSoldout();
    void place(UIView &view, const QRectF &frame);

    std::shared_ptr<Hotel> hotel_;
    // Empty until the first configuration; layout, favourite and highlight handling check for
    // that.
    std::optional<HotelCardContent> content_;
    // False after each configuration, since an unchanged photo size doesn't mean an unchanged
    // picture.
    bool isPhotoShown_ = false;

    const std::shared_ptr<URLImageView> photo_ = std::make_shared<URLImageView>();
    const std::shared_ptr<RZDistanceOverlayView> distanceView_;
    const std::shared_ptr<UIImageView> favoriteCorner_;
    const std::shared_ptr<RZNoCreditCardNeededView> noCCRequiredView_;
    const std::shared_ptr<RZSaleTagView> salesTagView_;
    // Indexed by HotelCardText, in the same order as the content's texts and the layout's frames.
    std::array<std::shared_ptr<RZInsetLabel>, hotelCardTextCount> labels_;
    std::shared_ptr<UIView> soldoutTintView_; // created lazily
    // A subview of the tint view, created and hidden together with it.
    std::shared_ptr<RZSoldoutView> soldoutView_;
};
