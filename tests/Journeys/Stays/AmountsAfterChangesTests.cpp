/*
 * Reserves an offer through the app's own submission, changes it step by step, and after each step
 * compares the server's total with the stored reservation, the printed confirmation, the calendar
 * entry and three screens. reserve() must come first, because it sets the number and the manager
 * that the other helpers use. Each change waits for its answer, and expectSameAmountsEverywhere()
 * then waits until the stored copy has caught up. A second suite reuses the fixture to check how
 * guests are named.
 */
#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Core/Reserving/Submission/ResvanaSubmission.h"
#include "Journeys/Reserving/OfferKinds.h"
#include "Journeys/Reserving/ReservingJourney.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "servers/Methods/Reservations/Reservations.h"

// Reserves two rooms or more, changes the reservation, and compares the amounts on all screens with the server's.
class AmountsAfterChangesTests : public OfferKindsJourney<ReservingJourney>
{
protected:
    AmountsAfterChangesTests()
    {
        // Done in the constructor, so the account is in place before reserve() searches.
        if (kind.isMember)
            signIn(member);
    }

    // The forms have tests of their own.
    void reserve()
    {
        searchFor(kind.city);
        // Gives the hotel and the id of the room block that holds the offer; the hotel is null if
        // no result has one.
        const auto found = kind.findInResults(HotelResults::instance().primaryRelevant(), servers().world());
        ASSERT_TRUE(found.first) << "No result has such an offer.";
        open(*currentlyVisibleViewController(), HotelRoute{.hotel = found.first, .reason = "show_hotel"});
        // The result leads to the hotel before its rooms are loaded, so the block is looked up by
        // its id until it appears.
        driver.waitUntil([&] { return roomBlockWithId(*stay().hotel(), found.second) != nullptr; });
        driver.settle();
        const ChosenOffer chosen(stay(), kind, roomBlockWithId(*stay().hotel(), found.second));

        // Guest details and card go straight into the stay, where the submission finds them
        // without any form being filled in.
        stay().guestDetails = {"Ada",    "Byron",           "ada@example.com",  "1 Main Street",       "1000",
                               "London", CountryCode("gb"), "+44 20 7946 0000", "A quiet room, please"};
        const auto card = std::make_shared<CreditCard>();
        card->number = "4111111111111111";
        card->cvc = "737";
        card->cardholder = "Ada Byron";
        card->type = CreditCardTypesCache::instance().forID(CreditCardType::Visa);
        // Counted from the test calendar, so the card doesn't expire whatever day a test sets.
        card->setExpireMonth(4, Calendar::today().year() + 4);
        stay().creditCard = card;
        std::optional<ResvanaSubmission::Outcome> outcome;
        ResvanaSubmission::instance().submit({.stay = Resvana::currentResvana(), .selection = StaySelection(stay())},
                                             [&](const auto &result) { outcome = result; });
        driver.waitUntil([&] { return outcome.has_value(); });
        // Index 0 is success. The streamed message is evaluated only when the assertion fails, so
        // std::get isn't asked for a failure that isn't there.
        ASSERT_EQ(outcome->index(), 0u) << qPrintable(std::get<ResvanaFailure>(*outcome).error().message());
        // The reservation can turn up after the outcome, and the number and the manager both
        // depend on it.
        driver.waitUntil([&] { return chosen.reservation() != nullptr; });
        number = chosen.reservation()->resvana_id;
        manager = std::make_shared<RZRemoteResvanaManager>(chosen.reservation());
    }

    using Completion = RZRemoteResvanaManager::Completion;
    void change(const std::function<void(const Completion &)> &start)
    {
        // Turns a call with a callback into one that waits. The callback holds a reference to this
        // variable, so it has to be answered before the function returns. An Error that converts
        // to true is a failure.
        std::optional<Error> result;
        start([&](const Error &error) { result = error; });
        driver.waitUntil([&] { return result.has_value(); });
        EXPECT_FALSE(*result) << qPrintable(result->message());
    }

