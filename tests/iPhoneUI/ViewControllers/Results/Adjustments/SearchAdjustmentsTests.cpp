/*
 * Drives search adjustments (a wider radius, the nearest city, any number of guests, a refresh,
 * cleared filters) through the shared stay and results, and checks what survives each of them. The
 * fixture puts the adjustments on screen and records the starting destination and hotels for later
 * comparison. An adjustment that searches returns while results are still loading, so a test first
 * reads the sheet text and the new search options, then waits for the end and looks at the hotels.
 * Injected server faults and application->closed() play the failing server and the user who closes
 * the sheet.
 */
#include "iPhoneUI/ViewControllers/Results/Adjustments/SearchAdjustments.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"

namespace {

class SearchAdjustmentsTests : public ResultsUnderTest
{
protected:
    SearchAdjustmentsTests() { adjustments->setOnScreen(true); }

    // Lets the driver settle after loading has ended, so that checks behind this call see the
    // final sheet and hotels and not a state in between.
    void waitForEnd()
    {
        driver.waitUntil([] { return !results().isLoading(); });
        driver.settle();
    }

    const std::shared_ptr<SearchAdjustments> adjustments = std::make_shared<SearchAdjustments>();
    const std::shared_ptr<const Location> salzburg = stay().destination();
    // Held by value from before the first adjustment, so searches made by a test cannot alter the
    // list it is compared with.
    const Hotels before = results().allRelevant();
};

} // namespace

TEST_F(SearchAdjustmentsTests, ExtensionsAddUpAndFindMore)
{
    // Read before the first extension because extensions accumulate on it: 5 and then 10 must give
    // radius + 15, and the second sheet must say 15 km, not 10.
    const double radius = results().hotelsRadius();
    adjustments->actionExtendRadius(5);
    EXPECT_EQ(application->sheet, "Searching within 5 km of Salzburg…");
    EXPECT_EQ(results().allRelevant(), before);
    waitForEnd();
    EXPECT_EQ(application->sheet, QString());
    EXPECT_GE(results().allRelevant().size(), before.size());

    adjustments->actionExtendRadius(10);
    EXPECT_EQ(application->sheet, "Searching within 15 km of Salzburg…");
    EXPECT_DOUBLE_EQ(stay().searchOptions()->radius(), radius + 15);
    EXPECT_EQ(stay().destination()->ID(), salzburg->ID());
}

TEST_F(SearchAdjustmentsTests, OnlyTheExtensionIsInMiles)
{
    const double radius = results().hotelsRadius();
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Miles);
    adjustments->actionExtendRadius(1);
    // The sheet text was composed during the call, so it still says "1 mile" after the shared
    // setting has gone back to kilometres. The search radius itself stays metric: 1 mile adds
    // 1.609.
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Kilometres);
    EXPECT_EQ(application->sheet, "Searching within 1 mile of Salzburg…");
    EXPECT_NEAR(stay().searchOptions()->radius(), radius + 1.609, 0.001);
}

TEST_F(SearchAdjustmentsTests, FailureOrCancelRestoresPreviousSearch)
{
    // Compares the locations as pointers, so the very same Salzburg object has to be back, not
    // just an equal one. Radius and extension must both return to 0.
    const auto expectNothingChanged = [&](const char *what) {
        EXPECT_EQ(stay().destination(), salzburg) << what;
        EXPECT_EQ(stay().searchLocation(), salzburg) << what;
        EXPECT_EQ(stay().adultsCount(), 2) << what;
        EXPECT_EQ(stay().searchOptions()->radius(), 0) << what;
        EXPECT_EQ(adjustments->radiusExtend(), 0) << what;
        EXPECT_EQ(results().allRelevant(), before) << what;
        EXPECT_EQ(application->sheet, QString()) << what;
    };
    const struct
    {
        const char *name;
        std::function<void()> adjust;
    } cases[] = {
        {"wider", [&] { adjustments->actionExtendRadius(10); }},
        {"nearest city", [&] { adjustments->actionNearestCity(); }},
        {"any guests", [&] { adjustments->actionResetOccupancy(); }},
        {"refresh", [&] { adjustments->refreshResults(); }},
    };
    // Each adjustment runs twice from the same starting state: once closed by the user while
    // loading, once failing with status 500. The second run is only meaningful because the first
    // has restored everything.
    for (const auto &[name, adjust] : cases) {
        adjust();
        EXPECT_TRUE(results().isLoading()) << name;
        application->closed();
        EXPECT_FALSE(results().isLoading()) << name;
        expectNothingChanged(name);

        injectFault({{"fault", "status"}, {"amount", 500}});
        adjust();
        driver.waitFor(button("OK"));
        // Checked while the alert is still open: the earlier search has to be back by the time the
        // error shows, not only after OK is tapped.
        expectNothingChanged(name);
        driver.tap(button("OK"));
        servers().faults().clear();
    }
}

