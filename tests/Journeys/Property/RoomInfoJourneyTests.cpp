/*
 * Opens a room's information from the room list, checks its texts, photo, price and size and then
 * reserves it; a second journey shows the same page in Arabic. openRoomList() has to come before
 * openFirstRoom(), because firstRoom() reads the rooms of the current stay's hotel.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Property/PropertyJourney.h"

class RoomInfoJourneyTests : public PropertyJourney
{
protected:
    void openRoomList()
    {
        launch();
        driver.tap(searchSalzburg()->name);
        driver.waitFor(button("Select rooms")).tap();
        driver.waitFor(button("Add a room"));
    }

    void openFirstRoom()
    {
        driver.tap(firstRoom().nameWithoutPolicies);
        driver.waitFor(translatedStringForTag("ios_group_search_reserve_stay"));
    }

    void scrollToEnd(double fromY, double toY)
    {
        // Dragging from 600 to 100 goes towards the end of the page, from 100 to 600 back to its
        // top.
        for (int swipe = 0; swipe < 3; ++swipe) {
            driver.drag({180, fromY}, {180, toY}, 0.1);
            driver.settle();
        }
    }

    // Needs a current stay whose hotel has at least one room.
    static const RZRoomBlock &firstRoom() { return *Resvana::currentResvana()->hotel()->rooms().front(); }
};

TEST_F(RoomInfoJourneyTests, ShowsRoomAndReservesIt)
{
    const ExperimentVariant list("ri_show_room_facilities_as_list", 1), size("ri_show_room_size", 1);
    openRoomList();
    openFirstRoom();
    expectWholeTexts("room information");
    EXPECT_TRUE(driver.sees(formatPriceConverted(firstRoom().currencyCode, firstRoom().basePrice())));

    driver.tap("Photo 2 of");
    driver.settle();
    EXPECT_FALSE(driver.sees("Reserve your stay"));
    driver.tap(button("Close"));
    driver.tap(button("Back"));
    driver.settle();
    scrollToEnd(600, 100);
    screenshot("room information, end");
    EXPECT_TRUE(driver.sees("Room size"));

    scrollToEnd(100, 600);
    driver.tap(button("Reserve"));
    driver.waitFor(field("First name"));
    // The test has set no number of rooms, so this shows that Reserve chose exactly one; two would
    // double the total.
    EXPECT_EQ(totalPrice(*Resvana::currentResvana()), firstRoom().basePrice());
}

TEST_F(RoomInfoJourneyTests, ShowsRoomRightToLeft)
{
    openRoomList();
    // Changed only now because openRoomList() looks for English button names, while
    // openFirstRoom() waits for a translated text.
    setLanguage("ar");
    openFirstRoom();
    expectWholeTexts("room information");
}
