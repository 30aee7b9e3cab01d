#include "UI/Presentation/NavigationSteps.h"

#include "Platform/Containers/UINavigationController.h"

namespace {

// A child controller has the stack position of its ancestor in the stack.
struct PlaceInStack
{
    PlaceInStack(const UIViewController &controller, UIViewController *parent) : screen(&controller)
    {
        while (parent && !(navigation = dynamic_cast<UINavigationController *>(parent))) {
            screen = parent;
            parent = parent->parentViewController();
        }
    }

    const UIViewController *screen;
    UINavigationController *navigation = nullptr;
};

} // namespace

void safePushViewController(UIViewController &from, const std::shared_ptr<UIViewController> &next, bool animated)
{
    if (auto *navigation = dynamic_cast<UINavigationController *>(&from)) {
        navigation->pushViewController(next, animated);
        return;
    }
    const PlaceInStack place(from, from.parentViewController());
    if (place.navigation && place.navigation->topViewController().get() == place.screen)
        place.navigation->pushViewController(next, animated);
}

void hideBackButtonTitle(const UIViewController &controller, UIViewController *parent)
{
    const PlaceInStack place(controller, parent);
    if (!place.navigation)
        return;
    const auto &stack = place.navigation->viewControllers();
    const auto screen = std::ranges::find(stack, place.screen, &std::shared_ptr<UIViewController>::get);
    if (screen != stack.begin() && screen != stack.end())
        navigationItem(**std::prev(screen)).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
}
