#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/ManagingSteps.h"
#include "Journeys/Tablet/TabletReservingJourney.h"
#include "Platform/URLLoading/NetworkMonitor.h"

// It is morning at UTC+13, and still the day before in UTC.
class TabletWholeStayTests : public TabletReservingJourney
{
protected:
    TabletWholeStayTests()
    {
        Calendar::setZone(QTimeZone(13 * 3600));
        Calendar::setNow(QDateTime({2026, 12, 3}, {8, 0}, Calendar::zone()).toUTC());
        launch();
    }

    // For the 40th day from today.
    void reserve()
    {
        openProperty();
        // The dates of other offers can't be changed.
        const RZRoomBlocks offers = stay().hotel()->rooms();
        const auto refundable = std::ranges::find(offers, true, &RZRoomBlock::refundable);
        ASSERT_NE(refundable, offers.end());
        stay().setBookedCount(1, **refundable);
        openForm();
        typeContactDetails();
        typeAndMoveOn({});
        typeCard();
        driver.press(Qt::Key_Return);
        confirm();
        waitForReservation();
    }

    void restartOffline()
    {
        quit();
        NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
        launch();
    }

    static QVariantMap onServer() { return control("listReservations")[stored()->resvana_id].toMap(); }
    static bool isCancelledOnServer() { return onServer()["rooms"].toList().value(0).toMap().contains("cancelled"); }
    static std::shared_ptr<RZCompletedResvana> stored() { return AggregateResvanaCloud::instance()->resvanas().at(0); }

    ManagingSteps managing{driver};
};

TEST_F(TabletWholeStayTests, ReservesFindsStayOfflineThenChangesAndCancelsIt)
{
    ASSERT_NO_FATAL_FAILURE(reserve());
    EXPECT_EQ(onServer()["checkin"].toDate(), QDate(2027, 1, 12));

    restartOffline();
    driver.tap(button("Account"));
    driver.tap("Reservations");
    driver.waitFor(heading("Upcoming stay"));
    screenshot("whole stay, list offline");
    EXPECT_TRUE(driver.sees("12 JAN"));
    driver.tap(button("View confirmation"));
    driver.waitFor(onServer()["pincode"].toString());
    screenshot("whole stay, offline");
    EXPECT_TRUE(driver.sees("TUE 14:00"));

    NetworkMonitor::simulate({});
    driver.settle();
    driver.tap(button("Manage reservation"));
    managing.chooseLaterCheckin(2);
    EXPECT_EQ(onServer()["checkin"].toDate(), QDate(2027, 1, 12));
    managing.confirmNewDates();
    EXPECT_EQ(onServer()["checkin"].toDate(), QDate(2027, 1, 14));
    driver.waitUntil([] { return stored()->checkin == QDate(2027, 1, 14); });
    EXPECT_EQ(stored()->checkout, QDate(2027, 1, 15));
    screenshot("whole stay, changed");

    managing.askToCancel();
    EXPECT_FALSE(isCancelledOnServer());
    managing.confirmCancellation();
    EXPECT_TRUE(isCancelledOnServer());
    driver.waitFor(translatedStringForTag("confirmation_cancelled_resvana"));
    screenshot("whole stay, cancelled");
    EXPECT_FALSE(driver.sees("Your reservation is cancelled"));
    EXPECT_TRUE(driver.sees("THU 14:00"));
}
