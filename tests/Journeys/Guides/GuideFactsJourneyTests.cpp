/*
 * Reads the practical facts of a city guide without a connection: the currency converter, the
 * transport page and the details of the reservation. Both tests share openGuideOffline, which
 * makes a reservation, waits until the data is stored, cuts the connection and restarts, and
 * convertCurrency, which works the converter. They differ in layout, since one reads separate
 * pages and the other switches between tabs.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Guides/Rates/GuideCurrencyPersistence.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Reserving/ConfirmationJourney.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

class GuideFactsJourneyTests : public ConfirmationJourney
{
protected:
    // Downloads the guide of a new stay, and opens it again without a connection.
    void openGuideOffline(const char *firstText)
    {
        launch();
        driver.waitUntil([] { return !RZTravelGuidesCityService::sharedInstance().availableGuides().empty(); });
        openConfirmation();
        driver.tap(translatedStringForTag("ios_conf_banner_cg_cta_downloaded"));
        driver.waitFor(firstText);
        // Exchange rates are stored apart from the guide. They must have arrived before the
        // connection goes, because the converter is used offline.
        driver.waitUntil([] { return GuideCurrencyPersistence::sharedPersistence()->lastUpdated().isValid(); });
        driver.settle();
        city = stored()->hotel->city_id;
        driver.waitUntil([&] {
            return CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(city)->hotelPhotoURL().isLocalFile();
        });
        // The servers stop answering and the device reports no network, both before the restart,
        // so that the new launch begins offline.
        injectFault({{"fault", "drop"}, {"calls", "*"}});
        NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
        restart();
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), CityGuideRoute{city}));
        driver.waitFor(firstText);
        driver.settle();
    }
    // The user's own currency isn't known.
    void convertCurrency()
    {
        // Scrolling to this heading brings the Currency button on screen; rows outside it don't
        // exist and can't be tapped.
        scrollDownTo(heading("Dos and don'ts"));
        driver.tap(button("Currency"));
        driver.settle();
        driver.tap("AUD");
        driver.settle();
        driver.find(field("AUD")).type("100");
        screenshot("guide facts, typing an amount");
        driver.tap(button("Done"));
        driver.settle();
        // Checks only that the converted amount is shown in euros, not the amount itself, which
        // depends on the rates.
        EXPECT_TRUE(driver.find(field("EUR")).value().startsWith("€"));
    }

    // Stays 0 until openGuideOffline has read it from the stored reservation.
    qint64 city = 0;
};

TEST_F(GuideFactsJourneyTests, ReadsFactsWithoutConnection)
{
    openGuideOffline("About the city");
    scrollDownTo("Practical tips").tap();
    driver.settle();
    convertCurrency();
    screenshot("guide facts, converter");
    driver.swipeBack();
    driver.settle();
    scrollDownTo("Getting around").tap();
    driver.settle();
    EXPECT_TRUE(driver.sees(heading(stored()->hotelCity)));
    screenshot("guide facts, transport");

    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), GuidePracticalsRoute{city}));
    driver.settle();
    EXPECT_TRUE(driver.sees(stored()->hotel->name));
    screenshot("guide facts, reservation");
}

TEST_F(GuideFactsJourneyTests, ShowsFactsAsTabs)
{
    // Lives until the end of the test, so the layout with tabs holds both before and after the
    // restart.
    const ExperimentVariant tabs("guide_tabbed_navigation_iphone", 1);
    openGuideOffline("Overview");
    driver.tap("Practical tips");
    driver.settle();
    convertCurrency();
    screenshot("guide facts, tab");
    // The position is taken before the drag, which pulls the row of tabs 170 to the left, for
    // example from x 200 to 30, to bring Transport within reach.
    const QPointF tab = driver.find("Practical tips").frame().center();
    driver.drag(tab, tab - QPointF(170, 0));
    driver.settle();
    driver.tap("Transport");
    driver.settle();
    screenshot("guide facts, transport tab");
}
