/*
 * Shows a member's badge with either a line of savings or, after a tap, the legend of benefits.
 * setHotel() fills both parts from the hotel and the amount, and toggleExpandedInView() switches
 * between them. Both methods go through setIsExpandedView(), which decides what is hidden, so new
 * data keeps the open or closed state.
 */
#include "UI/StaySummary/Loyalty/RZResvanaProcessLumaroBenefitsCell.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Loyalty/Benefits/RZLumaroBenefitsView.h"
#include "UI/Loyalty/RZLumaroTubeIcon.h"
#include "UI/StaySummary/Loyalty/LumaroSavings.h"
#include "UI/StaySummary/SummaryLabel.h"

RZResvanaProcessLumaroBenefitsCell::RZResvanaProcessLumaroBenefitsCell(double padding)
    : savingsLabel_(styledLabel(resvanaBodySmallerLight(), resvanaNavyBlueColor(), 3)),
      infoIcon_(labelWithCustomFont(resvanaFontWithSize(22), "ricon-info", resvanaBrightBlueColor()))
{
    // Under the price bar, the border appears with the first tap.
    const bool followsPriceBar = trackVariant("bp_price_bar_phone") != 0;
    borderTop_->setBackgroundColor(followsPriceBar ? QColor(200, 194, 204) : QColor(224, 224, 224));
    borderTop_->setAlpha(followsPriceBar ? 0 : 1);

    badgeView_->setIsAccessibilityElement(true);
    setAccessibilityText(*badgeView_, "hotel_lumaro_benefits_head");
    const auto summary = columnOf({badgeView_, savingsLabel_}, 8, UIStackViewAlignment::Leading);
    const std::shared_ptr<UIView> &content = contentView();
    addFillingSubview(*content, columnOf({summary, legendView_}), {10, padding, 10, padding});
    addConstrainedSubviews(*content, {borderTop_, infoIcon_});
    activate({
        borderTop_->top() == content->top(),
        borderTop_->leading() == content->leading() + 15,
        borderTop_->trailing() == content->trailing(),
        borderTop_->height() == (followsPriceBar ? 0.5 : 1),
        infoIcon_->top() == content->top() + 10,
        infoIcon_->trailing() == content->trailing() - 15,
    });
    // Cuts off what reaches past the cell's bounds while its height changes between the two
    // states.
    setClipsToBounds(true);
}

void RZResvanaProcessLumaroBenefitsCell::setLegendBackgroundVisible(bool isVisible)
{
    legendView_->setBackgroundVisible(isVisible);
}

void RZResvanaProcessLumaroBenefitsCell::setHotel(const Hotel &hotel, double lumaroSavingsAmount)
{
    constexpr double badgeHeight = 23;
    const QString savings = lumaroSavingsText(hotel, lumaroSavingsAmount);
    const bool showsDiscount = !savings.isEmpty();
    savingsLabel_->setText(savings);
    badgeView_->setImage(expandedFreebiesIconForHotel(hotel, showsDiscount, badgeHeight));
    // The pin position is worked out from the badge's image, so the image must be set first.
    legendView_->setPinPositionX(lumaroPlateOffset(badgeView_->image()));
    legendView_->setHotel(hotel, showsDiscount);
    // Repeated with the current state because the savings text may have become empty or filled,
    // which decides whether its label shows.
    setIsExpandedView(isExpandedView_);
}

void RZResvanaProcessLumaroBenefitsCell::toggleExpandedInView(UITableView &table)
{
    borderTop_->setAlpha(1);
    // The state changes between beginUpdates() and endUpdates(), so that the table works out the
    // row's height again and animates the change.
    table.beginUpdates();
    setIsExpandedView(!isExpandedView_);
    table.endUpdates();
}

void RZResvanaProcessLumaroBenefitsCell::setIsExpandedView(bool isExpanded)
{
    isExpandedView_ = isExpanded;
    // Without savings the label stays hidden in the closed state too, so it takes no room under
    // the badge.
    savingsLabel_->setHidden(isExpanded || savingsLabel_->text().isEmpty());
    infoIcon_->setHidden(isExpanded);
    legendView_->setHidden(!isExpanded);
}
