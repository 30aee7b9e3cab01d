/*
 * Pushes, pops and dismisses screens for callers that may be nested inside a container. Each step
 * first walks up the parents to find the navigation controller and the ancestor that is its direct
 * child, then compares that ancestor with the stack. Without a navigation controller, nothing is
 * pushed and leaving a screen means dismissing it.
 */
#include "UI/Presentation/NavigationSteps.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/DesignSystem/Buttons/RZModalDismissButton.h"

namespace {

// A child controller has the stack position of its ancestor in the stack.
struct StackPosition
{
    // For a controller inside a container on the stack, the first pass makes the container the
    // screen and the second finds the navigation controller. If there is none, navigation stays
    // null. The controller itself is not examined, only its parents.
    StackPosition(const UIViewController &controller, UIViewController *parent) : screen(&controller)
    {
        while (parent && !(navigation = dynamic_cast<UINavigationController *>(parent))) {
            screen = parent;
            parent = parent->parentViewController();
        }
    }

    const UIViewController *screen;
    UINavigationController *navigation = nullptr;
};

UINavigationController *navigationToPushOn(UIViewController &from)
{
    if (auto *navigation = dynamic_cast<UINavigationController *>(&from))
        return navigation;
    const StackPosition place(from, from.parentViewController());
    // Only the top screen may push, so a second tap doesn't push again once the first has put a
    // new screen on top.
    return place.navigation && place.navigation->topViewController().get() == place.screen ? place.navigation : nullptr;
}

} // namespace

bool canPushViewController(UIViewController &from)
{
    return navigationToPushOn(from) != nullptr;
}

bool safePushViewController(UIViewController &from, const std::shared_ptr<UIViewController> &next, bool animated)
{
    UINavigationController *const navigation = navigationToPushOn(from);
    if (navigation)
        navigation->pushViewController(next, animated);
    return navigation != nullptr;
}

void popOrDismiss(UIViewController &screen)
{
    const StackPosition place(screen, screen.parentViewController());
    if (!place.navigation)
        return screen.dismissViewController(true);
    const auto &stack = place.navigation->viewControllers();
    // A second tap on a back button can arrive while the screen is being popped.
    if (std::ranges::find(stack, place.screen, &std::shared_ptr<UIViewController>::get) == stack.end())
        return;
    // The first screen of a stack can't be popped, so the whole presentation is dismissed instead.
    if (stack.size() > 1)
        place.navigation->popViewController(true);
    else
        screen.dismissViewController(true);
}

void addDismissButton(UIViewController &screen)
{
    // The screen owns the button, so the handler only refers to the screen instead of sharing
    // ownership, which would keep both alive. The guard covers the case that the screen is gone.
    navigationItem(screen).setLeftBarButtonItem(
        std::make_shared<RZModalDismissButton>(guarded(&screen, [&screen] { screen.dismissViewController(true); })));
}

// The parent is passed in rather than read from the controller, so the two may differ.
void hideBackButtonTitle(const UIViewController &controller, UIViewController *parent)
{
    const StackPosition place(controller, parent);
    if (!place.navigation)
        return;
    const auto &stack = place.navigation->viewControllers();
    const auto screen = std::ranges::find(stack, place.screen, &std::shared_ptr<UIViewController>::get);
    // A back button takes its title from the screen below, so that one's item is changed. The
    // first screen has none below it.
    if (screen != stack.begin() && screen != stack.end())
        navigationItem(**std::prev(screen)).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
}
