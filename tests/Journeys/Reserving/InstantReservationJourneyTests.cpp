/*
 * Reserves a room for a signed-in member from a summary that needs no form, and checks what
 * remains after lost responses, a sign-out, an expired session or a sold-out hotel.
 * chooseRoomForInstantReservation() prepares the room list, and openInstantReservation() goes on
 * from there to the summary. The results are read both from the server and from the current stay,
 * whose rooms are cleared once a reservation is done.
 */
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Reserving/ReservingJourney.h"

class InstantReservationJourneyTests : public ReservingJourney
{
protected:
    // Members are initialized before this body runs, so the variant `instant` is already set when
    // the app launches.
    InstantReservationJourneyTests() { launch(); }

    void chooseRoomForInstantReservation()
    {
        signIn(member);
        // Set before the list opens, so that the rooms offered are those for this date.
        stay().setCheckin(Calendar::today().addDays(40));
        openRoomList();
        // One room has to take all the adults: with two adults, a room for one person is passed
        // over.
        const auto isSuitable = [](const auto &room) {
            return room->refundable && room->maxPersons >= stay().adultsCount();
        };
        const RZRoomBlocks &rooms = stay().hotel()->rooms();
        const auto room = std::ranges::find_if(rooms, isSuitable);
        // ASSERT returns from this function only, so callers wrap the call in
        // ASSERT_NO_FATAL_FAILURE to stop as well.
        ASSERT_NE(room, rooms.end());
        // Set in the model instead of tapped, since the suitable room may be anywhere in the list.
        stay().setBookedCount(1, **room);
        driver.settle();
    }

    void openInstantReservation()
    {
        ASSERT_NO_FATAL_FAILURE(chooseRoomForInstantReservation());
        driver.tap(button("Reserve now"));
        waitForInstantReservation();
    }

    void waitForInstantReservation()
    {
        driver.waitFor("Instant reservation");
        // The heading may be there before loading has ended, so both are waited for.
        driver.waitUntil([] { return !ApplicationServices::shared().isLoading(); });
        driver.settle();
    }

    void editDetails()
    {
        scrollTo("Edit reservation details").tap();
        waitForForm();
    }

    const ExperimentVariant instant{"lumaro_book_instantly_v2_iphone", 1};
    const QString member = "member@example.com";
};

TEST_F(InstantReservationJourneyTests, ReservesFromRoomListAndReturnsToSearch)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    screenshot("instant reservation");
    EXPECT_TRUE(driver.sees(totalPriceInHotelCurrencyString(stay())));
    EXPECT_TRUE(driver.sees(stay().roomBlocks().front()->policyForType(HotelPolicyType::MealPlan)->text));
    reserveInstantly();
    driver.waitFor(heading("Reservation confirmation"));
    EXPECT_EQ(totalNumberOfRooms(stay()), 1) << "the summary is still in view";
    waitForOnlyReservation(member);
    driver.waitFor("Find a place to stay");
    // Checked only after the search is back, because the summary still needs the room while the
    // confirmation is shown.
    EXPECT_EQ(totalNumberOfRooms(stay()), 0);
}

TEST_F(InstantReservationJourneyTests, OpensTermsWithoutLosingSummary)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    driver.drag({180, 480}, {180, 100});
    driver.settle();
    driver.tap(translatedStringForTag("resvana_terms"));
    driver.wait(1);
    screenshot("instant reservation terms");
    EXPECT_FALSE(driver.sees(button("Reserve now")));
    driver.swipeBack();
    EXPECT_TRUE(driver.sees(button("Reserve now")));
    // Returning from the terms must not load the summary again.
    EXPECT_FALSE(ApplicationServices::shared().isLoading());
}

TEST_F(InstantReservationJourneyTests, ReservesInstantlyAfterReturningFromForm)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    const QString total = totalPriceInHotelCurrencyString(stay());
    editDetails();
    EXPECT_TRUE(driver.sees(total));
    goToStepTwo();
    screenshot("form, free cancellation");
    // One swipe leaves step two, the next leaves step one and uncovers the summary.
    driver.swipeBack();
    driver.swipeBack();

    waitForInstantReservation();
    scrollTo(total, -160);
    EXPECT_EQ(totalPriceInHotelCurrencyString(stay()), total);
    // Read before reserving, because the stay is emptied afterwards.
    const double shownTotal = totalPriceValue(stay());
    reserveInstantly();
    const QVariantList rooms = waitForOnlyReservation(member)["rooms"].toList();
    ASSERT_EQ(rooms.size(), 1);
    // Allows for rounding: 119.995 on the server matches a shown 120.00.
    EXPECT_NEAR(rooms[0].toMap()["price"].toDouble(), shownTotal, 0.01);
}

