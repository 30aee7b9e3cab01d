#pragma once

#include "UI/Presentation/Alerts/RZCustomAlertAction.h"
#include "UI/Presentation/Alerts/RZCustomAlertTransitionStyle.h"
#include "UI/Presentation/Transitions/ModalController.h"

class RZCustomAlertView;

// A branded alert, usually with an image. Any button dismisses it; the close button runs no action.
class RZCustomAlertViewController : public ModalController
{
public:
    explicit RZCustomAlertViewController(const QString &message = {});

    const std::vector<std::shared_ptr<RZCustomAlertAction>> &actions() const { return actions_; }
    // Call before showing the alert.
    void addAction(const std::shared_ptr<RZCustomAlertAction> &action) { actions_.push_back(action); }
    // Shown above the message at its own size.
    void setCustomView(const std::shared_ptr<UIView> &view);
    void setTransitionStyle(RZCustomAlertTransitionStyle style) { transitionStyle_ = style; }

    // Shows the alert in its own window, above all others.
    void show();

    void loadView() override;
    void viewWillAppear(bool animated) override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    bool shouldAutorotate() const override { return false; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    std::shared_ptr<UIPresentationController>
    presentationControllerForPresentedViewController(const Controller &presented, const Controller &presenting,
                                                     const Controller &source) override;
    Animator animationControllerForPresentedController(const Controller &, const Controller &,
                                                       const Controller &) override;
    Animator animationControllerForDismissedController(const Controller &) override;

    std::shared_ptr<UIButton> buttonFor(const std::shared_ptr<RZCustomAlertAction> &action);

    const std::shared_ptr<RZCustomAlertView> alertView_;
    std::vector<std::shared_ptr<RZCustomAlertAction>> actions_;
    RZCustomAlertTransitionStyle transitionStyle_ = RZCustomAlertTransitionStyle::FromBelow;
};
