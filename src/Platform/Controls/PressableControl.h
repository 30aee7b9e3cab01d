#pragma once

#include "Platform/Controls/UIControl.h"

// Base class for controls that behave like a button but draw themselves.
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
