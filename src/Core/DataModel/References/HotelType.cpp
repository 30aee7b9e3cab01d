/*
 * Builds accommodation types from rows of the reference table and hands out the cached ones sorted
 * by order number, lowest first.
 */
#include "Core/DataModel/References/HotelType.h"

HotelType::HotelType(qint64 id, const QString &name, const QVariantMap &row)
    : BaseType(id, name), order_(row.value("order_nr").toInt()),
      nameNominativeSingular_(row.value("name_nominative_singular").toString())
{
}

std::vector<std::shared_ptr<const HotelType>> HotelType::all()
{
    auto all = HotelTypesCache::instance().all();
    std::ranges::sort(all, {}, &HotelType::order);
    return all;
}
