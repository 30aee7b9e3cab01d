#pragma once

#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIViewControllerAnimatedTransitioning.h"
#include "Platform/Views/UIViewControllerTransitioningDelegate.h"
#include "UI/Presentation/Popups/RZPopupContent.h"

#include <concepts>

class RZPopupView;

// Shows a content as a popup in the middle of a darkened screen. Present it like any controller; a touch beside it, its
// close button and those of its actions that say so take it away.
class RZPopupController : public UIViewController,
                          public UIViewControllerTransitioningDelegate,
                          public UIViewControllerAnimatedTransitioning
{
public:
    template <std::derived_from<UIViewController> Content>
        requires std::derived_from<Content, RZPopupContent>
    explicit RZPopupController(const std::shared_ptr<Content> &content) : RZPopupController(content, *content) {}

    const std::shared_ptr<UIViewController> &viewController() const { return viewController_; }
    // Loads the popup's view.
    RZPopupView &popupView();
    // Runs when the popup has gone, whoever took it away.
    void setPopupControllerDidDismissHandler(std::function<void()> handler) { didDismissHandler_ = std::move(handler); }

    void dismiss() { performDismissWithCompletionHandler({}); }
    void performDismissWithCompletionHandler(std::function<void()> handler);

    void loadView() override;
    void viewDidLoad() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    unsigned supportedInterfaceOrientations() const override;
    bool shouldAutorotate() const override;
    UIViewControllerTransitioningDelegate *transitioningDelegate() override { return this; }

private:
    RZPopupController(std::shared_ptr<UIViewController> viewController, RZPopupContent &content);

    std::shared_ptr<UIPresentationController> presentationControllerForPresentedViewController(
        const Controller &presented, const Controller &presenting, const Controller &source) override;
    Animator animationControllerForPresentedController(const Controller &, const Controller &,
                                                       const Controller &) override;
    Animator animationControllerForDismissedController(const Controller &) override;
    double transitionDuration(const UIViewControllerContextTransitioning &context) const override;
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

    void addActionButtons();
    void actionButtonTapped(const UIButton &button);
    void moveBelowScreen();
    void moveToCenter();

    const std::shared_ptr<UIViewController> viewController_;
    RZPopupContent &content_; // the same object
    std::function<void()> didDismissHandler_;
    std::shared_ptr<UIView> shadeView_;
    std::shared_ptr<RZPopupView> popupView_;
    std::shared_ptr<NSLayoutConstraint> centerYConstraint_;
    Subscription titleChanges_, keyboardMoves_;
};
