/*
 * Sends background pushes to a ResvanasCloudUpdateHandler and checks the fetch result that each
 * one ends with. A push carries an action id and arguments, and the tests judge the outcome by
 * that result, the shared reservation store and the recorded analytics events.
 */
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Notifications/Dispatch/BackgroundPush.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Trips/ResvanasCloudUpdateHandler.h"

using enum UIBackgroundFetchResult;

class ReservationPushTests : public ServersUnderTest
{
protected:
    static UIBackgroundFetchResult resultOf(const QString &action, const QVariantMap &arguments)
    {
        const QVariantMap notification{{"id", "1"}, {"action", QVariantMap{{"id", action}, {"args", arguments}}}};
        ResvanasCloudUpdateHandler handler;
        return resultOfPush(handler, {{"notification", notification}});
    }
};

TEST_F(ReservationPushTests, ImportsReservationThatPushWillOpen)
{
    const QVariantMap made = control("addReservation");
    const QString number = made["bn"].toString();
    const QVariantMap arguments{{"hres_id", number.toLongLong()}, {"pincode", made["pincode"]}};
    // The order matters: the guide push imports nothing, the first confirmation push brings new
    // data, and its repetition finds the reservation already stored.
    EXPECT_EQ(resultOf("travel-guide", arguments), NoData);
    EXPECT_EQ(resultOf("open-confirmation", arguments), NewData);
    EXPECT_TRUE(AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number));
    EXPECT_EQ(resultOf("open-confirmation", arguments), NoData);
}

TEST_F(ReservationPushTests, FailsWithoutNumberOrPin)
{
    // The cases lack the number, lack the pin, and have both for a reservation that can't be
    // imported. The three events expected below come in the same order.
    const QVariantMap cases[] = {{{"pincode", "1234"}}, {{"hres_id", "12"}}, {{"hres_id", "12"}, {"pincode", "1234"}}};
    for (const QVariantMap &arguments : cases)
        EXPECT_EQ(resultOf("open-confirmation", arguments), Failed);
    QStringList tracked;
    for (const QVariantMap &event : AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event))
        tracked << event["action"].toString();
    EXPECT_EQ(tracked,
              QStringList({"Resvana identifier missing in received notification",
                           "Pincode missing in received notification", "PB - Import resvana error"}));
}