TEST_F(InstantReservationJourneyTests, ShowsReservationWhoseResponseWasLost)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    // Cuts off three answers, those to the order and its two repeats. Later calls are answered, so
    // the app can find the reservation without a further tap.
    injectFault({{"fault", "truncate"}, {"calls", "resvanas.processResvana"}, {"times", 3}});
    reserveInstantly();
    dismissAlert("We don't know whether your reservation arrived");
    waitForOnlyReservation(member);
    EXPECT_TRUE(driver.sees("Find a place to stay"));
}

TEST_F(InstantReservationJourneyTests, ReservesOnceInFormAfterLostResponse)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    // Without `times` the fault lasts until the faults are cleared, so the app can't learn of the
    // reservation before that.
    injectFault({{"fault", "truncate"}, {"calls", "resvanas.processResvana"}});
    reserveInstantly();
    dismissAlert("We don't know whether your reservation arrived");

    waitForForm();
    goToStepTwo();
    confirm();
    dismissAlert("The security code has");
    typeAndReturn("737");
    // Only the confirmation after this line can be answered. A single reservation at the end shows
    // that it found the earlier order instead of making another.
    servers().faults().clear();
    confirm();
    waitForOnlyReservation(member);
    EXPECT_TRUE(driver.sees("Find a place to stay"));
}

// Otherwise one tap would reserve the same room again.
TEST_F(InstantReservationJourneyTests, ClosesWhenReservationOfFormerRunAppears)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    injectFault({{"fault", "truncate"}, {"calls", "resvanas.processResvana"}});
    reserveInstantly();
    dismissAlert("We don't know whether your reservation arrived");
    // The fault outlives the restart, so the new run opens the summary without knowing what became
    // of the order.
    restart();
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    servers().faults().clear();
    // Long enough for the app to ask about the order again, which it does every 30 seconds.
    driver.wait(30);
    waitForOnlyReservation(member);
    EXPECT_TRUE(driver.sees("Find a place to stay"));
}

TEST_F(InstantReservationJourneyTests, ReturnsToRoomListAfterSignOutOnForm)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    editDetails();
    account().logout();
    driver.waitFor(button("Sign in"));
    driver.settle();
    // The summary was below the form, but after the sign-out this swipe must not lead back to it.
    driver.swipeBack();
    driver.wait(1);
    driver.settle();
    EXPECT_FALSE(driver.sees("Instant reservation"));
    EXPECT_EQ(stay().creditCard, nullptr);
}

TEST_F(InstantReservationJourneyTests, ClosesWhenSessionExpiresDuringCaptcha)
{
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    control("refuseReservation", {{"reason", "captcha"}});
    reserveInstantly();
    driver.waitFor(field("Digits"));
    driver.settle();
    account().invalidateAuthToken();
    driver.settle();
    EXPECT_FALSE(driver.sees(field("Digits")));
    EXPECT_FALSE(driver.sees("Instant reservation"));
    // This is the button of the room list, since the summary has just been found closed.
    EXPECT_TRUE(driver.sees(button("Reserve now")));
    EXPECT_TRUE(reservationsOnServer(member).isEmpty());
}

TEST_F(InstantReservationJourneyTests, ReturnsToNewOffersWhenRoomHasBeenTaken)
{
    // Takes the way of reserving as an argument, so that the same checks serve the room list and
    // the summary.
    const auto sellOutAndReserve = [this](const std::function<void()> &reserve) {
        // Sold out only after the app has loaded the rooms, so that it still offers one that is
        // gone.
        control("sellOut", {{"hotel_id", stay().hotel()->hotel_id}});
        reserve();
        dismissAlert(translatedStringForTag("no_longer_available_message"));
        driver.settle();
        EXPECT_FALSE(driver.sees("Instant reservation"));
        EXPECT_EQ(totalNumberOfRooms(stay()), 0);
        driver.waitUntil([] { return stay().hotel()->rooms().empty(); });
        driver.settle();
        // The message must not come up a second time after the rooms have been loaded again.
        EXPECT_FALSE(driver.sees(button("OK")));
    };
    ASSERT_NO_FATAL_FAILURE(chooseRoomForInstantReservation());
    sellOutAndReserve([this] { driver.tap(button("Reserve now")); });
    restart();
    ASSERT_NO_FATAL_FAILURE(openInstantReservation());
    sellOutAndReserve([this] { reserveInstantly(); });
}
