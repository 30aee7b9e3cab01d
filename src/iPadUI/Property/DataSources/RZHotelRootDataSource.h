#pragma once

#include "iPadUI/Property/DataSources/RZHotelComposedDataSource.h"

// The data source of the page's table.
class RZHotelRootDataSource : public RZHotelComposedDataSource
{
public:
    // The page covers the sections with its own skeleton.
    bool obscuredByPlaceholder() const override { return false; }

    void resetContent() override
    {
        RZHotelComposedDataSource::resetContent();
        notifyDidReloadData();
    }
};
