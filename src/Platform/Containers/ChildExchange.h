#pragma once

#include "Platform/Views/UIViewController.h"

// Puts one child's view in the place of another's without movement; either may be null. Both hear of it as far as the
// container itself is seen.
void exchangeShownChild(UIViewController &container, UIView &place, const std::shared_ptr<UIViewController> &old,
                        const std::shared_ptr<UIViewController> &next);

// Makes other controllers the container's children. One that is shown is taken away by `hide` before it leaves.
void exchangeChildren(UIViewController &container, const std::vector<std::shared_ptr<UIViewController>> &old,
                      const std::vector<std::shared_ptr<UIViewController>> &next,
                      const std::function<void(const std::shared_ptr<UIViewController> &)> &hide);
