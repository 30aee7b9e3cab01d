/*
 * Checks that a reservation event omits the number if it is empty and the city if it is zero,
 * instead of sending blank fields.
 */
#include "Core/Tracking/Attribution/ReservationEvents.h"

#include "Core/Tracking/EventsSoFar.h"

#include <QJsonDocument>
#include <gmock/gmock.h>

TEST(ReservationEventsTests, OmitsUnknownNumberAndCity)
{
    const auto events = [] {
        return QJsonDocument::fromVariant(eventsSoFar()).toJson(QJsonDocument::Compact).toStdString();
    };
    skrellForReservation("opened", "123", 0);
    EXPECT_THAT(events(), testing::AllOf(testing::HasSubstr("\"bn\""), testing::Not(testing::HasSubstr("\"ufi\""))));
    // The first events() call cleared the log, so this one is seen alone.
    skrellForReservation("opened", "", 7);
    EXPECT_THAT(events(), testing::AllOf(testing::HasSubstr("\"ufi\""), testing::Not(testing::HasSubstr("\"bn\""))));
}
