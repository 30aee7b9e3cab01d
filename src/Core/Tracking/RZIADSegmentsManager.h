#pragma once

#include "Core/Tracking/AnalyticsSink.h"

class RZIADSegmentsManager
{
public:
    // Adds the device to an advertising segment, keeping its earlier ones.
    static void addClientToSegment(const QString &segment)
    {
        AnalyticsSink::shared().record(AnalyticsSink::Kind::Segment, {{"segment", segment}});
    }
};
