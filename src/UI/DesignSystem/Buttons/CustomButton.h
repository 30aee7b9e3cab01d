#pragma once

#include "Platform/Controls/UIButton.h"

// Shrinks its title to fit, down to a minimum readable size.
class CustomButton : public UIButton
{
public:
    explicit CustomButton(const QRectF &frame = {});
};
