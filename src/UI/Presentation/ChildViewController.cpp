/*
 * Adds and removes child controllers, keeping the containment calls and the appearance calls in
 * step with the parent's state.
 */
#include "UI/Presentation/ChildViewController.h"

#include "Platform/Views/Arrangement.h"

LayoutConstraints attachChildViewController(UIViewController &controller,
                                            const std::shared_ptr<UIViewController> &child, UIView &container)
{
    controller.addChildViewController(child);
    const LayoutConstraints constraints = addFillingSubview(container, child->view());
    child->didMoveToParentViewController(&controller);
    // If the parent is still appearing, the child's transition is begun here but not ended. If the
    // parent is already visible, both happen at once.
    if (controller.isVisibleOrAppearing())
        child->beginAppearanceTransition(true, false);
    if (controller.isVisible())
        child->endAppearanceTransition();
    return constraints;
}

void detachChildViewController(UIViewController &child)
{
    // This comes first, so the child is told that it disappears while its view is still in place.
    child.setAppearance(false, false);
    child.willMoveToParentViewController(nullptr);
    child.view()->removeFromSuperview();
    child.removeFromParentViewController();
}
