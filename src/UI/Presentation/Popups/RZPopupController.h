#pragma once

#include "UI/Presentation/Popups/RZPopupContent.h"
#include "UI/Presentation/Transitions/SelfAnimatedController.h"

#include <concepts>

class RZPopupView;

// Shows a content as a popup in the middle of a darkened screen. Present it like any controller; a touch beside it, its
// close button and those of its actions that say so take it away.
class RZPopupController : public SelfAnimatedController
{
public:
    template <std::derived_from<UIViewController> Content>
        requires std::derived_from<Content, RZPopupContent>
    explicit RZPopupController(const std::shared_ptr<Content> &content) : RZPopupController(content, *content)
    {
    }

    const std::shared_ptr<UIViewController> &viewController() const { return viewController_; }
    // Loads the popup's view.
    RZPopupView &popupView();
    // Runs when the popup has gone, whoever took it away.
    void setPopupControllerDidDismissHandler(std::function<void()> handler) { didDismissHandler_ = std::move(handler); }

    void dismiss() { close(); }
    void performDismissWithCompletionHandler(std::function<void()> handler) { close(std::move(handler)); }

    void loadView() override;
    void viewDidLoad() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;

private:
    RZPopupController(std::shared_ptr<UIViewController> viewController, RZPopupContent &content);

    std::shared_ptr<UIPresentationController>
    presentationControllerForPresentedViewController(const Controller &presented, const Controller &presenting,
                                                     const Controller &source) override;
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
