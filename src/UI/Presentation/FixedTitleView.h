#pragma once

#include "Platform/Views/UIViewController.h"

// Sets a title view shared by all screens in a container. It is stored on the outermost container, or shown in the bar
// of a navigation controller found on the way up. Not used yet.
void setFixedTitleView(UIViewController &controller, const std::shared_ptr<UIView> &view);
std::shared_ptr<UIView> fixedTitleView(const UIViewController &controller);
