#pragma once

#include "Platform/Views/PopoverBubble.h"
#include "Platform/Views/UIPresentationController.h"

class PopoverBackdrop;
class UIPopoverPresentationController;

class UIPopoverPresentationControllerDelegate
{
public:
    virtual ~UIPopoverPresentationControllerDelegate() = default;

    // How it is shown on a screen without room for popovers; None keeps it one.
    virtual UIModalPresentationStyle adaptivePresentationStyle(const UIPopoverPresentationController &)
    {
        return UIModalPresentationStyle::FullScreen;
    }
    // Both are about touches beside the popover; a dismissal by code asks and tells nobody.
    virtual bool popoverPresentationControllerShouldDismissPopover(UIPopoverPresentationController &) { return true; }
    virtual void popoverPresentationControllerDidDismissPopover(UIPopoverPresentationController &) {}
};

// Shows a controller in a bubble that points at something.
class UIPopoverPresentationController : public UIPresentationController
{
public:
    UIPopoverPresentationController(const std::shared_ptr<UIViewController> &presented,
                                    const std::shared_ptr<UIViewController> &presenting);

    // What it points at; without a rectangle the whole view.
    void setSourceView(Weak<UIView> view) { sourceView_ = std::move(view); }
    void setSourceRect(const QRectF &rect) { sourceRect_ = rect; }
    void setPermittedArrowDirections(unsigned directions) { permittedDirections_ = directions; }
    UIPopoverArrowDirection arrowDirection() const { return bubble_->arrowDirection(); }
    // These can be used while the popover is open.
    void setPassthroughViews(std::vector<Weak<UIView>> views);
    void setDelegate(Weak<UIPopoverPresentationControllerDelegate> delegate);
    UIModalPresentationStyle adaptivePresentationStyle() const;

    std::shared_ptr<UIView> presentedView() const override { return bubble_; }
    QRectF frameOfPresentedViewInContainerView() const override;
    std::optional<UITraitCollection> overrideTraitCollection() const override;
    void presentationTransitionWillBegin() override;
    void escape() override { touchedOutside(); }
    void dismissalTransitionWillBegin() override;

protected:
    std::shared_ptr<UIViewControllerAnimatedTransitioning> animator(bool isPresenting) const override;

private:
    void touchedOutside();

    Weak<UIView> sourceView_;
    std::optional<QRectF> sourceRect_;
    unsigned permittedDirections_ = UIPopoverArrowDirectionAny;
    Weak<UIPopoverPresentationControllerDelegate> popoverDelegate_;
    std::shared_ptr<PopoverBackdrop> backdrop_;
    std::shared_ptr<PopoverBubble> bubble_;
};
