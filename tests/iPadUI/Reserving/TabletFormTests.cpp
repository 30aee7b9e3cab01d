/*
 * Drives the tablet reservation form as a guest would, by tapping, typing and pressing Tab, and
 * compares what it shows with the stay behind it. The tests prepare a loaded stay first, book
 * rooms on it and then open the form, which works on that same stay object. Some tests later
 * change the stay, its hotel or the signed-in user while the form is open, to see which texts
 * survive. Since updates reach the screen with a delay, they wait or settle before reading values
 * back.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/ReservableStay.h"
#include "Core/Rooms/BedPreference.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/FocusNavigation.h"
#include "Support/TabToInput.h"
#include "UI/ScreensUnderTest.h"
#include "UI/StaySummary/Arrival/CheckinTableViewCell.h"
#include "UI/StaySummary/Loyalty/LumaroSavings.h"
#include "iPadUI/Reserving/RZResvanaProcessViewController.h"

// The stay comes from ReservableStay and the driver from the screen fixture; the helpers below
// join the two.
class TabletFormTests : public ScreensUnderTest, public ReservableStay
{
protected:
    // At 3000 points the screen is far higher than a real one, which gives the long form room
    // without scrolling. A test that needs a low window calls useTablet again before it opens the
    // form.
    TabletFormTests() { useTablet({768, 3000}); }

    // The stay must be loaded and have a booked room by now, because this waits until its price
    // breakdown exists. A test about the time before prices arrive has to open the controller
    // itself.
    void openForm()
    {
        const ResvanaOrder order{ResvanaOrder::Path::TabletForm, stay};
        driver.open(
            std::make_shared<IPadModelViewController>(std::make_shared<RZResvanaProcessViewController>(order, [] {})));
        driver.waitUntil([this] { return stay->priceBreakdown() != nullptr; });
        driver.settle();
    }

    void openFormWithRooms(int count)
    {
        // Loading comes first, since offer() reads the first room of the loaded hotel.
        loadStay();
        stay->setBookedCount(count, offer());
        openForm();
    }

    // Replaces the whole text of a field rather than adding to it. An empty text therefore clears
    // the field, and ending the editing lets the form act on the finished value before it is read.
    void enter(const char *name, const QString &text)
    {
        driver.tap(field(name));
        driver.press(Qt::Key_A, Qt::ControlModifier);
        driver.press(Qt::Key_Backspace);
        driver.type(text);
        driver.window()->endEditing(true);
        driver.settle();
    }

    // Looks up the hotel's first room on every call, so after setRooms it refers to the new room.
    // A reference kept from before may belong to a replaced list.
    const RZRoomBlock &offer() const { return *stay->hotel()->rooms().front(); }
    // Finds the fields afresh on each call, because adding a room changes how many there are.
    std::vector<Control> guests() { return driver.findAll(field("Guest's full name")); }
};

TEST_F(TabletFormTests, FirstGuestFollowsTheBookerUntilAnotherNameIsTyped)
{
    openFormWithRooms(2);
    enter("First name", "Ada");
    enter("Last name", "Byron");
    EXPECT_EQ(guests().at(0).value(), "Ada Byron");
    EXPECT_EQ(guests().at(1).value(), "");

    // A name typed by hand cuts the link to the booker: the later change to "King" must not reach
    // this field.
    enter("Guest's full name", "Mary Shelley");
    enter("Last name", "King");
    EXPECT_EQ(guests().at(0).value(), "Mary Shelley");

    // Emptying the field restores the link. The next change of the booker then fills in both
    // current names, "Augusta" and the "King" entered above.
    enter("Guest's full name", "");
    enter("First name", "Augusta");
    EXPECT_EQ(guests().at(0).value(), "Augusta King");
}

TEST_F(TabletFormTests, NameThatIsBeingTypedStaysWhenOffersArrive)
{
    openFormWithRooms(1);
    enter("First name", "Ada");
    // The first round leaves a typed name in the field, the second an empty one. Each begins by
    // setting the last name back to "Byron", which the round before had changed to "King".
    for (const QString name : {"Mary Shelley", ""}) {
        enter("Last name", "Byron");
        driver.tap(field("Guest's full name"));
        driver.press(Qt::Key_A, Qt::ControlModifier);
        driver.press(Qt::Key_Backspace);
        driver.type(name);
        // A copy gives the stay a new hotel object with the same offers, just as a fresh response
        // would, while the guest's field is still being edited.
        stay->setHotel(stay->hotel()->copy());
        driver.wait(0.1);
        driver.settle();
        // With an empty field the booker's name returns, even though nobody has left the field; a
        // typed name stays as it is.
        EXPECT_EQ(guests().at(0).value(), name.isEmpty() ? "Ada Byron" : name);
        enter("Last name", "King");
        EXPECT_EQ(guests().at(0).value(), name.isEmpty() ? "Ada King" : name);
    }
}

// Losing the token alone keeps the texts, and so does signing in again as the same member. A
// different user or an explicit logout clears them.
TEST_F(TabletFormTests, ForgetsTextsOfFormerUser)
{
    signInToDemoAccount("member@example.com");
    openFormWithRooms(2);
    const auto typeTexts = [this] {
        driver.tap("Business");
        enter("Phone number", "+442079460000");
        // Index 1 is the second room's guest. The first one follows the booker's name and would
        // not show whether typed text is kept.
        driver.findAll(field("Guest's full name")).at(1).type("Allegra Byron");
        driver.find(field("Special requests")).type("A quiet room");
        driver.window()->endEditing(true);
    };
    // The order is second guest, special requests, purpose of the trip and phone number. An
    // unselected purpose counts as an empty string, so one list comparison covers all four.
    const auto texts = [this] {
        driver.settle();
        return QStringList{guests().at(1).value(), driver.find(field("Special requests")).value(),
                           driver.find("Business").isSelected() ? "Business" : "",
                           driver.find(field("Phone number")).value()};
    };
    typeTexts();
    const QStringList typed{"Allegra Byron", "A quiet room", "Business", "+442079460000"};
    EXPECT_EQ(texts(), typed);
    RZUserProfileService::instance().invalidateAuthToken();
    EXPECT_EQ(texts(), typed);
    signInToDemoAccount("member@example.com");
    EXPECT_EQ(texts(), typed);
    RZUserProfileService::instance().invalidateAuthToken();
    signInToDemoAccount("plain@example.com");
    // The typed phone number gives way to the one in the new user's profile, whereas the other
    // three become empty.
    EXPECT_EQ(texts(), QStringList({"", "", "", "+31205550101"}));

    typeTexts();
    RZUserProfileService::instance().logout();
    // The phone number is left out of this comparison, which covers just the first three entries.
    EXPECT_EQ(texts().first(3), QStringList({"", "", ""}));
}

TEST_F(TabletFormTests, ShowsMemberBenefitsOnlyWhileSignedIn)
{
    const QString benefits = "Lumaro benefits here";
    // Hands the stay a copy of its hotel, so the form has to rebuild what depends on the offers.
    const auto loadOffers = [this] {
        stay->setHotel(stay->hotel()->copy());
        driver.wait(0.1);
        driver.settle();
    };
    signInToDemoAccount("member@example.com");
    loadStay();
    // Benefits belong to the hotel's data and are set before the form opens, so that its first
    // layout can show them.
    stay->hotel()->lumaroFreebies = {{"b_lumaro_perks_widget_drink", "b_lumaro_perks_widget_bike"}};
    stay->setBookedCount(1, offer());
    openForm();
    EXPECT_TRUE(driver.sees(benefits));
    // After a logout the benefits must go without new offers, and the form itself must stay open.
    // After a lost token, further down, they are checked once offers have been loaded again.
    RZUserProfileService::instance().logout();
    driver.settle();
    EXPECT_FALSE(driver.sees(benefits));
    EXPECT_TRUE(driver.sees(field("First name")));

    signInToDemoAccount("member@example.com");
    loadOffers();
    EXPECT_TRUE(driver.sees(benefits));
    RZUserProfileService::instance().invalidateAuthToken();
    loadOffers();
    EXPECT_FALSE(driver.sees(benefits));
}

TEST_F(TabletFormTests, EmptiesCardNumberOnSignOut)
{
    signInToDemoAccount("plain@example.com");
    openFormWithRooms(1);
    enter("Card number", "4111111111111111");
    RZUserProfileService::instance().logout();
    driver.settle();
    EXPECT_EQ(driver.find(field("Card number")).value(), "");
}

TEST_F(TabletFormTests, KeepsGuestsWhenRoomIsAdded)
{
    openFormWithRooms(2);
    // The name goes into the second room, so a form that rebuilt its guest fields from nothing
    // would lose it when the third room appears.
    guests().at(1).type("Allegra Byron");
    driver.window()->endEditing(true);
    stay->setBookedCount(3, offer());
    // The summary line with the new count shows that the form has taken in the change; before that
    // the old two fields may still be there.
    driver.waitFor("3 x " + offer().name);
    driver.settle();
    ASSERT_EQ(guests().size(), 3u);
    EXPECT_EQ(guests().at(1).value(), "Allegra Byron");
}

TEST_F(TabletFormTests, SendsEveryContactDetail)
{
    signInToDemoAccount("plain@example.com");
    loadStay();
    stay->hotel()->addressRequired = true;
    // Without a required card the form can be sent with the profile's details alone, and the
    // address is requested so that it is part of them.
    stay->hotel()->ccRequired = false;
    stay->setBookedCount(1, offer());
    openForm();
    application->isOnline = false; // the form stays open, and the details in the reservation
    // The button's title depends on whether a booked room is non-refundable, so the test derives
    // it from the stay.
    driver.tap(button(hasAnyNonRefundableRooms(*stay) ? "Reserve now" : "Confirm"));
    driver.tap(button("OK"));
    expectDetailsOfPlainUser(stay->guestDetails);
}

TEST_F(TabletFormTests, TabMovesThroughTheRoomsInBothDirections)
{
    openFormWithRooms(2);
    guests().at(0).tap();
    tabToInput(driver);
    EXPECT_TRUE(guests().at(1).view().isFirstResponder());
    // Return moves on as Tab does: from the last guest it leaves the rooms for the special
    // requests. The backward Tab below must come back to that same guest.
    driver.press(Qt::Key_Return);
    EXPECT_TRUE(driver.find(field("Special requests")).view().isFirstResponder());
    tabToInput(driver, true);
    EXPECT_TRUE(guests().at(1).view().isFirstResponder());
}

TEST_F(TabletFormTests, TabLeavesTheContactDetailsForThePurposeOfTheTrip)
{
    openFormWithRooms(1);
    driver.tap(field("First name"));
    QStringList reached;
    // Twelve presses are the limit, so the loop also ends if the focus never reaches the purpose
    // of the trip. The list then tells where it went.
    for (int presses = 0; presses < 12 && !reached.contains("Leisure"); ++presses) {
        driver.press(Qt::Key_Tab);
        const UIView *const focused = PluggedIn<FocusNavigation>::get().focusedView();
        reached << (focused ? focused->accessibilityLabel() : QString());
    }
    EXPECT_EQ(reached.first(3), (QStringList{"Last name", "Email address", "Phone number"}));
    EXPECT_EQ(reached.last(), "Leisure") << qPrintable(reached.join(", "));
    // removeDuplicates returns how many entries it removed. Zero means that the focus stood on no
    // label twice, and so neither stuck nor went round.
    EXPECT_EQ(reached.removeDuplicates(), 0);
}

TEST_F(TabletFormTests, TabPassesPlainTexts)
{
    loadStay();
    const auto hasBeds = [](const auto &room) { return BedPreference::userCanSelectBedConfiguration(*room); };
    // This is a copy, since the hotel's rooms are shared as const. The test data must hold a room
    // with a choice of beds, because the search result is dereferenced unchecked.
    RZRoomBlock room = **std::ranges::find_if(stay->hotel()->rooms(), hasBeds);
    // With no smoking choice, the bed preference is the next control after the guest's name.
    room.smokingPreferenceAllowed = 0;
    // As the sole room of the hotel, the changed copy is what offer() returns from here on.
    stay->hotel()->setRooms({std::make_shared<const RZRoomBlock>(room)});
    stay->setBookedCount(1, offer());
    openForm();
    const auto focusAfterTabFrom = [this](const char *name) {
        driver.tap(field(name));
        driver.press(Qt::Key_Tab);
        return PluggedIn<FocusNavigation>::get().focusedView()->accessibilityLabel();
    };
    EXPECT_EQ(focusAfterTabFrom("Guest's full name"), "Bed preference, No preference");
    EXPECT_EQ(focusAfterTabFrom("Special requests"), "Card type");
}

TEST_F(TabletFormTests, TabReachesFieldsBelowLowWindow)
{
    // Replaces the tall screen of the constructor with one 450 points high, where the name fields
    // start out of sight. The focus must still get to them.
    useTablet({960, 450});
    openFormWithRooms(1);
    EXPECT_FALSE(driver.sees(field("First name")));
    QStringList reached;
    for (int presses = 0; presses < 8; ++presses) {
        driver.press(Qt::Key_Tab);
        const UIView *const focused = PluggedIn<FocusNavigation>::get().focusedView();
        reached << (focused ? focused->accessibilityLabel() : QString());
    }
    EXPECT_TRUE(reached.contains("First name")) << qPrintable(reached.join(", "));
}

TEST_F(TabletFormTests, TypingContinuesWhilePricesArrive)
{
    loadStay();
    stay->setBookedCount(1, offer());
    // The form is opened directly, because openForm() would wait for the prices whose arrival this
    // test needs to watch.
    const ResvanaOrder order{ResvanaOrder::Path::TabletForm, stay};
    driver.open(std::make_shared<RZResvanaProcessViewController>(order, [] {}));
    driver.find(field("First name")).type("Ad");
    stay->setBookedCount(2, offer());
    // Right after the change to two rooms no matching price is there yet, so the form can't be
    // sent. The same button is enabled again once "2 x" is shown.
    EXPECT_FALSE(driver.find(button(hasAnyNonRefundableRooms(*stay) ? "Reserve now" : "Confirm")).isEnabled());

    driver.waitFor("2 x " + offer().name);
    // This types into whatever has the focus. "Ad" becoming "Ada" proves that the update left the
    // field focused and its text and cursor in place.
    driver.type("a");
    EXPECT_EQ(driver.find(field("First name")).value(), "Ada");
    EXPECT_EQ(guests().size(), 2u);
    EXPECT_TRUE(driver.find(button(hasAnyNonRefundableRooms(*stay) ? "Reserve now" : "Confirm")).isEnabled());
}

TEST_F(TabletFormTests, TellsWhenChosenRoomIsTaken)
{
    openFormWithRooms(2);
    RZRoomBlock lastRoom = offer();
    // One price remains while two rooms are booked, so the second room is no longer on offer.
    lastRoom.incrementalPrice.resize(1);
    stay->hotel()->setRooms({std::make_shared<const RZRoomBlock>(lastRoom)});
    driver.waitFor(translatedStringForTag("no_longer_available_message"));
    driver.tap(button("OK"));
    EXPECT_FALSE(driver.sees(button("OK")));
}

TEST_F(TabletFormTests, SwitchesChangeTheRoomAndTheTotal)
{
    loadStay();
    RZRoomBlock room = offer();
    room.smokingPreferenceAllowed = 2;
    RoomAddon parking;
    parking.ID = "7";
    // The stay charges this once, whatever its length, so a single choice of parking adds exactly
    // 25 to the total.
    parking.label = "Parking";
    parking.priceMode = RoomAddon::PerStay;
    parking.pricePerUnit = 25;
    parking.currency = room.currencyCode;
    room.possibleAddons = {parking};
    stay->hotel()->setRooms({std::make_shared<const RZRoomBlock>(room)});
    stay->setBookedCount(2, offer());
    openForm();
    // Taken before the switches are tapped, as the base for the comparison below.
    const double total = totalPriceValue(*stay);

    // Index 1 is the second room's switch. The checks below make sure that the first room keeps
    // its own settings.
    driver.findAll({QAccessible::CheckBox, "Parking"}).at(1).tap();
    driver.findAll({QAccessible::CheckBox, translatedStringForTag("prefer_smoking_room")}).at(1).tap();
    driver.wait(0.1);
    Driver::saveScreenshot("Tablet form with extras");
    const auto &rooms = stay->bookedRoomInstancesForRoom(offer());
    EXPECT_TRUE(rooms[0].activeAddonIdentifiers.empty());
    EXPECT_NE(rooms[0].smokingPreference, SmokingPreference::Smoking);
    EXPECT_EQ(rooms[1].smokingPreference, SmokingPreference::Smoking);
    EXPECT_DOUBLE_EQ(totalPriceValue(*stay), total + 25);
    // The total must end at or above the top of the first parking switch, so that it doesn't cover
    // the extras.
    const QRectF shown = driver.find(totalPriceString(*stay)).frame();
    EXPECT_LE(shown.bottom(), driver.find({QAccessible::CheckBox, "Parking"}).frame().top());
}

TEST_F(TabletFormTests, RequestsExtraBedOnlyWhileItIsSwitchedOn)
{
    loadStay();
    chooseRoomWithExtraBed();
    openForm();
    const QString promise = translatedStringForTag("ios_extra_bed_message");
    EXPECT_EQ(driver.find(field("Special requests")).value(), "Requested by the guest: 1 extra bed");
    EXPECT_TRUE(driver.sees(promise));
    driver.tap({QAccessible::CheckBox, "Extra bed"});
    driver.settle();
    EXPECT_EQ(driver.find(field("Special requests")).value(), "");
    EXPECT_FALSE(driver.sees(promise));
    // From here the guest's own words replace the generated request. Switching the bed on again
    // brings back the promise but must not overwrite them.
    driver.find(field("Special requests")).type("A quiet room");
    driver.tap({QAccessible::CheckBox, "Extra bed"});
    driver.settle();
    EXPECT_TRUE(driver.sees(promise));
    EXPECT_EQ(driver.find(field("Special requests")).value(), "A quiet room");
    EXPECT_EQ(specialRequest(*stay), "A quiet room");
}

TEST_F(TabletFormTests, AsksForAddressAndArrivalTimeWhereThePropertyNeedsThem)
{
    // The variant is a named local, so it lives until the end of the test and covers the opening
    // of the form.
    const ExperimentVariant arrival("rhpb_ios_collect_checkin_bp1", 1);
    loadStay();
    const auto home = std::make_shared<ResvanaHome>();
    home->segment = ResvanaHome::kRegularResvanaHome;
    stay->hotel()->resvanaHome = home;
    stay->hotel()->addressRequired = true;
    stay->hotel()->isHotelVeltrano = true;
    // An hour from before must not pass for a choice made in this form: opening resets 9 to 0.
    stay->hourOfArrival = 9;
    stay->setBookedCount(1, offer());
    openForm();
    Driver::saveScreenshot("Tablet form of a home");
    EXPECT_EQ(stay->hourOfArrival, 0);
    // Equal tops mean that the address stands beside the names, in a second column, rather than
    // below them.
    EXPECT_EQ(driver.find(field("Postcode")).frame().top(), driver.find(field("Last name")).frame().top());
    enter("Postcode", "N1 9GU");
    EXPECT_EQ(driver.find(field("Postcode")).value(), "N1 9GU");

    driver.tap(translatedStringForTag("ios_rhpb_check_in_idk"));
    // The position in the list becomes the hour of arrival, so the item at index 2 stores 2.
    driver.tap({QAccessible::ListItem, CheckinTableViewCell::checkinItems().at(2)});
    EXPECT_EQ(stay->hourOfArrival, 2);
}

TEST_F(TabletFormTests, MemberSavingsFollowThePriceAndExpandToTheBenefits)
{
    loadStay();
    RZRoomBlock room = offer();
    room.noLumaroIncrementalPrice = room.incrementalPrice;
    // The price without membership becomes twice the member's price, for example 200 against 100,
    // so there is a saving to show.
    for (Price &price : room.noLumaroIncrementalPrice)
        price.amount *= 2;
    stay->hotel()->setRooms({std::make_shared<const RZRoomBlock>(room)});
    stay->hotel()->lumaroFreebies = {{"b_lumaro_perks_widget_drink"}};
    stay->setBookedCount(1, offer());
    signInToDemoAccount("member@example.com");
    openForm();
    // Computed anew on each call, so after the change to two rooms it expects the saving for the
    // new total.
    const auto savings = [this] { return lumaroSavingsText(*stay->hotel(), totalPrice(*stay)); };
    EXPECT_TRUE(driver.sees(savings()));

    stay->setBookedCount(2, offer());
    driver.waitFor("2 x " + offer().name);
    driver.settle();
    EXPECT_TRUE(driver.sees(savings()));
    const QString drink = translatedStringForTag("hotel_lumaro_freebie_welcome_drink");
    EXPECT_FALSE(driver.sees(drink));
    // Tapping swaps the line of savings for the list of benefits, which is why the line is gone
    // afterwards.
    driver.tap(savings());
    driver.settle();
    Driver::saveScreenshot("Tablet form with member benefits");
    EXPECT_TRUE(driver.sees(drink));
    EXPECT_FALSE(driver.sees(savings()));
}

TEST_F(TabletFormTests, DropsAnEarlierCardWhereNoneIsNeeded)
{
    loadStay();
    // Fills the stay before the form opens, so that there is an earlier card to drop.
    fillInStay();
    stay->hotel()->ccRequired = false;
    openForm();
    Driver::saveScreenshot("Tablet form without a card");
    EXPECT_TRUE(driver.sees("No credit card needed to reserve"));
    EXPECT_FALSE(driver.sees(field("Card number")));
    EXPECT_EQ(stay->creditCard, nullptr);
}

TEST_F(TabletFormTests, ListsInstalmentsUnderTheOverviewInTheScheduleExperiment)
{
    const ExperimentVariant clarity("rmp_properties_payment_schedule_clarity_ipad", 1);
    loadStay([](const WorldProperty &each) { return takesDirectPayment(each); });
    const auto offers = stay->hotel()->rooms();
    // A non-refundable room is booked, and the property must have one, since the result is
    // dereferenced unchecked.
    stay->setBookedCount(1, **std::ranges::find_if(offers, [](const auto &room) { return !room->refundable; }));
    openForm();
    Driver::saveScreenshot("Tablet form with instalments");
    // Stops here if the stay has no schedule to display, as the search for its title would then
    // make no sense.
    ASSERT_TRUE(stay->shouldDisplayPaymentSchedule());
    EXPECT_LT(driver.find(translatedStringForTag("ios_bp_direct_payment_schedule_title_1")).frame().top(),
              driver.find(field("First name")).frame().top());
}
