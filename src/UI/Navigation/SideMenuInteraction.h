#pragma once

#include <memory>

class SideMenuViewController;
class UIBarButtonItem;
class UITouch;
class UIViewController;

// For screens on which a swipe from the edge may mean something else than opening the menu.
class SideMenuInteraction
{
public:
    virtual ~SideMenuInteraction() = default;
    virtual bool interactionCanStartWithTouch(const UITouch &touch) = 0;
};

// The menu that leads to the controller, if there is one.
SideMenuViewController *sideMenuController(const UIViewController &controller);

// Opens the menu.
std::shared_ptr<UIBarButtonItem> sideMenuBarButtonItem(UIViewController &controller);
// Puts it where reading begins in the controller's bar, unless tabs stand in for the menu.
void installSideMenuBarButtonItem(UIViewController &controller);
