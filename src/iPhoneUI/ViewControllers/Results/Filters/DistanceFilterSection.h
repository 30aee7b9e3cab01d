#pragma once

#include "iPhoneUI/ViewControllers/Results/Filters/RangeFilterSection.h"

// The distance from the searched place, in the user's unit.
class DistanceFilterSection : public RangeFilterSection
{
public:
    explicit DistanceFilterSection(HotelResults &results);

private:
    std::optional<FilterScale> makeScale() const override;
    FilterRange range() const override;
    void setRange(const FilterRange &range) override;
    QString textForValue(double value) const override;
    QString textForRange(const FilterRange &range) const override;
};
