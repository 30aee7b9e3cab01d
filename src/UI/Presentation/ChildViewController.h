#pragma once

#include "Platform/Views/UIViewController.h"

// Adds the child controller and makes its view fill the container. The child appears, too, if the controller already
// has. Returns the constraints.
LayoutConstraints attachChildViewController(UIViewController &controller,
                                            const std::shared_ptr<UIViewController> &child, UIView &container);
// Removes the child controller and its view. The child disappears first.
void detachChildViewController(UIViewController &child);
