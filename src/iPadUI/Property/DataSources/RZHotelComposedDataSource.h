#pragma once

#include "DataSources/RZComposedDataSource.h"
#include "iPadUI/Property/DataSources/RZHotelDataSourceComposing.h"

// A container of a property page's sections. It passes the page's messages down and the sections' reports up.
class RZHotelComposedDataSource : public HotelPageDataSource<RZComposedDataSource>, public RZHotelDataSourceDelegate
{
public:
    void didUpdateHotel(RZDataSource &sender) override;
    void invalidateLayout() override;
    std::optional<PopoverAnchor> anchorForPopover(const RZPopoverPresentationContext &context) override;

    void hotelDataSourceDidChangeHotel(RZDataSource &sender) override;
    void hotelDataSourceDidChangeResvana() override;
};
