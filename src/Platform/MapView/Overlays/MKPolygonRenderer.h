/*
 * Draws a polygon overlay through the path drawing inherited from MKOverlayPathRenderer.
 */
#pragma once

#include "Platform/MapView/Overlays/MKOverlayPathRenderer.h"
#include "Platform/Maps/MKPolygon.h"

class MKPolygonRenderer : public MKOverlayPathRenderer
{
public:
    explicit MKPolygonRenderer(const std::shared_ptr<MKPolygon> &polygon);
};
