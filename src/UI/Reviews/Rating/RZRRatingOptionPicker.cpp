/*
 * Places four answers in two rows by constraints alone, all activated once in the constructor.
 * Three empty views act as the horizontal gaps, and the spacer view separates the rows. The lower
 * answers take their horizontal position from the upper ones.
 */
#include "UI/Reviews/Rating/RZRRatingOptionPicker.h"

#include "Platform/Views/Arrangement.h"

RZRRatingOptionPicker::RZRRatingOptionPicker(std::array<std::shared_ptr<RZRRatingOptionView>, 4> options)
    : options_(std::move(options))
{
    const auto &[topLeading, topTrailing, bottomLeading, bottomTrailing] = options_;
    const auto before = std::make_shared<UIView>(), between = std::make_shared<UIView>(),
               after = std::make_shared<UIView>();
    addConstrainedSubviews(
        *this, {topLeading, topTrailing, bottomLeading, bottomTrailing, before, between, after, spacerView_});
    // The three gaps share equally what the upper answers leave. In a width of 320 with two
    // answers 50 wide, each gap gets (320 - 100) / 3, about 73.
    activate({before->leading() == leading(), topLeading->leading() == before->trailing(),
              between->leading() == topLeading->trailing(), topTrailing->leading() == between->trailing(),
              after->leading() == topTrailing->trailing(), after->trailing() == trailing(),
              between->width() == before->width(), after->width() == before->width(),
              bottomLeading->centerX() == topLeading->centerX(), bottomTrailing->centerX() == topTrailing->centerX()});
    for (const auto &gap : {before, between, after})
        activate({gap->top() == top(), gap->height() == 0});
    // The vertical chain runs through the leading column, so the leading answers set where the
    // spacer starts and where the picker ends.
    activate({topLeading->top() == top(), topTrailing->top() == top(), spacerView_->top() == topLeading->bottom(),
              spacerView_->leading() == leading(), spacerView_->trailing() == trailing(),
              bottomLeading->top() == spacerView_->bottom(), bottomTrailing->top() == spacerView_->bottom(),
              bottom() == bottomLeading->bottom()});
}
