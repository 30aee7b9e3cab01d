#pragma once

#include "Platform/Maps/MKMultiPoint.h"

// An open line through its points.
class MKPolyline : public MKMultiPoint
{
public:
    using MKMultiPoint::MKMultiPoint;
};
