/*
 * Stacks a text and an optional detail 4 points apart in a table cell and lets their height plus
 * the insets set the cell's height.
 */
#include "iPadUI/Reserving/Editable/FormTextCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

FormTextCell::FormTextCell(const QString &text, const QString &detail)
    : label_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    label_->setText(text);
    const auto detailLabel = styledLabel(detail, resvanaBody(), resvanaNavyBlueColor(), 0);
    detailLabel->setHidden(detail.isEmpty());
    const auto texts = columnOf({label_, detailLabel}, 4);
    // The insets add 10 above and 10 below, so the 24 minimum for the texts makes a row at least
    // 44 high. That minimum is just short of required, so it can yield to a smaller estimated
    // height.
    addFillingSubview(*contentView(), texts, {10, 15, 10, 15});
    // A row may be laid out at its estimated height first.
    activate({(texts->height() >= 24).withPriority(UILayoutPriorityRequired - 1)});
}
