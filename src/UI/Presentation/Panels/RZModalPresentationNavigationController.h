#pragma once

#include "Platform/Containers/UINavigationController.h"

// The screens inside a modal screen. Once that is presented, a further screen closes it and goes on below.
class RZModalPresentationNavigationController : public UINavigationController
{
public:
    explicit RZModalPresentationNavigationController(const std::shared_ptr<UIViewController> &root);

    // Of the screen that the modal one was presented from, if it has one.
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