TEST_F(SearchAdjustmentsTests, KeepsPartialResultsOnFailure)
{
    const auto vienna = place("vienna");
    stay().setDestination(vienna);
    // The delay keeps the search loading after its first hotels have arrived, which gives the test
    // a moment to break the rest of it.
    injectFault({{"fault", "delay"}, {"amount", 300}});
    adjustments->refreshResults();
    driver.waitUntil([&] { return results().allRelevant() != before; });
    EXPECT_EQ(application->sheet, QString());
    EXPECT_TRUE(results().isLoading());
    const Hotels arrived = results().allRelevant();

    // Failing at this point must not roll back: the hotels that have arrived and the new
    // destination stay, unlike after a failure before any results.
    injectFault({{"fault", "status"}, {"amount", 500}});
    driver.waitFor(button("OK"));
    driver.tap(button("OK"));
    EXPECT_EQ(results().allRelevant(), arrived);
    EXPECT_EQ(stay().destination(), vienna);
}

TEST_F(SearchAdjustmentsTests, KeepsFiltersThatStillFit)
{
    HotelFilters &filters = results().filters();
    for (const int variant : {0, 1}) {
        const ExperimentVariant keepsFilters("keep_filters_when_adjusting_search_iphone", variant);
        // Set anew for both variants, since the previous pass ends with the distance filter
        // switched off. The expectations are the same for variants 0 and 1.
        filters.price.setRange({.maximum = 5000}, results().hotelCurrency());
        filters.distance.setRange({.maximum = 3});
        adjustments->actionResetOccupancy();
        waitForEnd();
        EXPECT_TRUE(filters.price.isFiltering()) << variant;
        EXPECT_TRUE(filters.distance.isFiltering()) << variant;
        // Widening the search drops the distance limit but keeps the price limit, whereas the
        // change of guests above keeps both.
        adjustments->actionExtendRadius(5);
        waitForEnd();
        EXPECT_TRUE(filters.price.isFiltering()) << variant;
        EXPECT_FALSE(filters.distance.isFiltering()) << variant;
    }
}

TEST_F(SearchAdjustmentsTests, RemovesNameWithOtherFiltersAndHiddenPropertiesLast)
{
    HotelFilters &filters = results().filters();
    results().hideHotel(*before.front());
    const Hotels notHidden(before.begin() + 1, before.end());
    // One reset clears the name filter together with a distance filter, if there is one, yet
    // leaves the hidden hotel out. Only a further reset, with no filters left, brings that hotel
    // back.
    for (const bool hasDistance : {true, false}) {
        filters.name.setNamePattern(before.back()->name);
        if (hasDistance)
            filters.distance.setRange({.maximum = 0.001});
        adjustments->actionResetFilters();
        EXPECT_EQ(results().allRelevant(), notHidden) << hasDistance;
    }
    adjustments->actionResetFilters();
    EXPECT_EQ(results().allRelevant(), before);
}

TEST_F(SearchAdjustmentsTests, ClosedSheetKeepsFiltersAndOrderOnlyOfRefresh)
{
    injectFault({{"fault", "delay"}, {"amount", 300}});
    const struct
    {
        std::function<void()> adjust;
        bool keepsFilters;
    } cases[] = {{[&] { adjustments->refreshResults(); }, true}, {[&] { adjustments->actionResetOccupancy(); }, false}};
    for (const auto &[adjust, keepsFilters] : cases) {
        results().filters().price.setRange({.maximum = 5000}, results().hotelCurrency());
        results().setSortType(HotelSortType::PriceLowToHigh);
        const Hotels earlier = results().unfiltered();
        adjust();
        driver.waitUntil([&] { return results().unfiltered() != earlier; });
        // Closing makes sense only while the sheet is up, so the test stops here if the sheet has
        // already gone when new hotels arrive.
        ASSERT_FALSE(application->sheet.isNull()) << "waits for the last batch";
        application->closed();
        EXPECT_EQ(results().filters().price.isFiltering(), keepsFilters);
        EXPECT_EQ(results().sortType() == HotelSortType::PriceLowToHigh, keepsFilters);
        // The next case must not start on top of a search that is still running.
        waitForEnd();
    }
}

