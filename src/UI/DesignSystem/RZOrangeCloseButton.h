/*
 * Adds a default constructor to RZButton and no state of its own.
 */
#pragma once

#include "UI/DesignSystem/RZButton.h"

class RZOrangeCloseButton : public RZButton
{
public:
    RZOrangeCloseButton();
};
