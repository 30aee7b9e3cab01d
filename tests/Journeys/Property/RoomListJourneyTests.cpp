/*
 * Selects a room in a property's room list and checks that the count and total follow, and that
 * the selection survives leaving the list.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Journeys/Property/PropertyJourney.h"

using RoomListJourneyTests = PropertyJourney;

TEST_F(RoomListJourneyTests, SelectsRoomsFromPropertyPage)
{
    launch();
    driver.tap(searchSalzburg()->name);
    driver.waitFor(button("Select rooms")).tap();
    driver.waitFor(button("Add a room"));
    driver.wait(1);
    screenshot("room list");

    const Resvana &stay = *Resvana::currentResvana();
    driver.tap(button("Add a room"));
    screenshot("room list with a selection");
    ASSERT_EQ(totalNumberOfRooms(stay), 1);
    EXPECT_TRUE(driver.sees("Total: " + totalPriceInUserCurrencyString(stay)));
    // With one room selected, the total is that room's base price.
    EXPECT_EQ(totalPrice(stay), stay.roomBlocks().front()->basePrice());

    driver.swipeBack();
    driver.waitFor(button("Select rooms")).tap();
    // An enabled button shows that the reopened list still counts the room.
    EXPECT_TRUE(driver.waitFor(button("Remove a room")).isEnabled());
}
