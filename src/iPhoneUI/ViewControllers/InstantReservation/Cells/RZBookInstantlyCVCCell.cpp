/*
 * Lays out a title, a number field and an info button in one row, and passes what happens in them
 * to a weakly held delegate. The delegate hears when editing begins, decides on each edit and
 * handles taps on the info button. Without a delegate the field still works and accepts every
 * edit.
 */
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCVCCell.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZBookInstantlyCVCCell::RZBookInstantlyCVCCell()
{
    setIsAccessibilityElement(false); // its field and its button are
    const auto title = styledLabel("cvc_code"_tag, resvanaBody(), resvanaNavyBlueColor());
    title->setIsAccessibilityElement(false); // the field has the same name
    // The title and the button keep their natural widths, which leaves the rest of the row to the
    // field.
    keepNaturalWidth(*title);
    setUpTextField();
    const auto row = rowOf({title, textField_, makeInfoButton()}, 8, UIStackViewAlignment::Center);
    addFillingSubview(*contentView(), row, {margin, margin, margin, margin});
}

void RZBookInstantlyCVCCell::setUpTextField()
{
    // The number pad has no return key, so the toolbar's Done button is the way to dismiss it.
    const auto toolbar = std::make_shared<KeyboardAccessoryToolbar>(QRectF(0, 0, 0, 44));
    toolbar->setTintColor(resvanaBrightBlueColor());
    toolbar->setPreviousEnabled(false);
    toolbar->setNextEnabled(false);
    toolbar->setToolBarDelegate(this);
    textField_->setInputAccessoryView(toolbar);
    textField_->setDelegate(this);
    textField_->setPlaceholder("CVC");
    setAccessibilityText(*textField_, "cvc_code");
    textField_->setTextColor(resvanaNavyBlueColor());
    textField_->setKeyboardType(UIKeyboardType::NumberPad);
}

std::shared_ptr<UIView> RZBookInstantlyCVCCell::makeInfoButton()
{
    auto button = std::make_shared<UIButton>(UIButtonType::DetailDisclosure);
    button->setTintColor(resvanaBrightBlueColor());
    setAccessibilityText(*button, "whats_cvc");
    // The delegate is looked up at the time of the tap, so it can be set or replaced after
    // construction.
    button->onTap([this] {
        if (delegate_)
            delegate_->bookInstantlyCVCCellDidTapInfoButton();
    });
    keepNaturalWidth(*button);
    return button;
}

void RZBookInstantlyCVCCell::textFieldDidBeginEditing(UITextField &)
{
    if (delegate_)
        delegate_->bookInstantlyCVCCellDidBeginEditing();
}

bool RZBookInstantlyCVCCell::textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                                    const QString &replacement)
{
    // Works on a copy, as the field itself changes only if the answer is true. With "12" in the
    // field, typing 3 at the end replaces 0 characters at position 2, and the delegate is asked
    // about "123".
    const QString text = QString(field.text()).replace(range.start, range.length, replacement);
    return !delegate_ || delegate_->bookInstantlyCVCCellShouldUpdateTextfieldWithText(text);
}
