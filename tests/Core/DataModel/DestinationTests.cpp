/*
 * Pins the numbers and names of some location kinds; an unknown name such as "galaxy" gives None.
 */
#include "Core/DataModel/UfiWithType.h"

#include <gtest/gtest.h>

TEST(DestinationTests, KindsAreKnownByNumberAndName)
{
    EXPECT_EQ(locationTypeFromString("airport"), LocationType(5));
    EXPECT_EQ(locationTypeToString(LocationType(8)), "cities_in_location");
    EXPECT_EQ(locationTypeFromString("galaxy"), LocationType::None);
    EXPECT_EQ(locationTypeToString(LocationType::None), "unsupported");
}
