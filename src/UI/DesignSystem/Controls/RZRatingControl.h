/*
 * Holds an optional rating that the user changes by touch or accessibility actions, both with an
 * event, and that code changes without one.
 */
#pragma once

#include "Platform/Controls/UIControl.h"

#include <optional>

class UILabel;

// A scale on which the user picks one step. Sends ValueChanged.
class RZRatingControl : public UIControl
{
public:
    explicit RZRatingControl(int scaleSize = 5);

    // From 0, the first step in reading direction.
    std::optional<int> selectedRating() const { return selectedRating_; }
    void setSelectedRating(std::optional<int> rating);

    QSizeF intrinsicContentSize() const override { return {noIntrinsicMetric, 44}; }
    void layoutSubviews() override;
    // Without a rating this picks step 0, as -1 + 1 is 0.
    void accessibilityIncrement() override { choose(selectedRating_.value_or(-1) + 1); }
    // Without a rating this also picks step 0, as 1 - 1 is 0. On step 0 it asks for -1, which is
    // limited to 0 and changes nothing.
    void accessibilityDecrement() override { choose(selectedRating_.value_or(1) - 1); }

protected:
    bool beginTracking(UITouch &touch) override;
    bool continueTracking(UITouch &touch) override;
    void endTracking(UITouch *touch) override;
    QString defaultAccessibilityValue() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitAdjustable; }

private:
    void choose(std::optional<int> rating);

    // In reading direction: the index of a step is its rating.
    std::vector<std::shared_ptr<UILabel>> steps_;
    // Entry i stands between steps i and i + 1.
    std::vector<std::shared_ptr<UIView>> separators_;
    // The second is set when a touch begins and is only meaningful until it ends.
    std::optional<int> selectedRating_, ratingBeforeTouch_;
};
