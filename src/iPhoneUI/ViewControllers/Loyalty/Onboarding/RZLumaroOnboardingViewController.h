/*
 * Declares the controller as the delegate of its own cards view; only the first card exists from
 * construction on, the other members are null until viewDidLoad.
 */
#pragma once

#include "Core/Loyalty/LumaroOnboardingPhotos.h"
#include "Platform/Views/UIViewController.h"
#include "iPhoneUI/ViewControllers/Loyalty/Cards/RZIntroCardsView.h"

class RZLumaroOnboardingCongratulationsCardView;
class UIPageControl;

// Introduces a new member to the loyalty programme on three cards. Only the last card's button closes it.
class RZLumaroOnboardingViewController : public UIViewController, public RZIntroCardsDelegate
{
public:
    explicit RZLumaroOnboardingViewController(const std::vector<LumaroOnboardingPhotos::Photo> &photos);

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void viewWasMovedToCardAtIndex(size_t index) override;
    void cardsViewDidScroll() override;
    void showCard(size_t index);

    // Kept as a member because viewDidAppear starts its animation.
    const std::shared_ptr<RZLumaroOnboardingCongratulationsCardView> card1_;
    std::shared_ptr<RZIntroCardsView> cardsView_;
    std::shared_ptr<UIPageControl> pageControl_;
    // Its constant is the title's distance from its final place, updated on each scroll step.
    std::shared_ptr<NSLayoutConstraint> titleViewLeftConstraint_;
};
