/*
 * A table row that takes its content from one call to setupCell(). Subclasses can change the
 * loyalty image and turn off the business badges, while the layout and the steps of filling stay
 * private. No action is attached to the button here; it is handed out through
 * changeCheckinButton().
 */
#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/PropertyPage/HotelPriceSummary.h"
#include "Platform/Scrolling/Tables/UITableViewCell.h"

class DealDiscountView;
class RZInsetLabel;
class RZSaleTagView;
class UIActivityIndicatorView;
class UIButton;
class UIImage;
class UIStackView;

// The row with a property's availability, lowest price and badges. Sizes itself.
class RZHotelPriceTableViewCell : public UITableViewCell
{
public:
    RZHotelPriceTableViewCell();

    // Shown when the dates are sold out.
    const std::shared_ptr<UIButton> &changeCheckinButton() const { return changeCheckinButton_; }
    // Business trips can earn a partner's points.
    void setTravelPurpose(TravelPurpose purpose) { travelPurpose_ = purpose; }
    // Can be called again on the same row, for another hotel or for fresher prices.
    void setupCell(const Hotel &hotel, const PriceFreshness &freshness);

protected:
    virtual UIImage lumaroImage(const Hotel &hotel) const;
    virtual bool showsBusinessBadges() const { return true; }

    bool isElementByDefault() const override;

private:
    void arrange();
    void showAvailability(const HotelPriceSummary &summary);
    void showDeals(const Hotel &hotel, const HotelPriceSummary &summary);
    void showBusinessBadges(const Hotel &hotel, const HotelPriceSummary &summary);
    void showColors(bool isFlashDeal);
    void configureLowestViewedPriceView(const Hotel &hotel);

    // Read while the row is being filled, so a new value shows up at the next setupCell().
    TravelPurpose travelPurpose_ = TravelPurpose::NotGiven;
    const std::shared_ptr<UILabel> roomsAvailableLabel_, priceLabel_, availableLabel_, noFeesLabel_;
    const std::shared_ptr<RZInsetLabel> bonusPointsLabel_, cancellationLabel_, budgetConformityLabel_;
    const std::shared_ptr<UIImageView> luLumaroImage_;
    const std::shared_ptr<DealDiscountView> dealDiscountView_;
    const std::shared_ptr<RZSaleTagView> saleTagView_;
    const std::shared_ptr<UIButton> changeCheckinButton_;
    const std::shared_ptr<UIActivityIndicatorView> spinner_;
    // Set by arrange() in the constructor's body, which is why they aren't const like the views
    // above.
    std::shared_ptr<UIStackView> rootStackView_, dealsStackView_;
    // Null while there is no banner.
    std::shared_ptr<UIView> lowestViewedPriceView_;
};