    QVariantMap onServer() const
    {
        // Asks the server on each call, so the answer includes the latest change.
        return control("listReservations", {{"email", kind.isMember ? member : ""}})[number].toMap();
    }
    double totalOnServer() const
    {
        double total = 0;
        for (const QVariant &each : onServer()["rooms"].toList()) {
            const QVariantMap room = each.toMap();
            // A cancelled room counts with its fee alone, any other with its price and extras. A
            // room of 100 with extras of 10 and a cancelled one charged 50 make 160.
            total +=
                room.contains("cancelled") ? room["charged"].toDouble() : room["price"].toDouble() + extrasPrice(room);
        }
        return total;
    }
    std::shared_ptr<RZCompletedResvana> stored() const
    {
        return AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number);
    }

    void expectSameAmountsEverywhere(const char *step)
    {
        SCOPED_TRACE(step);
        // Read once, as the fixed amount that the stored copy has to reach.
        const double total = totalOnServer();
        driver.waitUntil([&] {
            // Only the server knows what is paid.
            const auto &payment = stored()->resvanaManagedPayment;
            // Without a managed payment the total stands in for it, so that half of the condition
            // is met at once and only the price is waited for. The margin of 0.005 is half a cent,
            // enough for rounding in floating point.
            const double paidByCard = payment ? payment->paymentAmount.value_or(0) : total;
            return std::abs(totalPrice(*stored()) - total) < 0.005 && std::abs(paidByCard - total) < 0.005;
        });
        const auto reservation = stored();
        const CurrencyCode &currency = reservation->hotel->currencyCode;
        // The confirmation, the print and the calendar entry show the hotel's currency, while the
        // manage screen and the list of reservations show the converted amount.
        const QString amount = formatPriceWithDigits(currency, 0, total);
        const QString converted = formatPriceConverted(currency, total);

        // Adds up the total a second way, from the fees for cancelled rooms, the totals of the
        // rooms still reserved and the extras.
        double sum = chargedCancellationFees(*reservation);
        for (const ConfirmedRooms &rooms : confirmedRooms(*reservation))
            sum += rooms.isCancelled ? 0 : rooms.total.value_or(0);
        for (const auto &room : reservation->roomBlocks()) {
            for (const BookedRoomAddon &addon : room->bookedRoomAddons)
                sum += addon.totalPrice;
        }
        EXPECT_NEAR(sum, total, 0.005) << "the lines of the confirmation";
        const QString printed = printedConfirmationHtml(*reservation);
        EXPECT_TRUE(printed.contains(amount.toHtmlEscaped()));
        EXPECT_TRUE(calendarEventForResvana(*reservation).notes.contains(amount));
        if (const auto &payment = reservation->resvanaManagedPayment) {
            // With a schedule the parts start from 0 and must add up, as 100 and 200 do for a
            // total of 300. Without one the sum starts at the total, so an empty list passes.
            double parts = payment->hasSchedule ? 0 : total;
            for (const ResvanaManagedPaymentSchedule &part : payment->paymentSchedule) {
                parts += part.amount.value_or(0);
                EXPECT_TRUE(printed.contains(part.amountPretty.toHtmlEscaped())) << qPrintable(part.amountPretty);
            }
            EXPECT_NEAR(parts, total, 0.005);
        }

        expectOnScreen(ConfirmationRoute{reservation}, amount);
        expectOnScreen(ManageReservationRoute{reservation}, converted);
        expectOnScreen(MyResvanasRoute{}, converted);
    }

    template <class Route>
    void expectOnScreen(const Route &route, const QString &amount)
    {
        // Opens on top of whatever is visible and closes with Escape, so the next route starts
        // from the same screen as this one.
        open(*currentlyVisibleViewController(), route);
        driver.settle();
        driver.waitFor(amount);
        driver.press(Qt::Key_Escape);
    }

    // What the rate doesn't charge at once is due later.
    void expectPaid(double before) const
    {
        const auto &payment = stored()->resvanaManagedPayment;
        // If 100 was paid and the total rises from 300 to 400, a payment marked as fully paid must
        // show 400, any other still 100.
        if (payment)
            EXPECT_EQ(payment->paymentAmountPaid, payment->isFullyPaid ? totalOnServer() : before);
    }

    // Passed wherever a change takes a price. Infinity is above every finite amount, so the tests
    // needn't know the new price beforehand.
    static constexpr double anyPrice = std::numeric_limits<double>::infinity();
    static constexpr const char *member = "member@example.com";
    QString number;
    std::shared_ptr<RZRemoteResvanaManager> manager;
};

