#include "Core/Stores/Results/Filters/HotelFilterDistrict.h"

#include "Platform/Foundation/Fields.h"

const Fields &HotelFilterDistrict::fields() const
{
    static const Fields table = HotelLocalFilter::fields().with({
        observable("selection"),
        derived("isFiltering", &HotelFilterDistrict::isFiltering, {"selection"}),
    });
    return table;
}

bool HotelFilterDistrict::hotelIsRelevant(const Hotel &hotel) const
{
    const auto isInSelection = [this](qint64 id) { return selection_.contains(id); };
    return !isFiltering() || isInSelection(hotel.district_id) || std::ranges::any_of(hotel.districtIDs, isInSelection);
}

void HotelFilterDistrict::toggleObject(const Location &district)
{
    std::set<qint64> selection = selection_;
    if (!selection.erase(district.ID()))
        selection.insert(district.ID());
    change("selection", selection_, selection);
}
