#pragma once

#include "Platform/Containers/Navigation/UINavigationController.h"

// The navigation stack inside a modal screen. Once presented, a push dismisses the modal and continues on the parent
// stack.
class RZModalPresentationNavigationController : public UINavigationController
{
public:
    explicit RZModalPresentationNavigationController(const std::shared_ptr<UIViewController> &root);

    // The presenting screen's navigation controller, or null.
    std::shared_ptr<UINavigationController> parentNavigationController() const
    {
        return parentNavigationController_.lock();
    }
    void setParentNavigationController(Weak<UINavigationController> controller)
    {
        parentNavigationController_ = std::move(controller);
    }

    void pushViewController(const std::shared_ptr<UIViewController> &controller, bool animated) override;

private:
    Weak<UINavigationController> parentNavigationController_;
};
