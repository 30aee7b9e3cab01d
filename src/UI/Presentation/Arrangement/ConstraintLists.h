#pragma once

#include "Platform/Layout/LayoutContainer.h"

// Helpers that create several inactive constraints at once. Write single constraints as equations.

// Pins all four edges to the other item's.
LayoutConstraints constraintsWithItemFillingItem(const LayoutItemPointer &item, const LayoutItemPointer &other);
// Chains the views end to end.
LayoutConstraints constraintsWithViewsFlushAlongAxis(const std::vector<LayoutItemPointer> &views,
                                                     UILayoutConstraintAxis axis);
// Aligns an attribute of every item with the first item's.
LayoutConstraints constraintsWithItemsAnchoredToAttribute(const std::vector<LayoutItemPointer> &items,
                                                          NSLayoutAttribute attribute);
// Aligns the edges that meet at these corners (UIRectCorner) with the first item's.
LayoutConstraints constraintsWithItemsAnchoredToCorners(const std::vector<LayoutItemPointer> &items, unsigned corners,
                                                        bool usingLeadingAndTrailing = false);

// A constraint's multiplier is immutable, so changing it needs a copy.
std::shared_ptr<NSLayoutConstraint> cloneWithMultiplier(const NSLayoutConstraint &constraint, double multiplier);
