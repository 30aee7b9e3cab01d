/*
 * Turns the collected views, spacing and margins into constraint equations. The methods only
 * return them, so the caller has to add them, and the views must already be in their superview.
 */
#include "UI/Presentation/Arrangement/RZAutolayoutStackingHelper.h"

// Reads as view.edge = other.otherEdge + distance.
static LayoutEquation follow(UIView *view, NSLayoutAttribute edge, UIView *other, NSLayoutAttribute otherEdge,
                             double distance)
{
    return {{view, edge}, NSLayoutRelation::Equal, {other, otherEdge, 1, distance}};
}

RZAutolayoutStackingHelper::Direction RZAutolayoutStackingHelper::direction(bool along) const
{
    using enum NSLayoutAttribute;
    // A horizontal stacker gets leading and trailing along its axis and top and bottom across it;
    // a vertical one gets the reverse.
    if ((axis_ == UILayoutConstraintAxis::Horizontal) == along)
        return {Leading, Trailing, horizontalMargins_};
    return {Top, Bottom, verticalMargins_};
}

LayoutConstraints RZAutolayoutStackingHelper::chainingConstraints() const
{
    if (views_.empty())
        return {};
    const auto [start, end, margin] = direction(true);
    UIView *const container = views_.front()->superview();
    LayoutConstraints constraints{follow(views_.front().get(), start, container, start, margin)};
    // Negative spacing counts as 0. With margin 10 and spacing 8, the first view starts at 10 and
    // the second 8 after the first one's end.
    for (size_t i = 1; i < views_.size(); ++i)
        constraints.push_back(follow(views_[i].get(), start, views_[i - 1].get(), end, std::max(0.0, spacing_)));
    // The container comes first here, so that a positive margin lies inside it.
    constraints.push_back(follow(container, end, views_.back().get(), end, margin));
    return constraints;
}

LayoutConstraints RZAutolayoutStackingHelper::pinningConstraints() const
{
    const auto [start, end, margin] = direction(false);
    LayoutConstraints constraints;
    for (const auto &view : views_) {
        constraints.push_back(follow(view.get(), start, view->superview(), start, margin));
        constraints.push_back(follow(view->superview(), end, view.get(), end, margin));
    }
    return constraints;
}
