/*
 * Drives the map of a country's cities with simulated touches against a test server, and checks
 * which cities get annotations, when they are requested and what a choice hands back. Screen owns
 * the presenter and is also the delegate it reports to, so a choice made on the map ends up in a
 * field the tests read. The fixture opens that screen, and its open() asks the presenter for a
 * country, even while another map is up or on its way out. Faults on mobile.getBiggestCities fail,
 * delay or count requests, so the order of injecting, opening and waiting decides which request
 * they hit.
 */
#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/Databases/CountriesDB.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/Positioning/DevicePosition.h"
#include "Support/Driver.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/CitiesOnMap/CitiesOnMapViewController.h"
#include "iPhoneUI/ViewControllers/CitiesOnMap/RZCitiesOnMapViewControllerPresenter.h"

namespace {

class Screen : public UIViewController, public CitiesOnMapViewControllerDelegate
{
public:
    void citiesOnMapViewControllerDidSelectCity(CitiesOnMapViewController &,
                                                const std::shared_ptr<const City> &city) override
    {
        chosen = city;
    }
    void citiesOnMapViewControllerDidSelectLocation(CitiesOnMapViewController &,
                                                    const std::shared_ptr<const RZCitiesInLocation> &location) override
    {
        chosen = location;
    }
    void didCancelCitiesOnMapViewController(CitiesOnMapViewController &) override
    {
        presenter.hideMapViewOfCitiesInCountry(true);
    }

    RZCitiesOnMapViewControllerPresenter presenter{*this};
    // Holds the latest choice of either kind, one city or a group of cities, so tests that need
    // the group cast it down. It is null until something is chosen.
    std::shared_ptr<const Location> chosen;
};

class CitiesOnMapTests : public ServersUnderTest, public ScreensUnderTest
{
protected:
    CitiesOnMapTests()
    {
        // The history is a shared instance that outlives a test, and one test reads its front
        // entry, so each starts with no recents.
        RZLocationHistory::instance()->clearRecents();
        driver.open(screen);
    }

    void open(const char *country)
    {
        screen->presenter.showMapViewOfCitiesInCountry(CountriesDB::instance().countryForCode(CountryCode(country)));
        driver.settle();
    }
    // Looked up anew on each call, so the result belongs to the map now on screen. A superview of
    // another class makes the cast throw std::bad_cast.
    MKMapView &map() { return dynamic_cast<MKMapView &>(*driver.find("Map").view().superview()); }
    void waitForLoad()
    {
        driver.waitUntil([this] { return !driver.sees("In progress") && !map().isDrawing(); });
    }

    const std::shared_ptr<Screen> screen = std::make_shared<Screen>();
};

} // namespace

TEST_F(CitiesOnMapTests, ACityIsChosenOnTheMap)
{
    open("fr");
    driver.waitFor(button("Paris"));
    EXPECT_TRUE(driver.sees("France"));
    EXPECT_FALSE(driver.sees("View all cities"));
    EXPECT_EQ(map().annotations().size(), 20);
    for (const auto &annotation : map().annotations()) {
        const QPointF point = map().pointForCoordinate(annotation->coordinate());
        // The pins must keep clear of the edges: on a map 375 points wide, x has to lie between 39
        // and 336.
        EXPECT_TRUE(inset(map().bounds(), {.top = 99, .left = 39, .bottom = 39, .right = 39}).contains(point));
    }
    driver.tap(button("Paris"));
    driver.tap("Search in Paris");
    ASSERT_TRUE(screen->chosen);
    EXPECT_EQ(screen->chosen->string(), "Paris");
    EXPECT_EQ(RZLocationHistory::instance()->recents().front().location->ID(), screen->chosen->ID());
}

TEST_F(CitiesOnMapTests, AllCitiesOfASmallCountryAreOneDestination)
{
    open("mt");
    driver.waitFor(button("Valletta"));
    driver.tap("View all cities");
    const auto cities = std::dynamic_pointer_cast<const RZCitiesInLocation>(screen->chosen);
    ASSERT_TRUE(cities);
    EXPECT_EQ(cities->cityIdsInLocation().size(), map().annotations().size());

    // Going back and visiting France must leave nothing of Malta's button behind, and a second
    // visit to Malta must give the same IDs as the first.
    driver.tap("Back");
    EXPECT_FALSE(driver.sees("View all cities"));
    open("fr");
    EXPECT_FALSE(driver.sees("View all cities"));
    open("mt");
    driver.waitFor(button("Valletta"));
    driver.tap("View all cities");
    EXPECT_EQ(std::dynamic_pointer_cast<const RZCitiesInLocation>(screen->chosen)->cityIdsInLocation(),
              cities->cityIdsInLocation());
}

