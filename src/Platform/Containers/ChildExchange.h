#pragma once

#include "Platform/Views/UIViewController.h"

// Puts one child's view in the place of another's without movement; either may be null. Both hear of it as far as the
// container itself is seen.
void exchangeShownChild(UIViewController &container, UIView &place, const std::shared_ptr<UIViewController> &old,
                        const std::shared_ptr<UIViewController> &next);
