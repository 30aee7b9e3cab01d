/*
 * Passes experiment calls to one shared controller, after the free functions have checked that the
 * tag is meant for this kind of device. Tags that end in the other device's suffix are dropped,
 * and tags with neither suffix apply to both. Predefined goals are known by name instead of by tag
 * and skip the check.
 */
#include "Core/Tracking/RZFlatExperimentsController.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"

static constexpr std::string_view phoneSuffix = "_iphone";
static constexpr std::string_view tabletSuffix = "_ipad";

RZFlatExperimentsController::RZFlatExperimentsController()
    : etlib_(std::make_shared<ABTestingSDK>(AppFolders::applicationSupport()))
{
}

RZFlatExperimentsController &RZFlatExperimentsController::sharedController()
{
    return singleton([] { return RZFlatExperimentsController(); });
}

int RZFlatExperimentsController::trackVariantByDeviceType(std::string_view baseTag)
{
    return trackVariantForExperimentWithTagname(tagForDevice(baseTag));
}

std::string tagForDevice(std::string_view baseTag)
{
    const std::string_view suffix = Device::isTablet() ? tabletSuffix : phoneSuffix;
    std::string tag(baseTag);
    // On a phone, "search" becomes "search_iphone", and "search_iphone" stays as it is.
    if (!baseTag.ends_with(suffix))
        tag += suffix;
    return tag;
}

static bool appliesToDevice(std::string_view tag)
{
    // On a tablet "search_iphone" is refused, while "search_ipad" and plain "search" are accepted.
    return !tag.ends_with(Device::isTablet() ? phoneSuffix : tabletSuffix);
}

int trackVariant(std::string_view tag)
{
    auto &controller = RZFlatExperimentsController::sharedController();
    // For the other device's tags the answer is 0 and the controller isn't called, so no exposure
    // is recorded. Callers can't tell this 0 from a real variant 0.
    return appliesToDevice(tag) ? controller.trackVariantForExperimentWithTagname(tag) : 0;
}

void trackExposure(std::string_view tag)
{
    // The variant isn't needed; the call is made for the exposure that it records.
    std::ignore = trackVariant(tag);
}

void trackStage(int stage, std::string_view tag)
{
    // The same check as for the exposure, so a tag that is skipped there gets no stages either.
    if (appliesToDevice(tag))
        RZFlatExperimentsController::sharedController().trackStageNumber(stage, tag);
}

void trackCustomGoal(int index, std::string_view tag)
{
    if (appliesToDevice(tag))
        RZFlatExperimentsController::sharedController().trackCustomGoalWithIndex(index, tag);
}

void trackPredefinedGoal(std::string_view name)
{
    RZFlatExperimentsController::sharedController().trackPredefinedGoalWithName(name);
}
