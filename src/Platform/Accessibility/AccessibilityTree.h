#pragma once

#include "Platform/Views/UIView.h"

#include <QAccessible>

// What assistive technology finds on the screen: the elements, and of the views around them those that say something
// of their own. The others are left out as if what they hold stood in their place.

// The windows that can be reached, the lowest first; one with something modal in front hides those below.
std::vector<UIView *> accessibleWindows();
// In the order in which they are read.
std::vector<UIView *> accessibleChildren(const UIView &view);
// Null for windows.
UIView *accessibleParent(const UIView &view);
// The children, each followed by its own.
std::vector<std::shared_ptr<UIView>> accessibleDescendants(const UIView &view);

QAccessible::Role accessibleRole(const UIView &view);
// On the screen, in its coordinates.
QRectF accessibleFrame(const UIView &view);
// Whether a part of the view can be seen, going by what clips it.
bool isWithinVisibleArea(const UIView &view);