TEST_F(SearchAdjustmentsTests, MovesToTheNearestCity)
{
    adjustments->actionExtendRadius(5);
    waitForEnd();
    // The nearest location can become known later than the end of the search, so it needs a wait
    // of its own before the move.
    driver.waitUntil([] { return results().nearestLocation() != nullptr; });
    const auto nearest = results().nearestLocation();
    adjustments->actionNearestCity();
    EXPECT_EQ(application->sheet, "Searching…");
    // The 5 km extension belonged to Salzburg and is not carried over to the new city.
    EXPECT_EQ(stay().searchOptions()->radius(), 0);
    waitForEnd();
    EXPECT_EQ(stay().destination(), nearest);
    for (const auto &hotel : results().primaryRelevant())
        EXPECT_EQ(hotel->city_id, nearest->ID());
}

TEST_F(SearchAdjustmentsTests, OffersWiderSearchWhenNothingNewIsFound)
{
    // A name that matches nothing keeps the wider search from showing anything new, which is what
    // triggers the question. The offer adds 10 to the current extension: 1 + 10 = 11.
    results().filters().name.setNamePattern("no such place");
    adjustments->actionExtendRadius(1);
    driver.waitFor(button("Yes"));
    EXPECT_TRUE(driver.sees("Shall we search within 11 km of Salzburg?"));
    driver.tap(button("Yes"));
    EXPECT_EQ(adjustments->radiusExtend(), 11);
    driver.waitFor(button("No"));
    // Escape counts as declining: the question goes away, while the accepted extension of 11 and
    // the name filter remain.
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_FALSE(driver.sees(button("No")));
    EXPECT_EQ(adjustments->radiusExtend(), 11);
    EXPECT_TRUE(results().isFiltered());
}

TEST_F(SearchAdjustmentsTests, BackgroundRefreshShowsLoadingSheetWhenResultsAppear)
{
    // A refresh started off screen shows no sheet. The sheet appears as soon as the results come
    // on screen with the refresh still running.
    adjustments->setOnScreen(false);
    adjustments->refreshResults();
    EXPECT_EQ(application->sheet, QString());
    adjustments->setOnScreen(true);
    EXPECT_EQ(application->sheet, "Updating prices…");
    waitForEnd();
    EXPECT_EQ(application->sheet, QString());
    EXPECT_EQ(results().allRelevant().size(), before.size());
}

TEST_F(SearchAdjustmentsTests, RefreshKeepsRadiusOnlyForSamePlace)
{
    adjustments->actionExtendRadius(5);
    waitForEnd();
    const double radius = stay().searchOptions()->radius();
    adjustments->refreshResultsAfterSignIn();
    waitForEnd();
    EXPECT_EQ(results().searchOptions()->radius(), radius);

    // With a new destination the refresh must not reuse the radius widened for Salzburg, so both
    // the radius and the extension fall back to 0.
    stay().setDestination(place("vienna")); // on another screen
    adjustments->refreshResultsAfterSignIn();
    waitForEnd();
    EXPECT_EQ(results().place()->string(), "Vienna");
    EXPECT_EQ(results().searchOptions()->radius(), 0);
    EXPECT_EQ(adjustments->radiusExtend(), 0);
}

TEST_F(SearchAdjustmentsTests, IgnoresUnrelatedSearch)
{
    adjustments->actionExtendRadius(10);
    const auto vienna = place("vienna");
    stay().setDestination(vienna);
    // A search started directly on the results takes over from the pending extension, whose sheet
    // disappears. Closing afterwards must neither bring Salzburg back nor stop this search.
    const auto call = results().search(stay().searchOptions(), "link");
    EXPECT_EQ(application->sheet, QString());
    application->closed();
    EXPECT_EQ(stay().destination(), vienna);
    EXPECT_TRUE(results().isLoading());
    call->cancel();
}
