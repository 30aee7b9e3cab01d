#pragma once

#include "UI/DesignSystem/Buttons/RZButton.h"

class RZOutlineButton : public RZButton
{
public:
    RZOutlineButton();
};
