#pragma once

#include "Platform/Scrolling/UIScrollView.h"

// Insets the scroll view's content while the keyboard covers its end, and keeps the edited text visible. The view must
// outlive the subscription.
Subscription insetForKeyboard(UIScrollView &scroll);
