#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/LoyaltyRoutes.h"

// Explains what members of the loyalty programme get and how to become one.
class RZLumaroIntroductionViewController : public UIViewController
{
public:
    explicit RZLumaroIntroductionViewController(const LumaroIntroductionRoute &settings);

    void viewDidLoad() override;
    void languageDidChange() override { showContent(); }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void showContent();
    std::shared_ptr<UIView> memberSection();
    std::shared_ptr<UIView> searchButton();

    const LumaroIntroductionRoute settings_;
};
