/*
 * Builds the data of an event from a guide and the network at the time of the call; without a
 * resvana, "bn" is still there, with an empty text.
 */
#include "Core/Guides/Goals/GuideEvents.h"

#include "Core/Guides/Content/CityGuide.h"
#include "Core/Support/ApplicationServices.h"

QString currentNetworkType()
{
    switch (ApplicationServices::shared().networkType()) {
    case NetworkType::WiFi: return "wifi";
    case NetworkType::Cellular: return "cellular";
    case NetworkType::None: return "no_data";
    }
    Q_UNREACHABLE();
}

QVariantMap guideEventData(const CityGuide &guide)
{
    return {{"bn", guide.resvana ? guide.resvana->resvanaID : QString("")},
            {"ufi", guide.city.cityUFI},
            {"network", currentNetworkType()}};
}
