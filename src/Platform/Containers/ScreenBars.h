#pragma once

#include "Platform/Views/UIView.h"

class UIViewController;

// Within the animation of a push or a pop: the bar comes or goes at the edge of the moving screen.
void slideBar(UIView &bar, bool isAppearing, bool isPush);

// Lets the content of a scroll view that fills the controller's view begin and end at the bars.
void adjustScrollViewInsets(UIViewController &controller);
