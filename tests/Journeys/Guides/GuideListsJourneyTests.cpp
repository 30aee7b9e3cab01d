/*
 * Opens the guide of a new stay from the menu, first online and then after a new launch without a
 * connection, and looks into its lists of places. The guide and the city's name come from the
 * stored reservation, so openConfirmation has to run before openGuide, guide or cityName.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Guides/Catalogue/RZTravelGuidesCityService.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Journeys/Reserving/ConfirmationJourney.h"

class GuideListsJourneyTests : public ConfirmationJourney
{
protected:
    // From the menu.
    void openGuide()
    {
        driver.tap("Your travel guides");
        driver.settle();
        driver.tap(cityName());
        driver.waitFor("About the city");
        driver.settle();
    }
    CityGuide guide() const
    {
        return CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(stored()->hotel->city_id).value();
    }
    QString cityName() const { return guide().city.cityName; }

    void visit(const QString &list, const auto &places)
    {
        // Lists further down the page appear after one long drag. It is skipped when the list's
        // name is already visible.
        if (!driver.sees(list))
            driver.drag({180, 600}, {180, 100});
        driver.settle();
        driver.tap(list);
        driver.settle();
        // One visible place is enough, because rows outside the screen don't exist and the order
        // of the list isn't checked.
        EXPECT_TRUE(std::ranges::any_of(places, [&](const auto &place) { return driver.sees(place->locationName); }))
            << qPrintable(list);
        screenshot("guide list, " + list);
        driver.swipeBack();
        driver.settle();
    }
};

TEST_F(GuideListsJourneyTests, VisitsListsOfDownloadedGuideWithoutConnection)
{
    launch();
    driver.waitUntil([] { return !RZTravelGuidesCityService::sharedInstance().availableGuides().empty(); });
    openConfirmation();
    RZUI::shared().openHomePage();
    driver.settle();
    driver.tap(button("Menu"));
    screenshot("menu with new guide");
    // The menu counts the one new guide. This has to be read before openGuide visits it.
    EXPECT_EQ(driver.find("Your travel guides").value(), "1");
    openGuide();

    // Quits and launches in two steps instead of calling restart, so that the fault is in place
    // before anything is loaded again.
    quit();
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    launch();
    driver.tap(button("Menu"));
    openGuide();
    const auto content = guide().content;
    visit("Sights", content->landmarks);
    visit("City secrets", content->citySecrets);
    visit("Restaurants", content->restaurants);
    visit("Districts", content->districts);
}
