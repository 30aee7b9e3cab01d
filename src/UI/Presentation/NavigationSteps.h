#pragma once

#include <memory>

class UIViewController;

// False if `from` is in no navigation stack or is no longer on top of it.
bool canPushViewController(UIViewController &from);
// Pushes the screen if canPushViewController(from), and returns whether it did.
bool safePushViewController(UIViewController &from, const std::shared_ptr<UIViewController> &next, bool animated);
// Pops the screen or, if it is the first of its stack, dismisses that. Does nothing while it is being popped.
void popOrDismiss(UIViewController &screen);

// A close button at the start of the modal screen's navigation bar.
void addDismissButton(UIViewController &screen);

// Shows only the arrow on the controller's back button. Works before the controller is added to the parent.
void hideBackButtonTitle(const UIViewController &controller, UIViewController *parent);
