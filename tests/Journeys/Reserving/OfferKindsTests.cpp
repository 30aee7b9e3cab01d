/*
 * Takes one reservation per row of `offerKinds` from the search to the screen for managing it.
 * openOffer() finds a matching hotel, ChosenOffer books its room, and fillInForm() leaves by one
 * of three ways: instantly, without a card, or over the second step. The total is read from the
 * form before it is sent, and the record that the servers return is then compared with it.
 */
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Journeys/Reserving/OfferKinds.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"

class OfferKindsTests : public OfferKindsJourney<ReservingJourney>
{
protected:
    // Leaves the room list open.
    std::shared_ptr<const RZRoomBlock> openOffer()
    {
        searchFor(kind.city);
        const auto [hotel, offer] = kind.findInResults(HotelResults::instance().primaryRelevant(), servers().world());
        if (!hotel)
            return nullptr;
        // Taken before the hotel is opened, so that the price in the results can be compared with
        // the one on its own page.
        const double listed = minPriceAmount(*hotel);
        open(*currentlyVisibleViewController(), HotelRoute{.hotel = hotel, .reason = "show_hotel"});
        driver.settle();
        driver.waitFor(button("Select rooms"));
        EXPECT_EQ(minPriceAmount(*stay().hotel()), listed);
        scrollDownTo(formatPriceConverted(hotel->currencyCode, listed));
        driver.tap(button("Select rooms"));
        driver.waitUntil([&] { return roomBlockWithId(*stay().hotel(), offer) != nullptr; });
        driver.wait(1);
        return roomBlockWithId(*stay().hotel(), offer);
    }

    void fillInForm()
    {
        // This way has no steps to go through, so the row's formText isn't checked here.
        if (driver.sees("Instant reservation")) {
            EXPECT_TRUE(driver.sees(totalPriceInHotelCurrencyString(stay())));
            return reserveInstantly();
        }
        if (!kind.isMember)
            typeContactDetails();
        if (!kind.formText) {
            EXPECT_FALSE(shouldBookWithCCDetails(*stay().hotel()));
            confirm();
            driver.tap(button("Yes"));
            return;
        }
        goToStepTwo();
        screenshot(QString("offers, %1, card").arg(kind.name));
        EXPECT_TRUE(driver.sees(kind.formText));
        // Catches a form that says both that the total and that a part is charged.
        EXPECT_LE(driver.names().filter("charged to your card").size(), 1);
        if (!kind.isMember) {
            typeVisaCard();
            confirm();
            return;
        }
        typeMissingSecurityCode();
        confirm();
    }
};

TEST_P(OfferKindsTests, ShowsSameAmountsAndConditionsOnEveryScreen)
{
    if (kind.isMember)
        signIn("member@example.com");
    const auto room = openOffer();
    ASSERT_TRUE(room) << "No result has such an offer.";
    ChosenOffer chosen(stay(), kind, room);
    driver.settle();
    openForm();
    EXPECT_EQ(driver.sees("You pay today"), stay().hotel()->usesTransferByResvana);
    // Read while the form is still open and before anything is sent, as the later amounts are
    // compared with it.
    chosen.total = totalPriceValue(stay());
    fillInForm();

    driver.waitFor(heading("Reservation confirmation"));
    driver.waitUntil([&] { return chosen.reservation() != nullptr; });
    const auto reservation = chosen.reservation();
    chosen.expectSameIn(*reservation);
    resizeWindow({driver.window()->bounds().width(), 4200});
    screenshot(QString("offers, %1, confirmation").arg(kind.name));
    EXPECT_TRUE(driver.sees(chosen.amount(*reservation)));
    EXPECT_TRUE(driver.sees(chosen.meals));
    if (kind.confirmationText)
        EXPECT_TRUE(driver.sees(kind.confirmationText));
    // Each of the sentences must appear exactly when the row expects it; a null confirmationText
    // means that none of them may.
    for (const char *other : {OfferKind::guaranteed, OfferKind::charged, OfferKind::chargedPart, "paid in full"})
        EXPECT_EQ(driver.sees(other), kind.confirmationText && QString(kind.confirmationText).contains(other)) << other;

    EXPECT_EQ(driver.sees("and a credit card"), !servers().world().property(chosen.hotelID)->isHome());
    open(*currentlyVisibleViewController(), ManageReservationRoute{reservation});
    driver.settle();
    driver.waitFor(chosen.convertedAmount(*reservation));
}

INSTANTIATE_TEST_SUITE_P(Offers, OfferKindsTests, testing::ValuesIn(offerKinds),
                         [](const auto &info) { return info.param.name; });
