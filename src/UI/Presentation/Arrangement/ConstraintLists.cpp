/*
 * Builds lists of equality constraints for common arrangements and leaves their activation to the
 * caller. Each list is made of tie() equations without an offset, and the corner helper is
 * composed of calls to the attribute helper. Lists with fewer than two items give no constraints,
 * since there is nothing to tie.
 */
#include "UI/Presentation/Arrangement/ConstraintLists.h"

#include "UI/ViewUtilities/LayerEffects.h"

using enum NSLayoutAttribute;

static LayoutEquation tie(const LayoutItemPointer &item, NSLayoutAttribute attribute, const LayoutItemPointer &other,
                          NSLayoutAttribute otherAttribute)
{
    return {{item.item, attribute}, NSLayoutRelation::Equal, {other.item, otherAttribute}};
}

LayoutConstraints constraintsWithItemFillingItem(const LayoutItemPointer &item, const LayoutItemPointer &other)
{
    LayoutConstraints constraints;
    // Leading and trailing follow the reading direction, so the result also holds in right-to-left
    // layouts.
    for (const NSLayoutAttribute edge : {Leading, Trailing, Top, Bottom})
        constraints.push_back(tie(item, edge, other, edge));
    return constraints;
}

LayoutConstraints constraintsWithViewsFlushAlongAxis(const std::vector<LayoutItemPointer> &views,
                                                     UILayoutConstraintAxis axis)
{
    const bool isRow = axis == UILayoutConstraintAxis::Horizontal;
    LayoutConstraints constraints;
    // Runs from the last pair to the first: for A, B, C in a row it ties B's trailing edge to C's
    // leading edge, then A's to B's. Counting down to 2 also keeps the unsigned index from
    // wrapping on an empty list.
    for (size_t i = views.size(); i > 1; --i)
        constraints.push_back(tie(views[i - 2], isRow ? Trailing : Bottom, views[i - 1], isRow ? Leading : Top));
    return constraints;
}

LayoutConstraints constraintsWithItemsAnchoredToAttribute(const std::vector<LayoutItemPointer> &items,
                                                          NSLayoutAttribute attribute)
{
    LayoutConstraints constraints;
    // Starts at 1 because the first item is the reference and needs no constraint to itself.
    for (size_t i = 1; i < items.size(); ++i)
        constraints.push_back(tie(items[i], attribute, items[0], attribute));
    return constraints;
}

LayoutConstraints constraintsWithItemsAnchoredToCorners(const std::vector<LayoutItemPointer> &items, unsigned corners,
                                                        bool usingLeadingAndTrailing)
{
    LayoutConstraints constraints;
    const auto anchor = [&](unsigned edge, NSLayoutAttribute attribute) {
        // An edge counts if either of its corners is in the mask. The top left corner alone gives
        // top and left; adding the top right one gives top, right and left, with top still tied
        // just once.
        if (corners & edge)
            std::ranges::move(constraintsWithItemsAnchoredToAttribute(items, attribute),
                              std::back_inserter(constraints));
    };
    anchor(RectCornerTopLeft | RectCornerTopRight, Top);
    anchor(RectCornerTopRight | RectCornerBottomRight, usingLeadingAndTrailing ? Trailing : Right);
    anchor(RectCornerBottomLeft | RectCornerBottomRight, Bottom);
    anchor(RectCornerTopLeft | RectCornerBottomLeft, usingLeadingAndTrailing ? Leading : Left);
    return constraints;
}

std::shared_ptr<NSLayoutConstraint> cloneWithMultiplier(const NSLayoutConstraint &constraint, double multiplier)
{
    auto clone = std::make_shared<NSLayoutConstraint>(constraint.firstItem(), constraint.firstAttribute(),
                                                      constraint.relation(), constraint.secondItem(),
                                                      constraint.secondAttribute(), multiplier, constraint.constant());
    // The constructor doesn't take a priority, so it has to be copied separately.
    clone->setPriority(constraint.priority());
    return clone;
}
