#pragma once

#include "Platform/Views/UIView.h"

// A collapsed view is hidden and takes no space. Layouts bind "collapsedPredicate".
bool isCollapsed(const UIView &view);
void setCollapsed(UIView &view, bool collapsed);

// On by default: the next constraint update forces the view to zero size, and zeroes the constants of its own
// constraints and of those superview constraints whose first item it is.
bool predicateCollapsesSurroundingConstraints(const UIView &view);
void setPredicateCollapsesSurroundingConstraints(UIView &view, bool collapses);
// Off by default: collapsing removes the subviews and the constraints inside the view at once.
bool predicateCollapsesSubviews(const UIView &view);
void setPredicateCollapsesSubviews(UIView &view, bool collapses);

// The subviews that are removed while the view is collapsed.
const std::vector<std::shared_ptr<UIView>> &collapsedSubviews(const UIView &view);
// Collapses or restores the surrounding constraints throughout a view tree.
void updateConstraintsOfCollapsedViews(UIView &view);
