/*
 * Carries a test from a search in Lisbon to a confirmed reservation, in steps that can be
 * combined. A property is opened first, then rooms are booked on the current Resvana, then the
 * form is opened, filled in, confirmed and checked against the server's list. The steps share no
 * fields of their own: they pass everything through that Resvana and through the keyboard focus,
 * so the typing helpers depend on the order in which they are called.
 */
#pragma once

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "Platform/Foundation/Calendar.h"
#include "Support/TabToInput.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Navigation/Routes/RoomRoutes.h"

// For journeys through the tablet's reservation form, at a property in Lisbon.
class TabletReservingJourney : public TabletJourney
{
protected:
    static Resvana &stay() { return *Resvana::currentResvana(); }
    // Needs a hotel whose rooms have loaded, as after openProperty(); at() throws for an index
    // past the last offer.
    static const RZRoomBlock &offer(size_t index) { return *stay().hotel()->rooms().at(index); }

    // One that asks for a card and its CVC, charges it itself, and has several offers.
    void openProperty()
    {
        // Set before the search, so that the results are for a stay 40 days ahead.
        stay().setCheckin(Calendar::today().addDays(40));
        searchLisbon();
        for (const auto &hotel : HotelResults::instance().allRelevant()) {
            // Some rooms must be left after the reservation.
            if (!hotel->ccRequired || !hotel->cvcRequired || hotel->availableRooms < 5)
                continue;
            open(*RZUI::shared().visibleScreen(), HotelRoute{.hotel = hotel});
            // Rooms and card types arrive after the page has opened, and the checks below need the
            // rooms.
            driver.waitUntil([] { return !stay().hotel()->rooms().empty() && !stay().hotel()->ccTypesById.empty(); });
            waitForPropertyPage();
            // These conditions can't be judged from the search result, so an unsuitable property
            // is opened, left again with "Back", and the next one tried. The return keeps the
            // suitable page on screen.
            if (!isRMPHotel(*stay().hotel()) && stay().hotel()->rooms().size() >= 3)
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
        // The order matters: offer(0) exists only once the property's rooms are loaded, and the
        // form is opened with a room already booked.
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
        // The button's label depends on the booked rooms: one non-refundable room among them is
        // enough for "Reserve now".
        driver.tap(button(hasAnyNonRefundableRooms(stay()) ? "Reserve now" : "Confirm"));
    }

    // The first attempt is meant to be stopped by the alert about the security code. The code is
    // then typed where the focus is, as long as the card's type requires: three digits give "777".
    // The second attempt goes through with it.
    void confirmWithStoredCard()
    {
        confirm();
        dismissAlert("The security code has");
        driver.type(QString(stay().creditCard->type->numberOfCVCDigits(), u'7'));
        driver.press(Qt::Key_Return);
        driver.settle();
        confirm();
    }

    // Looked up afresh on each call, so the indexes refer to the pickers on screen at that moment.
    std::vector<Control> wheels() { return driver.findAll({QAccessible::Slider}); }
    bool isEditing(const char *name) { return driver.find(field(name)).view().isFirstResponder(); }

    // An empty text leaves a picker.
    void typeAndMoveOn(const QString &text)
    {
        if (!text.isEmpty())
            driver.type(text);
        tabToInput(driver);
    }

    // Leaves the focus on the first guest's name.
    void typeContactDetails()
    {
        driver.tap(field("First name"));
        // Each text goes to whichever input has the focus, so the order here has to match the
        // form's. The address follows only where the property requires one.
        for (const char *text : {"Ada", "Byron", "ada@example.com", "+442079460000"})
            typeAndMoveOn(text);
        if (stay().hotel()->addressRequired) {
            for (const char *text : {"1 Main Street", "N1 9GU", "London"})
                typeAndMoveOn(text);
        }
        // The country is chosen in two ways: with a keyboard by typing the start of its name and
        // Return, otherwise by tapping its row.
        if (driver.input() == Driver::Input::Keyboard) {
            driver.type("alba");
            driver.press(Qt::Key_Return);
        } else {
            driver.tap({QAccessible::ListItem, "Albania"});
        }
        driver.tap(field("Guest's full name"));
    }

    // Starts at the special requests.
    void typeCard()
    {
        typeAndMoveOn("A quiet room, please");
        screenshot("form card type");
        // Turns the first wheel until it reads "Visa", at most ten steps, so that a missing entry
        // can't keep the loop running.
        for (int step = 0; step < 10 && wheels().at(0).value() != "Visa"; ++step)
            wheels().at(0).increase();
        typeAndMoveOn({});
        // Three steps on the second wheel move the expiry year on from where it starts.
        for (int year = 0; year < 3; ++year)
            wheels().at(1).increase();
        typeAndMoveOn({});
        typeAndMoveOn("4111111111111111");
        // Typed without moving on, so the focus stays in this last input.
        driver.type("737");
    }

    // The property's page behind the form must go on working.
    void chooseRoomOnPage()
    {
        driver.waitUntil([] { return !stay().hotel()->rooms().empty(); });
        open(*RZUI::shared().visibleScreen(), AvailabilityRoute{stay().hotel()});
        driver.settle();
        driver.waitFor(button("Add a room")).tap();
        // Adding and removing in turn shows that the page still changes the stay, and leaves it
        // with no rooms, as it was found.
        EXPECT_EQ(totalNumberOfRooms(stay()), 1);
        driver.waitFor(button("Remove a room")).tap();
        EXPECT_EQ(totalNumberOfRooms(stay()), 0);
    }

    // The one that this test has made.
    QVariantMap waitForReservation(const QString &account = {})
    {
        QVariantMap made;
        driver.waitUntil([&] {
            made = control("listReservations", {{"email", account}});
            // Reservations without "card_last_digits" are dropped on each poll, so the wait ends
            // only when one with a card is listed.
            made.removeIf([](QVariantMap::iterator each) { return !each->toMap().contains("card_last_digits"); });
            return !made.isEmpty();
        });
        EXPECT_EQ(made.size(), 1);
        // The expectation above doesn't stop the test, and the calls below need a first entry.
        if (made.isEmpty())
            return {};
        driver.waitFor(made.firstKey());
        screenshot("confirmation");
        EXPECT_TRUE(driver.sees(made.first().toMap()["pincode"].toString()));
        // The form is still underneath, and must not come back.
        driver.swipeBack();
        driver.tap(button("Done"));
        EXPECT_FALSE(driver.sees(made.firstKey()));
        // After the confirmation is closed, the current stay must have let go of its booked rooms.
        EXPECT_EQ(totalNumberOfRooms(stay()), 0);
        EXPECT_FALSE(driver.sees(field("Card number")));
        if (driver.input() == Driver::Input::Finger) // on its way to the button, Tab scrolls the row away
            chooseRoomOnPage();
        return made.first().toMap();
    }
};
