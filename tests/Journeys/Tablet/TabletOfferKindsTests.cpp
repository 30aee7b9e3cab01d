/*
 * Reserves one offer of each kind on a tablet and checks that its amounts and conditions agree
 * from the results to the managed reservation. The test's parameter arrives as kind, which decides
 * the city, the user, the form and the texts to expect. openOffer finds the offer and leaves its
 * page open, ChosenOffer keeps what was chosen, and fillInForm takes the path of a guest or of a
 * member.
 */
#include "Journeys/Reserving/OfferKinds.h"
#include "Journeys/Tablet/TabletReservingJourney.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"

class TabletOfferKindsTests : public OfferKindsJourney<TabletReservingJourney>
{
protected:
    // Leaves the property's page open.
    std::shared_ptr<const RZRoomBlock> openOffer()
    {
        searchFor(kind.city);
        const auto [hotel, offer] = kind.findInResults(HotelResults::instance().allRelevant(), servers().world());
        // An empty pointer tells the caller that no result has this offer, and the test then stops
        // with its own message.
        if (!hotel)
            return nullptr;
        // The price as the list showed it, kept before the page loads and can replace it.
        const double listed = minPriceAmount(*hotel);
        open(*RZUI::shared().visibleScreen(), HotelRoute{.hotel = hotel});
        const qsizetype cards = payableCardTypes(*servers().world().property(hotel->hotel_id)).size();
        // Cards and rooms arrive with separate calls. The page is ready once it has as many card
        // types as the property accepts and the offer is among its rooms.
        driver.waitUntil([&] {
            const Hotel &shown = *stay().hotel();
            return qsizetype(shown.ccTypesById.size()) == cards && roomBlockWithId(shown, offer);
        });
        waitForPropertyPage();
        // The page must start from the same lowest price as the list.
        EXPECT_EQ(minPriceAmount(*stay().hotel()), listed);
        scrollDownTo(formatPriceConverted(hotel->currencyCode, listed));
        // Looks the room up again, since loading may have put another hotel object into the stay.
        return roomBlockWithId(*stay().hotel(), offer);
    }

    void fillInForm(int rooms)
    {
        // Guests type their details and the rooms' fields, and a card if the kind has a text for
        // the form. Members confirm with the card that is stored.
        if (!kind.isMember) {
            typeContactDetails();
            for (int room = 0; room < rooms; ++room)
                typeAndMoveOn({});
            if (kind.formText)
                typeCard();
            driver.press(Qt::Key_Return);
            return confirm();
        }
        confirmWithStoredCard();
    }

    // The phone's card step also says that nothing is charged.
    QString formText() const
    {
        return kind.formText == OfferKind::noDeposit ? "You pay the property directly" : kind.formText;
    }
};

TEST_P(TabletOfferKindsTests, ShowsSameAmountsAndConditionsOnEveryScreen)
{
    if (kind.isMember)
        signIn("member@example.com");
    const auto room = openOffer();
    ASSERT_TRUE(room) << "No result has such an offer.";
    ChosenOffer chosen(stay(), kind, room);
    openForm();
    useTallWindow();
    // Read with the form open and handed to chosen, so that the later screens are held against the
    // total the user saw.
    chosen.total = totalPriceValue(stay());
    screenshot(QString("offers, %1, form").arg(kind.name));
    EXPECT_TRUE(driver.sees(totalPriceString(stay())));
    // A kind without a text passes here, because there is nothing to look for.
    EXPECT_TRUE(!kind.formText || driver.sees(formText()));
    // The note about the charge may be missing but must not appear twice.
    EXPECT_LE(driver.names().filter("charged to your card").size(), 1);
    fillInForm(totalNumberOfRooms(stay()));

    driver.waitFor(heading("Reservation confirmation"));
    // The heading may come before the reservation is stored, so the test waits for both.
    driver.waitUntil([&] { return chosen.reservation() != nullptr; });
    const auto reservation = chosen.reservation();
    chosen.expectSameIn(*reservation);
    // A window of 4200 points shows the whole confirmation at once, so that no text is missed for
    // want of scrolling.
    resizeWindow({768, 4200});
    driver.tap("Room 1:");
    screenshot(QString("offers, %1, confirmation").arg(kind.name));
    EXPECT_TRUE(driver.sees(chosen.amount(*reservation)));
    EXPECT_TRUE(driver.sees(chosen.meals));
    EXPECT_TRUE(!kind.confirmationText || driver.sees(kind.confirmationText));

    open(*RZUI::shared().visibleScreen(), ManageReservationRoute{reservation});
    driver.settle();
    driver.waitFor(chosen.convertedAmount(*reservation));
}

// Each kind becomes a test of its own, named after the kind, so a failure shows which offer
// differs.
INSTANTIATE_TEST_SUITE_P(Offers, TabletOfferKindsTests, testing::ValuesIn(offerKinds),
                         [](const auto &info) { return info.param.name; });
