#pragma once

#include "Platform/Views/UIViewController.h"

// A title that belongs to all the screens of a container: the outermost one keeps it, or the navigation controller on
// the way there shows it in its bar.
void setFixedTitleView(UIViewController &controller, const std::shared_ptr<UIView> &view);
std::shared_ptr<UIView> fixedTitleView(const UIViewController &controller);
