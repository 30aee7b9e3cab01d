/*
 * Builds a table row whose three labels are created once and then refilled by
 * configureForSchedule, so a reused row keeps its layout while its texts change. The kind of
 * device picks the layout at construction: three columns side by side on a tablet, otherwise the
 * share above the date with the price beside them. The wording comes from the formatter that is
 * passed in.
 */
#include "UI/Payment/Schedule/RZPaymentScheduleSequenceCell.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZPaymentScheduleSequenceCell::RZPaymentScheduleSequenceCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier),
      sequenceAndPercentageLabel_(styledLabel(resvanaSubtitleMedium(), resvanaNavyBlueColor(), 0)),
      dueDateLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0)),
      priceLabel_(styledLabel(resvanaSubtitleMedium(), resvanaNavyBlueColor()))
{
    constexpr auto centered = UIStackViewAlignment::Center;
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    priceLabel_->setTextAlignment(trailingAlignment(*this));
    // The price refuses to be squeezed below its text, so a lack of width falls on the other
    // labels.
    priceLabel_->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    if (Device::isTablet()) {
        dueDateLabel_->setTextAlignment(TextAlignment::Center);
        const auto row = rowOf({sequenceAndPercentageLabel_, dueDateLabel_, priceLabel_}, 10, centered);
        // Equal widths keep the columns in line from one row to the next, however long the texts
        // are.
        row->setDistribution(UIStackViewDistribution::FillEqually);
        addFillingSubview(*contentView(), row, {12, 15, 12, 15});
    } else {
        // The price stays as wide as its text, and the column of texts takes the rest of the row.
        priceLabel_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
        const auto texts = columnOf({sequenceAndPercentageLabel_, dueDateLabel_}, 4);
        addFillingSubview(*contentView(), rowOf({texts, priceLabel_}, 10, centered), {6, 15, 6, 15});
    }
    // A minimum, not a fixed height: longer texts can still make the row taller.
    activate({contentView()->height() >= 44});
}

void RZPaymentScheduleSequenceCell::configureForSchedule(const RZDirectPaymentSchedule &entry,
                                                         const RZDirectPaymentScheduleFormatter &formatter)
{
    sequenceAndPercentageLabel_->setText(formatter.sequenceStringForSchedule(entry));
    dueDateLabel_->setText(formatter.dueStringForSchedule(entry));
    priceLabel_->setText(formatter.priceStringForSchedule(entry));
}
