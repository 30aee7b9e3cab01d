#pragma once

#include "Platform/Views/Presentation/PopoverBubble.h"
#include "Platform/Views/Presentation/UIPresentationController.h"

class PopoverBackdrop;
class UIPopoverPresentationController;

class UIPopoverPresentationControllerDelegate
{
public:
    virtual ~UIPopoverPresentationControllerDelegate() = default;

    // The style to use on compact screens. None keeps the popover.
    virtual UIModalPresentationStyle adaptivePresentationStyle(const UIPopoverPresentationController &)
    {
        return UIModalPresentationStyle::FullScreen;
    }
    // Both are called only for touches outside the popover, not for programmatic dismissal.
    virtual bool popoverPresentationControllerShouldDismissPopover(UIPopoverPresentationController &) { return true; }
    virtual void popoverPresentationControllerDidDismissPopover(UIPopoverPresentationController &) {}
};

// Presents a controller in a popover.
class UIPopoverPresentationController : public UIPresentationController
{
public:
    UIPopoverPresentationController(const std::shared_ptr<UIViewController> &presented,
                                    const std::shared_ptr<UIViewController> &presenting);

    // The popover's anchor. Without a source rectangle, the whole view.
    void setSourceView(Weak<UIView> view) { sourceView_ = std::move(view); }
    void setSourceRect(const QRectF &rect) { sourceRect_ = rect; }
    void setPermittedArrowDirections(unsigned directions) { permittedDirections_ = directions; }
    UIPopoverArrowDirection arrowDirection() const { return bubble_->arrowDirection(); }
    // These views stay interactive while the popover is open.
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
