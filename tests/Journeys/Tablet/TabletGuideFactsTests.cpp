/*
 * Stores a city guide while the servers answer, then cuts the connection and reads two of its
 * pages from the stored copy.
 */
#include "Journeys/Tablet/TabletGuideJourney.h"
#include "Platform/URLLoading/NetworkMonitor.h"

using TabletGuideFactsTests = TabletGuideJourney;

TEST_F(TabletGuideFactsTests, ReadsFactsWithoutConnection)
{
    launchAndDownloadGuide();
    // Calls fail from here on, and the next line separately tells the application that it has no
    // network.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
    driver.settle();
    openGuide();
    driver.tap("Practical tips");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Currency converter")));
    screenshot("guide facts");
    driver.swipeBack();
    driver.settle();
    driver.tap("Getting around");
    driver.settle();
    screenshot("guide facts, transport");
}
