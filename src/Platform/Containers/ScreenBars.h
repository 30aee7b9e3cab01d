#pragma once

#include "Platform/Views/UIView.h"

class UIViewController;

// Slides the bar in or out with the moving screen. Call inside a push or pop animation.
void slideBar(UIView &bar, bool isAppearing, bool isPush);

// Insets a scroll view that fills the controller's view, so that the bars don't cover its content.
void adjustScrollViewInsets(UIViewController &controller);
