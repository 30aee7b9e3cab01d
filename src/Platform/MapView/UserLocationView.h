#pragma once

#include "Platform/MapView/MKAnnotationView.h"

// A blue dot where the device is.
class UserLocationView : public MKAnnotationView
{
public:
    explicit UserLocationView(const std::shared_ptr<MKAnnotation> &annotation);
};
