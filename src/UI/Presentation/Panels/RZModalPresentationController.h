#pragma once

#include "Platform/Views/UIPresentationController.h"
#include "UI/Presentation/Panels/PanelTransitions.h"
#include "UI/Presentation/Panels/RZModalContentRectInsets.h"

class PopoverBackdrop;

// Shows a controller as a panel at the bottom of the screen, over a shade that closes it when it is tapped. It can be
// the transitioning delegate of the controller; whoever makes it keeps it until the controller is presented.
class RZModalPresentationController : public UIPresentationController, public PanelTransitions
{
public:
    RZModalPresentationController(const Controller &presented, const Controller &presenting);

    // As high as the presented controller prefers, or else nearly as high as the screen.
    static std::shared_ptr<RZModalPresentationController>
    newBottomPresentationWithPresentedViewController(const Controller &presented, const Controller &presenting);
    // Exactly as high as the presented controller prefers.
    static std::shared_ptr<RZModalPresentationController>
    newSheetWithPresentedViewController(const Controller &presented, const Controller &presenting);

    void setContentRectInsets(const RZModalContentRectInsets &insets) { contentRectInsets_ = insets; }
    // Decides the place of the panel instead of the insets.
    using FrameInBounds = std::function<QRectF(UIViewController &presented, const QRectF &bounds)>;
    void setPresentedFrameForViewController(FrameInBounds frame) { presentedFrame_ = std::move(frame); }
    // Runs once, when the panel has gone.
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
