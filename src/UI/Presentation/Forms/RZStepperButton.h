#pragma once

#include "UI/DesignSystem/Buttons/RZButton.h"

enum class RZStepperButtonType { Minus, Plus };

// A stepper's minus or plus button.
class RZStepperButton : public RZButton
{
public:
    explicit RZStepperButton(RZStepperButtonType type);

    QSizeF intrinsicContentSize() const override { return image().size(); }
};
