/*
 * Sets up the stamp once, then hides or shows the veil for each property and fits the stamp to its
 * text at layout.
 */
#include "iPadUI/Results/Cells/SoldoutVeil.h"

#include "Core/DataModel/Hotel/Hotel.h"

SoldoutVeil::SoldoutVeil()
{
    constexpr double tilt = -6;
    setBackgroundColor(QColor(255, 255, 255, 153));
    stamp_->setTransform(QTransform().rotate(tilt));
    stamp_->setBackgroundColor(QColor(255, 255, 255, 230)); // it covers other texts
    addSubview(stamp_);
}

void SoldoutVeil::setHotel(const Hotel &hotel)
{
    setHidden(!hotel.soldout);
    stamp_->setLastReservationText(hotel.lastReservationText);
    setNeedsLayout();
}

void SoldoutVeil::layoutSubviews()
{
    // Bounds and centre are used because a rotated view's frame is undefined.
    stamp_->setBounds({QPointF(), stamp_->sizeThatFits({})});
    stamp_->setCenter(bounds().center());
}
