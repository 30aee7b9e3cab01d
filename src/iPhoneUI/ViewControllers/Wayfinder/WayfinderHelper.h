#pragma once

#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Presentation/Alerts/RKActionSheet.h"

struct WayfinderHelper
{
    // A sheet to choose a map of the property. Null if there is only the online one, which is then chosen at once.
    static std::shared_ptr<RKActionSheet>
    actionSheetForResvana(const std::shared_ptr<RZCompletedResvana> &resvana,
                          const std::function<void(WayfinderActionSheetResult)> &chosen);
};
