/*
 * Checks what the server remembers for an account and when it speaks up by itself: searches, seen
 * properties, notifications and pushes. Tests log events or store reservations, then read the
 * result back through the same session. For reminders they move the clock with Calendar::setNow,
 * and the server's push callback gathers the texts in a list. A device must be registered before
 * any push can be observed there.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Payment/PaymentPlan.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/WorldCity.h"
#include "servers/World/WorldRoom.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

#include <QJsonDocument>

namespace {

constexpr qint64 rome = -126693;

// What an account finds again on its next device.
class HistoryMethodsTests : public MethodsUnderTest
{
protected:
    // The callback set by registerDevice points to this fixture. Without the reset, a push after
    // the test would write to a list that no longer exists.
    ~HistoryMethodsTests() override
    {
        world().deliverPush = [](auto &, auto &) {};
    }

    // Hides the inherited call and signs every request with the session of this fixture. Tests
    // that act as another device call the inherited one with their own token.
    QVariant call(const QString &method, QVariantMap arguments = {}) const
    {
        arguments["auth_token"] = token_;
        return MethodsUnderTest::call(method, arguments);
    }
    // Sends an event as the app's log does: the data travels as JSON text inside the arguments and
    // carries the token itself.
    void log(const QString &event, QVariantMap data) const
    {
        data["auth_token"] = token_;
        call("mobile.skrell",
             {{"message", event}, {"timestamp", "1"}, {"data", QJsonDocument::fromVariant(data).toJson()}});
    }
    // Leaves out other destinations, so searches that the account already has do not affect the
    // tests.
    QVariantList romeSearches() const
    {
        QVariantList searches = call("mobile.getUserSearches").toList();
        searches.removeIf([](const QVariant &search) { return search.toMap()["dest_id"].toLongLong() != rome; });
        return searches;
    }
    QVariantList notifications() const
    {
        return call("mobile.notifications", {{"all_notification", 1}}).toMap()["notifications"].toList();
    }

    // Adds the text of each push from now on to pushes_.
    void registerDevice()
    {
        world().deliverPush = [this](auto &, const QVariantMap &payload) {
            // Title and body are joined by a line break, so a test can check the title with
            // startsWith and the body with contains.
            const QVariantMap alert = payload["aps"].toMap()["alert"].toMap();
            pushes_ << alert["title"].toString() + u'\n' + alert["body"].toString();
        };
        call("mobile.updateDeviceInfo", {{"device_token", "ota1"}});
    }
    static void cancel(const QString &number)
    {
        // Works on the stored reservation, not on a test's older copy, and has no effect until it
        // is saved.
        StoredRecord stay = *Reservations(world()).find(number);
        cancelRooms(stay);
        Reservations(world()).save(stay);
    }

    const QString token_ = Accounts(world()).openSession(DemoAccount::Frequent);
    QStringList pushes_;
};

} // namespace

TEST_F(HistoryMethodsTests, KeepsLatestSearchOfEachDestination)
{
    QVariantMap search{
        {"dest_id", rome},  {"dest_type", "city"}, {"checkin", "2027-05-01"}, {"numdays", 3},
        {"occupancy", "2"}, {"rooms", "1"},        {"epoch", "1800000000"},   {"child_ages", QVariantList{4}}};
    log("user_searched", search);
    // The same destination with another date must replace the first search, not add a second one.
    search["checkin"] = "2027-06-01";
    log("user_searched", search);
    ASSERT_EQ(romeSearches().size(), 1);
    const QVariantMap kept = romeSearches().front().toMap();
    EXPECT_EQ(kept["checkin"], "2027-06-01");
    // The epoch was sent as text and comes back as a number under another name.
    EXPECT_EQ(kept["created"], 1800000000);
    EXPECT_EQ(kept["child_ages"].toList().size(), 1);
    log("user_deleted_search", search);
    EXPECT_TRUE(romeSearches().isEmpty());
}

TEST_F(HistoryMethodsTests, RemembersPropertyWhoseRoomsWereLoaded)
{
    // The index needs a city with at least 71 properties.
    const WorldProperty &property = *world().city(*world().atlas().find(PlaceKind::City, rome)).byPopularity()[70];
    // Loading the rooms is enough for the property to count as seen; no event is logged for it.
    call("resvanas.getBlockAvailability",
         {{"hotel_ids", property.id},
          {"arrival_date", Calendar::today().addDays(5).toString(Qt::ISODate)},
          {"departure_date", Calendar::today().addDays(6).toString(Qt::ISODate)}});
    EXPECT_EQ(call("mobile.getSeenHotels").toList().front().toMap()["hotel_id"], property.id);
}

TEST_F(HistoryMethodsTests, ReplacesNotificationAboutTheSameGuide)
{
    const auto guides = [this] {
        return std::ranges::count_if(notifications(), [](const QVariant &each) {
            return each.toMap()["action"].toMap()["args"].toMap()["ufi"].toLongLong() == rome;
        });
    };
    // With the setting off the notification is dropped, with it on one is kept, and adding the
    // same guide again still leaves one.
    for (const int wanted : {0, 1, 1}) {
        call("mobile.notifications", {{"set_notifications_settings", QStringLiteral("guides::%1").arg(wanted)}});
        const QVariantMap guide{{"type", "travel_guide_downloaded"}, {"ufi", rome}, {"created", 1800000000}};
        call("mobile.notifications", {{"add_notifications", QVariantList{guide}}});
        EXPECT_EQ(guides(), wanted);
    }
}

TEST_F(HistoryMethodsTests, RemindsOnceThatFreeCancellationEnds)
{
    const QDateTime start = Calendar::now();
    const WorldProperty &property = world().city(world().atlas().cities().front()).properties().front();
    StoredRecord stay =
        Reservations(world()).add(DemoAccount::Frequent, property, {{"checkin", Calendar::today().addDays(10)}});
    call("mobile.notifications", {{"set_notifications_settings", "free_cancellation::" + stay.key + "::1"}});
    EXPECT_TRUE(notifications().isEmpty());

    // Six days on, check-in is four days away and the reminder is due.
    Calendar::setNow(start.addDays(6));
    ASSERT_EQ(notifications().size(), 1);
    const QVariantMap reminder = notifications().front().toMap();
    EXPECT_TRUE(reminder["title"].toString().startsWith("Free cancellation"))
        << qPrintable(reminder["title"].toString());
    call("mobile.notifications", {{"delete_notifications", reminder["id"]}});
    EXPECT_TRUE(notifications().isEmpty()) << "deleted";

    const auto moveBy = [&](int days) {
        // Loads the stay again, so that saving it does not undo changes made since the last copy.
        stay = *Reservations(world()).find(stay.key);
        stay.values["checkin"] = stay.values["checkin"].toDate().addDays(days).toString(Qt::ISODate);
        Reservations(world()).save(stay);
    };
    // A deleted reminder must stay deleted for its dates only. One day later it counts as new, and
    // back on the former dates the deletion still holds.
    moveBy(1);
    EXPECT_EQ(notifications().size(), 1) << "other dates";
    moveBy(-1);
    EXPECT_TRUE(notifications().isEmpty()) << "the former dates again";
}

TEST_F(HistoryMethodsTests, RemindsOpenWindowThatFreeCancellationEnds)
{
    // A fixed date and zone make the hours below exact, whatever the clock of the machine says.
    const QDateTime start(QDate(2027, 5, 1), QTime(12, 0), Qt::UTC);
    Calendar::setZone(QTimeZone::utc());
    const WorldProperty &property = world().city(*world().atlas().matching("tokyo", 1).at(0)).properties().front();
    registerDevice();
    const auto reserve = [&] {
        // The clock goes back before the list is cleared, so pushes set off by the change of time
        // are not counted.
        Calendar::setNow(start);
        pushes_.clear();
        // With the arrival hour known, the question about it does not add to the pushes counted
        // here.
        const QVariantMap values{{"checkin", start.date().addDays(10)}, {"hour_of_arrival", 16}};
        const QString number = Reservations(world()).add(DemoAccount::Frequent, property, values).key;
        call("mobile.notifications",
             {{"set_notifications_settings", "free_cancellation::" + number + "::1"}, {"languagecode", "de"}});
        // A second session of the account reads its notifications without a language and signs
        // out. The first device must still get its push, and in German.
        const QVariantMap otherDevice{{"auth_token", Accounts(world()).openSession(DemoAccount::Frequent)}};
        MethodsUnderTest::call("mobile.notifications", otherDevice);
        MethodsUnderTest::call("mobile.logout", otherDevice);
        return number;
    };

    QString number = reserve();
    Calendar::setNow(start.addDays(4));
    // Five days less four hours after noon is 8:00, which is still too early; the push has to come
    // by noon of that day.
    Calendar::setNow(start.addDays(5).addSecs(-4 * 60 * 60));
    EXPECT_EQ(pushes_, QStringList()) << "at 8:00";
    // The count stays at 1 through the later days, so the reminder is sent once and not daily.
    for (int day = 5; day <= 9; ++day) {
        Calendar::setNow(start.addDays(day));
        EXPECT_EQ(pushes_.size(), 1) << "day " << day;
    }
    EXPECT_TRUE(pushes_.value(0).startsWith("Die kostenlose Stornierung endet bald")) << qPrintable(pushes_.value(0));
    cancel(number);

    const QDateTime lastDay = start.addDays(8);
    // Jumps straight from the start to the given time, as if the server had slept. At noon on 9
    // May the reminder is still sent late; ten hours on, when it is 07:00 on 10 May in Tokyo, it
    // is dropped.
    for (const auto &[time, count] : {std::pair(lastDay, 1), {lastDay.addSecs(10 * 60 * 60), 0}}) {
        number = reserve();
        Calendar::setNow(time);
        EXPECT_EQ(pushes_.size(), count) << "asleep until " << qPrintable(time.toString());
        cancel(number);
    }

    cancel(reserve());
    Calendar::setNow(lastDay);
    EXPECT_EQ(pushes_, QStringList()) << "cancelled";

    reserve();
    // Has to be the last part, as it ends the session that the other steps depend on.
    call("mobile.logout");
    Calendar::setNow(lastDay);
    EXPECT_EQ(pushes_, QStringList()) << "signed out";
}

TEST_F(HistoryMethodsTests, AnnouncesLaterPaymentsAndArrivalOnTheDayBefore)
{
    const QDateTime start(QDate(2027, 5, 1), QTime(9, 0), Qt::UTC);
    Calendar::setZone(QTimeZone::utc());
    const auto &properties = world().city(*world().atlas().find(PlaceKind::City, rome)).properties();
    // The result is dereferenced unchecked, so Rome needs at least one property that takes direct
    // payment.
    const WorldProperty &property = *std::ranges::find_if(properties, takesDirectPayment);
    registerDevice();
    QVariantMap room{{"room_id", WorldRoom::of(property).front().id},
                     {"price", 400},
                     {"payment", int(PaymentTime::InParts)},
                     {"refundable", true},
                     {"notice_days", 1}};
    // Holds the room by reference, so changes made to it between calls go into the next
    // reservation.
    const auto reserve = [&] {
        Calendar::setNow(start);
        pushes_.clear();
        const QVariantMap values{{"checkin", start.date().addDays(4)}, {"rooms", QVariantList{room}}};
        const StoredRecord stay = Reservations(world()).add(DemoAccount::Frequent, property, values);
        call("mobile.notifications");
        return stay;
    };

    room.insert({{"cancelled", start.toSecsSinceEpoch()}, {"charged", 400}});
    reserve();
    // Moves day by day, so that a push due on any of the days would be noticed.
    for (int day = 1; day <= 4; ++day)
        Calendar::setNow(start.addDays(day));
    EXPECT_EQ(pushes_, QStringList()) << "cancelled";

    room.remove("cancelled");
    StoredRecord stay = reserve();
    // The counts add up from 1 May, with check-in on 5 May: one payment notice by day 2, then the
    // second one and the question about arrival on day 3, the day before check-in.
    for (const auto &[day, count] : {std::pair(1, 0), {2, 1}, {3, 3}, {4, 3}}) {
        Calendar::setNow(start.addDays(day));
        EXPECT_EQ(pushes_.size(), count) << "day " << day;
    }
    // Of the price of 400, the first notice names a fifth, 80, and the second one half, 200.
    EXPECT_TRUE(pushes_.value(0).contains("€80 to your card on")) << qPrintable(pushes_.value(0));
    EXPECT_TRUE(pushes_.value(1).contains("€200 to your card on")) << qPrintable(pushes_.value(1));
    EXPECT_TRUE(pushes_.value(2).startsWith("When will you arrive?")) << qPrintable(pushes_.value(2));
    const auto asksForHour = [this] {
        return std::ranges::any_of(
            notifications(), [](const QVariant &each) { return each.toMap()["title"] == "When will you arrive?"; });
    };
    EXPECT_TRUE(asksForHour());
    stay = *Reservations(world()).find(stay.key);
    stay.values["hour_of_arrival"] = 16;
    Reservations(world()).save(stay);
    // The question disappears once the stay has an arrival hour.
    EXPECT_FALSE(asksForHour());

    call("mobile.notifications", {{"set_notifications_settings", "checkin::0"}});
    reserve();
    for (int day = 1; day <= 4; ++day)
        Calendar::setNow(start.addDays(day));
    // Two payment notices remain without the question about arrival. The earlier stay was not
    // cancelled, so the server must not announce its payments again although the clock went back.
    EXPECT_EQ(pushes_.size(), 2) << "without check-in reminders";
}
