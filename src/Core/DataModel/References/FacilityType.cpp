/*
 * Lists the facility types by ID, sorting a copy so that the cache keeps the table's order.
 */
#include "Core/DataModel/References/FacilityType.h"

std::vector<std::shared_ptr<const FacilityType>> FacilityType::allSorted()
{
    auto all = FacilityTypesCache::instance().all();
    std::ranges::sort(all, {}, [](const auto &type) { return type->ID(); });
    return all;
}
