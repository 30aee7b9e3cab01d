#pragma once

#include "UI/Maps/DataSources/RZHotelsMapDataSource.h"

// The pins of the result list, the first ones numbered.
class RZHotelsMapRelevantDataSource : public RZHotelsMapDataSource
{
public:
    using RZHotelsMapDataSource::RZHotelsMapDataSource;

    // Always reports a change, because the order, and so the numbers, may differ.
    void reloadAnnotations() override { setAnnotations(annotationsFor(hotelResults().allRelevant())); }

private:
    HotelPin pinFor(const Hotel &hotel, bool isSelected) const override
    {
        return resultPin(hotel, hotelResults().indexOfHotel(hotel), isSelected);
    }
};
