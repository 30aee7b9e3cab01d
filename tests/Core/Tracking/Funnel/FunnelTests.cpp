/*
 * Checks what is reported on the way from the room list to a finished reservation: funnel stages,
 * where the reserved rooms were picked, and the transaction. The fixture supplies a stay with its
 * rooms, and each test changes that stay, tracks it and reads back the payload, event log or sink.
 */
#include "Core/DataModel/Reservation/StayUnderTest.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/EventsSoFar.h"
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <QJsonDocument>
#include <gmock/gmock.h>

using FunnelTests = StayUnderTest;

TEST_F(FunnelTests, TracksStageForMatchingSearchKindsOnly)
{
    // The child of 4 makes this a family search. The matcher below also fails on any extra stage.
    stay->setGuestInfo(RZGuestInfo(1, 1, {4}));
    stay->setCheckin(Calendar::today().addDays(7));
    RZUFFunnelTrafficTracking::trackUserArriveToRoomsList(*stay->searchOptions());
    const QVariantMap payload =
        RZFlatExperimentsController::sharedController().etlib().experimentTrackingPayloadDictionary();
    EXPECT_THAT(payload["track_stages"].toMap().keys(),
                testing::UnorderedElementsAre("ios_uf_funnel_traffic_iphone", "ios_uf_funnel_traffic_family_iphone",
                                              "ios_uf_funnel_traffic_around_me_iphone"));
}

TEST_F(FunnelTests, ReportsOriginsOfReservedRoomsOnly)
{
    using Origin = RZReservationFlowTrackingContext::Origin;
    RZReservationFlowTrackingContext context;
    context.markRoomSelected(suite, Origin::RoomList);
    context.markRoomSelected(twin, Origin::RoomPage);
    context.markRoomSelected(twin, Origin::RoomList);
    // Both rooms were selected but just the twin is booked, so the suite must not appear. The twin
    // keeps both of its origins.
    stay->setBookedCount(2, twin);
    context.trackForResvana(*stay);
    const std::string events = QJsonDocument::fromVariant(eventsSoFar()).toJson().toStdString();
    // Indented JSON would spread a list over several lines, so "[1,2]" can match only as text
    // inside the event.
    EXPECT_THAT(events,
                testing::AllOf(testing::HasSubstr("twin"), testing::HasSubstr("[1,2]"),
                               testing::Not(testing::HasSubstr("suite"))));
}

TEST_F(FunnelTests, TransactionHasTotalInPropertyCurrency)
{
    // The currency comes from the hotel, so it has to be set before tracking.
    stay->hotel()->currencyCode = CurrencyCode("JPY");
    stay->setBookedCount(1, suite);
    trackResvana(*stay, "123");
    EXPECT_THAT(AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Transaction),
                testing::ElementsAre(QVariantMap{{"bn", "123"}, {"price", 250.0}, {"currency", "JPY"}}));
}
