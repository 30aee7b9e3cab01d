/*
 * Builds the header of the room list once and refills it for each hotel and stay. The constructor
 * lays out the views and wires the taps to the callbacks it was given; show() then changes only
 * texts, dates and which views are hidden. The cell keeps neither the hotel nor the stay, so
 * show() has to be called again whenever one of them changes.
 */
#include "iPadUI/Rooms/Cells/RoomAvailabilityTableViewCell_iPad.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaTexts.h"
#include "Core/Networking/RZBestPriceGuarantee.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Icons/FontIcon.h"
#include "UI/DesignSystem/Icons/IconDescriptionView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/Properties/NoCCForTonightView.h"
#include "UI/DesignSystem/Properties/RZSaleTagView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

RoomAvailabilityTableViewCell_iPad::RoomAvailabilityTableViewCell_iPad(const Actions &actions)
    : priceLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      bestPriceButton_(std::make_shared<UIButton>(UIButtonType::System)),
      outlinedDatesButtonsView_(std::make_shared<RZOutlinedCheckInCheckOutButtonsView>(actions.changeCheckInDate,
                                                                                       actions.changeCheckOutDate)),
      saleTagView_(std::make_shared<RZSaleTagView>()), noCardBanner_(std::make_shared<IconDescriptionView>()),
      noCardTonightBanner_(std::make_shared<NoCCForTonightView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto titleLabel = styledLabel("room_availability"_tag, resvanaHeading1Medium(), resvanaNavyBlueColor());
    titleLabel->setAccessibilityTraits(TraitHeader);
    showTranslation(*bestPriceButton_, "usp_best_price_full");
    bestPriceButton_->setTintColor(resvanaBrightBlueColor());
    bestPriceButton_->titleLabel()->setFont(resvanaBodyMedium());
    bestPriceButton_->onTap(actions.showBestPrice);
    setUpBanners();

    // Leading alignment leaves each of these views at its own width, so the button and the sale
    // tag aren't stretched across the column.
    const auto texts =
        columnOf({titleLabel, priceLabel_, bestPriceButton_, saleTagView_}, 4, UIStackViewAlignment::Leading);
    const auto heading = rowOf({texts, outlinedDatesButtonsView_}, pageMargin, UIStackViewAlignment::Top);
    // The banners stand below the heading and not inside it, so they run under both the texts and
    // the dates. A hidden view takes no room in a stack, so show() can drop a banner without
    // leaving a gap.
    addFillingSubview(*contentView(), columnOf({heading, noCardBanner_, noCardTonightBanner_}, 10), pageRowInsets);
}

void RoomAvailabilityTableViewCell_iPad::setUpBanners()
{
    // Both banners get the same height, so the header is equally tall whichever of them is shown.
    constexpr double bannerHeight = 30;
    noCardBanner_->setBackgroundColor(QColor::fromRgbF(0.6f, 0.8f, 0));
    noCardBanner_->setAlignment(IconDescriptionAlignment::Center);
    // The icon view takes an image, so the glyph is first drawn into one with the icon's own font
    // size and colour.
    noCardBanner_->iconView()->setImage(imageFromAttributedText(
        {QString(IconGlyph::cardCrossedOut), {.font = resvanaFontWithSize(18), .color = Qt::white}}));
    showTranslation(*noCardBanner_->descriptionLabel(), "no_cc_needed_book");
    noCardBanner_->descriptionLabel()->setFont(resvanaBodyBold());
    noCardBanner_->descriptionLabel()->setTextColor(Qt::white);
    noCardTonightBanner_->setBackgroundColor(resvanaGreenColor05());
    noCardTonightBanner_->setContentMode(UIViewContentMode::Center);
    activate({noCardBanner_->height() == bannerHeight, noCardTonightBanner_->height() == bannerHeight});
}

void RoomAvailabilityTableViewCell_iPad::show(const Hotel &hotel, const Resvana &stay)
{
    priceLabel_->setText(pricesForNightsAndGuestsStr(stay));
    outlinedDatesButtonsView_->setDates(stay.checkin(), stay.checkout());
    bestPriceButton_->setHidden(!RZBestPriceGuarantee::shouldDisplayGuarantee());
    // The cast drops any fraction: 19.8 would be shown as 19, not as 20.
    saleTagView_->setSalePercents(int(hotel.rackRatePercentage));
    saleTagView_->setHidden(!shouldShowSaleTag(hotel));

    // At most one banner is visible. If no card is needed tonight, the tonight banner shows and
    // the other is hidden, whatever the booking itself asks for. If one is needed tonight, the
    // general banner shows only when shouldBookWithCCDetails() is false; otherwise both are
    // hidden.
    const bool needsCardTonight = isCreditCardRequiredForTonight(hotel);
    noCardTonightBanner_->setExtended(hotel.noCCExtended());
    noCardTonightBanner_->setHidden(needsCardTonight);
    noCardBanner_->setHidden(!needsCardTonight || shouldBookWithCCDetails(hotel));
}

std::shared_ptr<UIView> RoomAvailabilityTableViewCell_iPad::bestPriceButton() const
{
    return bestPriceButton_;
}
