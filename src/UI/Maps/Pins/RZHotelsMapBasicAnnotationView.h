#pragma once

#include "UI/Maps/Pins/HotelPins.h"
#include "UI/Maps/Pins/RZHotelsMapAnnotationView.h"

// A pin with a label for a result's number or a cluster's size.
class RZHotelsMapBasicAnnotationView : public RZHotelsMapAnnotationView
{
public:
    using RZHotelsMapAnnotationView::RZHotelsMapAnnotationView;

    UILabel &label() { return pinLabel(*this); }
};
