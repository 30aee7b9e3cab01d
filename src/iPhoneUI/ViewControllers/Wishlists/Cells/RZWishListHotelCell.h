#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

class DealDiscountView;
class Hotel;
class RZDistanceOverlayView;
class RZInsetLabel;
class RZRatingIconView;
class RZSoldoutView;
class UIImageView;
class UILabel;
class URLImageView;
class WishlistNoteView;

// A property of a list in the manner of a search result, above the user's note. Self-sizing. Shown only in the
// catalogue.
class RZWishListHotelCell : public UITableViewCell
{
public:
    // As an entry of a list, a property has neither a price nor deals.
    enum class Style { ListEntry, Offer };

    explicit RZWishListHotelCell(Style style);
    static std::shared_ptr<RZWishListHotelCell> cellToUseInTableView(UITableView &table, Style style);

    void setHotel(const std::shared_ptr<Hotel> &hotel);
    const std::shared_ptr<WishlistNoteView> &noteView() const { return noteView_; }

    void layoutSubviews() override;

private:
    void arrange();
    void showPhoto();
    void showContent();
    void showOffer();

    const Style style_;
    std::shared_ptr<Hotel> hotel_;
    const std::shared_ptr<URLImageView> photoView_;
    const std::shared_ptr<RZDistanceOverlayView> distanceView_;
    const std::shared_ptr<UILabel> nameLabel_, typeLabel_, priceLabel_, discountLabel_, urgencyLabel_;
    const std::shared_ptr<RZInsetLabel> reviewLabel_;
    const std::shared_ptr<RZRatingIconView> ratingView_;
    const std::shared_ptr<UIImageView> lumaroImage_, favIcon_;
    const std::shared_ptr<DealDiscountView> dealView_;
    const std::shared_ptr<UIView> noCreditCardView_, soldoutTintView_;
    const std::shared_ptr<RZSoldoutView> soldoutView_;
    const std::shared_ptr<WishlistNoteView> noteView_;
    Subscription cardRuleChanges_;
};
