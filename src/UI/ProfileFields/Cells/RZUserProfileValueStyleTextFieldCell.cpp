#include "UI/ProfileFields/Cells/RZUserProfileValueStyleTextFieldCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ProfileFields/Cells/RZTextFieldWithFilteringResponder.h"

RZUserProfileValueStyleTextFieldCell::RZUserProfileValueStyleTextFieldCell(const QString &reuseIdentifier)
    : RZUserProfileTextFieldCell(UITableViewCellStyle::Value1, reuseIdentifier),
      textField_(std::make_shared<RZTextFieldWithFilteringResponder>())
{
    textLabel()->setFont(resvanaSubtitle());
    textField_->setFont(resvanaSubtitle());
    addConstrainedSubviews(*contentView(), {textField_});
    activate({
        textField_->centerY() == contentView()->centerY(),
        textField_->trailing() == contentView()->trailing() - 10,
    });
}

QString RZUserProfileValueStyleTextFieldCell::title() const
{
    return textField_->accessibilityLabel();
}

void RZUserProfileValueStyleTextFieldCell::setTitle(const QString &title)
{
    textLabel()->setText(title);
    textField_->setAccessibilityLabel(title);
}

UITextField &RZUserProfileValueStyleTextFieldCell::textField() const
{
    return *textField_;
}

void RZUserProfileValueStyleTextFieldCell::showPalette(const RZUserProfilePalette &palette)
{
    RZUserProfileTextFieldCell::showPalette(palette);
    textLabel()->setTextColor(palette.cellTitleColor);
    textField_->setTextColor(palette.fieldTextColor);
}
