#pragma once

#include "Core/DataModel/Locations/Location.h"
#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

// Keeps properties that lie in any of the selected districts.
class HotelFilterDistrict : public HotelLocalFilter
{
public:
    const Fields &fields() const override;
    HotelFilterType filterType() const override { return HotelFilterType::District; }
    bool isFiltering() const override { return !selection_.empty(); }
    bool hotelIsRelevant(const Hotel &hotel) const override;
    void reset() override { change("selection", selection_, std::set<qint64>()); }
    QVariant serialized() const override { return QVariantList(selection_.begin(), selection_.end()); }
    void restore(const QVariant &serialized) override { change("selection", selection_, restoredIDs(serialized)); }

    bool isSelected(const Location &district) const { return selection_.contains(district.ID()); }
    void toggleObject(const Location &district);

private:
    std::set<qint64> selection_;
};
