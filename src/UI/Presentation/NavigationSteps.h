#pragma once

#include <memory>

class UIViewController;

// Shows the next screen, unless the one that asks for it has been left or covered in the meantime.
void safePushViewController(UIViewController &from, const std::shared_ptr<UIViewController> &next, bool animated);

// Leaves only the arrow on the button that leads back from the controller. It may still be on its way to the parent.
void hideBackButtonTitle(const UIViewController &controller, UIViewController *parent);
