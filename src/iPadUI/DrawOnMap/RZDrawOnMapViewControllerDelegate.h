#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <vector>

class RZDrawOnMapViewController;

// Closes the screen. The map-area filter already holds the area, or none after a cancellation.
class RZDrawOnMapViewControllerDelegate
{
public:
    virtual ~RZDrawOnMapViewControllerDelegate() = default;
    virtual void drawOnMapViewControllerDidSelectArea(RZDrawOnMapViewController &screen,
                                                      const std::vector<MKMapPoint> &area) = 0;
    virtual void drawOnMapViewControllerDidCancel(RZDrawOnMapViewController &screen) = 0;
};
