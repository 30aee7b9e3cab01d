#pragma once

#include <memory>

class UIView;
class UIViewController;

// Shows the notification centre in a popover that points at its button. Without a width, it is as wide as possible.
// Returns false if it can't be presented.
bool presentNotifications(UIViewController &from, const std::shared_ptr<UIView> &button, double width = 0);
