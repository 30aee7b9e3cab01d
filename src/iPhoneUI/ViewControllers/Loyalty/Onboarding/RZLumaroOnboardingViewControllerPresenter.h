#pragma once

#include "Core/Loyalty/LumaroOnboardingPhotos.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/UIViewController.h"

// A part of the start screen without a visible view. It presents the loyalty onboarding as soon as the photos are there
// and the start screen is in front.
class RZLumaroOnboardingViewControllerPresenter : public UIViewController
{
public:
    // Null if the onboarding isn't for this user or has been shown before.
    static std::shared_ptr<UIViewController> makeIfNeeded();

    RZLumaroOnboardingViewControllerPresenter();

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;

private:
    void presentWhenReady();

    LumaroOnboardingPhotos photos_;
    bool isAllowedToPresent_ = true;
    Subscriptions stayObservers_;
};
