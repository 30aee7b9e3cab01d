#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/TextInput/FocusOrder.h"
#include "Platform/TextInput/UITextFieldDelegate.h"
#include "UI/Payment/Methods/RUICreditCardTextField.h"

// A form shaped like a card. The focus moves on when a field is full, and back when it is emptied.
class RUICreditCardInputView : public UIView, public UITextFieldDelegate, public FocusOrder
{
public:
    static constexpr QSizeF size{256, 162};

    RUICreditCardInputView();

    std::shared_ptr<CreditCard> enteredCard() const;
    // What keeps the card from being charged; empty if it is complete. See incompleteCardError().
    Error problem() const;

    bool textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                const QString &replacement) override;
    UIView *hitTest(const QPointF &point, const UIEvent *event) override;
    bool moveFocus(Direction direction) override;

protected:
    void didMoveToWindow() override;

private:
    using Field = std::shared_ptr<RUICreditCardTextField>;

    Field addField(const QString &name, const QString &placeholder, int maximumLength);
    void fieldDidChange(RUICreditCardTextField &field);
    void showNetwork();
    // Null at both ends.
    RUICreditCardTextField *neighbour(const UITextField &field, int step) const;

    std::vector<Field> fields_; // in the order of typing
    Field expirationDate_, holderName_, codeOnBack_, codeOnFront_;
    RUICreditCardTextField *reached_ = nullptr; // after the field before it was filled
    const std::shared_ptr<UIImageView> logoView_ = std::make_shared<UIImageView>();
};
