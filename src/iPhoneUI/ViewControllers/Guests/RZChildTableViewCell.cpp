/*
 * Places a title at the leading edge and an age at the trailing edge of a table row, both centred
 * vertically and free to wrap onto more lines.
 */
#include "iPhoneUI/ViewControllers/Guests/RZChildTableViewCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZChildTableViewCell::RZChildTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : RZTableViewCell(style, reuseIdentifier), titleLabel_(std::make_shared<UILabel>()),
      ageLabel_(std::make_shared<UILabel>())
{
    installDisclosureIndicator();
    titleLabel_->setTextColor(resvanaNavyBlueColor());
    ageLabel_->setTextColor(resvanaBrightBlueColor01());
    constexpr double margin = 16, marginAbove = 12;
    for (const auto &label : {titleLabel_, ageLabel_}) {
        label->setFont(resvanaSubtitle());
        label->setNumberOfLines(0);
        addConstrainedSubviews(*contentView(), {label});
        // A label that is centred and at least 12 from the top is also at least 12 from the
        // bottom, so a label 40 high needs a row of at least 64.
        activate({
            label->centerY() == contentView()->centerY(),
            label->top() >= contentView()->top() + marginAbove,
        });
    }
    // The title keeps its full width; when space is short, the age has to give way and wrap.
    titleLabel_->setContentCompressionResistancePriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    activate({
        titleLabel_->leading() == contentView()->leading() + margin,
        ageLabel_->leading() >= titleLabel_->trailing() + margin,
        ageLabel_->trailing() == contentView()->trailing(),
    });
}
