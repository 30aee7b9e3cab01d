/*
 * Caches a variant until its own recheck or a global one. The global recheck needs no list of
 * experiments: it raises one shared counter, and each experiment compares that with the count it
 * noted when it read its variant.
 */
#include "Core/Tracking/RZStableExperiment.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Singletons.h"

namespace {

struct StableExperimentRechecks
{
    int count = 0;
};

} // namespace

void recheckStableExperiments()
{
    ++singleton<StableExperimentRechecks>().count;
}

RZStableExperiment::RZStableExperiment(std::string iphoneTag, std::string ipadTag)
    : iphoneTag_(std::move(iphoneTag)), ipadTag_(std::move(ipadTag))
{
}

bool RZStableExperiment::isTracked() const
{
    return variant_ && generation_ == singleton<StableExperimentRechecks>().count;
}

int RZStableExperiment::trackVariant()
{
    if (!isTracked()) {
        generation_ = singleton<StableExperimentRechecks>().count;
        const std::string &tag = Device::isTablet() ? ipadTag_ : iphoneTag_;
        auto &controller = RZFlatExperimentsController::sharedController();
        // The 0 of an empty tag is cached too, so isTracked() turns true although the controller
        // was not asked.
        variant_ = tag.empty() ? 0 : controller.trackVariantForExperimentWithTagname(tag);
    }
    return *variant_;
}
