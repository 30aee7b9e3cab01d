#pragma once

#include "Platform/Views/UIViewController.h"

// Shows one optional child along its top edge, as tall as the child prefers. The child slides in from above.
class RZHotelsMapContainerViewController : public UIViewController
{
public:
    const std::shared_ptr<UIViewController> &contentViewController() const { return content_; }
    // A child that is sliding out no longer counts as the content.
    void setContentViewController(std::shared_ptr<UIViewController> content, bool animated);

    void viewDidLoad() override { view()->setClipsToBounds(true); }
    void preferredContentSizeDidChangeForChild(UIViewController &child) override;

private:
    void attach(const std::shared_ptr<UIViewController> &child, double duration);
    void detach(const std::shared_ptr<UIViewController> &child, double duration);
    QRectF finalContentViewFrame(const UIViewController &child);
    QRectF initialContentViewFrame(const UIViewController &child);

    std::shared_ptr<UIViewController> content_;
};
