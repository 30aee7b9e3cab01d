#include "Core/Stores/Results/Filters/HotelFilterHotelID.h"

#include "Platform/Foundation/Fields.h"

const Fields &HotelFilterHotelID::fields() const
{
    static const Fields table = HotelLocalFilter::fields().with({
        derived("hiddenIDs", &HotelFilterHotelID::serialized),
        derived("isFiltering", &HotelFilterHotelID::isFiltering, {"hiddenIDs"}),
    });
    return table;
}

void HotelFilterHotelID::filterHotel(const Hotel &hotel)
{
    std::set<qint64> hidden = hidden_;
    hidden.insert(hotel.hotel_id);
    change("hiddenIDs", hidden_, hidden);
}

QVariant HotelFilterHotelID::serialized() const
{
    QVariantList ids;
    for (const qint64 id : hidden_)
        ids.append(id);
    return ids;
}

void HotelFilterHotelID::restore(const QVariant &serialized)
{
    std::set<qint64> hidden;
    for (const QVariant &id : serialized.toList())
        hidden.insert(id.toLongLong());
    change("hiddenIDs", hidden_, hidden);
}
