#pragma once

#include "Platform/Views/UIViewController.h"

// Adds the child controller and makes its view fill the container. Returns the constraints.
LayoutConstraints attachChildViewController(UIViewController &controller,
                                            const std::shared_ptr<UIViewController> &child, UIView &container);
