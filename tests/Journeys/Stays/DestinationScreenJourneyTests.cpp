/*
 * Walks through the destination screen of a stay and the purchase of its attraction pass, and
 * checks what is left when the connection, the card, the session or the stay itself goes away. The
 * inherited steps add the stay and open the screens; a test then alters the servers' data with
 * control(), or drops calls, while a screen is open. Both stay() and its extras come from the
 * app's store and are null until they are loaded, so they have to be awaited before they are read.
 */
#include "Core/AttractionPass/AttractionPassState.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DestinationExtras/RZDestinationOSExtras.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Journeys/Stays/DestinationJourney.h"
#include "Support/FullDisk.h"
#include "UI/Navigation/Routes/TravelRoutes.h"

class DestinationScreenJourneyTests : public DestinationJourney
{
protected:
    // The first landmark of the destination extras.
    QString landmark() const
    {
        // The landmark is item 1 of the first card, not item 0. The extras must have been loaded,
        // and std::get throws if that item is of another type.
        return std::get<RZDestinationOSExtraCardItem>(stay()->destinationOSExtras->extraCards.at(0).items.at(1)).title;
    }
    void openLandmark()
    {
        scrollDownTo(landmark()).tap();
        driver.waitFor(button("Back"));
        driver.settle();
        EXPECT_TRUE(driver.sees(landmark()));
    }

    void openPaymentFromStay()
    {
        // Launches the app itself, unlike openPaymentOfPass(), and goes by way of the destination
        // screen, which therefore lies beneath the payment.
        launch();
        addStayAndSignIn();
        openDestinationScreen();
        scrollDownTo("How it works");
        // The name ties this step to the city that addStayAndSignIn() picks: the first one that
        // sells a pass has to be Amsterdam.
        driver.tap("Amsterdam attraction pass");
        driver.settle();
        driver.tap(button("Get your pass"));
        driver.settle();
    }
};

TEST_F(DestinationScreenJourneyTests, OpensLandmarksWithAndWithoutConnection)
{
    launch();
    addStayAndSignIn();
    // The guide has to be on the device before the connection goes, because the sights are opened
    // offline at the end.
    driver.waitUntil([&] {
        return stay() && CityGuidesPersistence::sharedPersistence()->isGuideAvailableForUFI(stay()->hotel->city_id);
    });
    openDestinationScreen();
    driver.waitUntil([&] { return stay()->destinationOSExtras != nullptr; });
    screenshot("destination");
    openLandmark();
    screenshot("destination, landmark");
    driver.tap(button("Back"));
    driver.settle();
    screenshot("destination, landmarks");
    // The pointer keeps the extras alive across the restart. They can't be downloaded again while
    // calls are dropped, so they are put back by hand before the screen opens.
    const auto extras = stay()->destinationOSExtras;
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    restart();
    driver.waitUntil([&] { return stay() != nullptr; });
    stay()->destinationOSExtras = extras;
    openDestinationScreen();
    openLandmark();
    driver.tap(button("Back"));
    driver.settle();
    scrollDownTo("See all sights").tap();
    driver.settle();
    screenshot("destination, sights offline");
    EXPECT_TRUE(driver.sees(landmark()));
}

TEST_F(DestinationScreenJourneyTests, ClosesWhenStayIsCancelledElsewhere)
{
    launch();
    addStayAndSignIn();
    openDestinationScreen();
    control("cancelReservation", {{"bn", stay()->resvana_id}});
    // Brings the cancellation into the store while the destination screen is open.
    store().refreshResvanas();
    dismissAlert("Reservation cancelled");
    driver.settle();
    EXPECT_FALSE(driver.sees("Manage reservation"));
}

TEST_F(DestinationScreenJourneyTests, OpenScreensFollowTheDay)
{
    launch();
    addStayAndSignIn();
    driver.waitFor("You have a stay in progress");
    openDestinationScreen();
    EXPECT_TRUE(driver.sees("9 days to go"));
    // Moves the day on from the current one, so calls add up. The wait of 61 seconds is longer
    // than the minute between two checks, so one of them falls within it.
    const auto passDays = [this](int days) {
        setToday(Calendar::today().addDays(days));
        driver.wait(61); // the day is checked every minute
        driver.settle();
    };
    passDays(1);
    EXPECT_TRUE(driver.sees("8 days to go"));
    driver.tap(button("Close"));
    driver.settle();
    // Eight days have now passed in total and the added stay is one day away. The stay in progress
    // is another one of this member's, and it has ended by now.
    passDays(7);
    driver.waitUntil([this] { return !driver.sees("You have a stay in progress"); });
}

TEST_F(DestinationScreenJourneyTests, BuysAttractionPassAndKeepsIt)
{
    openPaymentFromStay();
    screenshot("attraction pass, payment");
    driver.tap(button("Use this card"));
    driver.waitFor("QR code");
    screenshot("attraction pass, bought");
    driver.tap(button("Close"));
    driver.settle();

    // With calls dropped from here on, the code can only come from what the device stored at the
    // purchase.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    restart();
    openDestinationScreen();
    scrollDownTo("How it works");
    driver.tap("Amsterdam attraction pass");
    driver.settle();
    EXPECT_TRUE(driver.sees("QR code"));
}

TEST_F(DestinationScreenJourneyTests, BuysAndShowsPassFromListOfReservations)
{
    launch();
    addStayAndSignIn();
    driver.waitUntil([this] { return stay() != nullptr; });
    openList();
    // The same row leads to the offer before the purchase and to the code after it.
    const auto openPass = [this] {
        scrollDownTo("Attraction pass").tap();
        driver.settle();
    };
    openPass();
    driver.tap(button("Get your pass"));
    driver.settle();
    driver.tap(button("Use this card"));
    driver.waitFor("QR code");
    driver.tap(button("Close"));
    driver.settle();
    openPass();
    driver.waitFor("QR code");
}

