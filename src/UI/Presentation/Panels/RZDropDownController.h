#pragma once

#include "Platform/Views/UIViewController.h"

class PopoverBackdrop;
class RZDropDownControllerDelegate;
class UISwipeGestureRecognizer;

// For controllers whose height as a drop-down depends on its width.
class RZDropDownContent
{
public:
    virtual ~RZDropDownContent() = default;
    virtual double heightForDropDownFittingWidth(double width) = 0;
};

// Slides a panel down from the top of a view. A swipe or a tap outside dismisses it.
class RZDropDownController : public Object
{
public:
    explicit RZDropDownController(std::shared_ptr<UIViewController> viewController);
    explicit RZDropDownController(std::shared_ptr<UIView> view);
    ~RZDropDownController() override;

    // If `parent` isn't null, the content is its child controller while shown.
    void presentOnView(UIView &view, UIViewController *parent, bool animated);
    void presentOnView(UIView &view, bool animated) { presentOnView(view, nullptr, animated); }
    void presentOnViewController(UIViewController &controller, bool animated);
    void dismiss(bool animated) { dismiss(animated, true); }
    bool isPresented() const { return phase_ != Phase::Away; }

    const std::shared_ptr<UIView> &view() const { return view_; }
    const std::shared_ptr<PopoverBackdrop> &darkOverlayView() const { return darkOverlayView_; }
    void setDelegate(Weak<RZDropDownControllerDelegate> delegate) { delegate_ = std::move(delegate); }

private:
    enum class Phase { Away, Presenting, Presented, Dismissing };

    RZDropDownController(std::shared_ptr<UIViewController> viewController, std::shared_ptr<UIView> view);
    std::shared_ptr<UISwipeGestureRecognizer> swipeThatDismisses();
    QRectF frameWhen(bool isHidden) const;
    void didFinishPresenting();
    void dismiss(bool animated, bool programmatically);
    void didFinishDismissing(bool hadParent);
    void tell(void (RZDropDownControllerDelegate::*event)(RZDropDownController &));

    const std::shared_ptr<UIViewController> viewController_; // null for a plain view
    const std::shared_ptr<UIView> view_;
    const std::shared_ptr<PopoverBackdrop> darkOverlayView_;
    const std::shared_ptr<UISwipeGestureRecognizer> viewSwipeGestureRecognizer_;
    Weak<UIViewController> parentViewController_;
    Weak<RZDropDownControllerDelegate> delegate_;
    Phase phase_ = Phase::Away;
};

// Presents over the presenter's view. The caller must keep the returned controller while the panel is shown.
std::shared_ptr<RZDropDownController>
presentDropDownViewController(UIViewController &presenter, std::shared_ptr<UIViewController> content, bool animated);
