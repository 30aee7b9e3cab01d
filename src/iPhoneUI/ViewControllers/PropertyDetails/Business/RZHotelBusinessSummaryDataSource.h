#pragma once

#include "DataSources/RZComposedDataSource.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSummaryRow.h"

class Hotel;

// The sections that apply to the property at the time of creation.
class RZHotelBusinessSummaryDataSource : public RZComposedDataSource
{
public:
    explicit RZHotelBusinessSummaryDataSource(const std::shared_ptr<Hotel> &hotel);
    RZBusinessSummaryRowType cellTypeForRowAtIndexPath(const IndexPath &path);

private:
    void addSection(const QString &title, std::vector<BusinessSummaryRow> rows);
};
