#pragma once

#include <optional>

// Whether the start screen should prepare the loyalty onboarding. Main thread only.
class RZLumaroOnboardingInfo
{
public:
    static RZLumaroOnboardingInfo &sharedLumaroOnboardingInfo();

    // Read once for each launch.
    int onboardingVariant();
    void setOnboardingVariant(int variant) { variant_ = variant; }
    bool shouldOnboardingBePrepared();

    // The onboarding is shown only once on each device.
    static bool isOnboardingShown();
    static void setOnboardingShown();

private:
    std::optional<int> variant_;
};
