/*
 * Plays a guest who reserves one room on the short reservation screen, using simulated taps and
 * typing, and checks the result on the screen, in the navigation stack and on the test server. The
 * fixture pushes the screen above an empty root controller, so a stack of one means that the
 * screen has left. The full form is replaced by a callback that counts its calls and pushes a
 * blank controller. Changes to the stay, the offer or the prices reach the screen through the
 * shared `stay`, so most tests prepare that first, then open the screen and wait for its prices.
 */
#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Instant/MemberStay.h"
#include "Core/Reserving/Prices/PriceInformationLoader.h"
#include "Core/Reserving/Submission/ResvanaSubmission.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCreditCardCell.h"
#include "iPhoneUI/ViewControllers/InstantReservation/RZBookInstantlyViewController.h"

class BookInstantlyTests : public ScreensUnderTest, public MemberStay
{
protected:
    // Returns without waiting for prices, for tests that act while the screen is still sliding in
    // or loading. A second call in the same test pushes another screen onto the same stack.
    void openWithoutPrices()
    {
        const auto openForm = [this](UIViewController &) {
            ++formsOpened;
            navigation->pushViewController(std::make_shared<UIViewController>(), true);
        };
        driver.open(navigation);
        navigation->pushViewController(std::make_shared<RZBookInstantlyViewController>(
                                           InstantReservationRoute{.stay = stay, .openForm = openForm}),
                                       true);
    }
    void open()
    {
        openWithoutPrices();
        waitForPrices();
    }

    void waitForPrices()
    {
        // The first settle lets the push or pop run before the sheet is looked at; the second lets
        // the screen come to rest after the sheet has gone.
        driver.settle();
        driver.waitUntil([&] { return application->sheet.isEmpty(); });
        driver.settle();
    }

    // Done ends the typing before the button is tapped. The alert that follows is left to the
    // caller.
    void reserve()
    {
        driver.find(field("Security code")).type("737");
        driver.tap(button("Done"));
        driver.tap(button("Reserve now"));
    }

    // Settles before the tap, so that OK is hit when the alert has stopped moving. Callers that
    // pass "OK" as the text accept an alert of whatever wording.
    void dismissAlert(const char *text)
    {
        driver.waitFor(text);
        driver.settle();
        driver.tap(button("OK"));
        driver.settle();
    }

    // Popping uncovers the reservation screen again, which may load prices anew, hence the wait.
    void returnFromForm()
    {
        navigation->popViewController(true);
        waitForPrices();
    }

    // Call this before open(). The hotel holds its rooms as const, so the offer is copied, changed
    // and put in as the sole room, and the stay then books that copy.
    void requireDeposit()
    {
        RZRoomBlock offer = *room;
        offer.isDepositRequired = true;
        stay->hotel()->setRooms({std::make_shared<const RZRoomBlock>(offer)});
        stay->setBookedCount(1, offer);
    }

    bool isAtRoot() const { return navigation->viewControllers().size() == 1; }

    const std::shared_ptr<UINavigationController> navigation =
        std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>());
    int formsOpened = 0;
};

TEST_F(BookInstantlyTests, ReservesWhatItShowsAfterAskingForMissingCVC)
{
    open();
    Driver::saveScreenshot("instant reservation");
    const QString weekday = QLocale::c().dayName(stay->checkin().dayOfWeek());
    for (const QString &text :
         {property->name(), weekday, room->name, totalPriceInHotelCurrencyString(*stay), member, QString("1111")})
        EXPECT_TRUE(driver.sees(text)) << qPrintable(text);

    driver.tap(button("Reserve now"));
    dismissAlert("The security code has 3 digits");
    // The letter is dropped and the fourth digit doesn't fit: 7, x, 3, 7, 9 leaves 737.
    driver.type("7x379");
    driver.wait(1);
    Driver::saveScreenshot("instant reservation, CVC");
    EXPECT_EQ(driver.find(field("Security code")).value(), "737");
    // Return ends the typing here, in place of the Done button that reserve() uses.
    driver.press(Qt::Key_Return);
    driver.settle();
    driver.tap(button("Reserve now"));
    dismissAlert("Your reservation is confirmed");

    // Asks the server, since the alert alone wouldn't prove that exactly one reservation was made.
    const QVariantMap made = reservationsOnServer(member);
    ASSERT_EQ(made.size(), 1);
    EXPECT_EQ(made.first().toMap()["card_last_digits"], "1111");
    EXPECT_TRUE(isAtRoot());
    EXPECT_EQ(formsOpened, 0);
}

