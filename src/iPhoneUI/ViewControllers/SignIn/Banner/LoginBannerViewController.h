#pragma once

#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/SignIn/Banner/RZStartupLoginBanner.h"

// The sign-in banner as a part of the start screen.
class LoginBannerViewController : public UIViewController, public RZStartupLoginBannerDelegate
{
public:
    void viewDidLoad() override;
    void startupLoginBannerDidTapLogin(RZStartupLoginBanner &banner) override;
    void startupLoginBannerDidBecomeVisible(RZStartupLoginBanner &banner, bool isVisible) override;
};
