/*
 * Swaps the child view shown in a container, and separately updates the container's list of
 * children. Both functions keep the callbacks in order around each change to the hierarchy.
 */
#include "Platform/Containers/ChildExchange.h"

void exchangeShownChild(UIViewController &container, UIView &place, const std::shared_ptr<UIViewController> &old,
                        const std::shared_ptr<UIViewController> &next)
{
    if (old)
        old->beginAppearanceTransition(false, false);
    if (next && container.isVisibleOrAppearing())
        next->beginAppearanceTransition(true, false);
    if (old) {
        old->view()->removeFromSuperview();
        old->endAppearanceTransition();
    }
    if (next) {
        place.insertSubview(next->view(), 0);
        // If the container is still appearing, the child's transition has begun but is not ended
        // here.
        if (container.isVisible())
            next->endAppearanceTransition();
    }
}

void exchangeChildren(UIViewController &container, const std::vector<std::shared_ptr<UIViewController>> &old,
                      const std::vector<std::shared_ptr<UIViewController>> &next,
                      const std::function<void(const std::shared_ptr<UIViewController> &)> &hide)
{
    for (const auto &controller : old) {
        // A controller in both lists stays attached and is not hidden.
        if (std::ranges::find(next, controller) != next.end())
            continue;
        hide(controller);
        controller->willMoveToParentViewController(nullptr);
        controller->removeFromParentViewController();
    }
    for (const auto &controller : next) {
        // Must be read before the add, which sets the parent; otherwise new children would miss
        // didMoveToParentViewController().
        const bool isNew = controller->parentViewController() != &container;
        container.addChildViewController(controller);
        if (isNew)
            controller->didMoveToParentViewController(&container);
    }
}
