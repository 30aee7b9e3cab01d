/*
 * Fills a table cell with one text field, whose placeholder doubles as the row's title and its
 * accessibility label.
 */
#include "iPhoneUI/ViewControllers/Reserving/Cards/NewCard/RZTitleAndTextFieldCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZTitleAndTextFieldCell::RZTitleAndTextFieldCell(const QString &title)
    : textField_(std::make_shared<RZFloatingPlaceholderTextFieldWithAutocomplete>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    textField_->setFont(resvanaSubtitle());
    textField_->setTextColor(resvanaNavyBlueColor());
    textField_->setPlaceholder(title);
    textField_->setAutocorrectionType(UITextAutocorrectionType::No);
    // The larger margin at the top leaves room for the floating title. At the preferred height of
    // 58, the field gets 58 - 26 - 3 = 29.
    addFillingSubview(*contentView(), textField_, {26, 10, 3, 10});
}

void RZTitleAndTextFieldCell::disableTyping()
{
    // This also makes the row a single accessibility element, so the field inside is hidden to
    // keep it from being read twice.
    textField_->setUserInteractionEnabled(false);
    textField_->setAccessibilityElementsHidden(true);
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
}
