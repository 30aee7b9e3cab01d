#pragma once

#include "Platform/Views/UIView.h"

// Creates constraints for a row or column of views that fills their superview. Unlike in a UIStackView, hidden views
// keep their space. Not used yet.
class RZAutolayoutStackingHelper
{
public:
    static RZAutolayoutStackingHelper horizontalStacker() { return {UILayoutConstraintAxis::Horizontal}; }
    static RZAutolayoutStackingHelper verticalStacker() { return {UILayoutConstraintAxis::Vertical}; }

    // Setters don't affect constraints that were already created.
    void setSpacing(double spacing) { spacing_ = spacing; }
    void setVerticalMargins(double margins) { verticalMargins_ = margins; }
    void setHorizontalMargins(double margins) { horizontalMargins_ = margins; }
    void stackView(const std::shared_ptr<UIView> &view) { views_.push_back(view); }

    // Chains the views along the axis, from edge to edge.
    LayoutConstraints chainingConstraints() const;
    // Pins each view to both edges across the axis.
    LayoutConstraints pinningConstraints() const;

private:
    struct Direction
    {
        NSLayoutAttribute start, end;
        double margin;
    };

    RZAutolayoutStackingHelper(UILayoutConstraintAxis axis) : axis_(axis) {}
    Direction direction(bool along) const;

    const UILayoutConstraintAxis axis_;
    std::vector<std::shared_ptr<UIView>> views_;
    double spacing_ = 0, verticalMargins_ = 0, horizontalMargins_ = 0;
};
