#pragma once

#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

// The districts in which the properties lie.
class HotelFilterDistrict : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::District; }
    QString title() const override;
    // Sorted by name, with the town if another district has the same name.
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &found) const override;
    QString titleOf(qint64 district) const override;
    bool hotelHasChoice(const Hotel &hotel, qint64 district) const override
    {
        return hotel.district_id == district || std::ranges::count(hotel.districtIDs, district) > 0;
    }
};
