#include "iPhoneUI/ViewControllers/Destinations/DeveloperKeywords.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/TestHotels.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZDestinationDiscoveryTracking.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Foundation/Singletons.h"

#include <map>

static void notifyOfSpecialSearchKeyword()
{
    if (!std::exchange(singleton([] { return false; }), true))
        EventLog::skrell("abnormal_exp_behaviour");
}

std::optional<qint64> testHotelNamed(const QString &text)
{
    const auto hotel =
        std::ranges::find_if(testHotels(), [&](const TestHotel &each) { return text.toLower() == each.shortName; });
    return isDevelopmentBuild && hotel != testHotels().end() ? std::optional(hotel->id) : std::nullopt;
}

static void switchExperiments(void (ABTestingSDK::*setAll)(), bool overridesWhiteList)
{
    (RZFlatExperimentsController::sharedController().etlib().*setAll)();
    recheckStableExperiments();
    RZDestinationDiscoveryTracking::setOverrideWhiteListUsers(overridesWhiteList);
}

bool runDeveloperKeyword(const QString &text)
{
    static const std::map<QString, std::function<void()>> commands{
        {"kux_em", [] { switchExperiments(&ABTestingSDK::setAllExperimentsVariantOne, true); }},
        {"vey_tod", [] { switchExperiments(&ABTestingSDK::setAllExperimentsBase, true); }},
        {"pim_wobbet", [] { switchExperiments(&ABTestingSDK::setAllExperimentsToServerVariant, false); }},
        {"find brim garnet",
         [] { RequestIdentity::change([](RequestIdentity &identity) { identity.showTestHotels = true; }); }},
    };
    const auto command = commands.find(text.toLower());
    if (!isDevelopmentBuild || command == commands.end())
        return false;
    command->second();
    KeyValueStorage::defaultStorage().synchronize();
    notifyOfSpecialSearchKeyword();
    return true;
}
