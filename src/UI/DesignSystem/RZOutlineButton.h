/*
 * Adds a default constructor to RZButton and no overrides of its own.
 */
#pragma once

#include "UI/DesignSystem/RZButton.h"

class RZOutlineButton : public RZButton
{
public:
    RZOutlineButton();
};
