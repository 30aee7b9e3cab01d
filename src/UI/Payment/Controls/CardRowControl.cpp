/*
 * Gives card rows their height, selection colour and touch behaviour.
 */
#include "UI/Payment/Controls/CardRowControl.h"

#include "Platform/Views/Arrangement.h"

CardRowControl::CardRowControl()
{
    // The weak priority lets taller content stretch the row beyond 44.
    activate({(height() == 44).withPriority(UILayoutPriorityDefaultLow - 1)});
}

void CardRowControl::setSelectedBackgroundColor(const QColor &color)
{
    selectedBackgroundColor_ = color;
    stateChanged();
}

UIView *CardRowControl::hitTest(const QPointF &point, const UIEvent *event)
{
    // Null sends the touch past the control and its subviews.
    return acceptsTouches_ ? UIControl::hitTest(point, event) : nullptr;
}

void CardRowControl::stateChanged()
{
    setBackgroundColor(isHighlighted() || isSelected() ? selectedBackgroundColor_ : Qt::transparent);
}

void CardRowControl::addCenteredPart(const std::shared_ptr<UIView> &part, double space)
{
    addConstrainedSubviews(*this, {part});
    // As the part is centred, the space also applies below it: 7 adds 14 to the height.
    activate({part->centerY() == centerY(), part->top() >= top() + space});
}
