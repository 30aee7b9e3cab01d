/*
 * Checks that a map placemark takes over a property's coordinate, name and city.
 */
#include "Core/DataModel/Hotel/HotelPlacemark.h"

#include "Core/DataModel/Hotel/Hotel.h"

#include <gtest/gtest.h>

TEST(HotelPlacemarkTests, ContainsCoordinateAndAddress)
{
    Hotel hotel;
    hotel.city_id = -1;
    hotel.cityName = "Delft";
    hotel.name = "Canal House";
    hotel.location = {52.01, 4.36};
    const MKPlacemark placemark = placemarkWithHotel(hotel);
    EXPECT_EQ(placemark.coordinate, hotel.location);
    EXPECT_EQ(placemark.addressDictionary["name"], "Canal House");
    EXPECT_EQ(placemark.addressDictionary["locality"], "Delft");
    EXPECT_EQ(placemark.addressDictionary["postalCode"], "") << "missing parts are empty strings";
    // Only the name and the city were given, yet the dictionary has its full set of keys.
    EXPECT_EQ(placemark.addressDictionary.size(), 5);
}
