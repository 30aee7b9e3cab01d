/*
 * Drives the search form through taps and checks when it downloads results, when it opens them and
 * what it tells the user meanwhile. A change to the form starts a download after a short delay,
 * and the button then turns from "Search" to "Show". A tap before that leaves the search pending
 * behind a loading sheet until results, an error or a cancellation ends it. The fixture replaces
 * the results route with a counter, so the tests see that results would open while the form stays
 * on screen. Stay, results and location manager are shared objects, which the fixture and the
 * tests set up before they search.
 */
#include "Core/DataModel/Locations/HotelLocation.h"
#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Locating/RZCurrentLocationProvider.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Positioning/DevicePosition.h"
#include "Platform/Storage/UserDefaults.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"
#include "iPhoneUI/ViewControllers/Search/YellowSearchOptionsViewController.h"

namespace {

// Seconds to let pass after the last change, enough for a download that is due to have started.
constexpr double untilDownload = 1.01;

// The form on a screen of its own, with a search for two people in Salzburg.
class SearchFormTests : public ResultsUnderTest
{
protected:
    SearchFormTests()
    {
        // With the picker off, choosing a destination returns to the form;
        // FirstDestinationOpensDatePicker turns it on again.
        UserDefaults::standard()->set("shouldShowDatePickerImmediately", false);
        UserDefaults::standard()->set("dateAppWentToBackground", Calendar::now());
        stay().setIsDefaultDestination(false);
        // Results left in the shared store could make the form offer "Show" from the start.
        results().clear();
        open();
    }

    // Builds a new form and makes it the current one. A test that changes something the form reads
    // while it is built, such as an experiment, has to call this again, because the constructor
    // has already opened one.
    void open()
    {
        form = std::make_shared<YellowSearchOptionsViewController>();
        const auto screen = std::make_shared<UIViewController>();
        screen->addChildViewController(form);
        screen->view()->addSubview(form->view());
        // Constraints made from the autoresizing mask would compete with the ones below, which fix
        // the top and both sides and leave the height to the form.
        form->view()->setTranslatesAutoresizingMaskIntoConstraints(false);
        activate({
            form->view()->top() == screen->view()->top() + 70,
            form->view()->leading() == screen->view()->leading() + 16,
            form->view()->trailing() == screen->view()->trailing() - 16,
        });
        driver.open(screen);
        driver.settle();
    }
    // Sets the place directly in the stay, without the destination picker; both values have to
    // change together to describe one search.
    void choose(const std::shared_ptr<const Location> &place)
    {
        stay().setDestination(place);
        stay().setSearchLocation(place);
    }
    void choose(const char *typed, const char *city)
    {
        driver.tap(button("Destination or property name"));
        driver.find(field("Where are you going?")).type(typed);
        // Suggestions arrive after the typing, so the city can be tapped once the progress
        // indicator has gone.
        driver.waitUntil([this] { return !driver.sees("In progress"); });
        driver.settle();
        driver.tap(city);
    }
    void chooseCurrentLocation() { choose(RZCurrentLocationProvider::sharedProvider()->currentLocation()); }
    // Sets the device's location.
    void standAt(const CLLocationCoordinate2D &place, double accuracy)
    {
        using enum CLAuthorizationStatus;
        DevicePosition::change([&](DevicePosition &device) {
            device = {.coordinate = place, .accuracy = accuracy, .authorization = AuthorizedWhenInUse};
        });
        // The restart makes the manager take up the new position. Waiting for that exact
        // coordinate keeps a search that follows from using the previous one.
        auto &manager = *ResvanaLocationManager::sharedLocationManager();
        manager.stop();
        manager.start();
        driver.waitUntil([&] { return manager.hasLocation() && manager.currentLocation()->coordinate == place; });
    }
    // Waits for the first opening. The counter isn't reset, so after that this returns at once,
    // and tests that expect a second opening wait for a count of 2 instead.
    void waitUntilShown()
    {
        driver.waitUntil([this] { return timesShown > 0; });
    }

