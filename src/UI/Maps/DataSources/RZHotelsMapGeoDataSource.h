/*
 * Turns the hotels found for the map area into pins and publishes them only when the set differs
 * from the current one.
 */
#pragma once

#include "UI/Maps/DataSources/RZHotelsMapDataSource.h"

// The pins of the other properties in the visible area.
class RZHotelsMapGeoDataSource : public RZHotelsMapDataSource
{
public:
    using RZHotelsMapDataSource::RZHotelsMapDataSource;

    void reloadAnnotations() override
    {
        // setAnnotations notifies the delegate even for an equal set, so it is skipped then.
        if (MapAnnotationSet loaded = annotationsFor(hotelResults().mapHotels());
            !haveEqualAnnotations(loaded, annotations()))
            setAnnotations(std::move(loaded));
    }

private:
    HotelPin pinFor(const Hotel &hotel, bool isSelected) const override { return areaPin(hotel, isSelected); }
};
