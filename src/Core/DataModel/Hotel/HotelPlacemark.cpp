/*
 * Packs the hotel's coordinates, name, address and postal code into a placemark, with the names
 * from city(), which is never null.
 */
#include "Core/DataModel/Hotel/HotelPlacemark.h"

#include "Core/DataModel/Hotel/HotelPlace.h"

MKPlacemark placemarkWithHotel(const Hotel &hotel)
{
    const auto where = city(hotel);
    return {hotel.location,
            {{"name", hotel.name},
             {"thoroughfare", hotel.address},
             {"locality", where->string()},
             {"subLocality", where->areaName()},
             {"postalCode", hotel.zip}}};
}
