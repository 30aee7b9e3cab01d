#pragma once

#include "Core/Deals/RZSecretDeal.h"
#include "Platform/Text/AttributedString.h"
#include "Platform/Views/UIView.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZSRDealCardContext.h"

class RZInsetLabel;
class RZSaleTagView;
class URLImageView;

// A deal's photo with the discount, and its names and price below.
class RZSRDealCardView : public UIView
{
public:
    RZSRDealCardView();

    // At the user's text size.
    static double usualHeight();

    void configureWithDeal(const RZSecretDeal &deal, const RZSRDealCardContext &context);
    void prepareForReuse();

private:
    void configureHotelThumbnailWithURL(const QUrl &url);

    const std::shared_ptr<URLImageView> hotelThumbnailImageView_;
    const std::shared_ptr<RZSaleTagView> saleTagView_;
    const std::shared_ptr<RZInsetLabel> hotelTitleLabel_, priceLabel_;
};

// The price without the discount, the price and the number of nights, a line each.
AttributedString priceStringForDeal(const RZSecretDeal &deal, const RZSRDealCardContext &context);