    // A point in the open sea, where a search finds no properties.
    const std::shared_ptr<const Location> atlantic =
        std::make_shared<City>(-1, "Atlantic", CountryCode(), CLLocationCoordinate2D{20, -40});
    std::shared_ptr<YellowSearchOptionsViewController> form;
    int timesShown = 0;
    // Held as a member so that the route lasts as long as the test. It is declared after the
    // counter it changes, and so is destroyed before it.
    const Subscription resultsRoute = provideRoute<HotelResultsRoute>([this](UIViewController &, const auto &) {
        ++timesShown;
        return true;
    });
};

} // namespace

TEST_F(SearchFormTests, PrefetchesResults)
{
    int downloads = 0;
    const Subscription starts = NotificationCenter::observe(RZHotelResultsDidStartLoadingNotification,
                                                            [&](const Notification &) { ++downloads; });
    choose("graz", "Graz, City");
    EXPECT_EQ(driver.find(button("Destination or property name")).value(), "Graz, Austria");
    form->actionPlusNights();
    // Half a second is shorter than the delay, so no download has started when the nights change
    // again, and both changes end in a single one.
    driver.wait(0.5);
    form->actionPlusNights();
    EXPECT_EQ(downloads, 0);
    EXPECT_TRUE(driver.sees(button("Search")));
    driver.wait(untilDownload);
    driver.waitFor(button("Show"));
    EXPECT_EQ(downloads, 1);
    EXPECT_EQ(timesShown, 0);

    driver.tap(button("Show"));
    EXPECT_EQ(timesShown, 1);
    // The results were already there, so the tap needed no loading sheet.
    EXPECT_TRUE(application->sheet.isNull());
    EXPECT_EQ(RecentSearchesCloud::instance()->searches().front()->destination()->string(), "Graz");

    driver.waitUntil([] { return !results().isLoading(); });
    // Choosing the same city and leaving the date picker with Escape don't alter the search. The
    // loaded results are shown again, and the count of downloads stays at 1.
    choose("graz", "Graz, City");
    driver.wait(untilDownload);
    driver.tap(button("Check-in"));
    driver.press(Qt::Key_Escape);
    driver.settle();
    driver.tap(button("Show"));
    driver.wait(untilDownload);
    EXPECT_EQ(timesShown, 2);
    EXPECT_EQ(downloads, 1) << "the same search";
}

TEST_F(SearchFormTests, TracksThatSearchOpenedResults)
{
    // Reads the tracking data afresh at each call, since the stage is added between the two
    // checks.
    const auto stages = [] {
        ABTestingSDK &experiments = RZFlatExperimentsController::sharedController().etlib();
        return experiments.experimentTrackingPayloadDictionary()["track_stages"].toMap();
    };
    driver.tap(button("Search"));
    // The tap alone doesn't count as the stage; it is tracked once the results open.
    EXPECT_FALSE(stages().contains("etlib_staged_experiment"));
    waitUntilShown();
    EXPECT_EQ(stages()["etlib_staged_experiment"].toMap().keys(), QStringList{"1"});
}

TEST_F(SearchFormTests, ShowsLoadingSheetWhileSearching)
{
    driver.tap(button("Search"));
    EXPECT_EQ(application->sheet, "Searching…");
    waitUntilShown();
    EXPECT_TRUE(application->sheet.isNull());

    // Another night makes the loaded results outdated, so the next tap has to wait for a download
    // again.
    form->actionPlusNights();
    driver.tap(button("Search"));
    // Closing the sheet gives up the pending tap but not the download: the button still becomes
    // "Show", while the results stay unopened.
    application->closed();
    driver.waitFor(button("Show"));
    EXPECT_EQ(timesShown, 1) << "the search is no longer pending";
}

