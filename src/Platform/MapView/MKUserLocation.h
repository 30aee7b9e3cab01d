#pragma once

#include "Platform/MapView/MKPointAnnotation.h"
#include "Platform/Views/UIApplication.h"

// The annotation for the device's location. Its title follows the application's language.
class MKUserLocation : public MKPointAnnotation
{
public:
    using MKPointAnnotation::MKPointAnnotation;

    QString title() const override { return UIApplication::shared().systemText("Current Location"); }
};
