/*
 * Checks which tracking events a failed reservation submission leaves behind, depending on the
 * kind of failure and on the path the order was made by. A fixture prepares a filled-in stay,
 * wraps it in an order for the wanted path, reports one failure and hands back the names of the
 * events recorded. The first test runs a table of failures through three paths and compares whole
 * lists, so an extra, missing or reordered event fails it. The second moves the check-in into the
 * past and looks for a single event among the others.
 */
#include "Core/Reserving/Submission/SubmissionTracking.h"

#include "Core/Reserving/ReservableStay.h"
#include "Core/Reserving/Submission/ResvanaFailure.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/EventsSoFar.h"
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"

using Path = ResvanaOrder::Path;
using Kind = ResvanaFailure::Kind;

class SubmissionTrackingTests : public ReservableStay
{
protected:
    SubmissionTrackingTests()
    {
        loadStay();
        fillInStay();
    }

    // Reports one failure for a new order on the given path and returns the event names in the
    // order they were recorded. The order shares the fixture's stay, so a test can change the stay
    // first and the change counts here.
    QStringList eventsAfter(const ResvanaFailure &failure, Path path)
    {
        const ResvanaOrder order{
            .path = path, .stay = stay, .trackingContext = std::make_shared<RZReservationFlowTrackingContext>()};
        (void)eventsSoFar();
        // Events of the fixture or of an earlier call have to be read and dropped before this, or
        // they would turn up in the returned list and break the exact comparisons.
        SubmissionTracking(order).didFail(failure);
        return eventsSoFar()["message"].toStringList();
    }
};

TEST_F(SubmissionTrackingTests, RecordsEachFailureOnce)
{
    const auto refusal = [](int code, const char *message) {
        return ResvanaFailure({RPCErrorDomain, code, {{"message", message}}}, nullptr);
    };
    struct Case
    {
        const char *name;
        ResvanaFailure failure;
        QStringList ofForm, ofInstant;
    };
    // For failures whose event differs between paths only by prefix. With
    // "room_full_while_resvana" the forms expect just that, while Instant expects
    // "reservation_flow" followed by "instantResvana_room_full_while_resvana".
    const auto alike = [](const char *name, const ResvanaFailure &failure, const QString &event) {
        return Case{name, failure, {event}, {"reservation_flow", "instantResvana_" + event}};
    };
    // Code 1000 is told apart by its message, whereas 1107 and 2006 are recognised with an empty
    // one. Rows written out in full don't fit the common pattern: a map without a PIN keeps its
    // event unprefixed on Instant, but a list gets the prefix.
    const Case cases[] = {
        alike("no response", ResvanaFailure({"NSURLErrorDomain", -1005}, nullptr), "connection_lost_while_resvana"),
        alike("HTML or status 504", ResvanaFailure(badResponseError(), nullptr), "resvana_error"),
        {"response without PIN",
         ResvanaFailure::withoutNumber(QVariantMap{{"id", "1"}}),
         {"reservation_flow", "bookprocess_bad_response", "resvana_error"},
         {"reservation_flow", "bookprocess_bad_response"}},
        {"response that is a list",
         ResvanaFailure::withoutNumber(QVariantList{1}),
         {"reservation_flow", "bookprocess_bad_response", "resvana_error"},
         {"reservation_flow", "instantResvana_bookprocess_bad_response"}},
        alike("card number", refusal(1000, "cc_number"), "incorrect_creditcard_number"),
        alike("card expiry", refusal(1000, "cc_expiration_date"), "incorrect_creditcard_expiration_date"),
        alike("card code", refusal(1000, "cc_cvc"), "incorrect_creditcard_cvc"),
        alike("card type", refusal(1000, "cc_type"), "incorrect_creditcard_type"),
        alike("combination", refusal(1000, "combination"), "not_bookable_in_this_combination"),
        alike("room full", refusal(1107, ""), "room_full_while_resvana"),
        alike("fraud", refusal(2006, ""), "2006"),
        alike("internal error", refusal(1000, "internal error"), "server_error"),
        alike("price changed", refusal(1108, ""), "resvana_error"),
        alike("unknown refusal", refusal(1000, "no"), "resvana_error"),
        {"already processed",
         refusal(1109, "already processed"),
         {"connection_lost_while_resvana"},
         {"reservation_flow"}},
        {"session expired", refusal(-1, ""), {}, {"reservation_flow"}},
        {"captcha", refusal(1142, ""), {}, {"reservation_flow"}},
        {"not sent", ResvanaFailure(Kind::DeviceFull), {}, {}},
    };
    // Both forms must give the same list; the row's name is printed because the line number alone
    // wouldn't tell which failure went wrong.
    for (const Case &each : cases) {
        EXPECT_EQ(eventsAfter(each.failure, Path::PhoneForm), each.ofForm) << each.name;
        EXPECT_EQ(eventsAfter(each.failure, Path::TabletForm), each.ofForm) << each.name;
        EXPECT_EQ(eventsAfter(each.failure, Path::Instant), each.ofInstant) << each.name;
    }
}

TEST_F(SubmissionTrackingTests, RecordsFailureAfterMidnight)
{
    // A check-in of yesterday stands for a guest who is still booking after the date has changed.
    stay->setCheckin(Calendar::today().addDays(-1));
    const ResvanaFailure lost({"NSURLErrorDomain", -1005}, nullptr);
    const auto withoutPin = ResvanaFailure::withoutNumber(QVariantMap{{"id", "1"}});
    EXPECT_TRUE(eventsAfter(lost, Path::PhoneForm).contains("resvana_after_midnight_error"));
    EXPECT_FALSE(eventsAfter(lost, Path::TabletForm).contains("resvana_after_midnight_error"));
    EXPECT_FALSE(eventsAfter(lost, Path::Instant).contains("instantResvana_resvana_after_midnight_error"));
    // On Instant the event depends on the failure too: a lost connection doesn't record it, but a
    // response without a PIN does.
    EXPECT_TRUE(eventsAfter(withoutPin, Path::Instant).contains("instantResvana_resvana_after_midnight_error"));
}
