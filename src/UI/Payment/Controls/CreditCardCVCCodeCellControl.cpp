/*
 * Runs a row where the user types a card's security code, with a label, a number field and a help
 * button. The constructor wires the parts to callbacks that the owner may leave unset, then sets
 * up the field and the constraints. The control is the field's delegate, so each edit is checked
 * against the digit limit before it takes effect. Touch handling and row colours come from
 * CardRowControl, whose hitTest blocks the field and the button until touches are accepted.
 */
#include "UI/Payment/Controls/CreditCardCVCCodeCellControl.h"

#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Controls/UIToolbar.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TrailingAlignment.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Payment/Controls/WhatsThisButton.h"

// The phone button shows only an icon, so it gets an accessibility text.
static std::shared_ptr<UIButton> makeCVCHelpButton()
{
    if (Device::isTablet())
        return std::make_shared<WhatsThisButton>();
    auto button = std::make_shared<UIButton>(UIButtonType::DetailDisclosure);
    button->setTintColor(resvanaGrayColor01());
    setAccessibilityText(*button, "whats_cvc");
    return button;
}

static std::shared_ptr<UIToolbar> doneToolbar(const std::function<void()> &done)
{
    auto toolbar = std::make_shared<UIToolbar>();
    // The flexible space takes the free width and pushes the done button to the trailing end.
    toolbar->setItems({std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::FlexibleSpace), doneBarButton(done)});
    toolbar->sizeToFit();
    return toolbar;
}

CreditCardCVCCodeCellControl::CreditCardCVCCodeCellControl()
    : label_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)), whatsThisButton_(makeCVCHelpButton()),
      textField_(std::make_shared<UITextField>())
{
    showTranslation(*label_, "cvc_code");
    label_->setIsAccessibilityElement(false); // the field has the same name
    whatsThisButton_->onTap([this] {
        if (whatsThisTappedBlock)
            whatsThisTappedBlock(*whatsThisButton_);
    });
    // Makes the whole row a target for the field, including its label and empty space.
    onTap([this] { makeCVCTextFieldBecomeFirstResponder(); });
    setUpTextField();
    // Three is the default until the owner sets another number for the card.
    setNumberOfCVCDigits(3);
    arrangeParts();
}

void CreditCardCVCCodeCellControl::setUpTextField()
{
    textField_->setDelegate(this);
    textField_->setFont(resvanaBody());
    textField_->setTextColor(resvanaNavyBlueColor());
    textField_->setPlaceholder("CVC"); // the whole name stands beside it
    setAccessibilityText(*textField_, "cvc_code");
    // The number pad has no key that closes it.
    textField_->setKeyboardType(UIKeyboardType::NumberPad);
    // The owner can replace this toolbar through the same setter, but then has to offer another
    // way to close the keyboard.
    setTextFieldInputAccessoryView(doneToolbar(guarded(this, [this] { endEditing(true); })));
    if (Device::isTablet())
        textField_->setTextAlignment(trailingAlignment(*this));
    textField_->on(EditingChanged, [this] {
        if (CVCChangedByUserBlock)
            CVCChangedByUserBlock();
    });
}

// The order is label, field, button on a phone, and label, button, field on a tablet.
void CreditCardCVCCodeCellControl::arrangeParts()
{
    constexpr auto horizontal = UILayoutConstraintAxis::Horizontal;
    // Only the label passes a space, so a label that wraps onto more lines is what makes the row
    // taller.
    addCenteredPart(label_, leastSpace);
    addCenteredPart(textField_);
    addCenteredPart(whatsThisButton_);
    label_->setContentHuggingPriority(UILayoutPriorityDefaultHigh, horizontal);
    whatsThisButton_->setContentHuggingPriority(UILayoutPriorityRequired, horizontal);
    whatsThisButton_->setContentCompressionResistancePriority(UILayoutPriorityRequired, horizontal);
    // When room is short, the field gives way before the button does, but the required width below
    // stops it at 44.
    textField_->setContentCompressionResistancePriority(UILayoutPriorityDefaultLow, horizontal);
    activate({label_->leading() == leading() + margin, textField_->width() >= 44});
    if (Device::isTablet()) {
        // Centring the button is only a preference. A long label pushes it towards the trailing
        // side, because the gap of at least 8 is required.
        activate({whatsThisButton_->leading() >= label_->trailing() + 8,
                  (whatsThisButton_->centerX() == centerX()).withPriority(UILayoutPriorityDefaultLow + 1),
                  textField_->leading() == whatsThisButton_->trailing() + 8,
                  textField_->trailing() == trailing() - margin});
    } else {
        activate({textField_->leading() == label_->trailing() + 20,
                  whatsThisButton_->leading() == textField_->trailing() + 8,
                  whatsThisButton_->trailing() == trailing() - margin});
    }
}

void CreditCardCVCCodeCellControl::setNumberOfCVCDigits(int digits)
{
    // Applies to later edits; text already in the field is left as it is.
    numberOfCVCDigits_ = digits;
}

void CreditCardCVCCodeCellControl::setCVCCodeLabelTextAttributes(const TextAttributes &attributes)
{
    // Not as an attributed text, which would lose them with the next language.
    label_->setFont(attributes.font.value_or(label_->font()));
    // An attribute that is not given keeps its current value.
    label_->setTextColor(attributes.color.value_or(label_->textColor()));
}

void CreditCardCVCCodeCellControl::setTextFieldInputAccessoryView(std::shared_ptr<UIView> view)
{
    textField_->setInputAccessoryView(std::move(view));
}

bool CreditCardCVCCodeCellControl::textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                                          const QString &replacement)
{
    // Deletions pass without a length check, so a text that exceeds a lowered limit can still be
    // shortened.
    if (replacement.isEmpty())
        return true;
    // The replaced range is subtracted first. With a limit of 3 and "12" in the field, replacing
    // one digit by "34" gives 2 - 1 + 2 = 3 and passes, while "345" gives 4 and is refused.
    const qsizetype newLength = field.text().size() - range.length + replacement.size();
    // A pasted text with one other character is refused as a whole, not filtered.
    return stringByRemovingNonDigits(replacement) == replacement && newLength <= numberOfCVCDigits_;
}

bool CreditCardCVCCodeCellControl::textFieldShouldReturn(UITextField &field)
{
    field.resignFirstResponder();
    return true;
}

void CreditCardCVCCodeCellControl::stateChanged()
{
    CardRowControl::stateChanged();
    // The button is a control with its own state, so it has to be told to follow the row.
    whatsThisButton_->setHighlighted(isHighlighted());
    whatsThisButton_->setSelected(isSelected());
}
