/*
 * Drives the tablet's reservation form from the property page to the confirmation, against test
 * servers whose world, faults and refusals the tests control. A test opens the form, enters or
 * changes details, confirms, and then compares the screen with the reservation that the server
 * recorded. The app's side of that state is stay(), which holds the dates, chosen rooms, prices
 * and card, while servers() and control() reach the other side without the app noticing. Faults
 * and refusals therefore have to be set before the confirmation that should meet them, and values
 * needed for comparison are read before a step that reloads or clears them.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Journeys/Reserving/SignOutWhenSubmitting.h"
#include "Journeys/Stays/ManagingSteps.h"
#include "Journeys/Tablet/TabletReservingJourney.h"
#include "Platform/Views/UIViewController.h"
#include "UI/CutOffTexts.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "iPadUI/Property/Page/RZHotelViewController.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Rooms/RoomInventory.h"

class TabletReservingTests : public TabletReservingJourney
{
protected:
    // GoogleTest builds a new fixture for each test, so every test body starts with the app
    // launched.
    TabletReservingTests() { launch(); }

    // Leaves an order that the server has taken but the app can't be sure of: the request arrives,
    // and its answer is cut off. The fault has no "times" limit, so the callers clear the faults
    // before they expect a full answer to a later request.
    void loseOrder()
    {
        injectFault({{"fault", "truncate"}, {"calls", "resvanas.processResvana"}});
        confirmWithStoredCard();
        dismissAlert("We don't know whether your reservation arrived");
        driver.settle();
    }
    // Covers the visible screen with the messages of another reservation, which it first adds on
    // the server for this email address. A failed ASSERT_TRUE returns from this helper but not
    // from the calling test.
    void openConversation(const QString &email)
    {
        const QString number = control("addReservation", {{"email", email}})["bn"].toString();
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), MessageThreadRoute{number}));
        driver.waitFor(button("Write a message"));
        driver.settle();
    }
};

TEST_F(TabletReservingTests, ReservesOneRoomWithTheKeyboardWhileSignedOut)
{
    openFormForOneRoom();
    screenshot("form");
    EXPECT_EQ(cutOffTexts(*RZUI::shared().visibleScreen()->view()), QStringList());
    EXPECT_TRUE(driver.sees(totalPriceString(stay())));
    // Read before confirming, to be compared with the block that the server records.
    const QString block = offer(0).blockId;

    typeContactDetails();
    screenshot("form guest");
    typeAndMoveOn({});
    typeCard();
    screenshot("form card");
    driver.press(Qt::Key_Return);
    confirm();

    const QVariantMap made = waitForReservation();
    const QVariantMap room = made["rooms"].toList().value(0).toMap();
    EXPECT_EQ(made["email"], "ada@example.com");
    EXPECT_EQ(made["country"], "al");
    EXPECT_EQ(made["comments"], "A quiet room, please");
    EXPECT_EQ(made["card_last_digits"], "1111");
    EXPECT_EQ(room["block_id"], block);
    EXPECT_EQ(room["guest_name"], "Ada Byron");
}

// Reserves the single room of a home, sees it vanish from the reloaded property page, and cancels
// to get it back. The last step chooses the room on the page, which shows that the page has
// followed the model.
TEST_F(TabletReservingTests, OffersHomeAgainAfterItsReservationIsCancelled)
{
    signIn("member@example.com");
    stay().setCheckin(Calendar::today().addDays(40));
    searchFor("Salzburg");
    const Hotels found = HotelResults::instance().allRelevant();
    const auto home = std::ranges::find_if(found, [](const auto &hotel) {
        const WorldProperty &property = *servers().world().property(hotel->hotel_id);
        // With one available room, a single reservation sells the home out, which is what makes
        // the offer disappear below.
        return property.isHome() && !usesTransfer(property) && hotel->availableRooms == 1;
    });
    ASSERT_NE(home, found.end());
    open(*RZUI::shared().visibleScreen(), HotelRoute{.hotel = *home});
    driver.waitUntil([] { return !stay().hotel()->rooms().empty(); });
    waitForPropertyPage();
    // The id is kept rather than the offer, because the reload after the reservation replaces the
    // offers and this room is then missing from them.
    const QString room = offer(0).blockId;
    stay().setBookedCount(1, offer(0));
    openForm();
    // Declared before the observer, whose callback writes to it, so that it is destroyed after it.
    // The observer in turn is set up before confirming, so a reload during the submission isn't
    // missed.
    bool hasPageReloaded = false;
    const auto loads = NotificationCenter::observe(RZHotelViewControllerEventFinishedLoading,
                                                   [&](const Notification &) { hasPageReloaded = true; });
    confirm();
    driver.waitUntil([&] { return hasPageReloaded; });
    // Looks up the current hotel again at each call, so the same check serves for the sold-out
    // page and for the wait after the cancellation.
    const auto isOffered = [&] { return roomBlockWithId(*stay().hotel(), room) != nullptr; };
    ASSERT_FALSE(isOffered());
    driver.waitFor(button("Manage reservation")).tap();
    ManagingSteps managing(driver);
    managing.askToCancel();
    managing.confirmCancellation();
    driver.settle();
    driver.tap(button("Done"));
    driver.waitUntil(isOffered);
    driver.settle();
    chooseRoomOnPage();
}

// With a confirmation open, a property reached from a conversation takes the place of the page
// below. One tap on Back then has to lead to the results, recognised by the map's options button,
// and not to the property reserved before.
TEST_F(TabletReservingTests, PropertyOfConversationReplacesPageBelowNewConfirmation)
{
    signIn("member@example.com");
    openFormForOneRoom();
    confirmWithStoredCard();
    driver.waitFor("Have a great trip!");
    driver.settle();
    const Hotels results = HotelResults::instance().allRelevant();
    openPropertyOfConversation(*results.back(), "member@example.com");
    EXPECT_TRUE(driver.sees(heading(results.back()->localizedName())));
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Map options")));
}

// Cancels a fresh reservation on the server while its confirmation is still on screen, and expects
// the thanks and the good wishes to give way to the cancellation text.
TEST_F(TabletReservingTests, StopsThankingWhenNewReservationIsCancelled)
{
    signIn("member@example.com");
    openFormForOneRoom();
    confirmWithStoredCard();
    driver.waitFor("Have a great trip!");
    useTallWindow();
    // Proves that the filter finds the thanks beforehand; otherwise the check for an empty result
    // below would pass for a misspelt text as well.
    EXPECT_FALSE(driver.names().filter("Thank you, ").isEmpty());
    // The latest confirmation date picks out the new reservation if the account holds older ones.
    // The range must not be empty, which the wait for the confirmation above takes care of.
    const auto made =
        std::ranges::max(AggregateResvanaCloud::instance()->resvanas(), {}, &RZCompletedResvana::confirmation_date);
    control("cancelReservation", {{"bn", made->resvana_id}});
    // The cancellation was made directly on the server, so the app learns of it through this
    // refresh.
    AggregateResvanaCloud::instance()->refreshResvana(*made);
    driver.waitFor(translatedStringForTag("confirmation_cancelled_resvana"));
    driver.settle();
    screenshot("confirmation, cancelled at once");
    EXPECT_TRUE(driver.names().filter("Thank you, ").isEmpty());
    EXPECT_FALSE(driver.sees("Have a great trip!"));
}

// Adds the second room when the form is already open, so the form has to gain a name field and
// load new prices. The total it shows must match the sum of both room prices on the server.
TEST_F(TabletReservingTests, ReservesSeveralRoomsForAFamilyWithAStoredCard)
{
    signIn("member@example.com");
    stay().setGuestInfo(RZGuestInfo(3, 2, {6}));
    openProperty();
    stay().setBookedCount(1, offer(0));
    openForm();
    stay().setBookedCount(1, offer(2));
    waitForPrices();
    useTallWindow();
    screenshot("form family");
    EXPECT_EQ(cutOffTexts(*RZUI::shared().visibleScreen()->view()), QStringList());
    // Taken after waitForPrices(), since the total before it would not yet cover the second room.
    const double shownTotal = totalPriceValue(stay());
    const QString booker = driver.find(field("Guest's full name")).value();
    EXPECT_FALSE(booker.isEmpty());

    // Index 1 is the field of the second room. The first keeps the name that the form filled in,
    // which is compared with rooms[0] below.
    driver.findAll(field("Guest's full name")).at(1).type("Allegra Byron");
    confirmWithStoredCard();

    const QVariantList rooms = waitForReservation("member@example.com")["rooms"].toList();
    // An assertion rather than an expectation, because the lines below index both rooms.
    ASSERT_EQ(rooms.size(), 2);
    EXPECT_EQ(rooms[0].toMap()["guest_name"], booker);
    EXPECT_EQ(rooms[1].toMap()["guest_name"], "Allegra Byron");
    EXPECT_NEAR(rooms[0].toMap()["price"].toDouble() + rooms[1].toMap()["price"].toDouble(), shownTotal, 0.01);
}

// Checks that the form moves the focus to the field at fault, first when its own check finds a gap
// and then when the server refuses a value.
TEST_F(TabletReservingTests, LeadsToTheMissingAndTheRefusedField)
{
    openFormForOneRoom();
    confirm();
    EXPECT_TRUE(driver.sees("Please fill in: First name"));
    driver.tap(button("OK"));
    EXPECT_TRUE(isEditing("First name"));

    typeContactDetails();
    typeAndMoveOn({});
    typeCard();
    driver.press(Qt::Key_Return);
    // Pulls the content down by 600 points, towards the start of the form and away from the card
    // fields that were typed last, before the server refuses the card number.
    driver.drag({400, 300}, {400, 900});
    driver.settle();
    // Limited to one refusal, so that the second confirmation below can succeed with the details
    // still in the form.
    control("refuseReservation", {{"reason", "cc_number"}, {"times", 1}});
    confirm();
    driver.waitFor(button("OK")).tap();
    EXPECT_TRUE(isEditing("Card number"));

    confirm();
    EXPECT_EQ(waitForReservation()["card_last_digits"], "1111");
}

// Changes the account while the form stays open. Signing in has to bring the member's address and
// stored card into it, and signing out has to remove them again.
TEST_F(TabletReservingTests, FollowsSignInAndSignOutFromTheAccountButton)
{
    openFormForOneRoom();
    useTallWindow();
    driver.tap(button("My account"));
    screenshot("form sign-in");
    EXPECT_TRUE(driver.sees(button("Sign in with email")));
    signIn("member@example.com");
    driver.waitFor(translatedStringForTag("use_stored_cc"));
    waitForPrices();
    EXPECT_EQ(driver.find(field("Email address")).value(), "member@example.com");
    EXPECT_TRUE(stay().creditCard->isStoredCard());

    // Switching between the two card choices must change the card in the model, not just the
    // visible fields.
    driver.tap(translatedStringForTag("use_new_credit_card"));
    EXPECT_FALSE(stay().creditCard->isStoredCard());
    driver.tap(translatedStringForTag("use_stored_cc"));
    EXPECT_TRUE(stay().creditCard->isStoredCard());

    driver.tap(button("My account"));
    driver.tap(button("Sign out"));
    driver.tap(button("Continue"));
    waitForPrices();
    EXPECT_FALSE(stay().creditCard->isStoredCard());
    EXPECT_EQ(driver.find(field("Email address")).value(), "");
    EXPECT_EQ(driver.find(field("Guest's full name")).value(), "");
}

// Removes the stored card on the server while the app still offers it. The refused reservation
// must lead to an empty card form, and a card that returns to the profile must become usable
// again.
TEST_F(TabletReservingTests, AsksForNewCardWhenStoredOneWasRemovedElsewhere)
{
    signIn("member@example.com");
    openFormForOneRoom();
    useTallWindow();
    // Types a number and then goes back to the stored card. The check for an empty field further
    // down shows that this abandoned number doesn't reappear.
    driver.tap(translatedStringForTag("use_new_credit_card"));
    driver.find(field("Card number")).type("4111111111111111");
    driver.tap(translatedStringForTag("use_stored_cc"));
    // Sends profile values to the server and returns a map of them. An empty map changes nothing,
    // so the first call fetches the values that restore the account at the end.
    const auto changeAccount = [](const QVariantMap &profile) {
        return control("changeAccount", {{"email", "member@example.com"}, {"profile", profile}});
    };
    const QVariantMap before = changeAccount({});
    changeAccount({{"cc_details", QVariantList()}});
    confirmWithStoredCard();
    driver.waitUntil([] { return !stay().creditCard->isStoredCard(); }); // the refusal reloads the profile
    dismissAlert();
    driver.settle();
    screenshot("form without stored card");
    EXPECT_EQ(driver.find(field("Card number")).value(), "");
    EXPECT_TRUE(isEditing("Card number"));

    // Asks for the stored card while there is none, so that the card is chosen as soon as the
    // reloaded profile brings it back.
    driver.tap(translatedStringForTag("use_stored_cc"));
    changeAccount(before);
    // The server's change doesn't reach the app by itself, so the profile is loaded again.
    account().reloadUserProfile();
    driver.waitUntil([] { return stay().creditCard->isStoredCard(); });
    driver.settle();
    EXPECT_TRUE(driver.sees(button(stay().creditCard->maskedNumberLastDigits())));
}

// Changes the accepted card types under an open form. The choice of the stored card has to go and
// the fields for a new card have to appear, without taking the focus from the name being edited.
TEST_F(TabletReservingTests, OffersNoSavedCardsThatPricesRefuse)
{
    signIn("member@example.com");
    openFormForOneRoom();
    useTallWindow();
    driver.tap(field("First name"));
    RZJSONCreditCard visa;
    visa.creditcard_id = CreditCardType::Visa;
    visa.is_direct_payment = true;
    stay().hotel()->ccTypesById[CreditCardType::Visa] = CreditCardType::creditCardWithJSON(visa);
    // Hands the current breakdown in again, so that the form reacts to the changed card type
    // without a request to the server.
    stay().updatePriceBreakdownResults(*stay().priceBreakdown(), RZDirectPaymentDetails());
    driver.settle();
    EXPECT_FALSE(driver.sees(translatedStringForTag("use_stored_cc")));
    EXPECT_TRUE(driver.sees(field("Card number")));
    EXPECT_TRUE(isEditing("First name"));
}

// Chooses a room in the availability list instead of on the property page. Block and total are
// read before the form opens, so the reservation is compared with what the list offered rather
// than with what the form made of it.
TEST_F(TabletReservingTests, ReservesWhatTheRoomsSectionShows)
{
    openProperty();
    open(*RZUI::shared().visibleScreen(), AvailabilityRoute{stay().hotel()});
    driver.settle();
    driver.tap(button("Add a room"));
    const QString block = stay().roomBlocks().at(0)->blockId;
    const double listedTotal = totalPriceValue(stay());
    driver.tap(button("Reserve now"));
    waitForPrices();

    typeContactDetails();
    typeAndMoveOn({});
    typeCard();
    driver.press(Qt::Key_Return);
    confirm();
    const QVariantList rooms = waitForReservation()["rooms"].toList();
    ASSERT_EQ(rooms.size(), 1);
    EXPECT_EQ(rooms[0].toMap()["block_id"], block);
    EXPECT_NEAR(rooms[0].toMap()["price"].toDouble(), listedTotal, 0.01);
}

// Signs the member out in the middle of a request that the server then refuses. When the form is
// usable again, nothing of the member may be left in it, including the security code.
TEST_F(TabletReservingTests, FollowsSignOutDuringRefusedRequest)
{
    signIn("member@example.com");
    openFormForOneRoom();
    useTallWindow();
    confirm();
    dismissAlert("The security code has");
    // Repeats the digit 7 as often as the card type demands: a type with three digits gets "777".
    // The text goes to the field that has the focus once the alert is dismissed.
    driver.type(QString(stay().creditCard->type->numberOfCVCDigits(), u'7'));
    driver.press(Qt::Key_Return);
    driver.settle();

    control("refuseReservation", {{"reason", "internal_error"}});
    // Has to exist before confirm() and stay in scope, since it signs out at the moment when the
    // submission starts.
    const Subscription signOut = signOutWhenSubmitting();
    confirm();
    driver.waitFor(button("OK")).tap();
    waitForPrices();
    EXPECT_FALSE(stay().creditCard->isStoredCard());
    EXPECT_EQ(stay().creditCard->cvc, "");
    EXPECT_EQ(driver.find(field("Email address")).value(), "");
}

TEST_F(TabletReservingTests, ShowsReservationWhoseResponseWasLost)
{
    const QString member = "member@example.com";
    signIn(member);
    openFormForOneRoom();
    useTallWindow();
    driver.tap(button(stay().creditCard->maskedNumberLastDigits()));
    driver.settle();
    driver.tap(button("Done"));
    driver.settle();
    // Cuts off the answers to three calls. The limit lets a later call through without clearing
    // the faults.
    injectFault({{"fault", "truncate"}, {"calls", "resvanas.processResvana"}, {"times", 3}});
    confirmWithStoredCard();
    dismissAlert("We don't know whether your reservation arrived");
    waitForReservation(member);
}

// Loses an order, covers the form with a conversation, and expects the app to find the order and
// show its confirmation on top. This is done twice, with the form directly above the property page
// and with the form above a conversation.
TEST_F(TabletReservingTests, ShowsReservationAboveConversationThatCoversForm)
{
    const QString member = "member@example.com";
    // The buttons are tapped in the given order, from the topmost screen down. In the first round
    // "Done" leaves the confirmation and "Close" the conversation; in the second, "Done" alone
    // leads back to the property.
    const auto findOrderBelowConversation = [&](std::initializer_list<const char *> closingButtons) {
        useTallWindow();
        loseOrder();
        openConversation(member);
        servers().faults().clear();
        // Nothing is tapped during this long wait, so the app has to ask about the lost order on
        // its own.
        driver.wait(30);
        driver.waitFor(heading("Reservation confirmation"));
        driver.settle();
        screenshot("earlier order above conversation");
        for (const char *close : closingButtons) {
            driver.tap(button(close));
            driver.settle();
        }
        EXPECT_TRUE(driver.sees(heading(stay().hotel()->localizedName())));
        EXPECT_FALSE(driver.sees(field("Email address"))) << "the form has closed";
    };
    signIn(member);
    openFormForOneRoom();
    findOrderBelowConversation({"Done", "Close"});

    // Now the form is above a conversation, too.
    const auto hotel = stay().hotel();
    // Leaves the property page first, because opening the property of a conversation would
    // otherwise replace it.
    driver.tap(button("Back"));
    driver.settle();
    openPropertyOfConversation(*hotel, member);
    stay().setBookedCount(1, offer(1));
    openForm();
    findOrderBelowConversation({"Done"});
}

// An extra chosen after a lost order must not look as if it had been reserved. Confirming again
// has to find the first order, say so, and show that one without the extra.
TEST_F(TabletReservingTests, ShowsFirstOrderWithoutExtrasThatWereAddedAfterLostResponse)
{
    const QString member = "member@example.com";
    signIn(member);
    openProperty();
    const auto withExtras =
        std::ranges::find_if(stay().hotel()->rooms(), [](const auto &each) { return !each->possibleAddons.empty(); });
    ASSERT_NE(withExtras, stay().hotel()->rooms().end());
    // Copies the element, so the later steps don't depend on an iterator into a list that may be
    // reloaded.
    const auto room = *withExtras;
    stay().setBookedCount(1, *room);
    openForm();
    useTallWindow();
    loseOrder();

    // Added after the first order reached the server, so the form and the recorded order now
    // differ.
    stay().activateAddonWithId(room->possibleAddons.front().ID, *room, 0);
    servers().faults().clear();
    confirm();
    driver.waitFor("It had been made before");
    screenshot("earlier order");
    driver.tap(button("OK"));
    driver.waitFor(heading("Reservation confirmation"));
    QVariantMap made = control("listReservations", {{"email", member}});
    // Keeps the entries that have card digits, as the one sent from the form does, and drops
    // others in the account. The map's keys are reservation numbers, which is why firstKey() is
    // looked for on the screen below.
    made.removeIf([](QVariantMap::iterator each) { return !each->toMap().contains("card_last_digits"); });
    // One entry, although confirm was used twice: the second attempt hasn't made another
    // reservation.
    ASSERT_EQ(made.size(), 1);
    EXPECT_TRUE(driver.sees(made.firstKey()));
    EXPECT_EQ(made.first().toMap()["rooms"].toList().value(0).toMap()["addons"], "NONE");
    driver.tap(button("Done"));
    driver.settle();
    EXPECT_FALSE(driver.sees(field("Email address"))) << "the form has closed";
}

// Confirming for another guest after a lost order first reveals the earlier reservation and
// reserves nothing new. The form has to survive below that confirmation with the new name, so that
// confirming once more makes the second reservation.
TEST_F(TabletReservingTests, KeepsFormForOtherGuestOpenBelowEarlierReservation)
{
    const QString member = "member@example.com";
    signIn(member);
    openFormForOneRoom();
    useTallWindow();
    loseOrder();

    driver.tap(field("Guest's full name"));
    // Selects the filled-in name, so that typing replaces it instead of adding to it.
    driver.press(Qt::Key_A, Qt::ControlModifier);
    driver.type("Grace Hopper");
    servers().faults().clear();
    confirm();
    dismissAlert("Nothing else has been reserved");
    driver.waitFor(heading("Reservation confirmation"));
    driver.settle();
    driver.tap(button("Done"));
    EXPECT_EQ(driver.find(field("Guest's full name")).value(), "Grace Hopper");
    confirm();
    driver.waitFor("Have a great trip!");
}

// Changes the user between the moment when the server records an order and the moment when its
// delayed answer arrives. Neither the reservation number nor the form may be visible to the second
// user.
TEST_F(TabletReservingTests, NextUserSeesNothingOfEarlierOrder)
{
    signIn("member@example.com");
    openFormForOneRoom();
    useTallWindow();
    injectFault({{"fault", "delay"}, {"amount", 2500}, {"calls", "resvanas.processResvana"}});
    confirmWithStoredCard();
    QVariantMap made;
    // Asks the server itself, as the app is still waiting for its answer. Leaving the loop with a
    // non-empty map also makes firstKey() below valid.
    driver.waitUntil([&] {
        made = control("listReservations", {{"email", "member@example.com"}});
        made.removeIf([](QVariantMap::iterator each) { return !each->toMap().contains("card_last_digits"); });
        return !made.isEmpty();
    });
    signIn("plain@example.com");
    // Waits for the delayed answer to be dealt with; checking earlier would prove nothing about
    // what it might show.
    driver.waitUntil([] { return !ResvanaSubmission::instance().isSubmitting(); });
    driver.settle();
    EXPECT_FALSE(driver.sees(made.firstKey()));
    EXPECT_FALSE(driver.sees(field("First name")));
}

// A link to another property has to close both the captcha and the form under it. The card that
// was typed must be dropped with them, hence the null check at the end.
TEST_F(TabletReservingTests, LinkClosesCaptchaAndForm)
{
    openFormForOneRoom();
    typeContactDetails();
    typeAndMoveOn({});
    typeCard();
    driver.press(Qt::Key_Return);
    control("refuseReservation", {{"reason", "captcha"}});
    confirm();
    driver.waitFor(field("Digits"));
    driver.settle();
    resvana->open(
        QString("resvana://hotel/%1?%2").arg(QString::number(mostPopularPropertyIn("Lisbon").id), linkedDates(20, 3)));
    driver.waitFor(heading(mostPopularPropertyIn("Lisbon").name()));
    EXPECT_FALSE(driver.sees(field("Digits")));
    EXPECT_FALSE(driver.sees(field("First name")));
    EXPECT_EQ(stay().creditCard, nullptr);
}

// Combines the two kinds of cover: the form stands above one conversation, a second one opens
// above it and is closed, and then a captcha interrupts the order. The form has to outlast both.
TEST_F(TabletReservingTests, ReservesAboveConversationAfterAnotherOneWithCaptcha)
{
    const QString member = "member@example.com";
    signIn(member);
    openProperty();
    const auto hotel = stay().hotel();
    driver.tap(button("Back")); // an open page would be replaced, and the conversation closed
    driver.settle();
    openPropertyOfConversation(*hotel, member);
    // offer(0) needs the rooms; the card types are awaited too, before the form opens with a
    // stored card.
    driver.waitUntil([] { return !stay().hotel()->rooms().empty() && !stay().hotel()->ccTypesById.empty(); });
    stay().setBookedCount(1, offer(0));
    openForm();
    const QString other = control("addReservation", {{"email", member}})["bn"].toString();
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), MessageThreadRoute{other}));
    driver.settle();
    screenshot("conversation above the form");
    driver.tap(button("Close"));
    driver.settle();
    ASSERT_TRUE(driver.sees(field("First name")));

    control("refuseReservation", {{"reason", "captcha"}, {"times", 1}});
    confirmWithStoredCard();
    const Control answer = driver.waitFor(field("Digits"));
    // The field can appear before it accepts input, so typing waits until it is enabled.
    driver.waitUntil([&] { return answer.isEnabled(); });
    answer.type(control("captchaSolution")["solution"].toString());
    // Set after the captcha has come, so that it slows the repeated request. Without the delay the
    // progress text could be gone before the driver looks for it.
    injectFault({{"fault", "delay"}, {"amount", 1000}, {"calls", "resvanas.processResvana"}});
    driver.press(Qt::Key_Return);
    driver.waitFor("We're making your reservation");
    driver.waitFor("Have a great trip!");
    // The refused attempt and the one with the solution must add up to a single reservation.
    EXPECT_EQ(reservationsOnServer(member).size(), 1);
}

// Invalidates the session while the captcha is open, which has to close it. The next user must
// find their own address in the form and not the previous member's card.
TEST_F(TabletReservingTests, ShowsNextUsersDetailsAfterSessionExpiredDuringCaptcha)
{
    signIn("member@example.com");
    openFormForOneRoom();
    control("refuseReservation", {{"reason", "captcha"}});
    confirmWithStoredCard();
    driver.waitFor(field("Digits"));
    driver.settle();
    const QString card = stay().creditCard->maskedNumberLastDigits();
    account().invalidateAuthToken();
    driver.settle();
    EXPECT_FALSE(driver.sees(field("Digits")));
    signIn("plain@example.com");
    waitForPrices();
    useTallWindow();
    EXPECT_EQ(driver.find(field("Email address")).value(), "plain@example.com");
    // orEmpty covers a user without a card, for whom creditCard may be null.
    EXPECT_NE(orEmpty(stay().creditCard).maskedNumberLastDigits(), card);
}

// Leaving the form has to release its prices, its card and its screens; a closed screen that is
// still in memory would be listed by name in the last check.
TEST_F(TabletReservingTests, GoingBackForgetsTheFormAndTheCard)
{
    openFormForOneRoom();
    useTallWindow();
    driver.tap("Room conditions");
    screenshot("form conditions");
    driver.press(Qt::Key_Escape);
    driver.settle();
    driver.tap(button("Back to the property"));
    EXPECT_FALSE(driver.sees(field("First name")));
    EXPECT_EQ(stay().priceBreakdown(), nullptr);
    EXPECT_EQ(stay().creditCard, nullptr);
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList());
}

// Raises the prices on the server after the form has loaded them. The confirmation must fail,
// close the form and clear the choice, so that the guest chooses again at the new price.
TEST_F(TabletReservingTests, LeadsToTheRoomsAfterPriceWasRaised)
{
    openFormForOneRoom();
    typeContactDetails();
    typeAndMoveOn({});
    typeCard();
    driver.press(Qt::Key_Return);
    const QString block = stay().roomBlocks().front()->blockId;
    const double before = stay().roomBlocks().front()->incrementalPrice.front().amount;
    control("raisePrices", {{"hotel_id", stay().hotel()->hotel_id}});
    confirm();
    dismissAlert("The price has changed since you chose your rooms. Please choose them again.");
    driver.settle();
    EXPECT_FALSE(driver.sees(field("First name")));
    EXPECT_EQ(totalNumberOfRooms(stay()), 0);
    // The block can be missing while the rooms reload, so the lookup is tested for null before its
    // price is compared.
    driver.waitUntil([&] {
        const auto offer = roomBlockWithId(*stay().hotel(), block);
        return offer && offer->incrementalPrice.front().amount > before;
    });
    const Control add = driver.waitFor(button("Add a room"));
    driver.settle();
    screenshot("rooms after the price was raised");
    add.tap();
    EXPECT_EQ(totalNumberOfRooms(stay()), 1);
}

// Chooses two rooms of a type and then lets others take so many that one is left. The reload has
// to report this and reduce the choice from two to one.
TEST_F(TabletReservingTests, TellsWhenPropertyReloadsWithoutAChosenRoom)
{
    openProperty();
    // A copy of the offer, because the reload below replaces the hotel's offers.
    const RZRoomBlock room = offer(0);
    stay().setBookedCount(2, room);
    const auto offers =
        RoomInventory(servers().world())
            .offers(*servers().world().property(stay().hotel()->hotel_id), {stay().checkin(), stay().numberOfNights()});
    const auto offered =
        std::ranges::find(offers, room.roomId.toLongLong(), [](const auto &each) { return each.room.id; });
    ASSERT_NE(offered, offers.end());
    // Takes one fewer than are left: with 5 left, 4 are reserved and 1 remains.
    const QVariantList taken(offered->left - 1, QVariantMap{{"room_id", room.roomId}});
    const QVariantMap reservation{
        {"checkin", stay().checkin().toString(Qt::ISODate)}, {"nights", stay().numberOfNights()}, {"rooms", taken}};
    const QVariantMap made =
        control("addReservation", {{"hotel_id", stay().hotel()->hotel_id}, {"values", reservation}});
    // Enters the added reservation in the inventory as a sale, so that the next offers take it
    // into account.
    RoomInventory::recordSale(servers().world(), made["bn"].toString());
    // Used here to make the property load again, now with the reduced inventory.
    changeDisplayCurrency(CurrencyCode("JPY"), [](const Error &) {});
    dismissAlert(translatedStringForTag("no_longer_available_message"));
    EXPECT_EQ(totalNumberOfRooms(stay()), 1);
}

// Sells the hotel out between choosing a room and opening the form. The form has to close after
// the message, and the property behind it has to load its now empty list of rooms.
TEST_F(TabletReservingTests, ClosesAfterPricesFailToLoad)
{
    openProperty();
    stay().setBookedCount(1, offer(0));
    control("sellOut", {{"hotel_id", stay().hotel()->hotel_id}});
    open(*RZUI::shared().visibleScreen(), ReservationFormRoute{Resvana::currentResvana()});
    dismissAlert(translatedStringForTag("no_longer_available_heading"));
    EXPECT_FALSE(driver.sees(field("First name")));
    driver.waitUntil([] { return stay().hotel()->rooms().empty(); });
}

// Switches to Arabic on the property page and checks that the form runs from right to left with no
// text cut off.
TEST_F(TabletReservingTests, MirrorsTheFormInArabic)
{
    openProperty();
    setLanguage("ar");
    // The hotel is tested for null first, as the wait runs while the language change is still
    // reloading things.
    driver.waitUntil([] { return stay().hotel() && !stay().hotel()->rooms().empty(); });
    stay().setBookedCount(1, offer(0));
    openForm();
    useTallWindow();
    screenshot("form");
    EXPECT_EQ(cutOffTexts(*RZUI::shared().visibleScreen()->view()), QStringList());
    // Found by identifier, since the visible labels are translated.
    const QRectF first = driver.find(ViewQuery::identified("first_name")).frame();
    // In a mirrored form the first name starts no further left than the country. One point of
    // tolerance absorbs rounding: with the country at 400, a value above 399 passes.
    EXPECT_GT(first.left(), driver.find(ViewQuery::identified("country")).frame().left() - 1);
}
