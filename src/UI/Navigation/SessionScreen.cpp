/*
 * Walks the controller tree from the top, resetting a screen before its children, which are copied
 * in case a reset replaces them.
 */
#include "UI/Navigation/SessionScreen.h"

#include "Platform/Views/UIViewController.h"

void resetAppData(UIViewController &controller)
{
    if (auto *screen = dynamic_cast<SessionScreen *>(&controller))
        screen->resetAppData();
    for (const auto &child : std::vector(controller.childViewControllers()))
        resetAppData(*child);
}
