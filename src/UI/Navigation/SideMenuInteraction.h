#pragma once

#include <memory>

class SideMenuViewController;
class UIBarButtonItem;
class UITouch;
class UIViewController;

// For screens on which an edge swipe shouldn't always open the menu.
class SideMenuInteraction
{
public:
    virtual ~SideMenuInteraction() = default;
    virtual bool interactionCanStartWithTouch(const UITouch &touch) = 0;
};

// The side menu that contains the controller, or null.
SideMenuViewController *sideMenuController(const UIViewController &controller);

// Opens the menu.
std::shared_ptr<UIBarButtonItem> sideMenuBarButtonItem(UIViewController &controller);
// Adds the item at the leading edge of the controller's bar, unless tabs replace the menu.
void installSideMenuBarButtonItem(UIViewController &controller);
