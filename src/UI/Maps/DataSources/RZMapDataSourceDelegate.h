#pragma once

#include "UI/Maps/Clustering/RZHotelsMapAnnotation.h"

class RZMapDataSource;

// The delegate is what adds the annotations to the map view and removes them.
class RZMapDataSourceDelegate
{
public:
    virtual ~RZMapDataSourceDelegate() = default;
    virtual void mapDataSourceAnnotationsDidChange(RZMapDataSource &) {}
    virtual void mapDataSourceDidAddVisibleAnnotations(RZMapDataSource &, const MapAnnotations &) {}
    virtual void mapDataSourceDidRemoveVisibleAnnotations(RZMapDataSource &, const MapAnnotations &) {}
};
