#pragma once

#include "Platform/Controls/UIControl.h"

// Pressed like a button, whatever it looks like.
class PressableControl : public UIControl
{
public:
    using UIControl::UIControl;

protected:
    unsigned defaultAccessibilityTraits() const override
    {
        return UIControl::defaultAccessibilityTraits() | TraitButton;
    }
};
