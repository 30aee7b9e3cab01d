#pragma once

#include "UI/DesignSystem/Buttons/RZButton.h"

enum class RZStepperButtonType { Minus, Plus };

// One step less or more.
class RZStepperButton : public RZButton
{
public:
    explicit RZStepperButton(RZStepperButtonType type);

    QSizeF intrinsicContentSize() const override { return image().size(); }
};