TEST_F(BookInstantlyTests, SaysWhatIsChargedAndThatCardIsTheCompanys)
{
    requireDeposit();
    open();
    Driver::saveScreenshot("instant reservation, deposit");
    EXPECT_TRUE(driver.sees(translatedStringForTag("card_charged_part")));

    const CreditCards &cards = signedInProfile().creditCards;
    RZBookInstantlyCreditCardCell cell;
    // The first star gives the pointer held by the list, the second the card itself.
    cell.show(**std::ranges::find(cards, true, &CreditCard::businessCreditCard));
    EXPECT_EQ(cell.accessibilityLabel(), "Mastercard, xxxx xxxx xxxx 4444, Company card");
}

TEST_F(BookInstantlyTests, NamesOnlyExtrasThatAreChosen)
{
    const RZRoomBlocks &rooms = stay->hotel()->rooms();
    // The extra has to exist but not be chosen, so the test needs an offer that has at least one
    // to choose.
    const auto offer =
        std::ranges::find_if(rooms, [](const auto &each) { return each->refundable && !each->possibleAddons.empty(); });
    ASSERT_NE(offer, rooms.end());
    const RoomAddon &extra = (*offer)->possibleAddons.front();
    stay->clearBookedCountForAllRooms();
    stay->setBookedCount(1, **offer);
    open();
    EXPECT_FALSE(driver.sees(extra.label));

    stay->activateAddonWithId(extra.ID, **offer, 0);
    // Opens a new screen, which reads the stay after the extra was added.
    open();
    Driver::saveScreenshot("instant reservation, extra");
    EXPECT_TRUE(driver.sees(extra.label));
}

TEST_F(BookInstantlyTests, ShowsLastDayOfFreeCancellationInZoneOfProperty)
{
    // Tokyo is 19 hours ahead of Honolulu, so 23:59:59 there is 18:59:59 a day later here. A
    // screen that used the device's zone would name the wrong day.
    Calendar::setZone(QTimeZone("Asia/Tokyo"));
    stay->hotel()->timeZone = "Pacific/Honolulu";
    RZRoomBlock offer = *room;
    const QDate lastDay = Calendar::today().addDays(9);
    offer.refundableUntil = QDateTime(lastDay, {23, 59, 59}, QTimeZone("Pacific/Honolulu")); // the next day in Tokyo
    stay->hotel()->setRooms({std::make_shared<const RZRoomBlock>(offer)});
    stay->setBookedCount(1, offer);
    open();
    EXPECT_TRUE(driver.sees(QLocale::c().toString(lastDay, "d MMM") + " (property's time)"));

    stay->resetPriceBreakdown();
    openWithoutPrices();
    // Moves the clock to exactly 24 hours before the deadline while the screen is open. The text
    // must now give the time of day, 23:59.
    Calendar::startAt(offer.refundableUntil.addDays(-1)); // the prices arrive much later
    waitForPrices();
    EXPECT_TRUE(driver.sees("23:59"));
}

TEST_F(BookInstantlyTests, StaysWhenOfflineAndOpensFormAfterRefusal)
{
    open();
    application->isOnline = false;
    reserve();
    dismissAlert("OK");
    EXPECT_EQ(formsOpened, 0);

    application->isOnline = true;
    control("refuseReservation", {{"reason", "cc_number"}});
    // The code isn't typed again: it has to outlive the failed attempt, or this tap would ask for
    // it instead of reaching the refusal.
    driver.tap(button("Reserve now"));
    dismissAlert("OK");
    EXPECT_EQ(formsOpened, 1);
}

TEST_F(BookInstantlyTests, RepricesAfterFormAndLeavesWhenRoomWasAdded)
{
    open();
    driver.find(field("Security code")).type("737");
    driver.tap(button("Done"));
    driver.tap("Edit reservation details");
    // With the breakdown gone, the screen has to load prices when it comes back; the check below
    // finds them filled in again.
    stay->resetPriceBreakdown();
    returnFromForm();
    EXPECT_TRUE(stay->priceBreakdown());
    EXPECT_EQ(driver.find(field("Security code")).value(), "");

    driver.tap("Edit reservation details");
    // Two rooms no longer suit this screen, so it leaves as soon as the form is closed.
    stay->setBookedCount(2, *room);
    returnFromForm();
    EXPECT_TRUE(isAtRoot());
}

