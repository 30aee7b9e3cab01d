/*
 * Declares the observable fields of the hidden hotels and adds hotels to them.
 */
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
    // The hotel is added to a copy, because change needs the old and the new set.
    std::set<qint64> hidden = hidden_;
    hidden.insert(hotel.hotel_id);
    change("hiddenIDs", hidden_, hidden);
}