TEST_F(CitiesOnMapTests, MovingTheMapLoadsItsCitiesASecondLater)
{
    open("fr");
    driver.waitFor(button("Paris"));
    waitForLoad();
    const auto before = map().annotations();
    // The fault serves as a probe. A second request within 1.1 seconds would use up its single
    // time, so finding it still listed proves that none was sent.
    injectFault({{"fault", "status"}, {"calls", "mobile.getBiggestCities"}, {"times", 1}});
    driver.wait(1.1);
    EXPECT_FALSE(servers().faults().list().isEmpty()) << "the cities are loaded once";
    servers().faults().clear();

    // The second move restarts the delay. At the check, 1.6 seconds have passed since the first
    // move but only 0.8 since the second, so nothing may have loaded; another 0.3 brings it to
    // 1.1, past the second.
    map().setRegion({{43.6, 7}, {1, 1}});
    driver.wait(0.8);
    map().setRegion({{43.7, 7.1}, {1, 1}});
    driver.wait(0.8);
    EXPECT_EQ(map().annotations(), before);
    EXPECT_FALSE(driver.sees("In progress"));
    driver.wait(0.3);
    driver.waitUntil([&] { return map().annotations() != before; });
    for (const auto &annotation : map().annotations())
        EXPECT_TRUE(inset(map().bounds(), -1, -1).contains(map().pointForCoordinate(annotation->coordinate())));
}

TEST_F(CitiesOnMapTests, OnlyTheNewestCountryIsShown)
{
    // With one time only, the delay hits the request for France, so Portugal's answer comes first
    // and the late one must not replace it.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.getBiggestCities"}, {"times", 1}});
    open("fr");
    open("pt");
    driver.waitFor(button("Lisbon"));
    driver.wait(1); // lets the server send the delayed response
    EXPECT_FALSE(waitFor([this] { return driver.sees(button("Paris")); }, 300));
}

TEST_F(CitiesOnMapTests, CanReopenDuringDismissal)
{
    open("pt");
    screen->presenter.hideMapViewOfCitiesInCountry(true);
    // Short enough to leave the animated hiding unfinished when the map is asked for again.
    driver.wait(0.2);
    open("pt");
    driver.waitFor(button("Lisbon"));
}

TEST_F(CitiesOnMapTests, FailureKeepsCitiesAndMovingRetries)
{
    // Without a number of times, the failure lasts until the faults are cleared.
    const QVariantMap failure{{"fault", "status"}, {"calls", "mobile.getBiggestCities"}};
    injectFault(failure);
    open("pt");
    waitForLoad();
    EXPECT_TRUE(map().annotations().empty());
    servers().faults().clear();
    driver.drag({100, 400}, {200, 400});
    driver.wait(1);
    driver.waitFor(button("Lisbon"));

    injectFault(failure);
    waitForLoad();
    // A drag of only 20 points each way keeps Lisbon in view, so the failed request is the one
    // thing that could remove its pin.
    driver.drag({100, 400}, {120, 420});
    driver.wait(1);
    waitForLoad();
    EXPECT_TRUE(driver.sees(button("Lisbon")));
}

TEST_F(CitiesOnMapTests, ShowsCitiesInEveryLanguageAndTextSize)
{
    const struct
    {
        const char *language, *country;
        UIContentSizeCategory size;
    } looks[] = {
        {"en", "fr", UIContentSizeCategory::Large},
        {"de", "mt", UIContentSizeCategory::Large},
        {"ar", "es", UIContentSizeCategory::Large},
        {"de", "mt", UIContentSizeCategory::AccessibilityExtraExtraExtraLarge},
    };
    for (const auto &[language, country, size] : looks) {
        speak(language);
        setPreferredContentSizeCategory(size);
        // Each look gets a new screen, made after language and text size are set. The fixture's
        // open() would use the presenter of its own screen, so it can't be used here.
        const auto other = std::make_shared<Screen>();
        driver.open(other);
        other->presenter.showMapViewOfCitiesInCountry(CountriesDB::instance().countryForCode(CountryCode(country)));
        driver.settle();
        driver.waitUntil([&] { return !map().annotations().empty(); });
        waitForLoad();
        driver.saveScreenshot(QString("Cities on the map, %1, %2").arg(language).arg(int(size)));
        map().selectAnnotation(map().annotations().front(), true);
        driver.settle();
        waitForLoad();
        driver.saveScreenshot(QString("Cities on the map, %1, %2, chosen").arg(language).arg(int(size)));
    }
}
