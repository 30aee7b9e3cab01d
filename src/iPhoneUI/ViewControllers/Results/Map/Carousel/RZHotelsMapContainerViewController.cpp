/*
 * Swaps a single child: the old one slides up out of view while the new one slides down, both
 * moving between a hidden frame just above the top edge and a final frame of the preferred height.
 * The member already names the new child while the old one is still leaving.
 */
#include "iPhoneUI/ViewControllers/Results/Map/Carousel/RZHotelsMapContainerViewController.h"

void RZHotelsMapContainerViewController::setContentViewController(std::shared_ptr<UIViewController> content,
                                                                  bool animated)
{
    if (content == content_)
        return;
    const double duration = animated ? 0.25 : 0;
    // The new content is stored before the old one is detached. The parameter has been moved from
    // after this line, so the code below reads the member.
    if (const auto previous = std::exchange(content_, std::move(content)))
        detach(previous, duration);
    if (content_)
        attach(content_, duration);
}

void RZHotelsMapContainerViewController::attach(const std::shared_ptr<UIViewController> &child, double duration)
{
    const auto childView = child->view();
    addChildViewController(child);
    childView->setAutoresizingMask(FlexibleWidth);
    childView->setFrame(initialContentViewFrame(*child));
    view()->addSubview(childView);
    // Lays out the subviews at the starting frame first, so that the animation begins from a
    // settled layout.
    childView->layoutIfNeeded();
    UIView::animate(duration, [&] { childView->setFrame(finalContentViewFrame(*child)); });
    child->didMoveToParentViewController(this);
}

void RZHotelsMapContainerViewController::detach(const std::shared_ptr<UIViewController> &child, double duration)
{
    child->willMoveToParentViewController(nullptr);
    UIView::animate(
        duration, [&] { child->view()->setFrame(initialContentViewFrame(*child)); },
        [child](bool) {
            // The captured copy keeps the child alive until the slide ends, since the member no
            // longer holds it.
            child->view()->removeFromSuperview();
            child->removeFromParentViewController();
        });
}

void RZHotelsMapContainerViewController::preferredContentSizeDidChangeForChild(UIViewController &child)
{
    // A child that is sliding out is ignored, as a new final frame would pull it back into view.
    if (&child == content_.get())
        child.view()->setFrame(finalContentViewFrame(child));
}

QRectF RZHotelsMapContainerViewController::finalContentViewFrame(const UIViewController &child)
{
    return {0, 0, view()->bounds().width(), child.preferredContentSize().height()};
}

QRectF RZHotelsMapContainerViewController::initialContentViewFrame(const UIViewController &child)
{
    const QRectF frame = finalContentViewFrame(child);
    // With a preferred height of 120 the frame starts at y = -120, so its lower edge touches the
    // container's top edge and clipping hides it.
    return frame.translated(0, -frame.height());
}