TEST_F(DestinationScreenJourneyTests, OpenOfferOfPassFollowsLanguage)
{
    launch();
    addStayAndSignIn();
    driver.waitUntil([this] { return stay() != nullptr; });
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(ActivateAttractionPassRoute{stay()}));
    driver.settle();
    driver.tap(button("How it works"));
    EXPECT_TRUE(driver.sees("City Museum"));
    // The language changes while the instructions lie above the offer. The museum's German name
    // shows that the open screen follows, and the heading after closing it that the offer below
    // does too.
    setLanguage("de");
    EXPECT_TRUE(driver.sees("Stadtmuseum"));
    driver.tap(button("Schließen"));
    EXPECT_TRUE(driver.sees(heading("Mit einem einzigen Pass")));
}

TEST_F(DestinationScreenJourneyTests, RefusedCardCanBeCorrected)
{
    launch();
    openPaymentOfPass();
    driver.tap(button("Use another card"));
    driver.settle();
    // No field is tapped between the first three texts, so the form has to move the focus on by
    // itself.
    driver.type("4111111111111111");
    driver.type("1230");
    driver.type("Ada Byron");
    driver.tap(field("Security code (CVC)"));
    driver.type("737");
    control("refuseReservation", {{"reason", "cc_number"}});
    driver.tap(button("Pay"));
    dismissAlert("Your bank declined the payment");
    screenshot("attraction pass, refused card");
    // Nothing is typed again. The form has kept its input, and the refusal applied to the first
    // attempt alone.
    driver.tap(button("Pay"));
    driver.waitFor("QR code");
    driver.settle();
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Get your pass")));
}

TEST_F(DestinationScreenJourneyTests, SaysThatTheDeviceIsFullWhenPassCannotBeBought)
{
    launch();
    openPaymentOfPass();
    // The disk stays full while this object lives, which is until the end of the test. It is
    // created after the payment has opened, so that the launch and the sign-in can still write.
    const FullDisk full;
    driver.tap(button("Use this card"));
    dismissAlert("Something went wrong"); // above the warning of the settings, which can't be written either
}

TEST_F(DestinationScreenJourneyTests, OffersNoCardThatWasRemovedElsewhere)
{
    launch();
    openPaymentOfPass();
    // Empties the account's cards on the servers without a refresh, so the screen still offers the
    // old card when it is tapped.
    control("changeAccount",
            {{"email", "member@example.com"}, {"profile", QVariantMap{{"cc_details", QVariantList()}}}});
    driver.tap(button("Use this card"));
    dismissAlert("We can't find this card in your account");
    driver.waitFor(button("Use a new card"));
    screenshot("attraction pass, card removed");
    EXPECT_FALSE(driver.sees(button("Use this card")));
}

TEST_F(DestinationScreenJourneyTests, PurchaseOfPassAsksToSignInAfterExpiredSession)
{
    launch();
    openPaymentOfPass();
    control("revokeTokens", {{"email", "member@example.com"}});
    // Makes the app call the servers with the revoked token, so it learns that the session is over
    // while the payment is open.
    store().refreshResvanas();
    driver.waitFor("You have been signed out");
    driver.settle();
    driver.tap(button("Cancel"));
    driver.settle();
    // The first offer to sign in was declined above, so this time the purchase itself has to ask
    // for it.
    driver.tap(button("Use a new card"));
    driver.settle();
    signInOnScreen("member@example.com");
    driver.waitFor(button("Use this card"));
    driver.settle();
    driver.tap(button("Use this card"));
    driver.waitFor("QR code");
}

TEST_F(DestinationScreenJourneyTests, PurchaseOfPassClosesWhenStayIsCancelledElsewhere)
{
    openPaymentFromStay();
    // No refresh is asked for, so it is the attempt to buy that meets the cancellation.
    control("cancelReservation", {{"bn", stay()->resvana_id}});
    driver.tap(button("Use this card"));
    driver.waitFor("Reservation cancelled");
    screenshot("attraction pass, cancelled stay");
    dismissAlert("Reservation cancelled");
    driver.settle();
    screenshot("attraction pass, closed");
    // The payment, the offer and the destination screen beneath them must have closed, and the
    // store must have taken over the cancellation.
    EXPECT_FALSE(driver.sees(button("Get your pass")));
    EXPECT_FALSE(driver.sees("How it works"));
    EXPECT_TRUE(stay()->cancelled);
}

TEST_F(DestinationScreenJourneyTests, ShowsStayInOtherLanguages)
{
    launch();
    addStayAndSignIn();
    for (const char *language : {"de", "ar"}) {
        setLanguage(language);
        openDestinationScreen();
        driver.waitUntil([&] { return stay()->destinationOSExtras != nullptr; });
        driver.settle();
        screenshot("destination");
        driver.drag({180, 640}, {180, 60});
        screenshot("destination, weather");
        ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(ActivateAttractionPassRoute{stay()}));
        screenshot("attraction pass, offer");
        // Buttons are found by their tags, since their texts differ between the languages.
        driver.tap(button(translatedStringForTag("ios_attractions_pass_payment")));
        screenshot("attraction pass, payment");
        driver.swipeBack();
        driver.tap(button(translatedStringForTag("ios_attractions_pass_how_it_works")));
        screenshot("attraction pass, instructions");
        // The first swipe leaves the instructions and the second the offer. With the destination
        // screen closed as well, the next language starts from the same place.
        driver.swipeBack();
        driver.swipeBack();
        driver.tap(button(translatedStringForTag("close")));
        driver.settle();
    }
}
