/*
 * Gives a rounded button a black background, set once at construction.
 */
#pragma once

#include "UI/DesignSystem/RZRoundedButton.h"

class RZBlackButton : public RZRoundedButton
{
public:
    RZBlackButton() { setBackgroundColor(Qt::black); }
};
