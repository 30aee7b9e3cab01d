#pragma once

#include "UI/DesignSystem/Buttons/RZButton.h"

// The one thing that a screen wants its reader to do.
class RZCallToActionButton : public RZButton
{
public:
    RZCallToActionButton();
};
