/*
 * Stacks a title over a text inside the page's row insets. Both texts are fixed at construction
 * and trimmed for display, and an empty one has its label hidden.
 */
#include "UI/RoomInfo/Cells/RoomInfoTextCell.h"

#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

RoomInfoTextCell::RoomInfoTextCell(const QString &title, const QString &subtitle)
    : titleLabel_(styledLabel(resvanaHeader2(), resvanaNavyBlueColor(), 0)),
      subtitleLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    titleLabel_->setText(title.trimmed());
    // A hidden view gives up its place in a stack, so a cell without a title starts directly with
    // the text, with no gap above it.
    titleLabel_->setHidden(title.isEmpty());
    subtitleLabel_->setText(subtitle.trimmed());
    subtitleLabel_->setHidden(subtitle.isEmpty());
    addFillingSubview(*contentView(), columnOf({titleLabel_, subtitleLabel_}, 4), pageRowInsets);
}
