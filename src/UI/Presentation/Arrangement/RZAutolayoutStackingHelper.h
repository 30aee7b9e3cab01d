#pragma once

#include "Platform/Views/UIView.h"

// Makes the constraints of views in a row or a column that fills their superview. Hidden ones keep their place, other
// than in a UIStackView.
class RZAutolayoutStackingHelper
{
public:
    static RZAutolayoutStackingHelper horizontalStacker() { return {UILayoutConstraintAxis::Horizontal}; }
    static RZAutolayoutStackingHelper verticalStacker() { return {UILayoutConstraintAxis::Vertical}; }

    // What is set later doesn't change constraints made before.
    void setSpacing(double spacing) { spacing_ = spacing; }
    void setVerticalMargins(double margins) { verticalMargins_ = margins; }
    void setHorizontalMargins(double margins) { horizontalMargins_ = margins; }
    void stackView(const std::shared_ptr<UIView> &view) { views_.push_back(view); }

    // One after the other, from edge to edge.
    LayoutConstraints chainingConstraints() const;
    // Each across the whole width of a column or height of a row.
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
