/*
 * Declares a portrait-only screen that is built from a ReviewLaunchpadRoute. Its view and its list
 * controller are held in const pointers, so the same two objects serve the screen for as long as
 * it exists, while the Resvana, the banner flag and the city secret can change in the meantime.
 * The pending request and the subscription are members too, which ties these handles to the
 * lifetime of the screen.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CitySecrets/RZRCitySecretController.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/List/RZReviewActionListController.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/RZReviewLaunchpadView.h"

// Everything that a guest can say about one stay: rate the check-in, add photos and write a review.
class RZReviewLaunchpadViewController : public UIViewController
{
public:
    explicit RZReviewLaunchpadViewController(const ReviewLaunchpadRoute &route);

    void loadView() override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void willMoveToParentViewController(UIViewController *parent) override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    using Identifier = RZReviewAction::Identifier;

    // Takes the route as an argument because no member keeps it. If this is called while list_ is
    // being initialized, it can read only the members declared above list_.
    std::vector<RZReviewAction> makeActions(const ReviewLaunchpadRoute &route) const;
    RZReviewActionViewCell::Content contentOfAction(const RZReviewAction &action) const;

    // Steps
    void openAction(const RZReviewAction &action);
    void presentCheckinRating();
    void openReviewForm();
    void reviewWasWritten();
    void refreshResvana();
    void markCompleted(Identifier identifier);
    void animateCompletion(Identifier identifier);

    // Banner
    std::shared_ptr<UIView> makeHeaderView();
    void fetchFeedbackStatus();
    void headerTapped();
    void askForFeedback();

    // Tips
    void receiveCitySecret(const RZRCitySecret &secret);
    void presentCitySecretIfOnTop();

    std::shared_ptr<RZCompletedResvana> resvana_;
    // Const, so one screen can't switch between the variants while it is open.
    const bool isV2Enabled_;
    bool showsFeedbackBanner_ = false;
    const std::shared_ptr<RZReviewLaunchpadView> launchpadView_;
    const std::shared_ptr<RZReviewActionListController> list_;
    RequestHandle feedbackStatusRequest_;
    Subscription citySecretObserver_;
    std::shared_ptr<RZRCitySecretController> citySecretController_;
    std::shared_ptr<UIViewController> citySecretScreen_; // waits until no step covers the launchpad
};
