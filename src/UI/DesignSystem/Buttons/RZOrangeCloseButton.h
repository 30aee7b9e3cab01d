/*
 * A close button that needs no setup after construction.
 */
#pragma once

#include "UI/DesignSystem/Buttons/RZButton.h"

class RZOrangeCloseButton : public RZButton
{
public:
    RZOrangeCloseButton();
};
