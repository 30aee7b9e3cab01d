/*
 * Styles a label as a small round badge of fixed size.
 */
#include "UI/Reviews/Controls/RZRAlertIconView.h"

#include "UI/DesignSystem/ResvanaColors.h"

RZRAlertIconView::RZRAlertIconView()
{
    setText("!");
    setFont(UIFont::systemFont(14, UIFontWeight::Bold));
    setTextColor(Qt::white);
    setTextAlignment(TextAlignment::Center);
    setBackgroundColor(resvanaRedColor());
    setClipsToBounds(true);
    // The fixed height of 18 gives a radius of 9, a full circle.
    layer()->setCornerRadius(intrinsicContentSize().height() / 2);
    setIsAccessibilityElement(false);
    // Stops a layout from stretching the badge, which would spoil the circle.
    for (const auto axis : {UILayoutConstraintAxis::Horizontal, UILayoutConstraintAxis::Vertical})
        setContentHuggingPriority(UILayoutPriorityRequired, axis);
}
