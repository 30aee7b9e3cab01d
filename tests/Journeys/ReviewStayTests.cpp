/*
 * Rates a check-in while the network is simulated as gone, and checks that the rating reaches the
 * server exactly once after the app has started again online.
 */
#include "Journeys/TripsJourney.h"
#include "Platform/URLLoading/NetworkMonitor.h"

class ReviewStayTests : public TripsJourney
{
protected:
    static QVariantList ratingsOnServer() { return control("listCheckinRatings")["ratings"].toList(); }
};

TEST_F(ReviewStayTests, CheckinRatedOfflineIsSentOnceAfterRestart)
{
    launch();
    signInAndLoadStays();
    openList();
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
    driver.tap(button("Review your stay"));
    driver.tap("Rate your check-in");
    driver.tap(button("Good"));
    screenshot("check-in rated");
    driver.tap(button("Submit"));
    driver.waitFor("You rated it “Good”.");
    screenshot("review launchpad");
    EXPECT_TRUE(ratingsOnServer().isEmpty());

    quit();
    NetworkMonitor::simulate({});
    launch();
    driver.waitUntil([] { return !ratingsOnServer().isEmpty(); });
    // One rating has arrived by now. Another start and three more seconds give a duplicate the
    // chance to show up in the count.
    restart();
    driver.wait(3);
    EXPECT_EQ(ratingsOnServer().size(), 1);
}
