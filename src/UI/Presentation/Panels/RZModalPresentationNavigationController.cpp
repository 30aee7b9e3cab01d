/*
 * Chooses between two stacks for each push: without both a parent stack and a presenter, the
 * controller goes onto this one.
 */
#include "UI/Presentation/Panels/RZModalPresentationNavigationController.h"

RZModalPresentationNavigationController::RZModalPresentationNavigationController(
    const std::shared_ptr<UIViewController> &root)
    : UINavigationController(root)
{
    setNavigationBarHidden(true);
}

void RZModalPresentationNavigationController::pushViewController(const std::shared_ptr<UIViewController> &controller,
                                                                 bool animated)
{
    const auto parent = parentNavigationController();
    const auto presenter = presentingViewController();
    if (!parent || !presenter) {
        UINavigationController::pushViewController(controller, animated);
        return;
    }
    // The lambda copies the pointers and does not use this, so the push doesn't depend on the
    // modal outliving its dismissal.
    presenter->dismissViewController(false, [=] { parent->pushViewController(controller, animated); });
}
