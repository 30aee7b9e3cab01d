/*
 * Drives the phone reservation form against a test server: a test opens a room list, fills in the
 * steps, confirms, and compares the screen with the shared stay and with the reservations on the
 * server. The order is room list, form, contact details, step two, card, confirmation, because a
 * helper acts on the screen that the one before it left open. Faults and refusals are set up ahead
 * of the request they should hit. Where an alert is expected, it has to be dismissed before the
 * test can go on with the screen below.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Reservations/DeviceResvanaCloud.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "Journeys/Reserving/SignOutWhenSubmitting.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/TextInput/UITextField.h"
#include "Shell/QuitRequest.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"

#include <QDirIterator>
#include <QJsonDocument>

// The constructor launches the app before a test body runs. An ExperimentVariant made in a body
// therefore comes after launch and lives until that body ends, so it has to be created before the
// screen it should influence is opened.
class PhoneFormTests : public ReservingJourney
{
protected:
    PhoneFormTests() { launch(); }

    // Leaves the app on the second step with one room and contact details but no card. Tests that
    // want the reservation to go through call typeVisaCard() next.
    void reachStepTwo()
    {
        openRoomList();
        openFormWithOneRoom();
        typeContactDetails();
        goToStepTwo();
    }

    // Of the first attempt and its repeats.
    static void loseResponses()
    {
        // Three calls are the first attempt and two repeats. The server still carries out the
        // request, and it is the answer that is damaged, so a reservation can exist that the app
        // knows nothing about.
        injectFault({{"fault", "truncate"}, {"calls", "resvanas.processResvana"}, {"times", 3}});
    }

    // Gives one entry for each room, in the server's order. A room without a guest name yields an
    // empty string instead of being skipped, so comparing the list also checks the number of
    // rooms.
    static QStringList guestsOf(const QVariantMap &reservation)
    {
        QStringList names;
        for (const QVariant &room : reservation["rooms"].toList())
            names << room.toMap()["guest_name"].toString();
        return names;
    }

    // Finds the field by its label and asks whether it has the focus, which shows where the form
    // has led the user after a failed check.
    bool isEditing(const QString &name) { return driver.find(field(name)).view().isFirstResponder(); }
};

TEST_F(PhoneFormTests, ReservesOneRoomWithNewCard)
{
    openRoomList();
    driver.tap(button("Add a room"));
    // Read while the room list is still open, so that the form is compared with the total that
    // applied before it appeared.
    const QString listedTotal = totalPriceInHotelCurrencyString(stay());
    openForm();
    screenshot("form, overview");
    EXPECT_TRUE(driver.sees(listedTotal));
    typeContactDetails();
    screenshot("form, contact");
    // Nothing has been typed into this field yet: the name comes from the contact details and is
    // offered as the guest of the room.
    EXPECT_EQ(scrollTo(field("Guest's full name")).value(), "Ada Byron");
    scrollTo(field("Special requests")).tap();
    typeAndReturn("A quiet room");
    screenshot("form, room");

    goToStepTwo();
    screenshot("form, new card");
    typeVisaCard();
    scrollTo("Terms and conditions");
    screenshot("form, summary");
    confirm();
    const QVariantMap reservation = waitForOnlyReservation();
    EXPECT_EQ(reservation["card_last_digits"], "1111");
    EXPECT_EQ(reservation["email"], "ada@example.com");
    EXPECT_TRUE(reservation["comments"].toString().contains("A quiet room"));
    EXPECT_EQ(guestsOf(reservation), QStringList{"Ada Byron"});
    EXPECT_TRUE(driver.sees("Find a place to stay"));
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList());
}

// Ends the app while the server has the reservation but the app has received no usable answer.
// After the restart the app has to find out by itself that the order succeeded, without making a
// second reservation.
TEST_F(PhoneFormTests, ShowsGuestsReservationAfterEndingWhileSending)
{
    reachStepTwo();
    typeVisaCard();
    loseResponses();
    confirm();
    // Clearing the faults before the server has the reservation could let the first answer through
    // whole, and there would be nothing left to resume after the restart.
    driver.waitUntil([] { return !reservationsOnServer().isEmpty(); });
    servers().faults().clear();
    // An assertion that stops the test, because a restart after the submission has ended would
    // prove nothing.
    ASSERT_TRUE(ResvanaSubmission::instance().isSubmitting());
    restart();
    waitForOnlyReservation();
    EXPECT_TRUE(driver.sees("Find a place to stay"));
}

TEST_F(PhoneFormTests, GuestsReservationLeavesTheDeviceWithTheirNewAccount)
{
    // A property that needs no card lets the guest confirm on the first step, so neither step two
    // nor a card appears in this test.
    openRoomList(needsNoCardTonight);
    openFormWithOneRoom();
    typeContactDetails("ada@example.com");
    confirm();
    driver.tap(button("Yes"));
    const QString number = waitForOnlyReservation()["bn"].toString();
    // Built once from the stored reservation, so that the same query checks that it is listed
    // after signing in and gone after signing out.
    const ViewQuery reservation = button(AggregateResvanaCloud::instance()->resvanas().at(0)->hotel->localizedName());

    driver.tap(button("Menu"));
    driver.tap("Sign in or register");
    driver.tap(button("Create an account"));
    submitPassword("ada@example.com", "a long secret");
    dismissAlert("Your account is ready");
    signInOnScreen("ada@example.com", "a long secret");
    // The reservation was made without an account and is linked to the new one some time after
    // signing in. Signing out before that would test a reservation that still belongs to the
    // device.
    driver.waitUntil([&] { return DeviceResvanaCloud::linkOf(number) == DeviceResvanaCloud::Link::InAccount; });
    driver.tap("Reservations");
    driver.waitFor(reservation);

    driver.tap(button("Menu"));
    driver.tap("ada@example.com");
    driver.tap("My profile");
    driver.tap(button("Sign out"));
    driver.tap(button("Continue"));
    driver.tap(button("Menu"));
    driver.tap("Reservations");
    // Waiting for this button first makes sure that the list for a signed-out user is on screen.
    // Otherwise the check for absence could pass on a screen that is still empty.
    driver.waitFor(button("Import your reservation"));
    screenshot("reservations after sign-out");
    EXPECT_FALSE(driver.sees(reservation));
}

TEST_F(PhoneFormTests, KeepsEachRoomsGuestWhenPurposeChanges)
{
    openRoomList();
    const RZRoomBlocks offers = stay().hotel()->rooms();
    // Two rooms of the first offer and one of the last make three rooms, hence three guest names
    // at the end. The counts go straight into the stay, and settling lets the open room list take
    // them over before the form opens.
    stay().setBookedCount(2, *offers.front());
    stay().setBookedCount(1, *offers.back());
    driver.settle();
    openForm();
    screenshot("form, three rooms");
    typeContactDetails();
    scrollTo("Business").tap();
    scrollTo(field("Guest's full name")).tap();
    // For a business trip each room has an email field after its guest's name. From the first name
    // the entries fall on name 1, email 1, name 2 and email 2, and the text typed after them lands
    // in name 3. Empty entries leave a field as it is, so the first name keeps the value from the
    // contact details.
    typeInTurn({"", "", "Ben Byron", ""});
    typeAndReturn("Cleo Byron");
    screenshot("form, business rooms");
    scrollTo("Leisure", -160).tap();

    goToStepTwo();
    typeVisaCard();
    // Back on Leisure, the first room has no guest email, while the three names must survive the
    // change, as the reservation shows below.
    EXPECT_EQ(stay().bookedRoomInstancesForRoom(*offers.front()).front().guestEmail, "");
    confirm();
    EXPECT_EQ(guestsOf(waitForOnlyReservation()), (QStringList{"Ada Byron", "Ben Byron", "Cleo Byron"}));
}

// Follows mayQuit() through a whole submission: true before confirming, false while the request
// runs, and true again once the reservation is made.
TEST_F(PhoneFormTests, WindowStaysOpenWhileReservationIsMade)
{
    openRoomList();
    openFormWithOneRoom();
    typeContactDetails();
    goToStepTwo();
    typeVisaCard();
    // Without the delay the request could be over before the polling below sees mayQuit() return
    // false.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.processResvana"}});
    EXPECT_TRUE(resvana->mayQuit());
    confirm();
    driver.waitUntil([this] { return !resvana->mayQuit(); });
    waitForOnlyReservation();
    driver.waitUntil([this] { return resvana->mayQuit(); });
}

TEST_F(PhoneFormTests, WithdrawnVersionEndsOnlyAfterReservationIsMade)
{
    bool shouldQuit = false;
    // Declared after shouldQuit and therefore destroyed before it, so the variable that the
    // callback writes to outlives the subscription.
    const Subscription quitRequests =
        NotificationCenter::observe(ApplicationShouldQuitNotification, [&](const auto &) { shouldQuit = true; });
    reachStepTwo();
    typeVisaCard();
    control("setAppUpdate", {{"status", "obsolete"}, {"message", "Please update."}, {"proceed", false}});
    // The delay has to outlast reopening the app and dismissing the notice, since the first check
    // of shouldQuit is meant to happen while the request is still running.
    injectFault({{"fault", "delay"}, {"amount", 2500}, {"calls", "resvanas.processResvana"}});
    confirm();
    driver.waitUntil([] { return ResvanaSubmission::instance().isSubmitting(); });
    // The notice of the obsolete version is dismissed twice. During the submission this must not
    // ask the app to quit. After the reservation is made the same steps must do so.
    reopen();
    dismissAlert("Please update.");
    EXPECT_FALSE(shouldQuit);
    waitForOnlyReservation();
    reopen();
    dismissAlert("Please update.");
    EXPECT_TRUE(shouldQuit);
}

// Signs in on the open form rather than before it, so the email address, the booker's name and the
// card have to arrive from the account without anything being typed.
TEST_F(PhoneFormTests, ReservesWithStoredCardAfterSigningInOnForm)
{
    openRoomList();
    openFormWithOneRoom();
    signIn("member@example.com");
    driver.waitFor(button("Sign out"));
    EXPECT_EQ(scrollTo(field("Email address")).value(), "member@example.com");
    goToStepTwo();
    screenshot("form, stored card");
    // Taken from the stay and not written out, because the account supplies these values. They are
    // read before confirming, while the stay still holds the member's details and card.
    const QString booker = stay().guestDetails.fullName();
    const QString lastDigits = stay().creditCard->maskedNumberLastDigits();

    typeMissingSecurityCode();
    confirm();
    const QVariantMap reservation = waitForOnlyReservation("member@example.com");
    EXPECT_EQ(reservation["card_last_digits"], lastDigits);
    EXPECT_EQ(guestsOf(reservation), QStringList{booker});
}

TEST_F(PhoneFormTests, DropsStoredCardAndContactDetailsOnSignOut)
{
    signIn("member@example.com");
    openRoomList();
    openFormWithOneRoom();
    goToStepTwo();
    // Logs out through the account and not through a button, so the user changes while step two is
    // open. The fields checked afterwards belong to the first step.
    account().logout();
    driver.waitFor(button("Sign in"));
    driver.settle();
    EXPECT_EQ(stay().creditCard, nullptr);
    EXPECT_EQ(scrollTo(field("Email address")).value(), "");
    EXPECT_EQ(scrollTo(field("Guest's full name")).value(), "");
}

// Three changes of user on one form: the same member after an expired session keeps the typed
// text, another member gets the details of their own account, and signing out empties the fields.
TEST_F(PhoneFormTests, KeepsTypedDetailsForSameUserAfterExpiredSession)
{
    signIn("member@example.com");
    openRoomList();
    openFormWithOneRoom();
    const auto type = [this](const char *name, const QString &text) {
        scrollTo(field(name)).tap();
        // Selects the text that the account has filled in, so that typing replaces it instead of
        // adding to it.
        driver.press(Qt::Key_A, Qt::ControlModifier);
        typeAndReturn(text);
    };
    // Settles first, so that changes caused by signing in or out have reached the fields. The
    // guest's name is read before the phone number, although the list returns them the other way
    // round.
    const auto typed = [this] {
        driver.settle();
        const QString guest = scrollTo(field("Guest's full name")).value();
        return QStringList{scrollTo(field("Phone number"), -160).value(), guest};
    };
    type("Phone number", "+442079460000");
    type("Guest's full name", "Grace Hopper");
    // This ends the session without the user choosing to sign out, which is why the text typed by
    // the same member may stay.
    account().invalidateAuthToken();
    signIn("member@example.com");
    EXPECT_EQ(typed(), QStringList({"+442079460000", "Grace Hopper"}));
    account().invalidateAuthToken();
    signIn("plain@example.com");
    // Neither value was typed in this test. They come from the second account and must replace
    // what the first member entered.
    EXPECT_EQ(typed(), QStringList({"+31205550101", "Paula Lindqvist"}));

    // When the sheet closes, the form appears before it learns of the sign-out.
    ASSERT_TRUE(open(*currentlyVisibleViewController(), StoredCardsRoute{.stay = Resvana::currentResvana()}));
    driver.settle();
    account().logout();
    EXPECT_EQ(typed(), QStringList({"", ""}));
}

TEST_F(PhoneFormTests, DropsStoredCardWhenSignedOutDuringRefusedRequest)
{
    signIn("member@example.com");
    openRoomList();
    openFormWithOneRoom();
    goToStepTwo();
    typeMissingSecurityCode();
    control("refuseReservation", {{"reason", "internal_error"}});
    // Kept in a variable because a discarded return value would be destroyed at the end of this
    // statement, before confirm() starts the submission it waits for.
    const Subscription signOut = signOutWhenSubmitting();
    confirm();
    // The refusal is still reported although the user has gone by then. The sign-in button and the
    // missing card are checked after that alert is closed.
    dismissAlert();
    driver.waitFor(button("Sign in"));
    driver.settle();
    EXPECT_EQ(stay().creditCard, nullptr);
}

TEST_F(PhoneFormTests, LeavesStoredCardWhenSessionExpiresDuringCaptcha)
{
    signIn("member@example.com");
    openRoomList();
    openFormWithOneRoom();
    goToStepTwo();
    typeMissingSecurityCode();
    control("refuseReservation", {{"reason", "captcha"}});
    confirm();
    // The session must not expire before the captcha is open, since the test is about a captcha
    // that is left waiting when the user disappears.
    driver.waitFor(field("Digits"));
    driver.settle();
    account().invalidateAuthToken();
    driver.waitFor(button("Sign in"));
    driver.settle();
    EXPECT_FALSE(driver.sees(field("Digits")));
    EXPECT_EQ(stay().creditCard, nullptr);
    signIn("plain@example.com");
    driver.settle();
    EXPECT_EQ(scrollTo(field("Email address")).value(), "plain@example.com");
}

TEST_F(PhoneFormTests, ReturnsToRoomListWhenRoomsCannotBeReserved)
{
    // Pairs the reason given to the server with the tag of the alert that the app has to show for
    // it.
    const std::pair<const char *, TranslationTag> refusals[] = {
        {"room_full", "no_longer_available_message"_tag},
        {"combination", "resvana_error_not_bookable_in_this_combination_2"_tag},
    };
    openRoomList();
    for (bool isFirst = true; const auto &[reason, message] : refusals) {
        SCOPED_TRACE(reason);
        openFormWithOneRoom();
        // True in the first round and false in the second, because std::exchange returns the old
        // value while storing false. The contact details stay in the form after the first refusal,
        // so they are typed once.
        if (std::exchange(isFirst, false))
            typeContactDetails();
        goToStepTwo();
        typeVisaCard();
        control("refuseReservation", {{"reason", reason}});
        // Copies the entry of the old list, so that a different first entry later shows that the
        // offers have been loaded again.
        const auto refused = stay().hotel()->rooms().front();
        confirm();
        dismissAlert(translatedStringForTag(message));
        driver.waitUntil([&] {
            // Fetched anew on each poll, because reloading may replace the list. The check for an
            // empty list comes first, as front() needs at least one entry.
            const RZRoomBlocks &rooms = stay().hotel()->rooms();
            return !rooms.empty() && rooms.front() != refused;
        });
        driver.waitFor(button("Add a room"));
        driver.settle();
        // A refusal takes back both the chosen room and the card, so the next round has to choose
        // a room and type a card again.
        EXPECT_EQ(totalNumberOfRooms(stay()), 0);
        EXPECT_EQ(stay().creditCard, nullptr);
    }
    EXPECT_TRUE(reservationsOnServer().empty());
}

TEST_F(PhoneFormTests, ReturnsToRoomListWhenFreeCancellationHasEndedMeanwhile)
{
    const QDate tomorrow = Calendar::today().addDays(1);
    // With today as 1 June, check-in is on 3 June and the wanted offers are refundable until 2
    // June. This has to be set before the room list opens, because the search for a property uses
    // the dates of the stay.
    stay().setCheckin(tomorrow.addDays(1));
    const auto isFreeUntilTomorrow = [&](const WorldOffer &offer) { return offer.refundableUntil == tomorrow; };
    const auto isWanted = [&](const WorldProperty &each) {
        // Every offer must share this deadline, so that it does not matter which room is chosen
        // and no refundable offer is left once the day changes.
        return takesCardWithCVC(each)
            && std::ranges::all_of(RoomInventory(servers().world()).offers(each, worldStay()), isFreeUntilTomorrow);
    };
    openRoomList(isWanted, 1);
    openFormWithOneRoom();
    typeContactDetails();
    goToStepTwo();
    typeVisaCard();
    // The date moves on while step two is open, so the form still holds an offer with a free
    // cancellation that has just ended.
    setToday(tomorrow);
    confirm();
    dismissAlert(translatedStringForTag("no_longer_available_message"));
    driver.waitUntil([] {
        const RZRoomBlocks &rooms = stay().hotel()->rooms();
        // none_of is also true for an empty list, so the list must have entries before this says
        // anything about the newly loaded offers.
        return !rooms.empty() && std::ranges::none_of(rooms, &RZRoomBlock::refundable);
    });
    EXPECT_TRUE(reservationsOnServer().empty());
    driver.waitFor(button("Add a room"));
    driver.settle();
    screenshot("room list without free cancellation");
    openFormWithOneRoom();
    // The new form was opened without typing contact details. The address must have survived the
    // return to the room list.
    EXPECT_EQ(scrollTo(field("Email address")).value(), "ada@example.com");
}

TEST_F(PhoneFormTests, LoadsOffersAgainWhenRoomIsTakenBeforeFormOpens)
{
    openRoomList();
    driver.tap(button("Add a room"));
    // The room is sold after it was added and before the form is requested, so the app first hears
    // of it when Reserve now is tapped.
    control("sellOut", {{"hotel_id", stay().hotel()->hotel_id}});
    driver.tap(button("Reserve now"));
    dismissAlert(translatedStringForTag("no_longer_available_message"));
    EXPECT_EQ(totalNumberOfRooms(stay()), 0);
    // The hotel is sold out, so loading the offers again has to end with an empty list and not
    // with the old rooms.
    driver.waitUntil([] { return stay().hotel()->rooms().empty(); });
}

TEST_F(PhoneFormTests, LoadsCardTypesThatThePageCouldNotLoad)
{
    const ExperimentVariant noAssumedTypes("exclude_hardcoded_credit_cards", 1);
    const QString method = "resvanas.getCreditcards";
    injectFault({{"fault", "delay"}, {"calls", method}, {"times", 1}}); // until the rooms are there
    // The two failures match the two alerts below: one while the page loads the card types, one
    // when Reserve now tries again. The next attempt, in openForm(), gets a normal answer and the
    // form opens.
    injectFault({{"fault", "status"}, {"calls", method}, {"times", 2}});
    openRoomList();
    dismissAlert();
    driver.tap(button("Add a room"));
    driver.tap(button("Reserve now"));
    dismissAlert();
    EXPECT_FALSE(driver.sees(heading("Check your reservation")));
    openForm();
    typeContactDetails();
    goToStepTwo();
    typeVisaCard();
    confirm();
    waitForOnlyReservation();
}

TEST_F(PhoneFormTests, ReservesFromFirstStepWhenNoCardIsNeeded)
{
    const ExperimentVariant asked("no_cc_day_before_iphone_outer", 1), shown("no_cc_day_before_iphone_inner", 1);
    openRoomList(needsNoCardTonight);
    // Goes back to the property page to check that it mentions paying at the property, then
    // returns to the rooms from there.
    driver.tap(button("Back"));
    driver.settle();
    scrollTo("Pay at the property");
    scrollTo(button("Select rooms"), -160).tap();
    openFormWithOneRoom();
    screenshot("form, no card");
    typeContactDetails();
    confirm();
    driver.tap(button("Yes"));
    // No card was asked for, so the server's reservation must hold no card digits.
    EXPECT_EQ(waitForOnlyReservation()["card_last_digits"].toString(), "");
}

TEST_F(PhoneFormTests, LeadsToFieldThatFailsCheck)
{
    openRoomList();
    openFormWithOneRoom();
    // Nothing has been typed, so the first field that is missing is the first name. After the
    // alert the focus has to be there.
    driver.tap(button("Continue"));
    dismissAlert("Please fill in: First name");
    EXPECT_TRUE(isEditing("First name"));
    screenshot("form, missing name");

    typeContactDetails();
    driver.tap(button("Continue"));
    // Declining the question that follows Continue must lead back to the email address, with no
    // alert in between.
    driver.tap(button("No"));
    EXPECT_TRUE(isEditing("Email address"));
    // Replaces the valid address directly. The text "ada" has no @ and must fail the check of the
    // address. Return then leaves the field, so that the focus found there later comes from the
    // failed check.
    driver.find(field("Email address")).view<UITextField>().setText("ada");
    driver.press(Qt::Key_Return);
    driver.tap(button("Continue"));
    dismissAlert(translatedStringForTag("form_wrongemail_message"));
    EXPECT_TRUE(isEditing("Email address"));
}

TEST_F(PhoneFormTests, SaysThatCheckinHasPassedBeforeAskingForDetails)
{
    reachStepTwo();
    // Two days after check-in the stay lies in the past. No card has been typed, so an alert about
    // the date shows that this check comes before the one for missing card details.
    setToday(stay().checkin().addDays(2));
    confirm();
    dismissAlert(translatedStringForTag("cannot_book_in_past_title"));
    // The first step must make the same check, so Continue leads to the same alert as the
    // confirmation did.
    driver.swipeBack();
    driver.settle();
    driver.tap(button("Continue"));
    dismissAlert(translatedStringForTag("cannot_book_in_past_title"));
}

TEST_F(PhoneFormTests, LeadsToFieldThatServerRefuses)
{
    reachStepTwo();
    typeVisaCard();
    control("refuseReservation", {{"reason", "cc_cvc"}});
    confirm();
    dismissAlert("The security code has 3 digits");
    EXPECT_TRUE(isEditing("Security code (CVC)"));
    EXPECT_TRUE(reservationsOnServer().empty());

    // Leaves the code unchanged and confirms again. This attempt succeeds, so the refusal
    // concerned a single request and the typed card is still in the form.
    driver.press(Qt::Key_Return);
    confirm();
    waitForOnlyReservation();
}

TEST_F(PhoneFormTests, LeavesNoCardNumberInAnalyticsOrDataFolder)
{
    // Takes its own copy because replace() changes the array in place. Removing spaces finds the
    // number in groups of four as well, such as 4111 1111 1111 1111.
    const auto hasNumber = [](QByteArray text) { return text.replace(' ', "").contains("4111111111111111"); };
    reachStepTwo();
    typeVisaCard();
    // One refused attempt and one successful one make the app record both an error and a purchase
    // before the records are searched.
    control("refuseReservation", {{"reason", "internal_error"}});
    confirm();
    dismissAlert(translatedStringForTag("resvana_error_server"));
    confirm();
    waitForOnlyReservation();

    using enum AnalyticsSink::Kind;
    for (const auto kind : {Screen, Event, Timing, Transaction, Dimension, Purchase, LastAction, CrashLog, Segment}) {
        for (const QVariantMap &record : AnalyticsSink::shared().recorded(kind))
            EXPECT_FALSE(hasNumber(QJsonDocument::fromVariant(record).toJson()));
    }
    // Quits before reading the folder, so that files written when the app ends are searched too.
    quit();
    int files = 0;
    for (QDirIterator file(AppFolders::root(), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories);
         file.hasNext(); ++files)
        EXPECT_FALSE(hasNumber(readFile(file.next()))) << qPrintable(file.filePath());
    // With a wrong or empty folder the loop would check nothing and the test would pass, so at
    // least one file must have been read.
    EXPECT_GT(files, 0);
}

TEST_F(PhoneFormTests, ShowsNoNumberWhenUserSignsOutBeforeResponse)
{
    const QString member = "member@example.com";
    signIn(member);
    openRoomList();
    openFormWithOneRoom();
    goToStepTwo();
    typeMissingSecurityCode();
    injectFault({{"fault", "delay"}, {"amount", 2500}, {"calls", "resvanas.processResvana"}});
    confirm();
    // The reservation is on the server but the delayed answer is still on its way. Signing out now
    // makes the confirmation arrive for a user who has left.
    driver.waitUntil([&] { return reservationsOnServer(member).size() == 1; });
    account().logout();
    driver.waitFor("Your reservation is confirmed");
    screenshot("reserved by former user");
    // The confirmation may say that the reservation was made, but its details must stay hidden
    // from whoever uses the phone now.
    EXPECT_FALSE(driver.sees("PIN:"));
    dismissAlert("Sign in to see your reservations");
    driver.settle();
    EXPECT_TRUE(driver.sees("Find a place to stay"));
}

TEST_F(PhoneFormTests, ReservesNothingWhenStayHasMovedToOtherProperty)
{
    reachStepTwo();
    typeVisaCard();
    const auto hotels = HotelResults::instance().primaryRelevant();
    const auto other = std::ranges::find_if(hotels, [](const auto &each) { return *each != *stay().hotel(); });
    ASSERT_NE(other, hotels.end());
    // Swaps the hotel of the shared stay underneath the open form, which was filled in for the
    // first property.
    stay().setHotel(*other);
    confirm();
    // Nothing is expected to happen, so there is no event to wait for. The pause gives an unwanted
    // request time to reach the server before the checks.
    driver.wait(2);
    driver.settle();
    EXPECT_FALSE(driver.sees("Step 2 of 3"));
    EXPECT_FALSE(driver.sees(heading("Check your reservation")));
    EXPECT_TRUE(reservationsOnServer().empty());
}

TEST_F(PhoneFormTests, LeavesFormWhenLinkClosesNewConfirmation)
{
    reachStepTwo();
    typeVisaCard();
    confirm();
    driver.waitFor(heading("Reservation confirmation"));
    driver.settle();
    // Closes the confirmation from outside instead of with its own button. The finished form below
    // must not come back into view, and the stay must have no rooms left.
    RZUI::shared().hideModalScreens();
    driver.settle();
    EXPECT_TRUE(driver.sees("Find a place to stay"));
    EXPECT_FALSE(driver.sees("Step 2 of 3"));
    EXPECT_EQ(totalNumberOfRooms(stay()), 0);
}

TEST_F(PhoneFormTests, ShowsNewPriceInRoomListAfterPriceWasRaised)
{
    reachStepTwo();
    typeVisaCard();
    const RZRoomBlock &room = *stay().roomBlocks().front();
    // The identifier and the price are copied because the offers are replaced after the refusal,
    // and the reference above must not be used from then on.
    const QString block = room.blockId;
    const double before = room.incrementalPrice.front().amount;
    control("raisePrices", {{"hotel_id", stay().hotel()->hotel_id}});
    confirm();
    dismissAlert("The price has changed since you chose your rooms. Please choose them again.");
    driver.waitUntil([&] {
        // Looks the offer up by its identifier, since it is a new object after loading. It can be
        // null while loading, and the price must be higher than the copied one, so the old offer
        // does not satisfy the wait.
        const auto offer = roomBlockWithId(*stay().hotel(), block);
        return offer && offer->incrementalPrice.front().amount > before;
    });
    openFormWithOneRoom();
    goToStepTwo();
    typeVisaCard();
    confirm();
    waitForOnlyReservation();
}

TEST_F(PhoneFormTests, ReturnsToPropertyWhenNewPricesFailToLoad)
{
    reachStepTwo();
    typeVisaCard();
    control("raisePrices", {{"hotel_id", stay().hotel()->hotel_id}});
    // The raised price leads to the first alert and a new request for offers. That request fails
    // once, which brings the second alert, and the user ends up on the property page, where Select
    // rooms loads the offers successfully.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getBlockAvailability"}, {"times", 1}});
    confirm();
    dismissAlert("The price has changed since you chose your rooms. Please choose them again.");
    screenshot("room list, loading new prices");
    EXPECT_FALSE(driver.find(button("Reserve now")).isEnabled());
    driver.waitFor(button("OK")).tap();
    driver.waitForEnabled(button("Select rooms")).tap();
    driver.waitFor(button("Add a room"));
    driver.settle();
    openFormWithOneRoom();
}

TEST_F(PhoneFormTests, OffersToSignInAgainWhenSessionHasExpired)
{
    signIn("member@example.com");
    openRoomList();
    openFormWithOneRoom();
    goToStepTwo();
    typeMissingSecurityCode();
    control("refuseReservation", {{"reason", "session_expired"}});
    confirm();
    dismissAlert(translatedStringForTag("session_expired_message"));
    driver.waitFor(button("Sign in"));
}

TEST_F(PhoneFormTests, StaysOnRoomListWhenPricesFail)
{
    openRoomList();
    driver.tap(button("Add a room"));
    // One failed request for prices keeps the form closed. The room stays chosen, so openForm()
    // can try again without adding it a second time.
    injectFault({{"fault", "status"}, {"calls", "mobile.bookProcessInfo"}, {"times", 1}});
    driver.tap(button("Reserve now"));
    driver.waitFor(button("OK")).tap();
    EXPECT_EQ(totalNumberOfRooms(stay()), 1);
    openForm();
}

TEST_F(PhoneFormTests, KeepsAddedRoomOnlyIfItIsPriced)
{
    const ExperimentVariant modalSelection("room_list_new_room_selection_iphone", 1), priceBar("bp_price_bar_phone", 1);
    openRoomList();
    driver.tap(button("Reserve"));
    waitForForm();
    const double oneRoom = totalPriceValue(stay());
    const auto addRoom = [&] {
        driver.tap(button("Add another room"));
        driver.waitFor(button("Add room"));
        driver.wait(1);
        driver.tap(button("Add room"));
    };

    // The first added room can't be priced, so it has to be taken out again: the count returns to
    // 1 and the total to the amount read before.
    injectFault({{"fault", "status"}, {"calls", "mobile.bookProcessInfo"}, {"times", 1}});
    addRoom();
    driver.waitFor(button("OK")).tap();
    EXPECT_EQ(totalNumberOfRooms(stay()), 1);
    EXPECT_EQ(totalPriceValue(stay()), oneRoom);

    addRoom();
    // The second attempt is finished when a price breakdown exists again and Continue is enabled.
    // Reading the total earlier could meet a stay whose new price is not there yet.
    driver.waitUntil([&] { return stay().priceBreakdown() && driver.find(button("Continue")).isEnabled(); });
    EXPECT_EQ(totalNumberOfRooms(stay()), 2);
    scrollTo(button("Conditions"));
    EXPECT_TRUE(driver.sees(totalPriceInUserCurrencyString(stay())));
    screenshot("form, price bar");
    driver.tap(button("Conditions"));
    screenshot("form, conditions");
}

TEST_F(PhoneFormTests, ShowsPaymentScheduleOnBothSteps)
{
    const ExperimentVariant clarity("rmp_properties_payment_schedule_clarity_iphone", 1);
    signIn("member@example.com");
    // The property must take direct payment and still need a card, because without that need the
    // form would end on the first step and there would be no second one to check.
    openRoomList([](const WorldProperty &each) { return takesDirectPayment(each) && !needsNoCardTonight(each); });
    // The projection compares each offer's refundable flag with false and finds the first one that
    // can't be cancelled for free. The first star gives the list entry, the second the offer.
    stay().setBookedCount(1, **std::ranges::find(stay().hotel()->rooms(), false, &RZRoomBlock::refundable));
    driver.settle();
    openForm();
    scrollTo("Payment schedule");
    screenshot("form, payment details");
    goToStepTwo();
    EXPECT_TRUE(driver.sees(heading("Payment schedule")));
    screenshot("form, payment details on step two");
}

TEST_F(PhoneFormTests, TakesArrivalTimeAndAddsAddonToTotal)
{
    const ExperimentVariant arrival("rhpb_ios_collect_checkin_bp1", 1);
    openRoomList();
    const auto home = std::make_shared<ResvanaHome>();
    home->segment = ResvanaHome::kRegularResvanaHome;
    // Set before the form opens, so that the form treats the property as a home when it decides
    // whether to ask for the arrival time.
    stay().hotel()->resvanaHome = home;
    openFormWithOneRoom();
    scrollTo("I don't know yet").tap();
    for (int turns = 0; turns < 3; ++turns)
        driver.find(QAccessible::Slider).increase();
    screenshot("form, arrival");
    driver.tap(button("Done"));
    // Three increases of the slider must arrive in the stay as hour 3.
    EXPECT_EQ(stay().hourOfArrival, 3);

    const double withoutAddon = totalPriceValue(stay());
    scrollTo({QAccessible::CheckBox, "Extra bed"}).tap();
    EXPECT_GT(totalPriceValue(stay()), withoutAddon);
    scrollTo("Total:", -160);
    EXPECT_TRUE(driver.sees(totalPriceInHotelCurrencyString(stay())));
}

TEST_F(PhoneFormTests, LeavesFormWhenRepricingAfterSignInFails)
{
    const ExperimentVariant reloadsPrices("reload_prices_on_sing_in_out", 1);
    openRoomList();
    openFormWithOneRoom();
    injectFault({{"fault", "status"}, {"calls", "mobile.bookProcessInfo"}});
    signIn("member@example.com");
    dismissAlert(translatedStringForTag("no_internet_message"));
    driver.waitFor(button("Select rooms")); // the room list has the old prices too
}

TEST_F(PhoneFormTests, ReservesWithAnotherStoredCardWhereMembersPayLess)
{
    // Signing in changes the price at such a property, so the form has to be priced again while it
    // is open and must still accept a stored card.
    openRoomList([](const WorldProperty &each) { return takesCardWithCVC(each) && each.hasMemberDiscount(); }, 2);
    openFormWithOneRoom();
    signIn("member@example.com");
    goToStepTwo();
    driver.find(field("Security code (CVC)")).tap();
    typeAndReturn("123");
    // Tapping the digits of the current card opens the choice of cards, and 4444 picks another
    // one. The code typed for the first card must not be used for it, so confirming asks for a new
    // one.
    driver.tap("1111");
    driver.tap("4444");
    confirm();
    dismissAlert("The security code has");
    typeAndReturn("737");
    confirm();
    EXPECT_EQ(waitForOnlyReservation("member@example.com")["card_last_digits"], "4444");
}

TEST_F(PhoneFormTests, SecondTapOnNewCardDoesNotReserve)
{
    signIn("member@example.com");
    openRoomList();
    openFormWithOneRoom();
    goToStepTwo();
    driver.tap(stay().creditCard->maskedNumberLastDigits());
    driver.waitFor("Use a new card").tap();
    driver.settle();
    driver.find(field("Card number")).type("4111111111111111");
    driver.tap("Card type");
    pick("visa");
    driver.findAll(QAccessible::Slider).back().increase();
    driver.findAll(button("Done")).back().tap();
    // The position is kept because the button is gone after the first tap. The second tap at the
    // same place then meets whatever lies on the screen below.
    const QPointF place = driver.find("Use this card").frame().center();
    driver.tap(place);
    driver.wait(1.1);
    driver.tap(place);
    driver.settle();
    EXPECT_FALSE(driver.sees("The security code has"));
    // A deliberate tap brings up the message about the security code. This shows that the check
    // above would have noticed a reservation started by the second tap.
    driver.tap(button("Reserve now"));
    dismissAlert("The security code has");
}

TEST_F(PhoneFormTests, EarlierScreensShowMemberPricesAfterSigningInOnForm)
{
    openRoomList([](const WorldProperty &each) { return takesCardWithCVC(each) && each.hasMemberDiscount(); }, 2);
    const auto before = stay().hotel();
    const double priceForOthers = minPriceAmount(*before);
    openFormWithOneRoom();
    signIn("member@example.com");
    driver.waitUntil([] { return stay().priceBreakdown(); });
    driver.swipeBack();
    // A different hotel object with a minimum price shows that the prices for the member have
    // arrived. Comparing amounts before that could meet the old data.
    driver.waitUntil([&] { return stay().hotel() != before && getMinPrice(*stay().hotel()).room; });
    driver.settle();
    EXPECT_LT(minPriceAmount(*stay().hotel()), priceForOthers);
    const QString price = formatPriceConverted(stay().hotel()->currencyCode, minPriceAmount(*stay().hotel()));
    screenshot("room list after signing in");
    EXPECT_TRUE(driver.sees(button("Add a room")));
    EXPECT_TRUE(driver.sees(price));
    driver.swipeBack();
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Select rooms")));
    EXPECT_TRUE(driver.sees(price));
}

TEST_F(PhoneFormTests, OffersFurtherRoomsAtPricesOfNewUser)
{
    const ExperimentVariant modalSelection("room_list_new_room_selection_iphone", 1);
    openRoomList([](const WorldProperty &each) { return takesCardWithCVC(each) && each.hasMemberDiscount(); }, 2);
    driver.tap(button("Reserve"));
    waitForForm();
    // Reads the offer again on each call, so that it follows the stay when signing in replaces the
    // offers.
    const auto firstPrice = [] { return stay().hotel()->rooms().front()->basePrice(); };
    const double priceForOthers = firstPrice();
    signIn("member@example.com");
    driver.waitUntil([&] { return stay().priceBreakdown() && firstPrice() < priceForOthers; });
    driver.settle();
    EXPECT_EQ(totalNumberOfRooms(stay()), 1);
    driver.tap(button("Add another room"));
    driver.waitFor(button("Add room"));
    driver.settle();
    screenshot("another room after signing in");
    EXPECT_TRUE(driver.sees(formatPriceConverted(stay().hotel()->currencyCode, firstPrice())));
}

TEST_F(PhoneFormTests, ShowsMemberBenefitsOnlyWhileSignedIn)
{
    openRoomList([](const WorldProperty &each) { return takesCardWithCVC(each) && each.hasMemberDiscount(); }, 2);
    openFormWithOneRoom();
    const QString benefits = translatedStringForTag("hotel_lumaro_benefits_head");
    EXPECT_FALSE(driver.sees(benefits));

    // The benefits are added before signing in, so the hotel's data alone must not show them.
    // Their heading appears with the member and disappears after signing out.
    stay().hotel()->lumaroFreebies = {{"b_lumaro_perks_widget_drink", "b_lumaro_perks_widget_bike"}};
    signIn("member@example.com");
    driver.waitUntil([] { return stay().priceBreakdown(); });
    driver.tap(benefits);
    screenshot("form, member benefits");

    driver.tap(button("Sign out"));
    driver.tap(button("Continue"));
    driver.waitFor(button("Sign in"));
    EXPECT_FALSE(driver.sees(benefits));
}
