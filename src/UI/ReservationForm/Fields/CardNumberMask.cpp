/*
 * Builds the text an edit would give, has it masked, then writes text and cursor back and
 * announces the change; when masking gives no result, the field stays untouched.
 */
#include "UI/ReservationForm/Fields/CardNumberMask.h"

#include "Core/Reserving/Fields/CardInput.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/UITextField.h"

void changeMaskedCardNumber(UITextField &field, const TextRange &range, const QString &replacement)
{
    const QString typed = QString(field.text()).replace(range.start, range.length, replacement);
    // The cursor goes behind the inserted text: "5" typed at position 4 gives 5.
    const auto masked = maskedCardNumber({typed, range.start + replacement.size()});
    if (!masked)
        return;
    field.setText(masked->text);
    field.setSelectedRange({masked->cursor, 0});
    field.sendActions(EditingChanged);
    NotificationCenter::post(UITextFieldTextDidChangeNotification, &field);
}
