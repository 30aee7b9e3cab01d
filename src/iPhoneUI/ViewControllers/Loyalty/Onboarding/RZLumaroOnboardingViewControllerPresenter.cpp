/*
 * Waits for the photos and for this view to appear, which can happen in either order, and then
 * presents the onboarding. The callback of photos_ and viewDidAppear both end in presentWhenReady,
 * which checks all conditions afresh and does nothing if one fails. Changes to the stays or the
 * profile load the photos again until the onboarding has been presented.
 */
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingViewControllerPresenter.h"

#include "Core/Account/Loyalty/RZLumaroOnboardingInfo.h"
#include "Core/DataModel/Hotel/UserData/ReservedHotels.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "UI/Navigation/Router.h"
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroOnboardingViewController.h"

std::shared_ptr<UIViewController> RZLumaroOnboardingViewControllerPresenter::makeIfNeeded()
{
    RZLumaroOnboardingInfo &info = RZLumaroOnboardingInfo::sharedLumaroOnboardingInfo();
    if (!info.shouldOnboardingBePrepared() || RZLumaroOnboardingInfo::isOnboardingShown())
        return nullptr;
    return std::make_shared<RZLumaroOnboardingViewControllerPresenter>();
}

RZLumaroOnboardingViewControllerPresenter::RZLumaroOnboardingViewControllerPresenter()
    : photos_([this] { presentWhenReady(); })
{
    stayObservers_.on({ResvanaCloudResvanasUpdatedNotification, UserProfileChangedNotification},
                      [this] { photos_.load(); });
    // Called in the body, when isAllowedToPresent_ is initialised: the callback reads it, but it
    // is declared after photos_.
    photos_.load();
}

void RZLumaroOnboardingViewControllerPresenter::viewDidLoad()
{
    view()->setHidden(true);
}

void RZLumaroOnboardingViewControllerPresenter::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    photos_.setAwaited(true);
    presentWhenReady();
}

void RZLumaroOnboardingViewControllerPresenter::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    photos_.setAwaited(false);
}

void RZLumaroOnboardingViewControllerPresenter::presentWhenReady()
{
    // The user may have changed since the photos were requested.
    if (!isAllowedToPresent_ || photos_.photos().empty() || !isVisible()
        || !RZLumaroOnboardingInfo::sharedLumaroOnboardingInfo().shouldOnboardingBePrepared())
        return;
    const bool isShown =
        presentScreen(*this, [this] { return std::make_shared<RZLumaroOnboardingViewController>(photos_.photos()); });
    if (!isShown)
        return;
    // Reached only after a successful presentation. Otherwise nothing is recorded, and the next
    // callback or appearance tries again.
    isAllowedToPresent_ = false;
    stayObservers_.clear();
    LumaroOnboardingPhotos::removeStored();
    RZLumaroOnboardingInfo::setOnboardingShown();
}
