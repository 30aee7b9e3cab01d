/*
 * Shows one instalment as a row with the date text on one side and the price on the other. The
 * constructor sets up the layout, and configureForSchedule() fills in the texts and fonts for an
 * entry.
 */
#include "UI/Payment/Schedule/RZPaymentDetailsCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/TableViewAdditions.h"

RZPaymentDetailsCell::RZPaymentDetailsCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      paymentDateLabel_(styledLabel(resvanaBodyMedium(), resvanaNavyBlueColor(), 0)),
      priceLabel_(styledLabel(resvanaBodyMedium(), resvanaNavyBlueColor()))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // The price keeps its full width, so a long date text has to give way.
    keepNaturalWidth(*priceLabel_);
    addFillingSubview(*contentView(), rowOf({paymentDateLabel_, priceLabel_}, 10, UIStackViewAlignment::Center),
                      {10, 15, 10, 15});
}

void RZPaymentDetailsCell::configureForSchedule(const RZDirectPaymentSchedule &entry,
                                                const RZDirectPaymentScheduleFormatter &formatter)
{
    paymentDateLabel_->setText(formatter.youWillPayOnSomeDateStringForSchedule(entry));
    priceLabel_->setText(formatter.priceStringForSchedule(entry));
    // An entry with a zero price gets the regular weight. Both cases set the font, since a reused
    // cell may still have that of another entry.
    const UIFont font = entry.isZeroPrice() ? resvanaBody() : resvanaBodyMedium();
    paymentDateLabel_->setFont(font);
    priceLabel_->setFont(font);
    if (isPaymentScheduleClear())
        hideSeparator(*this);
}
