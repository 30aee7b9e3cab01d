/*
 * Swaps between two looks, each an image with a title colour, and reports the checked state to
 * assistive technology as selected.
 */
#include "UI/ReservationForm/Cells/CustomCheckmarkButton.h"

CustomCheckmarkButton::CustomCheckmarkButton(Look normal, Look checked, bool isChecked)
    : normal_(std::move(normal)), checked_(std::move(checked))
{
    setChecked(isChecked);
}

void CustomCheckmarkButton::setChecked(bool isChecked)
{
    isChecked_ = isChecked;
    const Look &look = isChecked ? checked_ : normal_;
    setImage(look.image);
    setTitleColor(look.color);
}

// The side insets of the title are added to the base width, so a left inset of 15 makes the button
// 15 wider.
QSizeF CustomCheckmarkButton::intrinsicContentSize() const
{
    return UIButton::intrinsicContentSize() + QSizeF(titleEdgeInsets().left + titleEdgeInsets().right, 0);
}

unsigned CustomCheckmarkButton::defaultAccessibilityTraits() const
{
    return UIButton::defaultAccessibilityTraits() | (isChecked_ ? TraitSelected : TraitNone);
}
