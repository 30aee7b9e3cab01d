/*
 * Follows a traveller from a new reservation to the guide of its city, downloads it, and reads it
 * again after a restart without a connection. The offline part opens the guide twice, first as it
 * is and then with the experiment that shows it as tabs. Everything the offline part needs has to
 * be stored before the fault is injected.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerFiles.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Reserving/ConfirmationJourney.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

class CityGuideJourneyTests : public ConfirmationJourney
{
protected:
    void openGuide(qint64 city, const char *text)
    {
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), CityGuideRoute{city}));
        // The text to wait for depends on the layout: "About the city" without tabs, "Overview"
        // with them.
        driver.waitFor(text);
        EXPECT_TRUE(driver.sees("The map works offline"));
        screenshot(QString("guide offline, ") + text);
    }
};

TEST_F(CityGuideJourneyTests, ReadsGuideOfStayWithoutConnection)
{
    launch();
    // The list of available guides must have arrived before the confirmation opens, because the
    // guide's banner is tapped there.
    driver.waitUntil([] { return !RZTravelGuidesCityService::sharedInstance().availableGuides().empty(); });
    openConfirmation();
    const qint64 city = stored()->hotel->city_id;
    makeGuideFiles(servers().world(), city);
    driver.tap(translatedStringForTag("ios_conf_banner_cg_cta_downloaded"));
    driver.waitFor("About the city");
    driver.tap(button("Download"));
    driver.waitFor("The map works offline");
    screenshot("guide");

    // The end of the download isn't enough. The hotel's photo is awaited separately, until its
    // address is a local file; a remote one could not be loaded once the connection is gone.
    driver.waitUntil([&] { return !RZTravelGuidesDownloader::defaultDownloader().isGuideDownloading(city); });
    driver.waitUntil([&] {
        return CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(city)->hotelPhotoURL().isLocalFile();
    });
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
    restart();
    // The reservation is read again after the restart, and openGuide is followed by a check of its
    // hotel's name.
    driver.waitUntil([&] { return stored() != nullptr; });
    openGuide(city, "About the city");
    EXPECT_TRUE(driver.sees(stored()->hotel->name));
    driver.swipeBack();
    // Created only now, so that the first visit above used the layout without tabs.
    const ExperimentVariant tabs("guide_tabbed_navigation_iphone", 1);
    openGuide(city, "Overview");
    for (const char *tab :
         {"Sights", "City secrets", "Practical tips", "Restaurants", "Districts", "Transport", "Saved places"}) {
        driver.tap(tab);
        screenshot(QString("guide offline, ") + tab);
    }
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_FALSE(driver.sees("Overview"));
}
