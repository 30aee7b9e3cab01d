#pragma once

#include "UI/Reviews/Rating/RZRRatingOptionView.h"

// Four answers in two rows, with equal gaps beside and between the columns.
class RZRRatingOptionPicker : public UIView
{
public:
    // From the top, the leading one first.
    explicit RZRRatingOptionPicker(std::array<std::shared_ptr<RZRRatingOptionView>, 4> options);

    const std::array<std::shared_ptr<RZRRatingOptionView>, 4> &options() const { return options_; }
    // The gap between the rows. Its height is up to the owner.
    const std::shared_ptr<UIView> &spacerView() const { return spacerView_; }

private:
    const std::array<std::shared_ptr<RZRRatingOptionView>, 4> options_;
    const std::shared_ptr<UIView> spacerView_ = std::make_shared<UIView>();
};
