#pragma once

#include "Platform/Views/UIView.h"

// The title and explanation above the arrival time. Sizes itself.
class RKCheckinSectionHeaderView : public UIView
{
public:
    RKCheckinSectionHeaderView();
};
