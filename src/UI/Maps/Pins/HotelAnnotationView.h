/*
 * Declares a pin view that hands its taps, together with itself, to a delegate.
 */
#pragma once

#include "Platform/MapView/MKAnnotationView.h"

class HotelAnnotationView;

class HotelAnnotationViewDelegate
{
public:
    virtual ~HotelAnnotationViewDelegate() = default;
    // A tap passes true for isSelected, whether or not the pin was selected before.
    virtual void hotelAnnotationViewGotSelected(HotelAnnotationView &view, bool isSelected) = 0;
};

// A property pin that reports taps itself, also when it is already selected.
class HotelAnnotationView : public MKAnnotationView
{
public:
    using MKAnnotationView::MKAnnotationView;

    void setDelegate(Weak<HotelAnnotationViewDelegate> delegate) { delegate_ = std::move(delegate); }

    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    bool accessibilityActivate() override;

private:
    void reportTap();

    // Weak, so the view does not keep its delegate alive.
    Weak<HotelAnnotationViewDelegate> delegate_;
};
