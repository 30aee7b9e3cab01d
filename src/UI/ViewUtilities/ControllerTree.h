#pragma once

#include "Platform/Layout/NSLayoutConstraint.h"
#include "Platform/Views/UIViewController.h"

// A controller that lies beside the screen it is opened from, which is still the one that counts.
class SideMenu
{
public:
    virtual ~SideMenu() = default;
};

// The nearest one around the controller, never the controller itself.
template <class Controller>
Controller *parentControllerOfClass(const UIViewController &controller)
{
    UIViewController *parent = controller.parentViewController();
    while (parent && !dynamic_cast<Controller *>(parent))
        parent = parent->parentViewController();
    return dynamic_cast<Controller *>(parent);
}

// The screen that the user sees, inside whatever holds it.
std::shared_ptr<UIViewController> visibleViewController(const std::shared_ptr<UIViewController> &controller);
std::shared_ptr<UIViewController> currentlyVisibleViewController();
// On which the next thing can be presented.
std::shared_ptr<UIViewController> topMostPresentedViewController();

// Lets the child fill the view, which belongs to the controller.
LayoutConstraints attachChildViewController(UIViewController &controller,
                                            const std::shared_ptr<UIViewController> &child, UIView &containerView);
// Goes out to the controller around all others; a navigation controller shows the view in its bar.
void setFixedTitleView(UIViewController &controller, const std::shared_ptr<UIView> &view);
std::shared_ptr<UIView> fixedTitleView(const UIViewController &controller);
