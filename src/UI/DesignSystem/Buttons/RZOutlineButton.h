#pragma once

#include "UI/DesignSystem/Buttons/RZButton.h"

// Shown only in the catalogue.
class RZOutlineButton : public RZButton
{
public:
    RZOutlineButton();
};
