/*
 * Holds a range of distances and keeps the hotels inside it. Resetting and restoring both go
 * through setRange, so they announce the change like a choice of the user.
 */
#pragma once

#include "Core/Stores/Results/Filters/FilterRange.h"
#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

// Keeps properties by their distance from the searched place, in kilometres.
class HotelFilterDistance : public HotelLocalFilter
{
public:
    const Fields &fields() const override;
    HotelFilterType filterType() const override { return HotelFilterType::Distance; }
    // One closed end is enough to filter.
    bool isFiltering() const override { return !range_.isOpen(); }
    bool hotelIsRelevant(const Hotel &hotel) const override;
    void reset() override { setRange({}); }
    QVariant serialized() const override { return range_.serialized(); }
    void restore(const QVariant &serialized) override { setRange(FilterRange::restored(serialized.toMap())); }

    const FilterRange &range() const { return range_; }
    // The name has to match the observable field in fields().
    void setRange(const FilterRange &range) { change("range", range_, range); }

private:
    FilterRange range_;
};
