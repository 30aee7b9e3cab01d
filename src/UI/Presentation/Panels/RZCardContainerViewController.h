#pragma once

#include "UI/Presentation/Transitions/SelfAnimatedController.h"

class PopoverBackdrop;
class UIButton;

struct RZCardContainerOptions
{
    double shadeAlpha = 0.4;
    double animateInDuration = 0.5;
    double animateOutDuration = 0.5;
    double cardHeight = 0; // 0 fits the content
    UIEdgeInsets cardEdgeInsets{30, 20, 30, 20};
    bool showCloseButton = false;
};

// Shows a controller as a rounded card centred on a dimmed screen. Present it like any controller; a tap outside closes
// it. If the controller is an RZPopupContent, its active input stays above the keyboard.
class RZCardContainerViewController : public SelfAnimatedController
{
public:
    explicit RZCardContainerViewController(std::shared_ptr<UIViewController> cardController,
                                           const RZCardContainerOptions &options = {});

    const std::shared_ptr<UIViewController> &cardController() const { return cardController_; }
    const RZCardContainerOptions &options() const { return options_; }
    // Null unless enabled in the options. The card may reposition it.
    const std::shared_ptr<UIButton> &closeButton() const { return closeButton_; }
    // Called after the user or dismiss() has closed the card.
    void setDismissHandler(std::function<void()> handler) { dismissHandler_ = std::move(handler); }
    void dismiss() { close(dismissHandler_); }

    void viewDidLoad() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    bool accessibilityPerformEscape() override;
    UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskAll; }

    double transitionDuration(const UIViewControllerContextTransitioning &context) const override;
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    void addDismissButton();
    void placeCard();
    void clearKeyboard();

    const std::shared_ptr<UIViewController> cardController_;
    const RZCardContainerOptions options_;
    std::function<void()> dismissHandler_;
    std::shared_ptr<PopoverBackdrop> shadeView_;
    std::shared_ptr<UIButton> closeButton_;
    LayoutConstraints cardConstraints_;
    Subscription keyboardMoves_;
};

// The container that shows the controller as its card, or null.
RZCardContainerViewController *cardContainerViewController(const UIViewController &controller);
