#pragma once

#include "Platform/TextInput/UITextField.h"
#include "Platform/TextInput/UITextFieldDelegate.h"
#include "UI/Payment/Controls/CardRowControl.h"

// A row in which a card's security code is typed, with a help button.
class CreditCardCVCCodeCellControl : public CardRowControl, public UITextFieldDelegate
{
public:
    CreditCardCVCCodeCellControl();

    QString CVCCode() const { return textField_->text(); }
    void setCVCCode(const QString &code) { textField_->setText(code); }
    void setNumberOfCVCDigits(int digits);
    void setCVCCodeLabelTextAttributes(const TextAttributes &attributes);
    void setTextFieldInputAccessoryView(std::shared_ptr<UIView> view);
    bool makeCVCTextFieldBecomeFirstResponder() { return textField_->becomeFirstResponder(); }

    // Receives the button, as an anchor for a popover.
    std::function<void(UIView &)> whatsThisTappedBlock;
    std::function<void()> CVCChangedByUserBlock;

    bool textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                const QString &replacement) override;
    bool textFieldShouldReturn(UITextField &field) override;

protected:
    void stateChanged() override;
    bool isElementByDefault() const override { return false; }

private:
    void setUpTextField();
    void arrangeParts();

    const std::shared_ptr<UILabel> label_;
    const std::shared_ptr<UIButton> whatsThisButton_;
    const std::shared_ptr<UITextField> textField_;
    int numberOfCVCDigits_ = 0;
};
