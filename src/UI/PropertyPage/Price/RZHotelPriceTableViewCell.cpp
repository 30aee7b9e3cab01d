/*
 * Fills one table row from a price summary worked out from the hotel and the freshness of its
 * prices. The constructor creates the views and arrange() stacks them; after that, setupCell()
 * changes texts, colours and hidden flags, so the same row can be filled again for another hotel.
 * The banner for the lowest viewed price works differently: it is removed and built anew, then
 * inserted above the headline. The travel purpose has to be set before setupCell(), since the
 * points badge reads it there.
 */
#include "UI/PropertyPage/Price/RZHotelPriceTableViewCell.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Prices/Deal.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/LowestViewedPriceManager.h"
#include "Core/Stores/Results/SearchSummaries.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "UI/Deals/DealDiscountView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/Properties/LowestViewedPriceView.h"
#include "UI/DesignSystem/Properties/PriceStyles.h"
#include "UI/DesignSystem/Properties/RZSaleTagView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZLumaroBrandingProvider.h"
#include "UI/PropertyPage/PageLayout.h"

static std::shared_ptr<RZInsetLabel> priceBadge(const QColor &color)
{
    auto badge = badgeLabel(resvanaBodyBold(), color, {3, 8, 3, 8}, 4);
    // Zero means no line limit, so a long translation wraps inside the badge instead of being cut
    // off.
    badge->setNumberOfLines(0);
    return badge;
}

RZHotelPriceTableViewCell::RZHotelPriceTableViewCell()
    : roomsAvailableLabel_(styledLabel(resvanaSubtitleMedium(), resvanaNavyBlueColor(), 0)),
      priceLabel_(std::make_shared<UILabel>()), availableLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      noFeesLabel_(styledLabel(resvanaBodyBold(), resvanaGrayColor(), 0)),
      bonusPointsLabel_(priceBadge(businessBookersColor())), cancellationLabel_(priceBadge(resvanaGreenColor())),
      budgetConformityLabel_(priceBadge(resvanaGreenColor())), luLumaroImage_(std::make_shared<UIImageView>()),
      dealDiscountView_(DealDiscountView::discountView()), saleTagView_(std::make_shared<RZSaleTagView>()),
      changeCheckinButton_(std::make_shared<UIButton>()),
      spinner_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray))
{
    changeCheckinButton_->setBackgroundColor(resvanaBrightBlueColor());
    changeCheckinButton_->layer()->setCornerRadius(3);
    changeCheckinButton_->titleLabel()->setFont(resvanaHeader2());
    changeCheckinButton_->setContentEdgeInsets({10, 16, 10, 16});
    // Comes last because it stacks the views created above. Until it has run, rootStackView_ and
    // dealsStackView_ are null.
    arrange();
}

void RZHotelPriceTableViewCell::arrange()
{
    using enum UIStackViewAlignment;
    // The price and the spinner keep their own width, so it is the headline text that wraps when
    // the row gets narrow.
    keepNaturalWidth(*priceLabel_);
    keepNaturalWidth(*spinner_);
    const auto headline = rowOf({roomsAvailableLabel_, priceLabel_, spinner_}, 10, Center);
    // Kept in a member because showDeals() hides the whole row when nothing in it is shown.
    dealsStackView_ = rowOf({luLumaroImage_, dealDiscountView_, saleTagView_}, 8, Center);
    const auto details = columnOf({changeCheckinButton_, availableLabel_, dealsStackView_, noFeesLabel_,
                                   bonusPointsLabel_, cancellationLabel_, budgetConformityLabel_},
                                  7, Leading);
    // The headline is at index 0 here, which is where the lowest viewed price banner is later put,
    // pushing the headline down.
    rootStackView_ = columnOf({headline, details}, 5);
    addFillingSubview(*contentView(), rootStackView_, pageRowInsets);
}

void RZHotelPriceTableViewCell::setupCell(const Hotel &hotel, const PriceFreshness &freshness)
{
    const auto summary = HotelPriceSummary::of(hotel, freshness);
    showAvailability(summary);
    showDeals(hotel, summary);
    showBusinessBadges(hotel, summary);
    // Has to follow showAvailability(): the white of a flash deal is laid over the price text set
    // there, and a text set afterwards would bring its own colours back.
    showColors(summary.isFlashDeal);
    // Either the availability flag or at least one room is enough. With neither, the banner isn't
    // touched in this pass.
    if (freshness.hasAvailability || !hotel.rooms().empty())
        configureLowestViewedPriceView(hotel);
}

