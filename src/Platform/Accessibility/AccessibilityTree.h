#pragma once

#include "Platform/Views/UIView.h"

#include <QAccessible>

// The accessibility tree contains the accessibility elements and those ancestors that have accessible content of their
// own. Other views are skipped and their children take their place.

// The reachable windows, lowest first. A window with a modal view hides the windows below it.
std::vector<UIView *> accessibleWindows();
// In reading order.
std::vector<UIView *> accessibleChildren(const UIView &view);
// Null for windows.
UIView *accessibleParent(const UIView &view);
// Depth first, in pre-order.
std::vector<std::shared_ptr<UIView>> accessibleDescendants(const UIView &view);

// Whether the view or one around it is hidden.
bool isHidden(const UIView &view);
// Whether the user can press, adjust or edit the element now.
bool isOperable(const UIView &view);
QAccessible::Role accessibleRole(const UIView &view);
// In screen coordinates.
QRectF accessibleFrame(const UIView &view);
// What remains of it after clipping by its ancestors. Empty if nothing does.
QRectF visibleFrame(const UIView &view);
