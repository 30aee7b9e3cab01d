#include "Core/Tracking/RZStableExperiment.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

RZStableExperiment::RZStableExperiment(std::string iphoneTag, std::string ipadTag)
    : iphoneTag_(std::move(iphoneTag)), ipadTag_(std::move(ipadTag))
{
}

int RZStableExperiment::trackVariant()
{
    if (!variant_) {
        const std::string &tag = Device::isTablet() ? ipadTag_ : iphoneTag_;
        auto &controller = RZFlatExperimentsController::sharedController();
        variant_ = tag.empty() ? 0 : controller.trackVariantForExperimentWithTagname(tag);
    }
    return *variant_;
}
