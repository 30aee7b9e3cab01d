#pragma once

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"

// Screens get the programme's mark here, so that a new one can replace it in one place.
struct RZLumaroBrandingProvider
{
    static RZDotLumaroIcon currentBranding(double height = RZDotLumaroIcon::usualHeight)
    {
        return RZDotLumaroIcon(height);
    }
    static bool easyLumaroProductAccessOnIpad()
    {
        return trackVariant(tagForDevice("easy_lumaro_productpage_access")) != 0;
    }
};