void RZHotelPriceTableViewCell::showAvailability(const HotelPriceSummary &summary)
{
    constexpr double priceSize = 22;
    roomsAvailableLabel_->setText(summary.headline);
    showOrHide(*priceLabel_, attributedPriceStringForString(summary.price, summary.isDiscountFromRackRate, priceSize));
    // A sold-out stay loses this line and the one about fees, and gets the button for changing the
    // check-in date instead. An empty text stands for a label that doesn't apply.
    showOrHide(*availableLabel_, summary.isSoldOut ? QString() : summary.stay);
    showOrHide(*noFeesLabel_, summary.isSoldOut ? QString() : translatedStringForTag("usp_no_fees"));
    showOrHide(*cancellationLabel_,
               summary.hasFreeCancellation ? translatedStringForTag("free_cancel_select") : QString());
    changeCheckinButton_->setTitle(translatedStringForTag("change_checkin"));
    changeCheckinButton_->setHidden(!summary.isSoldOut);
    // Depends on isAvailable rather than on the opposite of isSoldOut, so a row that is neither
    // available nor sold out shows neither the chevron nor the button.
    setAccessoryType(summary.isAvailable ? UITableViewCellAccessoryType::DisclosureIndicator
                                         : UITableViewCellAccessoryType::None);
    if (summary.awaitsPrice)
        spinner_->startAnimating();
    else
        spinner_->stopAnimating();
    spinner_->setHidden(!summary.awaitsPrice);
}

void RZHotelPriceTableViewCell::showDeals(const Hotel &hotel, const HotelPriceSummary &summary)
{
    // The image is looked up only when it will be shown. The call is virtual, so a subclass can
    // supply another badge.
    luLumaroImage_->setImage(summary.showsLumaroDeal ? lumaroImage(hotel) : UIImage());
    luLumaroImage_->setHidden(!summary.showsLumaroDeal);
    dealDiscountView_->setDealType(summary.deal);
    dealDiscountView_->setHidden(summary.deal == DealType::None);
    saleTagView_->setSalePercents(summary.salePercentage);
    saleTagView_->setHidden(summary.salePercentage == 0);
    // Has to follow the three setHidden() calls above. An empty row would still take its 7-point
    // gap in the column, so it is hidden as a whole. With a 15 percent sale and nothing else, the
    // tag isn't hidden, all_of gives false and the row stays.
    dealsStackView_->setHidden(std::ranges::all_of(dealsStackView_->arrangedSubviews(), &UIView::isHidden));
}

void RZHotelPriceTableViewCell::showBusinessBadges(const Hotel &hotel, const HotelPriceSummary &summary)
{
    // Both badges need a price and a class that allows them; HotelPriceCell answers false and so
    // shows neither.
    const bool isPriced = showsBusinessBadges() && !summary.price.isEmpty();

    const bool hasBudget = isPriced && hasKnownBudget(hotel);
    // The budget is compared only when it is known. Without one this is false, and the red chosen
    // below falls on a label that has no text to show.
    const bool isWithinBudget = hasBudget && hotelIsWithinBudget(hotel);
    showOrHide(*budgetConformityLabel_, hasBudget ? budgetConformityBadgeText(isWithinBudget).string() : QString());
    budgetConformityLabel_->setBackgroundColor(isWithinBudget ? resvanaGreenColor() : resvanaRedColor());

    RZBonusManager &bonus = RZBonusManager::sharedInstance();
    // Uses the purpose from setTravelPurpose(), which is NotGiven until the owner sets it.
    const bool earnsPoints = isPriced && bonus.bonusProgramInnerExperimentEnabledForTravelPurpose(travelPurpose_);
    showOrHide(*bonusPointsLabel_, earnsPoints ? bonus.compactBonusStringForHotel(hotel) : QString());
}

void RZHotelPriceTableViewCell::showColors(bool isFlashDeal)
{
    const QColor white = Qt::white;
    setBackgroundColor(isFlashDeal ? colorWithHexColor(0x3880d8) : white);
    roomsAvailableLabel_->setTextColor(isFlashDeal ? white : colorWithHexColor(0x002c70));
    availableLabel_->setTextColor(isFlashDeal ? white : resvanaNavyBlueColor());
    noFeesLabel_->setTextColor(isFlashDeal ? white : resvanaNavyBlueColor03());
    // No other case is needed here: without a flash deal the price keeps the look of the
    // attributed text from showAvailability().
    if (isFlashDeal)
        priceLabel_->setTextColor(white);
}

void RZHotelPriceTableViewCell::configureLowestViewedPriceView(const Hotel &hotel)
{
    // Emptying the member first means that the early return below leaves neither a banner nor a
    // stale pointer. Without the removal, a row filled twice could show two banners.
    if (const auto earlier = std::exchange(lowestViewedPriceView_, nullptr))
        earlier->removeFromSuperview();
    LowestViewedPriceManager &manager = LowestViewedPriceManager::sharedInstance();
    if (!manager.shouldPresentLowestPricedViewForHotel(hotel))
        return;
    lowestViewedPriceView_ = std::make_shared<LowestViewedPriceView>(manager.localizedCityDisplayName());
    rootStackView_->insertArrangedSubview(lowestViewedPriceView_, 0);
}

UIImage RZHotelPriceTableViewCell::lumaroImage(const Hotel &) const
{
    // The same image for every hotel, taken from the current branding; HotelPriceCell overrides
    // this to choose by hotel.
    return RZLumaroBrandingProvider::currentBranding().image();
}

// The button has to be reachable by itself.
bool RZHotelPriceTableViewCell::isElementByDefault() const
{
    // Follows the flag set by showAvailability(), so the answer can change with each setupCell():
    // false for a sold-out row, true otherwise.
    return changeCheckinButton_->isHidden();
}
