#pragma once

#include <memory>

class UIAlertController;
class UIViewController;
class UIWindow;

// Presents the alert above everything else, whatever is on the screen.
void show(const std::shared_ptr<UIAlertController> &alert);

// The same for any controller. `from` is the screen below it, in a window of their own that goes with the alert.
void showInAlertWindow(const std::shared_ptr<UIViewController> &alert, const std::shared_ptr<UIViewController> &from);
// Null unless the alert stands in one.
std::shared_ptr<UIWindow> alertWindow(const UIViewController &alert);
