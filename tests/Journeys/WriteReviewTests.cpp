#include "Journeys/TripsJourney.h"

class WriteReviewTests : public TripsJourney
{
};

TEST_F(WriteReviewTests, PastStay)
{
    launch();
    signInAndLoadStays();
    openList();
    driver.settle();
    qWarning() << driver.names();
}