TEST_F(SearchFormTests, SearchKeepsCurrencyThatIsStillLoading)
{
    const auto server = std::make_shared<CurrencyServerDouble>();
    const CurrencyCode euro("EUR"), dollar("USD");
    CurrencyManager &currencies = *CurrencyManager::instance();
    currencies.setServer(server);
    currencies.loadCurrency(euro, true);
    server->respondWithRates({euro, {{dollar, 1.1}}}, {});
    // This request stays unanswered while the search runs.
    currencies.loadCurrency(dollar, false);
    choose(place("prague"));
    driver.tap(button("Search"));
    waitUntilShown();
    // Answers whichever currency was requested last. Had the search asked for euros again, the
    // reply would be for euros and the dollar would be lost.
    server->respondWithRates({server->requestedCurrency, {{euro, 0.9}}}, {});
    EXPECT_EQ(currencies.displayCurrency(), dollar);
}

TEST_F(SearchFormTests, PendingSearchReloadsWithMemberPrices)
{
    driver.tap(button("Search"));
    // The user becomes a member while the search is pending. The sheet has to stay up through the
    // reload, and the results still open without another tap.
    NotificationCenter::post(UserProfileChangedNotification, nullptr,
                             {{UserWasLumaroInfoKey, false}, {UserIsLumaroInfoKey, true}});
    EXPECT_EQ(application->sheet, "Searching…");
    waitUntilShown();
    EXPECT_TRUE(application->sheet.isNull());
}

TEST_F(SearchFormTests, OpeningDestinationPickerCancelsPendingSearch)
{
    driver.tap(button("Search"));
    // Opens the picker with the text already entered, which drops the pending tap. Results for
    // Graz are then loaded in advance but not opened.
    form->searchDestination("graz");
    driver.settle();
    EXPECT_TRUE(application->sheet.isNull());
    driver.waitFor("Graz, City").tap();
    driver.waitFor(button("Show"));
    EXPECT_EQ(timesShown, 0);
}

TEST_F(SearchFormTests, SearchesAgainAfterAnotherScreenFoundNothing)
{
    driver.tap(button("Search"));
    waitUntilShown();
    // A copy, so that the stay keeps its own destination while another search fills the shared
    // results with an empty list.
    const auto nowhere = std::make_shared<RZSearchOptions>(*stay().searchOptions());
    nowhere->setDestination(atlantic);
    results().clear();
    results().search(nowhere, "test");
    driver.waitUntil([] { return results().totalHotelsCount() == 0; });
    // The form still offers "Show", but the list now belongs to the other search. The tap has to
    // search again rather than open an empty list.
    driver.tap(button("Show"));
    driver.waitUntil([this] { return timesShown == 2; });
    EXPECT_GT(results().totalHotelsCount(), 0);
}

TEST_F(SearchFormTests, ShowsErrorOnlyForUserInitiatedSearch)
{
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    form->actionPlusNights();
    // Loading starts only after the delay. Without this first wait, the second would pass before
    // the request had even begun.
    driver.waitUntil([] { return results().isLoading(); });
    driver.waitUntil([] { return !results().isLoading(); });
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Search"))) << "no alert covers it";
    driver.tap(button("Search"));
    driver.waitFor(button("OK")).tap();
    EXPECT_TRUE(application->sheet.isNull());
    // The fault applies to repeated calls until it is cleared, so the next tap is the first that
    // can succeed.
    servers().faults().clear();
    driver.tap(button("Search"));
    waitUntilShown();
}

TEST_F(SearchFormTests, ShowsAlertWhenNothingIsFound)
{
    choose(atlantic);
    // The download in advance finds nothing and stays silent; the alert is kept for the tap on
    // "Search".
    form->actionPlusNights();
    driver.waitUntil([] { return results().totalHotelsCount() == 0; });
    EXPECT_TRUE(driver.sees(button("Search")));
    driver.tap(button("Search"));
    driver.waitFor("No properties found");
    EXPECT_TRUE(driver.sees("Nothing is free around Atlantic"));
    driver.tap(button("OK"));
}

