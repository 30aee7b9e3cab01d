/*
 * Keeps image and title apart with negative insets that push them in opposite directions. Both
 * setters store the value first and then recompute the insets, because the gap exists only while
 * both are present.
 */
#include "UI/DesignSystem/Buttons/RZTitleAndImageButton.h"

static constexpr double halfGap = 5;

void RZTitleAndImageButton::setTitle(const QString &title, unsigned state)
{
    RZButton::setTitle(title, state);
    updateInsets();
}

void RZTitleAndImageButton::setImage(const UIImage &image, unsigned state)
{
    RZButton::setImage(image, state);
    updateInsets();
}

void RZTitleAndImageButton::updateInsets()
{
    const double gap = image().isNull() || title().isEmpty() ? 0 : halfGap;
    const UIEdgeInsets toTheLeft{0, -gap, 0, 0}, toTheRight{0, 0, 0, -gap};
    setImageEdgeInsets(isRightToLeft() ? toTheRight : toTheLeft);
    setTitleEdgeInsets(isRightToLeft() ? toTheLeft : toTheRight);
}

QSizeF RZTitleAndImageButton::sizeThatFits(const QSizeF &size) const
{
    // Non-zero insets mean that updateInsets() found both an image and a title.
    const bool hasGap = titleEdgeInsets() != UIEdgeInsets();
    // Insets do not widen the button, so 20 points are added here.
    return RZButton::sizeThatFits(size) + QSizeF(hasGap ? 4 * halfGap : 0, 0);
}
