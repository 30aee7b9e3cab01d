#pragma once

#include "Platform/Views/UIViewController.h"

// Makes the child a part of the controller, and its view fill the container. Gives the constraints that hold it there.
LayoutConstraints attachChildViewController(UIViewController &controller,
                                            const std::shared_ptr<UIViewController> &child, UIView &container);
