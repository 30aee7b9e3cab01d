#pragma once

#include "UI/Presentation/Transitions/SelfAnimatedController.h"

class PopoverBackdrop;
class UIButton;

struct RZCardContainerOptions
{
    double shadeAlpha = 0.4;
    double animateInDuration = 0.5;
    double animateOutDuration = 0.5;
    double cardHeight = 0; // as high as its content when 0
    UIEdgeInsets cardEdgeInsets{30, 20, 30, 20};
    bool showCloseButton = false;
};

// Shows a controller as a rounded card in the middle of a darkened screen. Present it like any controller; a touch
// beside the card closes it. What the traveller writes on the card stays above the keyboard when the card's controller
// is an RZPopupContent.
class RZCardContainerViewController : public SelfAnimatedController
{
public:
    explicit RZCardContainerViewController(std::shared_ptr<UIViewController> cardController,
                                           const RZCardContainerOptions &options = {});

    const std::shared_ptr<UIViewController> &cardController() const { return cardController_; }
    const RZCardContainerOptions &options() const { return options_; }
    // Null unless the options ask for one. The card may put it elsewhere.
    const std::shared_ptr<UIButton> &closeButton() const { return closeButton_; }
    // Runs when the card has gone because the traveller or dismiss() closed it.
    void setDismissHandler(std::function<void()> handler) { dismissHandler_ = std::move(handler); }
    void dismiss() { close(dismissHandler_); }

    void viewDidLoad() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    bool accessibilityPerformEscape() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskAll; }
    bool shouldAutorotate() const override { return true; }

    double transitionDuration(const UIViewControllerContextTransitioning &context) const override;
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    void addCloseButton();
    void placeCard();
    void clearKeyboard();

    const std::shared_ptr<UIViewController> cardController_;
    const RZCardContainerOptions options_;
    std::function<void()> dismissHandler_;
    std::shared_ptr<PopoverBackdrop> shadeView_;
    std::shared_ptr<UIButton> closeButton_;
    LayoutConstraints cardPlace_;
    Subscription keyboardMoves_;
};

// The container whose card the controller is; null when it is none.
RZCardContainerViewController *cardContainerViewController(const UIViewController &controller);
