#include "UI/DesignSystem/Badges/NumericBadgeIndicator.h"

void NumericBadgeIndicator::attachBadgeToView(UIView &view, const QPointF &centerPoint)
{
    setCenter(centerPoint);
    view.addSubview(std::static_pointer_cast<UIView>(shared_from_this()));
}

void NumericBadgeIndicator::setBadgeValue(int value)
{
    if (std::exchange(badgeValue_, value) == value)
        return;
    showValue();
    resizeToFit();
}

void NumericBadgeIndicator::resizeToFit()
{
    setBounds({{}, sizeThatFits({})});
}
