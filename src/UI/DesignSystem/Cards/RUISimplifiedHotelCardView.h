#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class UILabel;
class URLImageView;

enum class RUISimplifiedHotelCardViewStyle {
    Plain,
    Wishlist, // links to the property and shows its review score
    Commented // with the user's comment
};

// A property in a row: photo, name and address.
class RUISimplifiedHotelCardView : public UIView
{
public:
    explicit RUISimplifiedHotelCardView(RUISimplifiedHotelCardViewStyle style);

    void configureWithHotel(const Hotel &hotel);
    const std::shared_ptr<UILabel> &labelComment() const { return comment_; }

private:
    void arrange(RUISimplifiedHotelCardViewStyle style);

    std::shared_ptr<URLImageView> photo_;
    std::shared_ptr<UILabel> name_, address_, comment_, score_;
};
