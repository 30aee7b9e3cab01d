/*
 * Draws a round handle and turns keys into signed step counts for the callback it was given. It
 * holds no value and doesn't move itself; that is left to the callback. Its border shows whether
 * it is the first responder.
 */
#include "UI/DesignSystem/Controls/RangeSliderHandle.h"

#include "UI/DesignSystem/ResvanaColors.h"

#include <QKeyEvent>

RangeSliderHandle::RangeSliderHandle(std::function<void(int)> move)
    : UIView({0, 0, diameter, diameter}), move_(std::move(move))
{
    setBackgroundColor(Qt::white);
    layer()->setCornerRadius(diameter / 2);
    layer()->setShadowOpacity(0.25);
    layer()->setShadowOffset({0, 1});
    setUserInteractionEnabled(false);
    showFocus(false);
}

void RangeSliderHandle::showFocus(bool hasFocus)
{
    layer()->setBorderWidth(hasFocus ? 2 : 0.5);
    layer()->setBorderColor(hasFocus ? tintColor() : resvanaGrayColor03());
}

bool RangeSliderHandle::becomeFirstResponder()
{
    const bool hasFocus = UIView::becomeFirstResponder();
    // The base class may refuse, so the border follows its answer.
    showFocus(hasFocus);
    return hasFocus;
}

bool RangeSliderHandle::resignFirstResponder()
{
    showFocus(false);
    return UIView::resignFirstResponder();
}

bool RangeSliderHandle::keyPressed(const QKeyEvent &event)
{
    constexpr int page = 5;
    // Only the left and right keys follow the layout: right to left, the right key gives -1 while
    // the up key still gives 1.
    const int right = isRightToLeft() ? -1 : 1;
    const QHash<int, int> stepsByKey{
        {Qt::Key_Right, right}, {Qt::Key_Left, -right}, {Qt::Key_Up, 1},
        {Qt::Key_Down, -1},     {Qt::Key_PageUp, page}, {Qt::Key_PageDown, -page},
    };
    // A key that isn't listed gives QHash's default of 0, so nothing moves and the key is reported
    // as not handled.
    const int steps = stepsByKey.value(event.key());
    if (steps != 0)
        move_(steps);
    return steps != 0;
}
