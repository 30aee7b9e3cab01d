#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Journeys/SignOutWhenSubmitting.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/CutOffTexts.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Navigation/Routes/RoomRoutes.h"

namespace {

class TabletReservingTests : public TabletJourney
{
protected:
    TabletReservingTests() { launch(); }

    static Resvana &stay() { return *Resvana::currentResvana(); }
    static const RZRoomBlock &offer(size_t index) { return *stay().hotel()->rooms().at(index); }

    // One that asks for a card and its CVC, and has several offers.
    void openProperty()
    {
        stay().setCheckin(Calendar::today().addDays(40));
        searchLisbon();
        for (const auto &hotel : HotelResults::instance().allRelevant()) {
            if (!hotel->ccRequired || !hotel->cvcRequired || hotel->availableRooms < 3)
                continue;
            open(*RZUI::shared().visibleScreen(), HotelRoute{.hotel = hotel});
            driver.waitUntil([] { return !stay().hotel()->rooms().empty() && !stay().hotel()->ccTypesById.empty(); });
            driver.waitUntil([this] { return !driver.sees("Loading photos and prices"); });
            driver.settle();
            if (stay().hotel()->cvcRequired && stay().hotel()->rooms().size() >= 3)
                return;
            driver.tap(button("Back"));
            driver.settle();
        }
    }

    void openForm()
    {
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), ReservationFormRoute{Resvana::currentResvana()}));
        waitForPrices();
    }

    void openFormForOneRoom()
    {
        openProperty();
        stay().setBookedCount(1, offer(0));
        openForm();
    }

    void waitForPrices()
    {
        driver.waitUntil([] { return stay().priceBreakdown() != nullptr; });
        driver.settle();
    }

    // The whole form fits.
    void useTallWindow() { resizeWindow({768, 2600}); }

    // The keyboard covers the button.
    void confirm()
    {
        if (driver.sees(button("Done")))
            driver.tap(button("Done"));
        driver.tap(button(hasAnyNonRefundableRooms(stay()) ? "Reserve now" : "Confirm"));
    }

    std::vector<Control> wheels() { return driver.findAll({QAccessible::Slider}); }
    bool isEditing(const char *name) { return driver.find(field(name)).view().isFirstResponder(); }

    void typeAndMoveOn(const QString &text)
    {
        driver.type(text);
        driver.press(Qt::Key_Tab);
        driver.settle();
    }

    // Leaves the focus on the first guest's name.
    void typeContactDetails()
    {
        driver.tap(field("First name"));
        for (const char *text : {"Ada", "Byron", "ada@example.com", "+442079460000"})
            typeAndMoveOn(text);
        if (stay().hotel()->addressRequired) {
            for (const char *text : {"1 Main Street", "N1 9GU", "London"})
                typeAndMoveOn(text);
        }
        driver.tap({QAccessible::ListItem, "Albania"});
        driver.tap(field("Guest's full name"));
    }

    // Starts at the special requests.
    void typeCard()
    {
        typeAndMoveOn("A quiet room, please");
        screenshot("form card type");
        for (int step = 0; step < 10 && wheels().at(0).value() != "Visa"; ++step)
            wheels().at(0).increase();
        typeAndMoveOn({});
        typeAndMoveOn("4111111111111111");
        for (int year = 0; year < 3; ++year)
            wheels().at(1).increase();
        typeAndMoveOn({});
        driver.type("737");
    }

    // The one that this test has made.
    QVariantMap waitForReservation(const QString &account = {})
    {
        QVariantMap made;
        driver.waitUntil([&] {
            made = control("listReservations", {{"email", account}});
            made.removeIf([](QVariantMap::iterator each) { return !each->toMap().contains("card_last_digits"); });
            return !made.isEmpty();
        });
        EXPECT_EQ(made.size(), 1);
        if (made.isEmpty())
            return {};
        driver.waitFor(made.firstKey());
        screenshot("confirmation");
        EXPECT_TRUE(driver.sees(made.first().toMap()["pincode"].toString()));
        // The form is still underneath, and must not come back.
        driver.swipeBack();
        driver.tap(button("Done"));
        EXPECT_FALSE(driver.sees(made.firstKey()));
        EXPECT_EQ(totalNumberOfRooms(stay()), 0);
        EXPECT_FALSE(driver.sees(field("Card number")));
        return made.first().toMap();
    }
};

} // namespace

