#pragma once

#include "ExperimentLibrary/ABTestingSDK.h"

// Reads experiments by tag. Call it at the point where the variant has an effect. Variant 0 is the base.
class RZFlatExperimentsController
{
public:
    static RZFlatExperimentsController &sharedController();

    int variantForExperimentWithTagname(std::string_view tag) const { return etlib_->variant(tag); }
    int trackVariantForExperimentWithTagname(std::string_view tag) { return etlib_->trackVariant(tag); }
    // For per-device experiments: appends "_iphone" or "_ipad" to the tag.
    int trackVariantByDeviceType(std::string_view baseTag);
    void trackStageNumber(int stage, std::string_view tag) { etlib_->trackStage(stage, tag); }
    void trackCustomGoalWithIndex(int index, std::string_view tag) { etlib_->trackCustomGoal(index, tag); }
    void trackPredefinedGoalWithName(std::string_view name) { etlib_->trackPredefinedGoal(name); }

    // The server's limit, in seconds, above which a main-thread stall counts as a freeze. Main thread only.
    std::optional<double> freezeThreshold() const { return freezeThreshold_; }
    void setFreezeThreshold(double seconds) { freezeThreshold_ = seconds; }

    ABTestingSDK &etlib() { return *etlib_; }

private:
    RZFlatExperimentsController();

    const std::shared_ptr<ABTestingSDK> etlib_;
    std::optional<double> freezeThreshold_;
};

// Takes the full tag. An "..._iphone" experiment on a tablet, or an "..._ipad" one on a phone, returns the base variant
// and records nothing.
[[nodiscard]] int trackVariant(std::string_view tag);
// Only records that the user has reached an experiment: for A/A tests, and where all variants behave alike.
void trackExposure(std::string_view tag);
void trackStage(int stage, std::string_view tag);
void trackCustomGoal(int index, std::string_view tag);
void trackPredefinedGoal(std::string_view name);

// The tag with this device's suffix.
std::string tagForDevice(std::string_view baseTag);
