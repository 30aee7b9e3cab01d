#pragma once

#include "Platform/Views/Presentation/PopoverBubble.h"

class PopoverBackdrop;
class UIPopoverController;
class UIViewController;

class UIPopoverControllerDelegate
{
public:
    virtual ~UIPopoverControllerDelegate() = default;
    // Both are called only for touches outside the popover.
    virtual bool popoverControllerShouldDismissPopover(UIPopoverController &) { return true; }
    virtual void popoverControllerDidDismissPopover(UIPopoverController &) {}
};

// Shows a controller in a popover without presenting it, so other controllers can be presented at the same time.
class UIPopoverController : public Object
{
public:
    explicit UIPopoverController(std::shared_ptr<UIViewController> content);
    ~UIPopoverController() override;

    const std::shared_ptr<UIViewController> &contentViewController() const { return content_; }
    // If no size is set, the content's preferred size is used.
    virtual void setPopoverContentSize(const QSizeF &size, bool animated = false);
    QSizeF popoverContentSize() const;
    void setPassthroughViews(std::vector<Weak<UIView>> views);
    void setDelegate(Weak<UIPopoverControllerDelegate> delegate) { delegate_ = std::move(delegate); }
    UIPopoverControllerDelegate *delegate() const { return delegate_.get(); }

    virtual void presentPopoverFromRect(const QRectF &rect, const std::shared_ptr<UIView> &inView,
                                        unsigned permittedArrowDirections, bool animated);
    virtual void dismissPopoverAnimated(bool animated);
    bool isPopoverVisible() const { return container_ != nullptr; }
    UIPopoverArrowDirection popoverArrowDirection() const { return bubble_->arrowDirection(); }

private:
    void place();
    void touchedOutside();

    std::shared_ptr<UIViewController> content_;
    QSizeF size_;
    Weak<UIPopoverControllerDelegate> delegate_;
    Weak<UIView> source_;
    QRectF rect_;
    unsigned directions_ = UIPopoverArrowDirectionAny;
    std::shared_ptr<PopoverBackdrop> backdrop_;
    std::shared_ptr<PopoverBubble> bubble_;
    std::shared_ptr<UIView> container_; // while it is shown
    Subscription preferredSizeChanged_;
};
