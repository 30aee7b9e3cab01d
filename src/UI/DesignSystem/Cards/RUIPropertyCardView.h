#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class UIStackView;
class URLImageView;

enum class RUIPropertyCardStyle { SearchResult, RecentlyViewed, List, Review };

// A property card with a configurable set of lines. Photo, name, class and address come from the property; the other
// lines are sample data. Shown only in the catalogue.
class RUIPropertyCardView : public UIView
{
public:
    enum Line : unsigned {
        HotelRating = 1 << 0,
        StayPeriod = 1 << 1,
        Address = 1 << 2,
        MatchForYou = 1 << 3,
        Score = 1 << 4,
        LatestResvana = 1 << 5,
        RoomsLeft = 1 << 6,
        NoCreditCardRequired = 1 << 7,
        Recommendation = 1 << 8,
        Pricing = 1 << 9,
        ReviewStatus = 1 << 10,
    };

    explicit RUIPropertyCardView(RUIPropertyCardStyle style);

    // Defaults to the style's lines.
    unsigned lines;
    void configureWithHotel(const Hotel &hotel);

private:
    std::shared_ptr<URLImageView> photo_;
    std::shared_ptr<UIStackView> groups_;
};
