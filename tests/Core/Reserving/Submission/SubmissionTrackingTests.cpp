#include "Core/Reserving/Submission/SubmissionTracking.h"

#include "Core/Reserving/ReservableStay.h"
#include "Core/Reserving/Submission/ResvanaFailure.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/EventsSoFar.h"
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"

using SubmissionTrackingTests = ReservableStay;

TEST_F(SubmissionTrackingTests, RecordsUnreadableInstantResponseOnce)
{
    loadStay();
    fillInStay();
    const ResvanaOrder order{.path = ResvanaOrder::Path::Instant,
                             .stay = stay,
                             .trackingContext = std::make_shared<RZReservationFlowTrackingContext>()};
    (void)eventsSoFar();
    SubmissionTracking(order).didReceiveBadResponse(QVariantMap{{"id", "1"}});
    SubmissionTracking(order).didFail({badResponseError(), nullptr});
    const QVariantList events = eventsSoFar()["message"].toList();
    EXPECT_EQ(events.count("reservation_flow"), 1);
    EXPECT_EQ(events.count("bookprocess_bad_response"), 1);
    EXPECT_EQ(events.count("instantResvana_resvana_error"), 0);
}
