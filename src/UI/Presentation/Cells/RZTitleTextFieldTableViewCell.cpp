/*
 * Puts a title in front of the field of a text field cell. The base class still handles the field
 * and its events.
 */
#include "UI/Presentation/Cells/RZTitleTextFieldTableViewCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZTitleTextFieldTableViewCell::RZTitleTextFieldTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : RZTextFieldTableViewCell(style, reuseIdentifier), titleLabel_(std::make_shared<UILabel>())
{
    titleLabel_->setFont(resvanaSubtitle());
    titleLabel_->setTextColor(resvanaGrayColor());
    // Index 0 places the title before the field, which the base constructor has already added. The
    // label must be in the row before its width is tied to the row's: 300 gives 105.
    row()->insertArrangedSubview(titleLabel_, 0);
    // A fixed title width aligns the fields across rows.
    activate({titleLabel_->width() == row()->width() * 0.35});
}

void RZTitleTextFieldTableViewCell::layoutSubviews()
{
    RZTextFieldTableViewCell::layoutSubviews();
    textField()->setAccessibilityLabel(titleLabel_->text());
}
