#include "UI/Presentation/CancellableScreen.h"

#include "Platform/Views/UIViewController.h"

#include <ranges>

void cancelScreens(UIViewController &controller)
{
    // A screen also answers with what its container presents.
    const auto presented = controller.presentedViewController();
    if (presented && presented->presentingViewController().get() == &controller)
        cancelScreens(*presented);
    const auto children = controller.childViewControllers(); // a screen may close itself
    for (const auto &child : std::views::reverse(children))
        cancelScreens(*child);
    if (auto *screen = dynamic_cast<CancellableScreen *>(&controller))
        screen->cancelled();
}
