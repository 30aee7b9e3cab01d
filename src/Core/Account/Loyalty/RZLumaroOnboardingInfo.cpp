#include "Core/Account/Loyalty/RZLumaroOnboardingInfo.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Views/UIScreen.h"

#include <QFile>

static QString flagFile()
{
    return AppFolders::applicationSupport() + "/LumaroOnboardingV2Shown";
}

RZLumaroOnboardingInfo &RZLumaroOnboardingInfo::sharedLumaroOnboardingInfo()
{
    return singleton<RZLumaroOnboardingInfo>();
}

int RZLumaroOnboardingInfo::onboardingVariant()
{
    if (!variant_)
        variant_ = trackVariant("lumaro_show_onboarding_v4");
    return *variant_;
}

bool RZLumaroOnboardingInfo::shouldOnboardingBePrepared()
{
    constexpr double minimumScreenHeight = 568;
    // The variant comes last, so that only users who can see the onboarding are exposed.
    return !Device::isTablet() && UIScreen::main().bounds().height() >= minimumScreenHeight
        && signedInProfile().lumaroInfo.isLumaro && onboardingVariant() > 0;
}

bool RZLumaroOnboardingInfo::isOnboardingShown()
{
    return QFile::exists(flagFile());
}

void RZLumaroOnboardingInfo::setOnboardingShown()
{
    DispatchQueue::background().async(
        [path = flagFile()] { logIfFailed("Recording the loyalty onboarding", replaceFile(path, "1")); });
}
