#pragma once

#include "Platform/Layout/LayoutContainer.h"

// Constraints between many things at once. None of them is active yet; a single one is written as an equation.

// The edges of one on those of the other.
LayoutConstraints constraintsWithItemFillingItem(const LayoutItemPointer &item, const LayoutItemPointer &other);
// Each begins where the one before it ends.
LayoutConstraints constraintsWithViewsFlushAlongAxis(const std::vector<LayoutItemPointer> &views,
                                                     UILayoutConstraintAxis axis);
// All have the first one's edge, middle or size.
LayoutConstraints constraintsWithItemsAnchoredToAttribute(const std::vector<LayoutItemPointer> &items,
                                                          NSLayoutAttribute attribute);
// All have the edges that meet in these corners (UIRectCorner) in common with the first.
LayoutConstraints constraintsWithItemsAnchoredToCorners(const std::vector<LayoutItemPointer> &items, unsigned corners,
                                                        bool usingLeadingAndTrailing = false);

// For a multiplier that changes: a constraint keeps the one it was made with.
std::shared_ptr<NSLayoutConstraint> cloneWithMultiplier(const NSLayoutConstraint &constraint, double multiplier);
