/*
 * Checks the texts that sum up the selected rooms and the guest. The fixture selects two twins
 * with parking as a possible extra, and sets the language to English because the expected texts
 * are in English.
 */
#include "Core/Reserving/Form/SelectedRoomTexts.h"

#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

class SelectedRoomTextsTests : public testing::Test
{
protected:
    SelectedRoomTextsTests()
    {
        ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
        RoomAddon parking;
        parking.ID = "12";
        parking.label = "Parking";
        parking.priceMode = RoomAddon::PerStay;
        parking.pricePerUnit = 8;
        parking.currency = euro;
        twin.name = "Twin Room";
        twin.possibleAddons = {parking};
        const auto hotel = std::make_shared<Hotel>();
        hotel->currencyCode = euro;
        hotel->setRooms(offers(twin));
        // The hotel comes first, since the count is for one of its offers.
        stay->setHotel(hotel);
        stay->setBookedCount(2, twin);
    }

    // Prices by number of rooms: one costs 100 and two cost 190, the amount in the summary.
    RZRoomBlock twin = offer("twin", {100, 190});
    const std::shared_ptr<Resvana> stay = std::make_shared<Resvana>();
};

TEST_F(SelectedRoomTextsTests, ListsExtrasOfTheirRoomOnly)
{
    EXPECT_EQ(roomsSummaryText(*stay), "2x Twin Room: €190");
    stay->activateAddonWithId("12", twin, 1);
    // Two twins are selected, but parking must be listed once and not for each of them.
    EXPECT_EQ(roomsSummaryText(*stay).count("Parking"), 1);
}

TEST_F(SelectedRoomTextsTests, ListsContactDetails)
{
    // Supplies the names that turn the code gb into "United Kingdom".
    LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
    stay->guestDetails = {"Ada",    "Byron",           "ada@example.com", "1 Main Street", "1000",
                          "London", CountryCode("gb"), "+442079460000",   "A quiet room"};
    // The email address and the guest's wish are left out, and the city comes before the postcode.
    EXPECT_EQ(guestSummaryText(*stay), "Ada Byron\n1 Main Street\nLondon, 1000\nUnited Kingdom\n+442079460000");
}
