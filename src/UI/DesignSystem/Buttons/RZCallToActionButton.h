#pragma once

#include "UI/DesignSystem/Buttons/RZButton.h"

// A screen's primary action.
class RZCallToActionButton : public RZButton
{
public:
    RZCallToActionButton();
};
