#pragma once

#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/StaySummary/Loyalty/LumaroMessageView.h"

// The savings line across the tablet's overview.
class RZResvanaOverviewLumaroView : public LumaroMessageView
{
public:
    RZResvanaOverviewLumaroView() : LumaroMessageView(resvanaBodyBold(), {8, 20, 10, 20}, 20) {}
};
