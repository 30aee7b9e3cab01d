#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Rooms/RoomCombination.h"

#include <gtest/gtest.h>

TEST(RulesTests, SecondBabyOfARoomNeedsABed)
{
    const std::vector<RoomGuests> rooms = RoomGuests::inRooms({2, 2}, {0, 1, 2});
    EXPECT_EQ(rooms[0].babies, 1);
    EXPECT_EQ(rooms[1].babies, 1);
    EXPECT_EQ(rooms[0].sleepers() + rooms[1].sleepers(), 5);
}

TEST(RulesTests, CardNumberBelongsToItsType)
{
    constexpr int americanExpress = 1, mastercard = 3, jcb = 7;
    EXPECT_TRUE(isNumberOfCardType("4111111111111111", visaCard));
    EXPECT_FALSE(isNumberOfCardType("4111111111111111", americanExpress));
    EXPECT_TRUE(isNumberOfCardType("2223000048400011", mastercard));
    EXPECT_TRUE(isNumberOfCardType("3530111333300000", jcb));
}

TEST(RulesTests, UsualHoursEndWhenTheWindowDoes)
{
    const QVariantMap arrival{{"from", "14:00"}, {"until", "00:00"}}, departure{{"from", "07:00"}, {"until", "11:00"}};
    EXPECT_FALSE(isWithinWindow(13, arrival));
    EXPECT_TRUE(isWithinWindow(14, arrival) && isWithinWindow(23, arrival));
    EXPECT_TRUE(isWithinWindow(10, departure));
    EXPECT_FALSE(isWithinWindow(11, departure));
}
