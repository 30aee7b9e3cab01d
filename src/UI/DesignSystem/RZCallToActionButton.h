#pragma once

#include "UI/DesignSystem/RZButton.h"

// The one thing that a screen wants its reader to do.
class RZCallToActionButton : public RZButton
{
public:
    RZCallToActionButton();
};
