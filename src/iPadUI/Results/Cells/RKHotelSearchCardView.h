#pragma once

#include "UI/Presentation/Arrangement/FrameLayoutView.h"

class Hotel;
class HotelDataView;
class NoCCForTonightView;
class RZSaleTagView;
class SmallHotelReviewScoreView;
class SoldoutVeil;
class TopFacilitiesView;
class UILabel;
class URLImageView;

// The wide card of a search result: the photo, the texts and the review score side by side, above the price.
class RKHotelSearchCardView : public FrameLayoutView
{
public:
    RKHotelSearchCardView();

    // Everything but the photo, which a card that is only measured doesn't need.
    void showDetails(const Hotel &hotel, int number, bool isSelected);
    void showPhoto(const Hotel &hotel);
    void setIsFavorite(bool isFavorite) { favoriteRibbon_->setHidden(!isFavorite); }

private:
    void showOffer(const Hotel &hotel, bool isSelected);
    QSizeF arrange(const FrameLayout &layout) const override;
    // Each returns its bottom.
    double arrangePhoto(const FrameLayout &layout) const;
    double arrangeTexts(const FrameLayout &layout) const;
    double arrangePrice(const FrameLayout &layout, double top) const;

    const std::shared_ptr<URLImageView> hotelImage_;
    const std::shared_ptr<UIView> favoriteRibbon_, bottomBar_;
    const std::shared_ptr<HotelDataView> hotelDataView_;
    const std::shared_ptr<SmallHotelReviewScoreView> reviewScoreView_;
    const std::shared_ptr<TopFacilitiesView> topFacilitiesView_;
    const std::shared_ptr<NoCCForTonightView> noCCForTonightView_;
    const std::shared_ptr<UILabel> recommendedForGroupLabel_, priceLabel_;
    const std::shared_ptr<RZSaleTagView> saleTagView_;
    const std::shared_ptr<SoldoutVeil> soldoutVeil_;
    double noCCHeight_ = 0;
};
