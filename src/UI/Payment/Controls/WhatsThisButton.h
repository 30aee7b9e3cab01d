#pragma once

#include "Platform/Controls/UIButton.h"

// The tablet's help button next to a security code.
class WhatsThisButton : public UIButton
{
public:
    WhatsThisButton();

    QSizeF intrinsicContentSize() const override;
};
