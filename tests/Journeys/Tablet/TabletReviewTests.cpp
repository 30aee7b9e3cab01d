#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "Platform/Pictures/SavedPicture.h"
#include "Platform/URLLoading/NetworkMonitor.h"

class TabletReviewTests : public TabletJourney
{
protected:
    static QVariantList ratingsOnServer() { return control("listCheckinRatings")["ratings"].toList(); }

    void openAccountRow(const char *row)
    {
        driver.tap(button("Account"));
        driver.tap(row);
        driver.settle();
    }
};

TEST_F(TabletReviewTests, GuestRatesPhotographsAndReviewsStay)
{
    savePicture("Room 12");
    servers().world().experiments = {{"ugc_review_list_photos", 1}};
    launch();
    signIn("plain@example.com");
    driver.waitUntil([] { return !AggregateResvanaCloud::instance()->resvanas().empty(); });
    openAccountRow("Reservations");
    screenshot("stay to rate");
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
    driver.tap("Rate your stay");
    driver.settle();
    driver.tap(button("Good"));
    driver.waitFor(button("Add photos"));
    driver.settle();
    screenshot("photos of a stay");
    EXPECT_TRUE(ratingsOnServer().isEmpty());
    NetworkMonitor::simulate({});
    driver.waitUntil([] { return !ratingsOnServer().isEmpty(); });
}
