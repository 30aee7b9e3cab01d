#include "UI/Presentation/ChildViewController.h"

LayoutConstraints attachChildViewController(UIViewController &controller,
                                            const std::shared_ptr<UIViewController> &child, UIView &container)
{
    controller.addChildViewController(child);
    const auto view = child->view();
    container.addSubview(view);
    child->didMoveToParentViewController(&controller);
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    const LayoutConstraints constraints = activate({
        view->left() == container.left(),
        view->right() == container.right(),
        view->top() == container.top(),
        view->bottom() == container.bottom(),
    });
    if (controller.isVisibleOrAppearing())
        child->beginAppearanceTransition(true, false);
    if (controller.isVisible())
        child->endAppearanceTransition();
    return constraints;
}

void detachChildViewController(UIViewController &child)
{
    child.setAppearance(false, false);
    child.willMoveToParentViewController(nullptr);
    child.view()->removeFromSuperview();
    child.removeFromParentViewController();
}
