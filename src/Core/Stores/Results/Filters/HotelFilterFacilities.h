/*
 * Treats each facility as a choice and keeps hotels by the facility IDs they list.
 */
#pragma once

#include "Core/Stores/Results/Filters/HotelGroupFilter.h"

// What the property offers. A business trip has other choices.
class HotelFilterFacilities : public HotelGroupFilter
{
public:
    HotelFilterType filterType() const override { return HotelFilterType::Facilities; }
    QString title() const override;
    std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &) const override;
    QString titleOf(qint64 facility) const override;
    bool hotelHasChoice(const Hotel &hotel, qint64 facility) const override
    {
        // The IDs of the choices have to be the ones that hotels use, as they are compared
        // directly.
        return hotel.facilities.contains(facility);
    }
    bool needsAllChoices() const override { return true; }
};
