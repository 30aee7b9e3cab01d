#pragma once

#include "Platform/MapView/MKPointAnnotation.h"

// The annotation for the device's location.
class MKUserLocation : public MKPointAnnotation
{
public:
    using MKPointAnnotation::MKPointAnnotation;
};