TEST_P(AmountsAfterChangesTests, ShowsSameAmountsOnEveryScreen)
{
    // A failed ASSERT only leaves reserve() itself. Without this wrapper the test would go on with
    // no manager.
    ASSERT_NO_FATAL_FAILURE(reserve());
    // Tall enough for long screens to show their amounts without scrolling.
    resizeWindow({driver.window()->bounds().width(), 4200});
    expectSameAmountsEverywhere("reserved");
    const auto &payment = stored()->resvanaManagedPayment;
    // Taken before any change, as the amount that must stay the same where the new price isn't
    // charged at once.
    const double paidBefore = payment ? payment->paymentAmountPaid.value_or(0) : 0;
    change([&](const Completion &done) {
        // Passes on only the error. The callback copies done, because the Completion given by
        // change() is a temporary that is gone before the answer arrives.
        manager->getHotelReservationChangeInfo([=](const auto &, const Error &error) { done(error); });
    });

    // Read after the change info has been fetched, since not each kind of offer lets its dates be
    // changed.
    if (manager->resvana()->canChangeDates.value_or(false)) {
        // Three days later and one night longer: a stay from the 10th to the 12th becomes one from
        // the 13th to the 16th.
        const QDate checkin = manager->resvana()->checkin.addDays(3);
        const int nights = manager->resvana()->numberOfNights() + 1;
        change([&](const Completion &done) {
            manager->modifyHotelReservation(checkin, checkin.addDays(nights), anyPrice, done);
        });
        expectSameAmountsEverywhere("other dates");
        expectPaid(paidBefore);
    }

    control("changeReservation", {{"bn", number}, {"values", QVariantMap{{"price_of_guest", 7}}}});
    // One list serves both changes: the last room gets another guest and the first is cancelled,
    // so a room is left to be charged in full.
    const auto rooms = manager->resvana()->roomReservations;
    change([&](const Completion &done) {
        manager->modifyRoomReservation(*rooms.back(), {{}, rooms.back()->numberOfGuests + 1}, anyPrice, done);
    });
    expectSameAmountsEverywhere("other guests");
    expectPaid(paidBefore);

    change([&](const Completion &done) { manager->cancelRoomReservation(*rooms.front(), {}, anyPrice, done); });
    expectSameAmountsEverywhere("one room cancelled");
    expectPaid(paidBefore);
}

static std::vector<OfferKind> kindsWithSeveralRooms()
{
    std::vector<OfferKind> kinds;
    // Copied, because the number of rooms is changed below and the shared list has to stay as it
    // is.
    for (OfferKind kind : offerKinds) {
        const QString name = kind.name;
        // The rest differ only in what the forms say.
        if (name.startsWith("Home") || name == "NoCardTonight" || name == "AllInclusiveInResort" || name == "FlashDeal"
            || name == "LastMinuteDeal")
            continue;
        // At least two rooms, or one if the kind brings a non-refundable room as well. One room
        // becomes two, three stay three.
        kind.rooms = std::max(kind.rooms, kind.hasNonRefundableRoomToo ? 1 : 2);
        kinds.push_back(kind);
    }
    return kinds;
}

// The kind's name becomes part of the test's name, so it has to be unique and may hold only
// letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Offers, AmountsAfterChangesTests, testing::ValuesIn(kindsWithSeveralRooms()),
                         [](const auto &info) { return info.param.name; });

// A suite of its own, so that its test runs with the first kind of offer only and not with the
// whole list.
class GuestsOfStayTests : public AmountsAfterChangesTests
{
};

TEST_P(GuestsOfStayTests, NamesAdultsAndChildren)
{
    const ExperimentVariant variant("pb_inject_max_guests_confirmation_summary_iphone", 1);
    // Two adults in one room with children aged 4 and 9, which makes the 4 guests expected below.
    stay().setGuestInfo(RZGuestInfo(2, 1, {4, 9}));
    ASSERT_NO_FATAL_FAILURE(reserve());
    resizeWindow({driver.window()->bounds().width(), 4200});
    open(*currentlyVisibleViewController(), ConfirmationRoute{stored()});
    driver.settle();
    driver.waitFor("4 (ages of the children: 4, 9)");
    driver.waitFor("A quiet room, please");
    screenshot("confirmation for a family");
    const auto room = stored()->roomReservations.front();
    EXPECT_EQ(room->numberOfGuests, 4) << "for the manage screen";

    // The confirmation stays open during the change to two guests and has to drop the children's
    // ages by itself.
    change([&](const Completion &done) { manager->modifyRoomReservation(*room, {{}, 2}, anyPrice, done); });
    driver.waitUntil([&] { return !driver.sees("ages of the children"); });
}

INSTANTIATE_TEST_SUITE_P(Offers, GuestsOfStayTests, testing::Values(offerKinds[0]),
                         [](const auto &info) { return info.param.name; });
