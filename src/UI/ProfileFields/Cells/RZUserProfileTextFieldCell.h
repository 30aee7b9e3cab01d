#pragma once

#include "Platform/TextInput/UITextField.h"
#include "UI/ProfileFields/Cells/RZUserProfileFieldCell.h"

// A row with a text field. Touches go to the row, which decides when the field is edited.
class RZUserProfileTextFieldCell : public RZUserProfileFieldCell
{
public:
    using RZUserProfileFieldCell::RZUserProfileFieldCell;

    virtual QString title() const = 0;
    virtual void setTitle(const QString &title) = 0;
    // It also implements RZFilteringResponder.
    virtual UITextField &textField() const = 0;

protected:
    bool isElementByDefault() const override { return false; }
    QString defaultAccessibilityLabel() const override { return {}; }
};
