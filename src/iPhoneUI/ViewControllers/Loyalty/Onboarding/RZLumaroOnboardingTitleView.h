#pragma once

#include "Platform/Views/UIView.h"

// The programme's mark above its slogan, sized for the screen.
class RZLumaroOnboardingTitleView : public UIView
{
public:
    RZLumaroOnboardingTitleView();
};
