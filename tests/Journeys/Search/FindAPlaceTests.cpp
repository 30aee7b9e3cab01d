/*
 * Drives the application the way a user would, from the search form to the list of results, and
 * compares what the screen says with what the shared HotelResults store holds. The fixture
 * launches the application on a fixed Wednesday, and its helpers perform the legs of the journey:
 * destination first, then dates, then waiting for rows. That order matters, because each leg
 * starts on the screen the previous one left. The tests vary this path by language, signed-in
 * member, filters, location, and slow, failing or absent servers.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Journeys/Account/AccountJourney.h"
#include "UI/PhotosOnScreen.h"
#include "iPhoneUI/ViewControllers/Results/Banners/RZHotelResultsLoginBannerCell.h"
#include "servers/Servers/Variants.h"

#include <QRegularExpression>

namespace {

// One language run: the language to switch to, the letters to type and the city as the suggestions
// name it in that language. The typed letters are an unfinished beginning of the name, as "liss"
// is of "Lissabon", so a run depends on the suggestions completing it.
struct Traveller
{
    const char *language;
    const char *typed;
    const char *city;
};

// Check-in day of the searches that choose a weekend. The month and year differ from those of the
// fixed launch day, 30 December 2026, so the stay lies across a new year.
const QDate saturday(2027, 1, 2);

// A first launch of the application, on a Wednesday.
class FindAPlaceTests : public AccountJourney
{
protected:
    FindAPlaceTests()
    {
        // The clock is set before the launch, so that the application starts with this date and
        // not with the real one.
        setToday(saturday.addDays(-3));
        launch();
    }

    // Expects the search form on screen. The button is found by its translated text, so this works
    // in whatever language is set, while the city must be given as that language spells it.
    void chooseDestination(const char *typed, const char *city)
    {
        driver.tap(button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")));
        // Typing waits for the known cities, so that the suggestions can draw on them.
        driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
        driver.find(field()).type(typed);
        driver.settle();
        driver.waitUntil([&] { return driver.sees(city); });
        driver.settle();
        screenshot("destinations");
        // The first suggestion must be the city itself and not just contain it somewhere. The
        // label may continue after the name, hence the comparison of its beginning.
        EXPECT_TRUE(driver.find(QAccessible::ListItem).name().startsWith(city)) << city;
        driver.tap(city);
    }
    void chooseNextWeekend()
    {
        // The template lists the wanted parts, weekday, day, month and year, and leaves their
        // order and punctuation to the language. The same code therefore finds a day by its spoken
        // label in English, German and Arabic.
        const DateStyle spoken{"EEEEdMMMMy", DateStyle::Form::Template};
        driver.tap(spoken(saturday));
        // The second tap sets the check-out, which makes a stay of one night, 2 to 3 January.
        driver.tap(spoken(saturday.addDays(1)));
        screenshot("dates");
        driver.tap(button(translatedStringForTag("select_these_days")));
    }
    void waitForResults()
    {
        // This also waits for the form to go, because results() stays empty while the form's
        // search button is visible.
        driver.waitUntil([this] { return !results().empty(); });
        driver.settle();
    }
    void waitForPhotos()
    {
        driver.waitUntil([this] { return hasAllPhotos(*resvana->window()); });
        driver.settle();
    }
    // The results' accessibility labels.
    QStringList results()
    {
        QStringList names;
        // While the form is showing, list items on the screen are not taken for results.
        if (driver.sees(button(translatedStringForTag("search_title_search"))))
            return names;
        for (const Control &row : driver.findAll(QAccessible::ListItem)) {
            // The login banner is a list item too, but no property. If it were kept, scores()
            // would have an entry for it.
            if (!dynamic_cast<RZHotelResultsLoginBannerCell *>(&row.view()))
                names << row.name();
        }
        return names;
    }
    std::vector<double> scores()
    {
        // Captures the first number that follows a comma and a space: a label like "Casa Azul,
        // 8.7, Lisbon" gives 8.7. A label without such a number gives 0, since an empty capture
        // converts to 0.
        static const QRegularExpression score(", ([\\d.]+)");
        std::vector<double> scores;
        for (const QString &result : results())
            scores.push_back(score.match(result).captured(1).toDouble());
        return scores;
    }
};

class FindAPlaceInTests : public FindAPlaceTests, public testing::WithParamInterface<Traveller>
{
};

} // namespace

TEST_P(FindAPlaceInTests, SearchesRoomForTwoInLisbonNextWeekend)
{
    const auto &[language, typed, city] = GetParam();
    setLanguage(language);
    screenshot("start");
    chooseDestination(typed, city);
    chooseNextWeekend();
    driver.wait(1.1);
    // The title of the button tapped below contains the number of properties, so the count must
    // have arrived before that title can be built.
    driver.waitUntil([] { return HotelResults::instance().totalHotelsCount() > 0; });
    driver.settle();
    screenshot("ready");
    driver.tap(pluralizedStringForTag("ios_show_number_of_properties", HotelResults::instance().totalHotelsCount()));
    waitForResults();
    EXPECT_TRUE(driver.sees(heading(city)));
    waitForPhotos();
    expectWholeTexts("results");
}

// The last argument names the runs after their language, so a failure is reported under "en", "de"
// or "ar" instead of an index.
INSTANTIATE_TEST_SUITE_P(EachLanguage, FindAPlaceInTests,
                         testing::Values(Traveller{"en", "lis", "Lisbon"}, Traveller{"de", "liss", "Lissabon"},
                                         Traveller{"ar", "لشبون", "لشبونة"}),
                         [](const auto &info) { return info.param.language; });

TEST_F(FindAPlaceTests, SearchesAsMemberWithVariantsOfRun)
{
    ASSERT_EQ(parseVariants(chosenVariants(), servers().world().experiments), "");
    // The constructor has already launched the application, before the variants were handed to the
    // servers. It has to start again to run with them.
    restart();
    driver.waitUntil([] { return trackVariant("ios_sr_over_filter_bummer_iphone") == 1; });
    signIn("member@example.com");
    chooseDestination("lis", "Lisbon");
    chooseNextWeekend();
    driver.waitFor(button("Show")).tap();
    waitForResults();
    waitForPhotos();
    expectWholeTexts("results with variants");
    EXPECT_TRUE(driver.sees("match"));
}

TEST_F(FindAPlaceTests, FiltersAndChangesSearch)
{
    chooseDestination("par", "Paris");
    chooseNextWeekend();
    driver.waitFor(button("Show")).tap();
    waitForResults();
    driver.waitUntil([] { return !HotelResults::instance().isLoading(); });
    driver.tap(button("Sort"));
    driver.tap("Most popular"); // the current order closes the menu too
    EXPECT_FALSE(driver.sees("Review score"));
    driver.tap(button("Sort"));
    driver.tap("Review score");
    const std::vector<double> scores = this->scores();
    // With fewer rows, the check for sorted order would say little or nothing.
    EXPECT_GT(scores.size(), 2);
    // Sorted by std::greater means falling scores, and equal neighbours are allowed: 9.1, 8.7, 8.7
    // passes.
    EXPECT_TRUE(std::ranges::is_sorted(scores, std::greater()));

    // Typed in lower case but expected with a capital below, so the filter has to ignore case.
    driver.find(field("Filter by property name")).type("auberge");
    for (const QString &name : results())
        EXPECT_TRUE(name.contains("Auberge")) << qPrintable(name);
    driver.press(Qt::Key_Return);
    driver.settle();
    screenshot("narrowed");
    driver.tap(button("Clear text"));

    driver.tap(button("Resvana"));
    driver.tap("1 room, 2 adults");
    driver.find(ViewQuery(QAccessible::Slider, "Children")).increase();
    screenshot("child");
    driver.tap(button("Apply"));
    // The added child makes this a different search, so the form offers "Search" here and not
    // "Show", which opens results already at hand.
    driver.tap(button("Search"));
    waitForResults();
    EXPECT_TRUE(driver.sees("1 child"));
    screenshot("family");
}

TEST_F(FindAPlaceTests, SearchesNearbyAndFromRecentSearches)
{
    driver.tap(button("Destination or property name"));
    driver.tap("Nearby");
    driver.tap("Around current location");
    chooseNextWeekend();
    driver.waitFor(button("Show")).tap();
    waitForResults();
    EXPECT_TRUE(driver.sees(heading("Current location")));
    // The search is saved under the user's current city.
    driver.waitUntil([] { return !RecentSearchesCloud::instance()->searches().empty(); });

    driver.tap(button("Resvana"));
    driver.tap(button("Destination or property name"));
    screenshot("recent");
    // A recent search brings its dates along. None are chosen here, yet the heading below must
    // show the weekend picked for the first search.
    driver.tap("Lisbon, City");
    driver.waitFor(button("Show")).tap();
    waitForResults();
    EXPECT_TRUE(driver.sees(heading("Lisbon")));
    EXPECT_TRUE(driver.sees("2 Jan - 3 Jan"));
}

TEST_F(FindAPlaceTests, SelectsCityOnMapAndExtendsRadius)
{
    driver.tap(button("Destination or property name"));
    driver.find(field()).type("malta");
    driver.waitUntil([this] { return driver.sees("Malta, 753 properties"); });
    driver.tap("Malta, 753 properties");
    driver.waitFor(button("Valletta")).tap();
    screenshot("map");
    driver.tap("Search in Valletta");
    chooseNextWeekend();
    driver.waitFor(button("Show")).tap();
    waitForResults();
    // Rows appear before loading has finished. A size taken too early would grow by itself and
    // make the comparison at the end pass without a wider radius.
    driver.waitUntil([] { return !HotelResults::instance().isLoading(); });
    const size_t nearby = HotelResults::instance().allRelevant().size();

    // The suggestion stands far down the list. The limit of 200 swipes ends the loop if it does
    // not turn up.
    for (int swipes = 0; swipes < 200 && !driver.sees("Search within 10 km"); ++swipes)
        driver.drag({180, 600}, {180, 100}, 0.05);
    driver.settle();
    screenshot("more");
    driver.tap("Search within 10 km");
    driver.waitUntil([] { return !HotelResults::instance().isLoading(); });
    EXPECT_GT(HotelResults::instance().allRelevant().size(), nearby);
    screenshot("wider");
}

TEST_F(FindAPlaceTests, SearchesAfterConnectionReturns)
{
    // The connection goes after the launch, so the destination and the dates must be choosable
    // without it, and the search is the first step to report the problem.
    goOffline();
    driver.settle();
    chooseDestination("lisb", "Lisbon");
    chooseNextWeekend();
    driver.tap(button("Search"));
    dismissAlert("No internet connection");
    goOnline();
    driver.tap(button("Search"));
    waitForResults();
}

TEST_F(FindAPlaceTests, ShowsLoadingSheetWhileServersAreSlow)
{
    injectFault({{"fault", "delay"}, {"amount", 1500}});
    chooseDestination("lisb", "Lisbon");
    chooseNextWeekend();
    driver.tap(button("Search"));
    EXPECT_TRUE(driver.sees("Searching…"));
    screenshot("slow");
    waitForResults();
}

TEST_F(FindAPlaceTests, KeepsPartialResultsWhenServersFail)
{
    chooseDestination("lisb", "Lisbon");
    chooseNextWeekend();
    // The fault is limited to one call, so the first search fails without any results while a
    // later one can get through.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}, {"times", 1}});
    driver.tap(button("Search"));
    driver.waitFor(button("OK"));
    screenshot("failing");
    driver.tap(button("OK"));
    // Here the first call passes and the following ones fail. The alert then comes when some
    // results have already arrived, and these must still be listed after it is dismissed.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}, {"after", 1}});
    driver.tap(button("Search"));
    driver.waitFor(button("OK"));
    screenshot("failing later");
    driver.tap(button("OK"));
    EXPECT_FALSE(results().empty());
}

TEST_F(FindAPlaceTests, DownArrowLeadsFromTypedNameToSuggestions)
{
    driver.tap(button("Destination or property name"));
    driver.waitUntil([] { return KnownCities::instance().isLoaded(); });
    // The name is left unfinished on purpose: "Salzburg" as the search location can then come only
    // from the suggestion, not from the typed text.
    driver.find(field()).type("Salzbu");
    driver.waitFor("Salzburg");
    driver.settle();
    driver.press(Qt::Key_Down);
    driver.press(Qt::Key_Return);
    EXPECT_EQ(orEmpty(Resvana::currentResvana()->searchLocation()).string(), "Salzburg");
}