TEST_F(SearchFormTests, SearchesAroundSoldOutProperty)
{
    const auto city = place("salzburg");
    // The property lies at the city's own coordinates and has no vacancy, so the form can offer
    // the city instead.
    choose(std::make_shared<HotelLocation>(1, "Hotel Full", city, city->coordinate(), city->countryCode()));
    driver.tap(button("Search"));
    EXPECT_EQ(application->sheet, "Checking availability at Hotel Full…");
    driver.waitFor("Not available");
    // Escape declines the offer and keeps the property as the destination. "Yes", further down,
    // replaces it with Salzburg and searches there.
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_EQ(stay().destination()->string(), "Hotel Full");
    driver.tap(button("Search"));
    driver.waitFor("Not available");
    driver.tap(button("Yes"));
    waitUntilShown();
    EXPECT_EQ(stay().destination()->string(), "Salzburg");
    EXPECT_GT(results().totalHotelsCount(), 0);
}

TEST_F(SearchFormTests, SearchesAroundCurrentLocation)
{
    const auto vienna = place("vienna")->coordinate();
    standAt(vienna, 50);
    chooseCurrentLocation();
    driver.tap(button("Search"));
    EXPECT_EQ(application->sheet, "Searching around you…");
    waitUntilShown();
    EXPECT_EQ(results().searchOptions()->destination()->coordinate(), vienna);

    driver.waitUntil([] { return !results().isLoading(); });
    const auto graz = place("graz")->coordinate();
    // Moving to Graz leaves the button at "Show", though the loaded results are for Vienna. The
    // tap compares positions and searches again.
    standAt(graz, 50);
    driver.tap(button("Show"));
    driver.waitUntil([this] { return timesShown == 2; });
    EXPECT_EQ(results().searchOptions()->destination()->coordinate(), graz) << "the user has moved";
}

TEST_F(SearchFormTests, NewPositionStartsNoSearchByItself)
{
    const auto vienna = place("vienna")->coordinate();
    standAt(vienna, 50);
    chooseCurrentLocation();
    driver.tap(button("Search"));
    waitUntilShown();
    driver.waitUntil([] { return !results().isLoading(); });
    const auto searched = results().searchOptions();
    // The stay now differs from the search that was shown, so a form that reacted to the new
    // position would have something to download.
    stay().setNumberOfNights(3); // as on a property's page
    // A hundredth of a degree of latitude is about 1.1 km, clearly a new position.
    standAt({vienna.latitude + 0.01, vienna.longitude}, 50);
    driver.wait(untilDownload);
    EXPECT_FALSE(results().isLoading());
    // The results still hold the options of the earlier search, so no other one has replaced them.
    EXPECT_EQ(results().searchOptions(), searched);
}

TEST_F(SearchFormTests, WaitsForPositionUntilTimeout)
{
    // Takes the position away before the restart, so the manager has none to offer.
    DevicePosition::change([](DevicePosition &device) { device.coordinate = {}; });
    ResvanaLocationManager &manager = *ResvanaLocationManager::sharedLocationManager();
    manager.stop();
    manager.start();
    chooseCurrentLocation();
    driver.tap(button("Search"));
    EXPECT_EQ(application->sheet, "Searching around you…");
    // Longer than the form waits for a position. The sheet has closed by then, and an alert takes
    // its place.
    driver.wait(11);
    EXPECT_TRUE(application->sheet.isNull());
    driver.tap(button("OK"));

    driver.tap(button("Search"));
    EXPECT_EQ(application->sheet, "Searching around you…");
    // The position arrives during the second wait, and the search goes on without another tap.
    DevicePosition::change([](DevicePosition &device) { device.coordinate = DevicePosition().coordinate; });
    waitUntilShown();
}

TEST_F(SearchFormTests, AsksToConfirmInaccuratePosition)
{
    const auto berlin = place("berlin")->coordinate();
    // An accuracy of 7000 metres makes the form ask first, whereas the 50 metres of the other
    // tests don't.
    standAt(berlin, 7000);
    chooseCurrentLocation();
    driver.tap(button("Search"));
    EXPECT_TRUE(driver.sees("Your position isn't exact"));
    // Escape refuses the rough position and ends the search; "Yes" accepts it and searches around
    // it.
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_FALSE(driver.sees("Your position isn't exact"));
    EXPECT_TRUE(application->sheet.isNull());
    driver.tap(button("Search"));
    driver.tap(button("Yes"));
    waitUntilShown();
    EXPECT_EQ(results().searchOptions()->destination()->coordinate(), berlin);
}

