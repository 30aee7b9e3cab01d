#pragma once

#include "Platform/Views/Presentation/UIPresentationController.h"
#include "UI/Presentation/Panels/PanelTransitions.h"
#include "UI/Presentation/Panels/RZModalContentRectInsets.h"

class PopoverBackdrop;

// Shows a controller as a bottom panel over a dimming view that closes it on tap. It can serve as the controller's
// transitioning delegate; the caller must keep it alive until the controller is presented.
class RZModalPresentationController : public UIPresentationController, public PanelTransitions
{
public:
    RZModalPresentationController(const Controller &presented, const Controller &presenting);

    // Uses the presented controller's preferred height, or nearly the full screen if it has none.
    static std::shared_ptr<RZModalPresentationController>
    newBottomPresentationWithPresentedViewController(const Controller &presented, const Controller &presenting);
    // Uses exactly the presented controller's preferred height.
    static std::shared_ptr<RZModalPresentationController>
    newSheetWithPresentedViewController(const Controller &presented, const Controller &presenting);

    void setContentRectInsets(const RZModalContentRectInsets &insets) { contentRectInsets_ = insets; }
    // Computes the panel's frame, overriding the insets.
    using FrameInBounds = std::function<QRectF(UIViewController &presented, const QRectF &bounds)>;
    void setPresentedFrameForViewController(FrameInBounds frame) { presentedFrame_ = std::move(frame); }
    // Called once, after dismissal.
    using DismissHandler = std::function<void(const Controller &presented)>;
    void setDismissHandler(DismissHandler handler) { dismissHandler_ = std::move(handler); }
    const std::shared_ptr<PopoverBackdrop> &chromeView() const { return chromeView_; }

    QRectF frameOfPresentedViewInContainerView() const override;
    void containerViewWillLayoutSubviews() override;
    void preferredContentSizeDidChangeForChildContentContainer(UIViewController &child) override;
    void presentationTransitionWillBegin() override;
    void presentationTransitionDidEnd(bool completed) override;
    void dismissalTransitionWillBegin() override;
    void dismissalTransitionDidEnd(bool completed) override;

    std::shared_ptr<UIPresentationController>
    presentationControllerForPresentedViewController(const Controller &presented, const Controller &presenting,
                                                     const Controller &source) override;

private:
    QRectF rectForViewController(const UIViewController &controller, const QRectF &finalFrame) const;
    void fadeChrome(const QVariant &from, double to);

    RZModalContentRectInsets contentRectInsets_;
    FrameInBounds presentedFrame_;
    DismissHandler dismissHandler_;
    std::shared_ptr<PopoverBackdrop> chromeView_;
};
