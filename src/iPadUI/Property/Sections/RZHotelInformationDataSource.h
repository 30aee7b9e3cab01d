#pragma once

#include "iPadUI/Property/DataSources/RZHotelDataSource.h"

// Has no rows: it loads the descriptions in the app's language for the other sections.
class RZHotelInformationDataSource : public RZHotelDataSource
{
public:
    using RZHotelDataSource::RZHotelDataSource;

    void loadContent() override;
};
