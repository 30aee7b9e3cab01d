/*
 * Declares the path renderer for polylines, whose constructor dereferences the given polyline.
 */
#pragma once

#include "Platform/MapView/Overlays/MKOverlayPathRenderer.h"
#include "Platform/Maps/MKPolyline.h"

class MKPolylineRenderer : public MKOverlayPathRenderer
{
public:
    explicit MKPolylineRenderer(const std::shared_ptr<MKPolyline> &polyline);
};
