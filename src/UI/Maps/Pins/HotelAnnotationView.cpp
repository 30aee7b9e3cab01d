/*
 * Turns the end of a touch and an accessibility activation into the same delegate call.
 */
#include "UI/Maps/Pins/HotelAnnotationView.h"

void HotelAnnotationView::touchesEnded(const UITouches &, const UIEvent &)
{
    reportTap();
}

bool HotelAnnotationView::accessibilityActivate()
{
    MKAnnotationView::accessibilityActivate();
    reportTap();
    return true;
}

void HotelAnnotationView::reportTap()
{
    if (delegate_)
        delegate_->hotelAnnotationViewGotSelected(*this, true);
}
