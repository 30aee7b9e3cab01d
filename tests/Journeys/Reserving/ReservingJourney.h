/*
 * Drives a test from a hotel search to a confirmed reservation by tapping and typing as a user
 * would. The steps build on each other: openRoomList() ends at the rooms of a matching property,
 * openFormWithOneRoom() or openForm() leads on to the form, typeContactDetails() and goToStepTwo()
 * complete its first step, and typeVisaCard(), confirm() and waitForOnlyReservation() finish the
 * journey. The property is picked from the test server's world, using the dates of the app's
 * current reservation. Many typing steps rely on the focus that the step before left behind, so
 * their order matters.
 */
#pragma once

#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Journeys/Property/PropertyJourney.h"
#include "Platform/Views/UIViewController.h"
#include "Support/TabToInput.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Presentation/VisibleViewController.h"

#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomInventory.h"

// For journeys through the phone's reservation form, at a property in Salzburg.
class ReservingJourney : public PropertyJourney
{
protected:
    using Wanted = std::function<bool(const WorldProperty &)>;

    static Resvana &stay() { return *Resvana::currentResvana(); }
    static WorldStay worldStay()
    {
        return {.arrival = stay().checkin(), .nights = stay().numberOfNights(), .adults = 1};
    }
    static bool needsNoCardTonight(const WorldProperty &property) { return needsNoCard(property, worldStay(), 1); }
    static bool takesCardWithCVC(const WorldProperty &property)
    {
        return !needsNoCardTonight(property) && !takesDirectPayment(property)
            && requiresCVC(property, CreditCardType::Visa);
    }

    // At the first result that is wanted and has several rooms left in each of its offers.
    void openRoomList(const Wanted &isWanted = takesCardWithCVC, size_t leastOffers = 4)
    {
        searchSalzburg();
        World &world = servers().world();
        const auto hotels = HotelResults::instance().primaryRelevant();
        const auto hotel = std::ranges::find_if(hotels, [&](const auto &each) {
            const WorldProperty &property = *world.property(each->hotel_id);
            const std::vector<WorldOffer> offers = RoomInventory(world).offers(property, worldStay());
            // The size is compared first because std::ranges::min() needs at least one offer, so
            // leastOffers must not be 0. The scarcest offer decides: with 5, 2, 3 and 4 rooms left
            // the property qualifies, with 5, 1, 3 and 4 it doesn't.
            return isWanted(property) && offers.size() >= leastOffers
                && std::ranges::min(offers, {}, &WorldOffer::left).left >= 2;
        });
        // Stops before the end iterator is dereferenced. A fatal assertion returns from this
        // helper only, so the calling test goes on.
        ASSERT_NE(hotel, hotels.end());
        open(*currentlyVisibleViewController(), HotelRoute{.hotel = *hotel, .reason = "show_hotel"});
        driver.settle();
        driver.waitFor(button("Select rooms")).tap();
        driver.waitUntil([&] { return driver.sees(button("Add a room")) || driver.sees(button("Reserve")); });
        driver.wait(1);
    }

    void openFormWithOneRoom()
    {
        driver.tap(button("Add a room"));
        openForm();
    }

    void openForm()
    {
        driver.tap(button("Reserve now"));
        waitForForm();
    }

    void waitForForm()
    {
        driver.waitFor(heading("Check your reservation"));
        driver.settle();
    }

    // Like scrollDownTo(), but above the keyboard. A negative step scrolls up.
    Control scrollTo(const ViewQuery &query, double step = 160)
    {
        // At most 30 moves, so a control that never turns up ends in find() and not in an endless
        // loop. With a finger, the default step drags from y = 260 to y = 100, and a step of -160
        // drags to y = 420. For other kinds of input only the sign of the step counts.
        for (int drags = 0; drags < 30 && !driver.sees(query); ++drags) {
            if (driver.input() != Driver::Input::Finger) {
                driver.scrollPage(step < 0);
                continue;
            }
            driver.drag({370, 260}, {370, 260 - step}, 1);
            driver.settle();
        }
        return driver.find(query);
    }

