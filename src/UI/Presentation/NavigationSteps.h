#pragma once

#include <memory>

class UIViewController;

// Pushes the controller, unless `from` has been popped or covered in the meantime.
void safePushViewController(UIViewController &from, const std::shared_ptr<UIViewController> &next, bool animated);

// Shows only the arrow on the controller's back button. Works before the controller is added to the parent.
void hideBackButtonTitle(const UIViewController &controller, UIViewController *parent);
