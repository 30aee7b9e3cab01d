/*
 * Shows a reservation's total with two notes that come and go. The wording of the currency note is
 * the same for every stay, so the constructor sets it; reloadData() sets what depends on the stay
 * and asks for a new layout, in which arrange() stacks the labels against the far edge.
 */
#include "iPadUI/Reserving/Overview/RZResvanaOverviewTotalPriceView.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZResvanaOverviewTotalPriceView::RZResvanaOverviewTotalPriceView()
    : totalPriceLabel_(styledLabel(resvanaBoldParagraph(), resvanaOrangeColor(), 0)),
      localCurrencyLabel_(styledLabel(resvanaBodySmallerLight(), resvanaNavyBlueColor(), 0)),
      taxWarningLabel_(styledLabel(resvanaBodySmallerLight(), resvanaNavyBlueColor(), 0))
{
    showTranslation(*localCurrencyLabel_, "currency_payment");
    addSubviews({totalPriceLabel_, localCurrencyLabel_, taxWarningLabel_});
}

void RZResvanaOverviewTotalPriceView::reloadData(const Resvana &stay)
{
    const QString total = totalPriceString(stay);
    totalPriceLabel_->setText(total);
    // The note is about paying in the property's currency, which tells the user nothing new if it
    // is their own.
    localCurrencyLabel_->setHidden(isHotelAndUserCurrencyEqual(stay));
    showOrHide(*taxWarningLabel_, stay.hotel()->priceWarning);
    EventLog::skrell("resvana_process_total_price_text", {{"text1", total}});
    setNeedsLayout();
}

QSizeF RZResvanaOverviewTotalPriceView::arrange(const FrameLayout &layout) const
{
    double bottom = 0;
    for (const auto &label : {totalPriceLabel_, localCurrencyLabel_, taxWarningLabel_}) {
        // The indent is the width that the text leaves free: a text of 150 in a width of 400
        // starts at 250 and so ends at the edge.
        const double indent = layout.width() - FrameLayout::fittingSize(*label, layout.width()).width();
        bottom = layout.stack(*label, bottom, 4, indent);
    }
    return {layout.width(), bottom};
}
