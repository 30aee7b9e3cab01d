#pragma once

#include "Platform/Views/UIViewController.h"

// Replaces one child's view with another's, without animation; either may be null. Both get appearance callbacks if the
// container is visible.
void exchangeShownChild(UIViewController &container, UIView &place, const std::shared_ptr<UIViewController> &old,
                        const std::shared_ptr<UIViewController> &next);

// Replaces the container's children. `hide` is called for a visible child before it is removed.
void exchangeChildren(UIViewController &container, const std::vector<std::shared_ptr<UIViewController>> &old,
                      const std::vector<std::shared_ptr<UIViewController>> &next,
                      const std::function<void(const std::shared_ptr<UIViewController> &)> &hide);
