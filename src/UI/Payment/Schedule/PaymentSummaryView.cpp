/*
 * Lays out a clock icon beside a column with the title, the schedule and the note. The texts come
 * from PaymentScheduleTexts, either through setDirectPaymentDetails() or from a binding to the two
 * labels.
 */
#include "UI/Payment/Schedule/PaymentSummaryView.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Schedule/PaymentScheduleTexts.h"

PaymentSummaryView::PaymentSummaryView()
    : scheduleLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0)),
      notifyLabel_(styledLabel(resvanaSubtitleLight(), resvanaGrayColor(), 0))
{
    const auto clockIcon = labelWithCustomFont(resvanaFontWithSize(24), "ricon-clock", resvanaGrayColor02());
    const auto title =
        styledLabel("ios_bp_pay_schedule_apex_bs2"_tag, resvanaSubtitleMedium(), resvanaNavyBlueColor(), 0);
    const auto texts = columnOf({title, scheduleLabel_, notifyLabel_}, 6);
    addFillingSubview(*this, rowOf({clockIcon, texts}, 15, UIStackViewAlignment::Top), {12, 15, 12, 15});
    // With a fixed icon width the texts start 15 + 28 + 15 = 58 points from the edge.
    activate({clockIcon->width() == 28});
}

void PaymentSummaryView::setDirectPaymentDetails(const RZDirectPaymentDetails &details)
{
    scheduleLabel_->setAttributedText(formattedSchedules(details));
    // The note can be empty, unlike the fixed title.
    showOrHide(*notifyLabel_, payScheduleNotification(details));
}
