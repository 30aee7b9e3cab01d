/*
 * Follows a stay from reserving through an offline restart to new dates and cancellation,
 * comparing the screen, the app's store and the server. The reservation is made in a time zone
 * behind UTC, so a date converted carelessly would be off by a day. Changing and cancelling each
 * take two steps, and the server is read between them.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/ManagingSteps.h"
#include "Journeys/ReservingJourney.h"
#include "Platform/URLLoading/NetworkMonitor.h"

// It is evening at UTC-10, and already the next day in UTC.
class WholeStayTests : public ReservingJourney
{
protected:
    WholeStayTests()
    {
        // The zone comes first because the next line reads it: 20:00 on 30 December at UTC-10 is
        // 06:00 on 31 December in UTC.
        Calendar::setZone(QTimeZone(-10 * 3600));
        Calendar::setNow(QDateTime({2026, 12, 30}, {20, 0}, Calendar::zone()).toUTC());
        launch();
    }

    void reserveFrom(QDate checkin)
    {
        stay().setCheckin(checkin);
        openRoomList();
        // The dates of other offers can't be changed.
        const RZRoomBlocks offers = stay().hotel()->rooms();
        const auto refundable = std::ranges::find(offers, true, &RZRoomBlock::refundable);
        // A fatal failure leaves just this helper, so callers wrap it in ASSERT_NO_FATAL_FAILURE
        // to stop as well.
        ASSERT_NE(refundable, offers.end());
        stay().setBookedCount(1, **refundable);
        openForm();
        typeContactDetails();
        goToStepTwo();
        typeVisaCard();
        scrollTo("Terms and conditions");
        confirm();
        waitForOnlyReservation();
    }

    void restartOffline()
    {
        quit();
        // Set between quitting and launching, so the app starts without a network and must show
        // the stored stay.
        NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
        launch();
    }

    static QVariantMap onServer() { return reservationsOnServer().value(0).toMap(); }
    static bool isCancelledOnServer() { return onServer()["rooms"].toList().value(0).toMap().contains("cancelled"); }
    static std::shared_ptr<RZCompletedResvana> stored() { return AggregateResvanaCloud::instance()->resvanas().at(0); }

    ManagingSteps managing{driver};
};

TEST_F(WholeStayTests, ReservesFindsStayOfflineThenChangesAndCancelsIt)
{
    ASSERT_NO_FATAL_FAILURE(reserveFrom({2027, 1, 12}));
    EXPECT_EQ(onServer()["checkin"].toDate(), QDate(2027, 1, 12));

    restartOffline();
    driver.waitFor(heading("You have an upcoming stay"));
    driver.tap(button("Menu"));
    driver.tap(button("Reservations"));
    screenshot("whole stay, offline");
    EXPECT_TRUE(driver.sees(button(stored()->hotel->localizedName())));
    EXPECT_TRUE(driver.sees("12 JAN"));

    NetworkMonitor::simulate({});
    driver.settle();
    driver.tap(button("Manage reservation"));
    managing.chooseLaterCheckin(2);
    // Choosing dates must not change the server before they are confirmed.
    EXPECT_EQ(onServer()["checkin"].toDate(), QDate(2027, 1, 12));
    managing.confirmNewDates();
    EXPECT_EQ(onServer()["checkin"].toDate(), QDate(2027, 1, 14));
    // The server already has the new date; the app's own copy may follow later.
    driver.waitUntil([] { return stored()->checkin == QDate(2027, 1, 14); });
    // The stay keeps its one night: 14 to 15 January.
    EXPECT_EQ(stored()->checkout, QDate(2027, 1, 15));
    screenshot("whole stay, changed");

    managing.askToCancel();
    EXPECT_FALSE(isCancelledOnServer());
    managing.confirmCancellation();
    EXPECT_TRUE(isCancelledOnServer());
    driver.waitFor(heading("Cancelled reservation"));
    screenshot("whole stay, cancelled");
    EXPECT_TRUE(driver.sees("14 JAN"));
}
