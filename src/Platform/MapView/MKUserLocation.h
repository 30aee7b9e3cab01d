#pragma once

#include "Platform/MapView/MKPointAnnotation.h"

// Where the device is, on a map that shows it.
class MKUserLocation : public MKPointAnnotation
{
public:
    using MKPointAnnotation::MKPointAnnotation;
};