TEST_F(BookInstantlyTests, NewPriceMustBeReadBeforeReserving)
{
    open();
    QString price = totalPriceInHotelCurrencyString(*stay);
    // Noted once, so that later taps land on this spot as a finger would, whether or not the
    // button accepts them.
    const QPointF place = driver.find(button("Reserve now")).frame().center();
    const auto edit = [&] {
        driver.find(field("Security code")).type("737"); // scrolls to the end
        driver.tap(button("Done"));
        driver.tap("Edit reservation details");
    };
    const auto raisePrices = [&](int percent) {
        control("raisePrices", {{"hotel_id", stay->hotel()->hotel_id}, {"percent", percent}});
    };
    // Compares with the price of the previous call and keeps the new one for the next. The early
    // tap must do nothing; the one after 1.3 seconds must submit. That attempt ends in the alert
    // about the code, because returning from the form or opening a new screen leaves the field
    // empty.
    const auto expectTimeToRead = [&](const char *change) {
        const QString before = std::exchange(price, totalPriceInHotelCurrencyString(*stay));
        EXPECT_NE(price, before) << change;
        driver.tap(place);
        EXPECT_FALSE(ResvanaSubmission::instance().isSubmitting()) << change;
        driver.wait(1.3);
        driver.tap(place);
        EXPECT_TRUE(ResvanaSubmission::instance().isSubmitting()) << change;
        dismissAlert("The security code has 3 digits");
    };
    edit();
    raisePrices(10);
    stay->resetPriceBreakdown();
    returnFromForm();
    expectTimeToRead("after the form");

    open();
    edit();
    raisePrices(20);
    // Loads the new price into the shared stay while the form is in front, so the price has
    // changed before the screen returns. The delay below holds up a request that the return itself
    // might make.
    PriceInformationLoader prices;
    prices.load(stay, [](const Error &error) { EXPECT_FALSE(error); });
    ASSERT_TRUE(waitFor([&] { return !prices.isLoading(); }));
    injectFault({{"fault", "delay"}, {"amount", 2000}, {"calls", "mobile.bookProcessInfo"}});
    returnFromForm();
    servers().faults().clear();
    expectTimeToRead("in the form");

    raisePrices(30);
    openWithoutPrices();
    // Waits for the sheet alone, because waitForPrices() would settle and let the slide finish.
    ASSERT_TRUE(waitFor([&] { return application->sheet.isEmpty(); }));
    driver.wait(0.4);
    expectTimeToRead("while the screen slides in");
}

TEST_F(BookInstantlyTests, OpensFormInsteadOfReservingAfterSignOut)
{
    open();
    RZUserProfileService::instance().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees("1111"));
    driver.tap(button("Reserve now"));
    EXPECT_EQ(formsOpened, 1);
}

TEST_F(BookInstantlyTests, ForgetsCVCOnSignOut)
{
    open();
    driver.find(field("Security code")).type("737");
    RZUserProfileService::instance().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees(field("Security code")));

    // The field comes back with the account, but what was typed before must not.
    signIn();
    driver.settle();
    EXPECT_EQ(driver.find(field("Security code")).value(), "");
}

TEST_F(BookInstantlyTests, LeavesWhenPricesFailToLoad)
{
    injectFault({{"fault", "status"}, {"amount", 404}, {"calls", "mobile.bookProcessInfo"}});
    open();
    driver.waitFor(button("OK"));
    // Checked while the alert is up, since its wording must not suggest that a reservation was
    // sent.
    EXPECT_FALSE(driver.sees("your reservation")) << "nothing has been sent yet";
    dismissAlert("OK");
    EXPECT_TRUE(isAtRoot());
}

TEST_F(BookInstantlyTests, MirrorsSummaryInArabic)
{
    speak("ar");
    requireDeposit();
    open();
    Driver::saveScreenshot("instant reservation, Arabic");
    // Integer division makes this 187, about the middle of a screen 375 wide; in Arabic the field
    // belongs to the left of it.
    EXPECT_LT(driver.find(field()).frame().center().x(), 375 / 2);
}

TEST_F(BookInstantlyTests, IgnoresSecondTapMeantForFormerScreen)
{
    open();
    const QPointF place = driver.find(button("Reserve now")).frame().center();
    const auto formerScreen = std::make_shared<UIView>(driver.window()->bounds());
    driver.open(formerScreen);
    driver.tap(place);
    formerScreen->removeFromSuperview();
    // Follows the removal without a pause, as a double tap would. The tap must be ignored although
    // the button now lies beneath it, while the later tap by name goes through.
    driver.tap(place);
    EXPECT_FALSE(ResvanaSubmission::instance().isSubmitting());
    driver.tap(button("Reserve now"));
    dismissAlert("The security code has 3 digits");
}
