/*
 * Builds a footer that holds one grey label; the text is set from outside through label().
 */
#include "UI/Payment/Schedule/RZPaymentScheduleSequenceFooterView.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZPaymentScheduleSequenceFooterView::RZPaymentScheduleSequenceFooterView(const QString &reuseIdentifier)
    : UITableViewHeaderFooterView(reuseIdentifier), label_(styledLabel(resvanaSubtitle(), resvanaGrayColor(), 0))
{
    const double verticalMargin = Device::isTablet() ? 9 : 6;
    addFillingSubview(*contentView(), label_, {verticalMargin, 15, verticalMargin, 15});
    // The label is pinned to all four edges, so a long note makes the footer taller, while a short
    // one still gets 44.
    activate({contentView()->height() >= 44});
}