    // Goes on with Tab after each text.
    void typeInTurn(const QStringList &texts)
    {
        // Tab follows the last text too, which leaves the focus one input further on, where the
        // next step can type without a tap.
        for (const QString &text : texts) {
            driver.type(text);
            tabToInput(driver);
        }
    }

    void typeAndReturn(const QString &text)
    {
        driver.type(text);
        driver.press(Qt::Key_Return);
    }

    // Chooses the row that begins with the text in the picker that is open.
    void pick(const QString &text)
    {
        if (driver.input() != Driver::Input::ScreenReader)
            return typeAndReturn(text);
        const Control wheel = driver.find(QAccessible::Slider);
        // Only steps forward, and not at all if the current row matches. After 300 steps without a
        // match, Done is tapped with whatever row was reached.
        for (int row = 0; row < 300 && !wheel.value().startsWith(text, Qt::CaseInsensitive); ++row)
            wheel.increase();
        driver.tap(button("Done"));
    }

    // A screen reader's user goes to the field; others are there after the one before it.
    void reach(const char *name)
    {
        if (driver.input() == Driver::Input::ScreenReader)
            scrollTo(field(name)).tap();
    }

    void typeContactDetails(const QString &email = "ada@example.com")
    {
        scrollTo(field("First name")).tap();
        typeInTurn({"Ada", "Byron", email});
        // Typed only if the property wants an address; otherwise these texts would end up in the
        // inputs after the email.
        if (stay().hotel()->addressRequired)
            typeInTurn({"1 Main Street", "1000", "London"});
        pick("portu");
        reach("Phone number");
        typeAndReturn("+44 20 7946 0000");
    }

    void goToStepTwo()
    {
        const Control proceed = driver.find(button("Continue"));
        // The button can still be disabled right after the last input, so the tap waits for it. A
        // question then has to be answered with Yes before step two appears.
        driver.waitUntil([&] { return proceed.isEnabled(); });
        proceed.tap();
        driver.tap(button("Yes"));
        driver.waitFor("Step 2 of 3");
        driver.settle();
    }

    void typeVisaCard(const QString &number = "4111111111111111")
    {
        driver.tap("Card type");
        pick("visa");
        reach("Card number");
        typeInTurn({number});
        if (driver.sees(field("Cardholder's name")))
            typeInTurn({"Ada Byron"});
        // Moves the last slider on the screen by one step. back() needs at least one slider, so
        // the picker has to be open by now.
        driver.findAll(QAccessible::Slider).back().increase();
        if (driver.input() == Driver::Input::Keyboard)
            driver.press(Qt::Key_Return);
        else
            driver.tap(button("Done"));
        // No field is tapped first, so closing the picker must have left the focus where these
        // digits belong.
        typeAndReturn("737");
    }

    void confirm() { driver.tap(driver.sees(button("Confirm")) ? button("Confirm") : button("Reserve now")); }

    // With a stored card, the form asks for its security code when it is confirmed.
    void typeMissingSecurityCode()
    {
        confirm();
        dismissAlert("The security code has");
        // As many sevens as the stored card's type has digits in its code: 3 digits give "777".
        // The reservation must already have a card with a type.
        typeAndReturn(QString(stay().creditCard->type->numberOfCVCDigits(), '7'));
    }

    // With a stored card, on the screen that replaces the form for some members.
    void reserveInstantly()
    {
        scrollTo(field("Security code")).type(QString(3, '7'));
        driver.tap(button("Done"));
        driver.tap(button("Reserve now"));
    }

    QVariantMap waitForOnlyReservation(const QString &email = {})
    {
        driver.waitFor(heading("Reservation confirmation"));
        const QVariantList reservations = reservationsOnServer(email);
        EXPECT_EQ(reservations.size(), 1);
        // value(0) gives an invalid variant for an empty list, so a missing reservation is
        // reported by the count above and yields an empty map here.
        QVariantMap reservation = reservations.value(0).toMap();
        EXPECT_TRUE(driver.sees(reservation["pincode"].toString()));
        screenshot("confirmation");
        driver.tap(button("Done"));
        return reservation;
    }
};
