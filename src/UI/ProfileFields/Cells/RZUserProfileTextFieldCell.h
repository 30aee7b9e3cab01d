#pragma once

#include "Platform/TextInput/FocusOrder.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/ProfileFields/Cells/RZUserProfileFieldCell.h"

// A row with a text field. Touches go to the row, which decides when the field is edited.
class RZUserProfileTextFieldCell : public RZUserProfileFieldCell, public FocusOrder
{
public:
    using RZUserProfileFieldCell::RZUserProfileFieldCell;

    virtual QString title() const = 0;
    virtual void setTitle(const QString &title) = 0;
    // It also implements RZFilteringResponder.
    virtual UITextField &textField() const = 0;

    // Where Tab leads from the text field.
    void setFocusOrder(Weak<FocusOrder> order) { focusOrder_ = std::move(order); }
    bool moveFocus(Direction direction) override { return focusOrder_ && focusOrder_->moveFocus(direction); }

protected:
    bool isElementByDefault() const override { return false; }
    QString defaultAccessibilityLabel() const override { return {}; }

private:
    Weak<FocusOrder> focusOrder_;
};
