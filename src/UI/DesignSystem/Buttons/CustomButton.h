#pragma once

#include "Platform/Controls/UIButton.h"

// Its title shrinks to fit, down to a size that can still be read.
class CustomButton : public UIButton
{
public:
    explicit CustomButton(const QRectF &frame = {});
};
