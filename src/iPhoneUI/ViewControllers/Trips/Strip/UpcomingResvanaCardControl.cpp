/*
 * Turns a stay's card into a button: the control takes the touches and the card only draws.
 */
#include "iPhoneUI/ViewControllers/Trips/Strip/UpcomingResvanaCardControl.h"

#include "Platform/Scrolling/CellContents.h"
#include "UI/Trips/Cards/RZUpcomingResvanaCardView.h"

UpcomingResvanaCardControl::UpcomingResvanaCardControl() : cardView_(std::make_shared<RZUpcomingResvanaCardView>())
{
    // The card resizes with the control, so no layout code is needed here.
    cardView_->setAutoresizingMask(FlexibleSize);
    // Otherwise the card could take the touches meant for the control.
    cardView_->setUserInteractionEnabled(false);
    addSubview(cardView_);
}

QSizeF UpcomingResvanaCardControl::sizeThatFits(const QSizeF &size) const
{
    return cardView_->sizeThatFits(size);
}

void UpcomingResvanaCardControl::stateChanged()
{
    cardView_->setHighlighted(isHighlighted());
}

QString UpcomingResvanaCardControl::defaultAccessibilityLabel() const
{
    // Read from the card when asked for, so it matches the stay that the card shows then.
    return accessibilityTextOfContents(*cardView_);
}
