/*
 * Wraps a content controller in a popup that also supplies its own presentation controller and
 * animation, so the presenter needs no extra setup. The content comes in as one object and is held
 * twice, once as a view controller and once through its popup interface. Both public ways to
 * dismiss go through close().
 */
#pragma once

#include "UI/Presentation/Popups/RZPopupContent.h"
#include "UI/Presentation/Transitions/SelfAnimatedController.h"

#include <concepts>

class RZPopupView;

// Shows content as a popup centred on a dimmed screen. Present it like any controller. A tap outside, the close button
// and actions with `dismissOnSelect` dismiss it.
class RZPopupController : public SelfAnimatedController
{
public:
    // Content must derive from both bases, so one pointer converts to the two arguments of the
    // private constructor without a cast that could fail at run time.
    template <std::derived_from<UIViewController> Content>
        requires std::derived_from<Content, RZPopupContent>
    explicit RZPopupController(const std::shared_ptr<Content> &content) : RZPopupController(content, *content)
    {
    }

    const std::shared_ptr<UIViewController> &viewController() const { return viewController_; }
    // Loads the popup's view.
    RZPopupView &popupView();
    // Called after any dismissal.
    void setPopupControllerDidDismissHandler(std::function<void()> handler) { didDismissHandler_ = std::move(handler); }

    void dismiss() { close(); }
    // This handler is passed on for a single dismissal, while the one kept in didDismissHandler_
    // stays set for the popup's lifetime.
    void performDismissWithCompletionHandler(std::function<void()> handler) { close(std::move(handler)); }

    void loadView() override;
    void viewDidLoad() override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;

private:
    // Private, because nothing here checks that the two arguments are the same object.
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

    // Const, so the object that content_ refers to can't be swapped or released while this
    // controller lives.
    const std::shared_ptr<UIViewController> viewController_;
    RZPopupContent &content_; // the same object
    std::function<void()> didDismissHandler_;
    std::shared_ptr<UIView> shadeView_;
    std::shared_ptr<RZPopupView> popupView_;
    std::shared_ptr<NSLayoutConstraint> centerYConstraint_;
    Subscription titleChanges_, keyboardMoves_;
};
