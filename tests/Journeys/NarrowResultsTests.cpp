/*
 * Drives a hotel search through the user interface and checks three ways of narrowing its results:
 * the filters, a swipe that hides a property, and a hint that suggests filters during long
 * scrolling. Each test begins with searchLisbon(), which returns once results have loaded. Taps
 * and drags then act on the screen, while the checks read the shared HotelResults instance behind
 * it. Sizes and lists read before a step serve as the measure for what comes after it.
 */
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Journeys/Journey.h"
#include "UI/CutOffTexts.h"

namespace {

class NarrowResultsTests : public Journey
{
protected:
    static HotelResults &results() { return HotelResults::instance(); }

    void searchLisbon()
    {
        launch();
        driver.tap(button(translatedStringForTag("ios_search_box_enter_dest_hotel_name")));
        driver.find(field()).type("Lisb");
        driver.waitUntil([&] { return driver.sees("Lisbon"); });
        driver.settle();
        driver.tap("Lisbon");
        driver.press(Qt::Key_Escape); // closes the calendar
        driver.settle();
        driver.tap(button("Search"));
        // The tests read sizes and first entries right after this, so the list must be filled and
        // no load may still be changing it.
        driver.waitUntil([] { return !results().primaryRelevant().empty() && !results().isLoading(); });
        driver.settle();
    }

    void dragLeft(const ViewQuery &query, double way)
    {
        const QPointF start = driver.waitFor(query).frame().center();
        driver.drag(start, start - QPointF(way, 0));
        driver.settle();
    }
};

} // namespace

TEST_F(NarrowResultsTests, NarrowsByPriceDistanceAndDistrict)
{
    searchLisbon();
    const size_t total = results().allRelevant().size();
    driver.tap(button("Filter"));
    dragLeft("Highest price", 90);
    const size_t affordable = results().allRelevant().size();
    dragLeft("Longest distance", 60);
    const size_t near = results().allRelevant().size();
    // std::ranges::max returns the element by value, so choice keeps the count from before the
    // tap, when only price and distance had narrowed the list.
    const DistrictChoice choice = std::ranges::max(districtChoices(results()), {}, &DistrictChoice::count);
    driver.tap(button(choice.district->string()));

    EXPECT_LT(affordable, total);
    EXPECT_LT(near, affordable);
    ASSERT_GT(choice.count, 0);
    // With 4 hotels in the chosen district and 60 found in all, the text has to be "4 of 60
    // properties".
    EXPECT_TRUE(driver.sees(QString("%1 of %2 properties").arg(choice.count).arg(total)));
    const HotelFilters &filters = results().filters();
    for (const auto &hotel : results().allRelevant()) {
        EXPECT_LE(minPriceAmountConverted(*hotel), filters.price.range().maximum.value());
        EXPECT_LE(distanceFromSearchLocation(*hotel), filters.distance.range().maximum.value());
    }
    screenshot("filters");
    EXPECT_EQ(cutOffTexts(*driver.window()), QStringList());

    driver.tap(button("Done"));
    EXPECT_TRUE(driver.sees(results().allRelevant().front()->name));
    screenshot("filtered results");
    // Price, distance and district make three active filters.
    driver.tap(button("Filter (3)"));
    driver.tap(button("Reset"));
    EXPECT_EQ(results().allRelevant().size(), total);
}

TEST_F(NarrowResultsTests, SwipeHidesPropertyUntilItIsShownAgain)
{
    searchLisbon();
    const Hotels before = results().primaryRelevant();
    dragLeft(before[1]->name, 100);
    dragLeft(before[0]->name, 100);
    // Two rows were swiped but one button is left: the second swipe has closed the first row. The
    // checks below show that the button belongs to before[0].
    EXPECT_EQ(driver.findAll(button("Hide")).size(), 1u);
    screenshot("swiped result");

    driver.tap(button("Hide"));
    driver.waitUntil([&] { return !driver.sees(button("Hide")); });
    EXPECT_FALSE(driver.sees(before[0]->name));
    EXPECT_TRUE(driver.sees(before[1]->name));

    // A hidden property counts as a filter too, although none was set.
    driver.tap(button("Filter (1)"));
    driver.tap(button("Show hidden properties"));
    driver.tap(button("Done"));
    // Compares the lists element by element, so the property must also return to its old position.
    EXPECT_EQ(results().primaryRelevant(), before);
}

TEST_F(NarrowResultsTests, SuggestsFiltersOnceAfterLongScroll)
{
    searchLisbon();
    const auto scrollUntilHint = [this] {
        // Each page drags up by 400; the limit of 12 pages ends the loop when the hint stays away,
        // as the second call expects.
        for (int page = 0; page < 12 && !driver.sees("Too many to choose from?"); ++page) {
            driver.drag({180, 560}, {180, 160}, 1);
            driver.wait(1);
        }
        return driver.sees("Too many to choose from?");
    };
    EXPECT_TRUE(scrollUntilHint());
    Driver::saveScreenshot("filter hint");
    driver.wait(7);
    EXPECT_FALSE(scrollUntilHint());
}
