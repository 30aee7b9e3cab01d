/*
 * Finds the controller that the user sees, embeds child controllers and passes a title view
 * outwards. The search runs down from the window's root through presented and held controllers,
 * while the title runs up through the parents. If it meets no navigation controller, the title
 * stays attached to the outermost controller, where fixedTitleView reads it.
 */
#include "UI/ViewUtilities/ControllerTree.h"

#include "Platform/Containers/UINavigationController.h"
#include "Platform/Containers/UINavigationItem.h"
#include "Platform/Containers/UITabBarController.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"

namespace {

// Attached to the outermost controller when no navigation bar took the title.
struct FixedTitle
{
    std::shared_ptr<UIView> view;
};

} // namespace

// What the controller holds and shows; null when it is a screen itself.
static std::shared_ptr<UIViewController> heldBy(UIViewController &controller)
{
    if (const auto navigation = dynamic_cast<UINavigationController *>(&controller))
        return navigation->topViewController();
    if (const auto tabs = dynamic_cast<UITabBarController *>(&controller))
        return tabs->selectedViewController();
    return nullptr;
}

std::shared_ptr<UIViewController> visibleViewController(const std::shared_ptr<UIViewController> &controller)
{
    if (!controller)
        return nullptr;
    const std::shared_ptr<UIViewController> presented = controller->presentedViewController();
    // A presented controller covers whatever its presenter holds, so it is followed first. A side
    // menu is passed over, and the search goes on inside the controller that opened it.
    if (presented && !std::dynamic_pointer_cast<SideMenu>(presented))
        return visibleViewController(presented);
    const std::shared_ptr<UIViewController> held = heldBy(*controller);
    // Behind an open menu, each of those inside answers that it presents the menu as well.
    return held ? visibleViewController(held) : controller;
}

std::shared_ptr<UIViewController> currentlyVisibleViewController()
{
    const UIWindow *window = UIApplication::shared().keyWindow();
    return window ? visibleViewController(window->rootViewController()) : nullptr;
}

std::shared_ptr<UIViewController> topMostPresentedViewController()
{
    const UIWindow *window = UIApplication::shared().keyWindow();
    std::shared_ptr<UIViewController> top = window ? window->rootViewController() : nullptr;
    // Unlike visibleViewController, this follows side menus too and doesn't look inside
    // containers. Without a window or root the loop ends at once and the result is null.
    while (const auto next = top ? top->presentedViewController() : nullptr)
        top = next;
    return top;
}

LayoutConstraints attachChildViewController(UIViewController &controller,
                                            const std::shared_ptr<UIViewController> &child, UIView &containerView)
{
    // The order matters: the parent is set before the view goes in, and the child hears that the
    // move is complete once its view is in place.
    controller.addChildViewController(child);
    const std::shared_ptr<UIView> &view = child->view();
    containerView.addSubview(view);
    // Otherwise the view's autoresizing mask would turn into constraints that conflict with the
    // four below.
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    const LayoutConstraints constraints = activate({
        view->left() == containerView.left(),
        view->right() == containerView.right(),
        view->top() == containerView.top(),
        view->bottom() == containerView.bottom(),
    });
    child->didMoveToParentViewController(&controller);
    return constraints;
}

void setFixedTitleView(UIViewController &controller, const std::shared_ptr<UIView> &view)
{
    if (const auto navigation = dynamic_cast<UINavigationController *>(&controller)) {
        // The title goes to the bar item of the top screen, not to the navigation controller
        // itself. With an empty stack nothing is set.
        if (const auto top = navigation->topViewController())
            navigationItem(*top).setTitleView(view);
    } else if (UIViewController *parent = controller.parentViewController()) {
        setFixedTitleView(*parent, view);
    } else {
        controller.attached<FixedTitle>().view = view;
    }
}

std::shared_ptr<UIView> fixedTitleView(const UIViewController &controller)
{
    // Looks at this controller alone, not at its parents, so ask the outermost one. Null if no
    // title was attached.
    const auto title = controller.attachedIfAny<FixedTitle>();
    return title ? title->view : nullptr;
}
