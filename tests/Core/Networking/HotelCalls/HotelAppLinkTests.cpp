/*
 * Checks that app_link goes in front of the path for our own host only, and that an empty URL
 * stays empty.
 */
#include "Core/Networking/HotelCalls/HotelAppLink.h"

#include "Core/DataModel/Hotel/Hotel.h"

#include <gtest/gtest.h>

TEST(HotelAppLinkTests, RewritesOnlyURLsOfOurWebSite)
{
    Hotel hotel;
    EXPECT_TRUE(hotelAppLinkURL(hotel).isEmpty());
    hotel.hotelURL = "https://www.resvana.example/hotel/harbour.html";
    EXPECT_EQ(hotelAppLinkURL(hotel), "https://www.resvana.example/app_link/hotel/harbour.html");
    // This host merely starts with ours, so comparing prefixes is not enough.
    hotel.hotelURL = "https://www.resvana.example.org/hotel/harbour.html";
    EXPECT_EQ(hotelAppLinkURL(hotel), hotel.hotelURL);
}
