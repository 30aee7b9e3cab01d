/*
 * A rounded button that starts out with a black background.
 */
#pragma once

#include "UI/DesignSystem/Buttons/RZRoundedButton.h"

class RZBlackButton : public RZRoundedButton
{
public:
    RZBlackButton() { setBackgroundColor(Qt::black); }
};
