#pragma once

#include "UI/Presentation/Transitions/SelfAnimatedController.h"

class RZPopoverView;

// Shows a controller in a bubble that points at a part of the screen, on phones and tablets alike. Set its source,
// then present it.
class RZPopoverViewController : public SelfAnimatedController
{
public:
    explicit RZPopoverViewController(std::shared_ptr<UIViewController> contentViewController);

    const std::shared_ptr<UIViewController> &contentViewController() const { return contentViewController_; }
    // The popover's anchor. Neither can be changed while it is presented.
    UIView *sourceView() const { return sourceView_.get(); }
    void setSourceView(Weak<UIView> view);
    const std::optional<QRectF> &sourceRect() const { return sourceRect_; }
    void setSourceRect(const QRectF &rect);
    void setDidDismissHandler(std::function<void()> handler) { didDismissHandler_ = std::move(handler); }

    // If unset, the content fills the available space.
    const std::optional<QSizeF> &desiredContentSize() const { return desiredContentSize_; }
    void setDesiredContentSize(const QSizeF &size, bool animated);
    // These two return nullopt while the popover isn't presented.
    std::optional<QSizeF> currentContentSize();
    std::optional<QSizeF> maxAvailableContentSize();
    RZPopoverView &popoverView();

    void loadView() override;
    void viewDidAppear(bool animated) override;
    void viewDidDisappear(bool animated) override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    void textSizeDidChange() override;
    bool shouldAutomaticallyForwardAppearanceMethods() const override { return false; }
    UIStatusBarStyle preferredStatusBarStyle() const override;
    unsigned supportedInterfaceOrientations() const override;

    double transitionDuration(const UIViewControllerContextTransitioning &context) const override;
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    QRectF sourceRectInPopover();
    void present(const std::shared_ptr<UIViewControllerContextTransitioning> &context);
    void dismiss(const std::shared_ptr<UIViewControllerContextTransitioning> &context);
    void followSource();

    const std::shared_ptr<UIViewController> contentViewController_;
    Weak<UIView> sourceView_;
    std::optional<QRectF> sourceRect_;
    std::optional<QSizeF> desiredContentSize_;
    std::function<void()> didDismissHandler_;
};

// The popover that contains the controller, or null.
RZPopoverViewController *rzPopoverViewController(const UIViewController &controller);