TEST_F(TabletReservingTests, ReservesOneRoomWithTheKeyboardWhileSignedOut)
{
    openFormForOneRoom();
    screenshot("form");
    EXPECT_EQ(cutOffTexts(*driver.window()), QStringList());
    EXPECT_TRUE(driver.sees(totalPriceString(stay())));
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

TEST_F(TabletReservingTests, ReservesSeveralRoomsForAFamilyWithAStoredCard)
{
    signIn("member@example.com");
    stay().searchOptions()->setGuestInfo(RZGuestInfo(3, 2, {6}));
    openProperty();
    stay().setBookedCount(1, offer(0));
    stay().setBookedCount(1, offer(2));
    openForm();
    useTallWindow();
    screenshot("form family");
    EXPECT_EQ(cutOffTexts(*driver.window()), QStringList());
    const double shownTotal = totalPriceValue(stay());
    const QString booker = driver.find(field("Guest's full name")).value();
    EXPECT_FALSE(booker.isEmpty());

    driver.findAll(field("Guest's full name")).at(1).type("Allegra Byron");
    confirm();
    driver.waitFor("The security code has");
    driver.tap(button("OK"));
    driver.type(QString(stay().creditCard->type->numberOfCVCDigits(), u'7'));
    driver.press(Qt::Key_Return);
    driver.settle();
    confirm();

    const QVariantList rooms = waitForReservation("member@example.com")["rooms"].toList();
    ASSERT_EQ(rooms.size(), 2);
    EXPECT_EQ(rooms[0].toMap()["guest_name"], booker);
    EXPECT_EQ(rooms[1].toMap()["guest_name"], "Allegra Byron");
    EXPECT_NEAR(rooms[0].toMap()["price"].toDouble() + rooms[1].toMap()["price"].toDouble(), shownTotal, 0.01);
}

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
    driver.drag({400, 300}, {400, 900});
    driver.settle();
    control("refuseReservation", {{"reason", "cc_number"}, {"times", 1}});
    confirm();
    driver.waitFor(button("OK")).tap();
    EXPECT_TRUE(isEditing("Card number"));

    confirm();
    EXPECT_EQ(waitForReservation()["card_last_digits"], "1111");
}

TEST_F(TabletReservingTests, FollowsSignInAndSignOutFromTheAccountButton)
{
    openFormForOneRoom();
    useTallWindow();
    driver.tap(button("My account"));
    screenshot("form sign-in");
    EXPECT_TRUE(driver.sees(button("Sign in with e-mail")));
    signIn("member@example.com");
    driver.waitFor(translatedStringForTag("use_stored_cc"));
    waitForPrices();
    EXPECT_EQ(driver.find(field("Email address")).value(), "member@example.com");
    EXPECT_TRUE(stay().creditCard->isStoredCard());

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

TEST_F(TabletReservingTests, ReservesWhatTheRoomsSectionShows)
{
    openProperty();
    open(*RZUI::shared().visibleScreen(), AvailabilityRoute{Resvana::currentResvana()});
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

TEST_F(TabletReservingTests, FollowsSignOutDuringRefusedRequest)
{
    signIn("member@example.com");
    openFormForOneRoom();
    useTallWindow();
    confirm();
    driver.waitFor("The security code has");
    driver.tap(button("OK"));
    driver.type(QString(stay().creditCard->type->numberOfCVCDigits(), u'7'));
    driver.press(Qt::Key_Return);
    driver.settle();

    control("refuseReservation", {{"reason", "internal_error"}});
    const Subscription signOut = signOutWhenSubmitting();
    confirm();
    driver.waitFor(button("OK")).tap();
    waitForPrices();
    EXPECT_FALSE(stay().creditCard->isStoredCard());
    EXPECT_EQ(stay().creditCard->cvc, "");
    EXPECT_EQ(driver.find(field("Email address")).value(), "");
}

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

TEST_F(TabletReservingTests, ClosesAfterPricesFailToLoad)
{
    openProperty();
    stay().setBookedCount(1, offer(0));
    control("sellOut", {{"hotel_id", stay().hotel()->hotel_id}});
    open(*RZUI::shared().visibleScreen(), ReservationFormRoute{Resvana::currentResvana()});
    driver.waitFor(translatedStringForTag("no_longer_available_heading"));
    driver.tap(button("OK"));
    EXPECT_FALSE(driver.sees(field("First name")));
}

TEST_F(TabletReservingTests, MirrorsTheFormInArabic)
{
    openProperty();
    setLanguage("ar");
    driver.waitUntil([] { return stay().hotel() && !stay().hotel()->rooms().empty(); });
    stay().setBookedCount(1, offer(0));
    openForm();
    useTallWindow();
    screenshot("form");
    EXPECT_EQ(cutOffTexts(*driver.window()), QStringList());
    const QRectF first = driver.find(ViewQuery::identified("first_name")).frame();
    EXPECT_GT(first.left(), driver.find(ViewQuery::identified("country")).frame().left() - 1);
}
