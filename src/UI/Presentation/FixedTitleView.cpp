/*
 * Shares one title view among the screens of a container, either in a navigation bar or stored
 * with the outermost controller.
 */
#include "UI/Presentation/FixedTitleView.h"

#include "Platform/Containers/Navigation/UINavigationController.h"

namespace {

struct FixedTitle
{
    std::shared_ptr<UIView> view;
};

} // namespace

void setFixedTitleView(UIViewController &controller, const std::shared_ptr<UIView> &view)
{
    if (const auto *navigation = dynamic_cast<const UINavigationController *>(&controller)) {
        if (const auto top = navigation->topViewController())
            navigationItem(*top).setTitleView(view);
    } else if (UIViewController *parent = controller.parentViewController()) {
        // Climbs one parent at a time until it meets a navigation controller or a controller
        // without a parent.
        setFixedTitleView(*parent, view);
    } else {
        controller.attached<FixedTitle>().view = view;
    }
}

std::shared_ptr<UIView> fixedTitleView(const UIViewController &controller)
{
    // Looks only at the given controller, without climbing, and yields null if nothing was stored
    // on it.
    const auto *title = controller.attachedIfAny<FixedTitle>();
    return title ? title->view : nullptr;
}
