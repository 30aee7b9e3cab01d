#pragma once

#include "Platform/TextInput/UITextField.h"
#include "UI/Presentation/Forms/RZFilteringResponder.h"

// A plain text field whose edit menu can be filtered.
class RZTextFieldWithFilteringResponder : public UITextField, public RZFilteringResponder
{
public:
    using UITextField::UITextField;

    bool canPerformAction(UIEditAction action) const override
    {
        return isAllowed(action) && UITextField::canPerformAction(action);
    }
};