TEST_F(SearchFormTests, PromptsWhenLocationIsDenied)
{
    chooseCurrentLocation();
    // Permission is withdrawn after the place was chosen, so it is the tap on "Search" that has to
    // notice.
    DevicePosition::change([](DevicePosition &device) { device.authorization = CLAuthorizationStatus::Denied; });
    driver.tap(button("Search"));
    driver.saveScreenshot("Search form, no position");
    driver.tap(button("Not now"));
    EXPECT_TRUE(driver.sees(button("Search")));
}

TEST_F(SearchFormTests, AsksForDestinationFirst)
{
    stay().setDestination(nullptr);
    driver.tap(button("Search"));
    EXPECT_TRUE(driver.sees("Where are you going?"));
    driver.saveScreenshot("Search form, where to");
    // This point lies above the form, whose top is at 70, and the tap there still leads to the
    // destination field.
    driver.tap(QPointF(180, 30));
    driver.waitFor(field("Where are you going?"));
}

TEST_F(SearchFormTests, FirstDestinationOpensDatePicker)
{
    UserDefaults::standard()->set("shouldShowDatePickerImmediately", true);
    choose("lisb", "Lisbon, City");
    driver.tap("Tomorrow, 1 night");
    driver.tap("Select these dates");
    EXPECT_EQ(stay().checkin(), Calendar::today().addDays(1));
    EXPECT_EQ(stay().numberOfNights(), 1);
    // The picker would cover the button, so seeing "Search" shows that a second destination
    // doesn't open it.
    choose("par", "Paris, City");
    EXPECT_TRUE(driver.sees(button("Search"))) << "once is enough";
}

TEST_F(SearchFormTests, PurposeCanBeDeselected)
{
    driver.tap("Business");
    EXPECT_TRUE(driver.find("Business").isSelected());
    EXPECT_EQ(stay().searchOptions()->travelPurpose(), TravelPurpose::Business);
    // The first tap moves the choice from business to leisure; the second, on the chosen purpose,
    // clears it.
    driver.tap("Leisure");
    EXPECT_FALSE(driver.find("Business").isSelected());
    driver.tap("Leisure");
    EXPECT_EQ(stay().searchOptions()->travelPurpose(), TravelPurpose::NotGiven);
}

TEST_F(SearchFormTests, ExplainsThePurposes)
{
    // The variant has to be set before open(), because the form from the constructor was built
    // without it.
    const ExperimentVariant explanation("bb_travel_purpose_explanation_iphone", 1);
    open();
    driver.tap(button("Business or leisure?"));
    driver.saveScreenshot("Travel purposes");
    driver.tap("A leisure trip");
    EXPECT_TRUE(driver.find("Leisure").isSelected());
}

TEST_F(SearchFormTests, HidingTitleDoesNotMoveOtherViews)
{
    const QRectF place = driver.find(button("Search")).frame();
    form->setHideSearchLabel(true);
    driver.settle();
    EXPECT_FALSE(driver.sees(heading("Find a place to stay")));
    // The frames must be equal, so the hidden title keeps its space.
    EXPECT_EQ(driver.find(button("Search")).frame(), place);
}

TEST_F(SearchFormTests, FitsInEveryLanguageAndSize)
{
    for (const char *language : {"en", "de", "ar"}) {
        speak(language);
        driver.settle();
        driver.saveScreenshot(QString("Search form, ") + language);
    }
    speak("de");
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    driver.settle();
    driver.saveScreenshot("Search form, large type");
    // Even German texts in the largest type must leave the button's lower edge at 667 or above.
    EXPECT_LE(driver.find(button("Suchen")).frame().bottom(), 667);
}
