/*
 * Closes the screens that can't outlive a change of user, walking from a stack up through the
 * sheets presented above it. An unshared sheet is dismissed whole, while a shared one is searched
 * in turn.
 */
#include "UI/Navigation/SharedScreen.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/Presentation/CancellableScreen.h"

bool isShared(const UIViewController &controller)
{
    const auto *stack = dynamic_cast<const UINavigationController *>(&controller);
    return stack ? isShared(*stack->viewControllers().front())
                 : dynamic_cast<const SharedScreen *>(&controller) != nullptr;
}

void closeUnsharedSheet(UIViewController &below)
{
    const auto sheet = below.presentedViewController();
    if (!sheet || isShared(*sheet))
        return;
    cancelScreens(*sheet);
    below.dismissViewController(false);
}

void keepSharedScreens(UIViewController &stack)
{
    closeUnsharedSheet(stack);
    if (const auto sheet = stack.presentedViewController(); sheet && isShared(*sheet))
        keepSharedScreens(*sheet);
    auto *navigation = dynamic_cast<UINavigationController *>(&stack);
    if (!navigation)
        return;
    auto kept = navigation->viewControllers();
    // Counts down so that erasing leaves the lower indices valid, and stops before index 0: of
    // three screens, 2 and then 1 are checked.
    for (size_t index = kept.size(); index-- > 1;) {
        if (isShared(*kept[index]))
            continue;
        cancelScreens(*kept[index]);
        kept.erase(kept.begin() + std::ptrdiff_t(index));
    }
    // Even if none closes: the user may be swiping back from one, and could return to it.
    navigation->setViewControllers(kept);
}
