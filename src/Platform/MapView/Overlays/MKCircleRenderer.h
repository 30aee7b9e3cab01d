/*
 * Draws a circle overlay with the path renderer's fill and stroke.
 */
#pragma once

#include "Platform/MapView/Overlays/MKOverlayPathRenderer.h"
#include "Platform/Maps/MKCircle.h"

class MKCircleRenderer : public MKOverlayPathRenderer
{
public:
    explicit MKCircleRenderer(const std::shared_ptr<MKCircle> &circle);
};
