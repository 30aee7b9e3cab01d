#include "Support/WaitFor.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/PropertyStaff.h"
#include "servers/Methods/Messaging/ThreadResponse.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "tools/servers/Servers/MethodsUnderTest.h"

namespace {

class ReservationMethodsTests : public MethodsUnderTest
{
protected:
    static QVariantMap argumentsForFirstRoom(const StoredRecord &reservation)
    {
        return {{"bn", reservation.key},
                {"pincode", reservation.values["pincode"]},
                {"rres_id", roomReservationID(reservation, 0)}};
    }
};

} // namespace

TEST_F(ReservationMethodsTests, RequestsReachTheConversation)
{
    const auto &properties = world().city(world().atlas().cities().front()).properties();
    const auto property =
        std::ranges::find_if(properties, [](const auto &each) { return each.has(WorldFacility::restaurant); });
    ASSERT_NE(property, properties.end());
    const StoredRecord reservation = Reservations(world()).add(DemoAccount::Plain, *property, {});
    const auto request = [&](const QVariantMap &wish) {
        QVariantMap arguments = argumentsForFirstRoom(reservation);
        arguments.insert(wish);
        return call("mobile.specialChangeRequest2", arguments).toMap();
    };
    request({{"request_type", "early_checkin_or_late_checkout"}, {"hour_in", 11}});
    request({{"request_type", "extra_meal"}, {"breakfast", 1}, {"lunch", 0}, {"dinner", 1}});

    const StoredRecord conversation = Conversations(world()).of(reservation);
    const ServerCall reading("", {}, "https://web");
    const ThreadResponse response(reservation, conversation, reading, world());
    QStringList texts;
    for (const QVariant &message : conversation.values["messages"].toList().mid(1)) // after the welcome
        texts << response.textOf(message.toMap());
    EXPECT_EQ(texts, QStringList({"Check-in time: 10:00 – 11:00", "Meals: Breakfast, Dinner"}));
    const auto isBreakfastOffered = [&] {
        const QVariantMap meals = request({})["data"].toMap()["mealplan_info"].toMap();
        return !meals["breakfast"].toMap()["price"].isNull();
    };
    EXPECT_FALSE(isBreakfastOffered());
    StoredRecord unlinked = Reservations(world()).find(reservation.key).value();
    unlinked.owner = 0;
    Reservations(world()).save(unlinked);
    EXPECT_TRUE(isBreakfastOffered()) << "without an account, the request gets no answer";
}

TEST_F(ReservationMethodsTests, OnlyLatestArrivalTimeCanBeAccepted)
{
    const WorldProperty &property = world().city(world().atlas().cities().front()).properties().front();
    const StoredRecord reservation = Reservations(world()).add(DemoAccount::Plain, property, {});
    PropertyStaff::setReplyDelay(0.001, world());
    const auto request = [&](int hour) {
        QVariantMap arguments = argumentsForFirstRoom(reservation);
        arguments.insert({{"request_type", "early_checkin_or_late_checkout"}, {"hour_in", hour}});
        call("mobile.specialChangeRequest2", arguments);
    };
    const auto haveStatuses = [&](const QStringList &expected) {
        return waitFor([&] {
            QStringList statuses;
            for (const QVariant &each : Conversations(world()).of(reservation).values["requests"].toList())
                statuses << each.toMap()["status"].toString();
            return statuses == expected;
        });
    };
    request(9);
    request(10); // before the first answer
    EXPECT_TRUE(haveStatuses({"stopped_by_guest", "waiting_for_guest_response"}));
    request(11);
    EXPECT_TRUE(haveStatuses({"stopped_by_guest", "stopped_by_guest", "waiting_for_guest_response"}));
}

TEST_F(ReservationMethodsTests, EarlierChangeIsNoNewsOfACancelledStay)
{
    const WorldProperty &property = world().city(world().atlas().cities().front()).properties().front();
    const StoredRecord reservation = Reservations(world()).add(0, property, {{"rooms", 2}});
    QVariantMap arguments = argumentsForFirstRoom(reservation);
    arguments.insert("modification_content_injection", 1);
    const auto announcesChange = [&] {
        const QVariantMap response = call("resvanas.getMyResvana", arguments).toList().value(0).toMap();
        return response.contains("modification_content_injection");
    };
    call("mobile.cancelRoom", arguments);
    EXPECT_TRUE(announcesChange());
    call("mobile.cancelResvana", arguments);
    EXPECT_FALSE(announcesChange());
}
