/*
 * Follows a guest from the confirmation of a stay to the guide of its city, once to read a
 * downloaded guide without a connection and once with the tabs of an experiment. Both tests wait
 * for the list of guides before they open the confirmation.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/ConfirmationJourney.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

class CityGuideJourneyTests : public ConfirmationJourney
{
protected:
    void launchWithGuides()
    {
        launch();
        driver.waitUntil([] { return !RZTravelGuidesCityService::sharedInstance().availableGuides().empty(); });
    }
};

TEST_F(CityGuideJourneyTests, ReadsGuideOfStayWithoutConnection)
{
    launchWithGuides();
    openConfirmation();
    driver.tap(translatedStringForTag("ios_conf_banner_cg_cta_downloaded"));
    driver.waitFor("About the city");
    driver.tap(button("Download"));
    driver.waitFor("The map works offline");
    screenshot("guide");

    // Read while the reservation is at hand; after the restart the guide is opened by this id,
    // without going through the confirmation.
    const qint64 city = stored()->hotel->city_id;
    // Drops every call from here on, so what the restarted app shows must come from the download.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    restart();
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), CityGuideRoute{city}));
    driver.waitFor("The map works offline");
    screenshot("guide offline");
}

TEST_F(CityGuideJourneyTests, ShowsTabsUnderExperiment)
{
    // Created before the launch and kept until the test ends, so the variant applies throughout.
    const ExperimentVariant tabs("guide_tabbed_navigation_iphone", 1);
    launchWithGuides();
    openConfirmation();
    driver.tap(translatedStringForTag("ios_conf_banner_cg_cta_downloaded"));
    driver.waitFor("Overview");
    screenshot("guide with tabs");
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_TRUE(driver.sees(number));
}
