/*
 * Stores the count and refits the badge, changing the bounds alone so that the centre given on
 * attaching stays put.
 */
#include "UI/DesignSystem/Badges/NumericBadgeIndicator.h"

#include "Platform/Foundation/SharedPointerTo.h"

void NumericBadgeIndicator::attachBadgeToView(UIView &view, const QPointF &centerPoint)
{
    setCenter(centerPoint);
    view.addSubview(sharedPointerTo(*this));
}

void NumericBadgeIndicator::setBadgeValue(int value)
{
    if (std::exchange(badgeValue_, value) == value)
        return;
    // Comes before the resize, because a subclass may measure the new text.
    showValue();
    resizeToFit();
}

void NumericBadgeIndicator::resizeToFit()
{
    setBounds({{}, sizeThatFits({})});
}
