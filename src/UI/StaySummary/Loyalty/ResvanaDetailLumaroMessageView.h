#pragma once

#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/StaySummary/Loyalty/LumaroMessageView.h"

// A rounded box with a message for members. Shown only in the catalogue.
class ResvanaDetailLumaroMessageView : public LumaroMessageView
{
public:
    ResvanaDetailLumaroMessageView() : LumaroMessageView(resvanaBoldSystemFourteen(), {10, 10, 10, 10}, 10)
    {
        layer()->setCornerRadius(5);
    }
};
