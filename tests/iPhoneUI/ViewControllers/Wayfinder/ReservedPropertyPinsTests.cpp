/*
 * Checks when the address that was searched for gets a pin beside the reserved property.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/PropertyMap/ReservedPropertyPins.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"

#include <gtest/gtest.h>

TEST(ReservedPropertyPinsTests, ShowSearchedAddressOnlyNearTheProperty)
{
    RZCompletedResvana resvana;
    resvana.hotel = std::make_shared<Hotel>();
    resvana.hotel->location = {38.7, -9.1};
    resvana.searchDataAvailable = true;
    // Only the latitude differs. 38.7001 is about 11 m away and adds no pin, 38.8 is about 11 km
    // away and adds one, and 41.9, over 350 km away, adds none.
    const std::pair<double, size_t> pinsByLatitude[] = {{38.7001, 1}, {38.8, 2}, {41.9, 1}};
    for (const auto &[latitude, pins] : pinsByLatitude) {
        resvana.searchedLocation = {latitude, -9.1};
        EXPECT_EQ(pinsAroundReservedProperty(resvana).size(), pins) << latitude;
    }
}
