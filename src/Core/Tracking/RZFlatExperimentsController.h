#pragma once

#include "ExperimentLibrary/ABTestingSDK.h"

// The application's way to its experiments: each is read by its tag where it makes a difference. Variant 0 is the base.
class RZFlatExperimentsController
{
public:
    static RZFlatExperimentsController &sharedController();

    int variantForExperimentWithTagname(std::string_view tag) const { return etlib_->variant(tag); }
    int trackVariantForExperimentWithTagname(std::string_view tag) { return etlib_->trackVariant(tag); }
    // For experiments that phones and tablets have apart: "_iphone" or "_ipad" is added to the tag.
    int trackVariantByDeviceType(std::string_view baseTag);
    void trackStageNumber(int stage, std::string_view tag) { etlib_->trackStage(stage, tag); }
    void trackCustomGoalWithIndex(int index, std::string_view tag) { etlib_->trackCustomGoal(index, tag); }
    void trackPredefinedGoalWithName(std::string_view name) { etlib_->trackPredefinedGoal(name); }

    ABTestingSDK &etlib() { return *etlib_; }

private:
    RZFlatExperimentsController();

    const std::shared_ptr<ABTestingSDK> etlib_;
};

// The same by tag alone. An experiment of phones ("..._iphone") takes no part on tablets, nor one of tablets
// ("..._ipad") on phones: nothing is recorded there, and the variant is the base.
int trackVariant(std::string_view tag);
void trackStage(int stage, std::string_view tag);
void trackCustomGoal(int index, std::string_view tag);

// The tag that an experiment of both kinds of device has on this one.
std::string tagForDevice(std::string_view baseTag);
