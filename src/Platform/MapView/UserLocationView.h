#pragma once

#include "Platform/MapView/MKAnnotationView.h"

// The blue dot at the device's location.
class UserLocationView : public MKAnnotationView
{
public:
    explicit UserLocationView(const std::shared_ptr<MKAnnotation> &annotation);
};
