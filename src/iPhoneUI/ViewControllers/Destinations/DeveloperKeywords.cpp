#include "iPhoneUI/ViewControllers/Destinations/DeveloperKeywords.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <map>

static void notifyOfSpecialSearchKeyword()
{
    static const bool isTold = (EventLog::skrell("abnormal_exp_behaviour"), true);
    Q_UNUSED(isTold);
}

std::optional<qint64> testHotelNamed(const QString &text)
{
    static const std::map<QString, qint64> testHotels{{"testhotel1", 4096}, {"testhotel2", 8192}};
    const auto hotel = testHotels.find(text.toLower());
    return isDevelopmentBuild && hotel != testHotels.end() ? std::optional(hotel->second) : std::nullopt;
}

bool runDeveloperKeyword(const QString &text)
{
    static ABTestingSDK &experiments = RZFlatExperimentsController::sharedController().etlib();
    static const std::map<QString, std::function<void()>> commands{
        {"kux_em", [] { experiments.setAllExperimentsVariantOne(); }},
        {"vey_tod", [] { experiments.setAllExperimentsBase(); }},
        {"pim_wobbet", [] { experiments.setAllExperimentsToServerVariant(); }},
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
