#include "Journeys/Tablet/TabletJourney.h"

using TabletLinksTests = TabletJourney;

TEST_F(TabletLinksTests, OpensLinkedPropertyAndReviews)
{
    World &world = servers().world();
    const WorldProperty &property = *world.city(*world.atlas().matching("Lisbon", 1).front()).byPopularity().front();
    launch(QString("resvana://hotel/%1?component=review").arg(property.id));
    driver.waitFor(heading(property.name()));
    driver.waitFor(button("Done"));
    screenshot("linked reviews");

    resvana->open(QString("resvana://searchresults?dest_id=%1&dest_type=city").arg(property.city->place().id));
    waitForAllResults();
    screenshot("linked results");
    resvana->open("shortcut_recent_searches");
    driver.settle();
    screenshot("recent searches from quick action");
    resvana->open("shortcut_resvanas");
    driver.settle();
    screenshot("reservations from quick action");
}
