/*
 * Sets up the look and the number pad of a card field, and tells its owner when a backspace leaves
 * it empty.
 */
#include "UI/Payment/Methods/RUICreditCardTextField.h"

#include "UI/DesignSystem/ResvanaColors.h"

RUICreditCardTextField::RUICreditCardTextField(const QString &name, const QString &placeholder, int maximumLength)
    : maximumLength_(maximumLength)
{
    setAccessibilityLabel(name);
    setFont(UIFont::systemFont(15, UIFontWeight::Medium));
    setTextColor(resvanaGrayColor01());
    setKeyboardType(UIKeyboardType::NumberPad);
    UITextField::setAttributedPlaceholder({placeholder, {.color = colorWithHexColor(0xffffff, 0.8f)}});
}

void RUICreditCardTextField::deleteBackward()
{
    // The base class deletes first, so text() below is what remains.
    UITextField::deleteBackward();
    if (text().isEmpty() && didDeleteToEmpty)
        didDeleteToEmpty();
}
