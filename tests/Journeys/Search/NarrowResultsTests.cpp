/*
 * Narrows lists of results with filters, sliders and swipes, and checks that the number of
 * properties, the prices and the texts on screen agree with the HotelResults store. Most journeys
 * start with searchLisbon(), take a count from the store, change a filter through the driver and
 * compare the new count with the old. The store is shared by the list, the filter screen and the
 * property page, so a filter set in one place shows in the others until it is reset. Some journeys
 * repeat this with other inputs, languages and text sizes.
 */
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/UnitText.h"
#include "Core/Rooms/Recommendations/RZGroupCellRecommendationModel.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/Filters/FilterTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Journeys/Property/PropertyJourney.h"
#include "Journeys/Search/CommonFilters.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "UI/DesignSystem/Bubbles/RZTooltipView.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Results/Filters/ResultsFilterBar.h"

namespace {

class NarrowResultsTests : public PropertyJourney
{
protected:
    // Static, so that lambdas without captures, such as the conditions passed to waitUntil, can
    // call it.
    static HotelResults &results() { return HotelResults::instance(); }

    // Includes the launch. A test that has to change the dates or guests before searching calls
    // launch() and searchFor() itself instead.
    void searchLisbon()
    {
        launch();
        searchFor("Lisbon");
        driver.waitUntil([] { return results().nearestLocation() != nullptr; });
        driver.settle();
    }

    // Finds the district with the most properties, the first of them if several are equal. The
    // counts take the filters already set into account, so the result is valid only until another
    // filter changes. Without a group of districts it returns an empty choice, which the caller
    // has to rule out.
    static CountedChoice mostCommonDistrict()
    {
        for (const GroupChoices &group : groupChoices(results().filters(), results().unfiltered())) {
            if (group.filter->filterType() == HotelFilterType::District)
                return std::ranges::max(group.choices, {}, &CountedChoice::count);
        }
        return {};
    }

    // Drags from the centre of the control by the given number of points. A positive distance goes
    // to the left, which lowers the slider for the highest price and uncovers the "Hide" button of
    // a result.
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
    for (int step = 0; step < 5; ++step)
        driver.find("Longest distance").decrease();
    const size_t near = results().allRelevant().size();
    // Changing the unit may change the text but not the filter. The range stays as it is, only its
    // text is scaled by inUsersUnit(1), and the number of properties must remain the same.
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Miles);
    driver.settle();
    EXPECT_TRUE(driver.sees(distanceRangeText(results().filters().distance.range().scaled(inUsersUnit(1)))));
    EXPECT_EQ(results().allRelevant().size(), near);
    // Taken after price and distance are set and before the tap, so that its count predicts what
    // the button shows afterwards.
    const CountedChoice choice = mostCommonDistrict();
    driver.tap(button(choice.title));

    // Strictly less, so each step has to remove at least one property. A slider that moved without
    // filtering would fail here.
    EXPECT_LT(affordable, total);
    EXPECT_LT(near, affordable);
    // Also catches the empty choice that stands for no district.
    ASSERT_GT(choice.count, 0);
    EXPECT_TRUE(driver.sees(button(pluralizedStringForTag("ios_show_number_of_properties", choice.count))));
    const HotelFilters &filters = results().filters();
    for (const auto &hotel : results().allRelevant()) {
        // The filter limits the price per night, while the property's price covers the whole stay.
        // With a limit of 120, a stay of three nights for 330 passes, because it comes to 110 a
        // night.
        EXPECT_LE(minPriceAmountConverted(*hotel) / results().searchOptions()->numberOfNights(),
                  filters.price.range().maximum.value());
        EXPECT_LE(distanceFromSearchLocation(*hotel), filters.distance.range().maximum.value());
    }
    expectWholeTexts("filters");

    driver.tap(button("Done"));
    EXPECT_TRUE(driver.sees(results().allRelevant().front()->name));
    screenshot("filtered results");
    // The text is built from the filter that is still set. The reset below would change the range
    // it is made from.
    const QString price = priceRangeText(filters.price.currency(), filters.price.range());
    EXPECT_TRUE(driver.sees(button("Remove filter: " + price)));
    // The three filters are price, distance and district.
    driver.tap(button("Filter (3)"));
    driver.tap(button("Reset"));
    EXPECT_EQ(results().allRelevant().size(), total);
}

TEST_F(NarrowResultsTests, FindsFourStarsWithPoolBreakfastAndGoodScore)
{
    searchLisbon();
    driver.tap(button("Filter"));
    driver.settle();
    screenshot("filters");
    for (const char *choice : {"Score: 8+", "4 stars", "Breakfast included", "Swimming pool"})
        driver.tap(button(choice));
    screenshot("chosen filters");
    const size_t count = results().allRelevant().size();
    // Without any match, the loop below would check nothing.
    ASSERT_GT(count, 0u);
    driver.tap(button(pluralizedStringForTag("ios_show_number_of_properties", qint64(count))));
    driver.settle();
    screenshot("filter tags");
    for (const auto &hotel : results().allRelevant()) {
        EXPECT_EQ(hotel->hotel_class.valueAsInteger(), 4);
        EXPECT_GE(hotel->reviewScore, 8);
        EXPECT_TRUE(hotel->breakfastIncluded && hotel->facilities.contains(103));
    }

    driver.tap(button("Remove filter: Swimming pool"));
    EXPECT_GT(results().allRelevant().size(), count);
    // Three remain of the four, since the pool was removed by its tag.
    driver.tap(button("Filter (3)"));
    driver.tap(button("Reset"));
    driver.tap(button("Done"));
    EXPECT_FALSE(results().isFiltered());
    screenshot("last filters");
    // All four choices are offered again, although the pool had been removed before the reset. The
    // count must therefore be the one from before that removal.
    driver.tap(button("Last filters: Score: 8+, 4 stars, Breakfast included, Swimming pool"));
    EXPECT_EQ(results().allRelevant().size(), count);
}

TEST_F(NarrowResultsTests, PopularFiltersTakeOneTapEachAboveTheList)
{
    searchLisbon();
    screenshot("popular filters");
    const size_t total = results().allRelevant().size();
    for (const char *choice : {"Score: 8+", "4 stars", "Breakfast included", "Swimming pool"}) {
        // The button's accessibility value announces how many properties the filter would leave.
        // It is read before the tap, because it is a prediction: each choice narrows what the
        // earlier ones left.
        const int count = driver.find(button(choice)).value().toInt();
        driver.tap(button(choice));
        EXPECT_EQ(results().allRelevant().size(), size_t(count)) << choice;
    }
    EXPECT_LT(results().allRelevant().size(), total);
    screenshot("chosen popular filters");
    EXPECT_TRUE(driver.sees(button("Filter (4)")));
    // The chosen filters outlive the restart only as an offer. One tap on "Last filters" has to
    // bring all four back.
    restart();
    searchFor("Lisbon");
    screenshot("last used filters");
    driver.tap(button("Last filters: Score: 8+, 4 stars, Breakfast included, Swimming pool"));
    EXPECT_TRUE(driver.sees(button("Filter (4)")));
}

TEST_F(NarrowResultsTests, CommonFiltersTakeThreeTapsWithEveryInput)
{
    searchLisbon();
    for (const auto input : {Driver::Input::Finger, Driver::Input::Keyboard, Driver::Input::ScreenReader}) {
        driver.useOnly(input);
        chooseCommonFiltersWithThreeTaps(driver);
        screenshot("three taps");
        // Each round has to start without filters, otherwise the next three taps would meet
        // choices that are already made.
        results().resetFilters();
        driver.settle();
    }
    driver.useOnly(Driver::Input::Finger);
    setLanguage("ar");
    waitForResults();
    chooseCommonFiltersWithThreeTaps(driver);
    expectWholeTexts("three taps");
    results().resetFilters();
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    setLanguage("de");
    waitForResults();
    chooseCommonFiltersWithThreeTaps(driver);
    expectWholeTexts("three taps");
}

TEST_F(NarrowResultsTests, ShowsPriceOfRoomThatFulfilsFilters)
{
    launch();
    Resvana::currentResvana()->setCheckin(Calendar::today().addDays(20)); // tonight nothing can be cancelled
    searchFor("Lisbon");
    // Remembers the lowest price of each property by its id, before any filter is set.
    std::map<int, double> lowest;
    for (const auto &hotel : results().unfiltered())
        lowest[hotel->hotel_id] = minPriceAmount(*hotel);
    driver.tap(button("Breakfast included"));
    driver.tap(button("Free cancellation"));
    const Hotels &found = results().primaryRelevant();
    // Looks for a property whose cheapest room drops out. If a room costs 80 without breakfast and
    // 110 with breakfast and free cancellation, the list must go from 80 to 110.
    const auto costsMore = [&](const auto &hotel) { return minPriceAmount(*hotel) > lowest[hotel->hotel_id]; };
    const auto dearer = std::ranges::find_if(found, costsMore);
    ASSERT_NE(dearer, found.end());
    // Copies the pointer, so the property can still be used after the filters have been reset and
    // the list has changed.
    const auto hotel = *dearer;
    const double listed = minPriceAmount(*hotel);
    scrollDownTo(hotel->name);
    screenshot("prices with breakfast");
    EXPECT_TRUE(driver.sees(formatPriceConverted(hotel->currencyCode, listed)));

    driver.tap(hotel->name);
    driver.waitUntil([&] { return !hotel->rooms().empty(); });
    driver.settle();
    // Infinity stays if no room qualifies, and the comparison with the listed price then fails.
    double offered = std::numeric_limits<double>::infinity();
    for (const auto &room : hotel->rooms()) {
        // Repeats the two filters by hand and adds that the room must hold all adults. The
        // cheapest room left has to cost exactly what the list promised.
        if (room->breakfastIncluded && room->refundable && room->maxPersons >= Resvana::currentResvana()->adultsCount())
            offered = std::min(offered, room->basePrice());
    }
    EXPECT_EQ(listed, offered);
    EXPECT_TRUE(driver.sees(formatPriceConverted(hotel->currencyCode, listed)));
    screenshot("page of property with breakfast");

    driver.swipeBack();
    results().resetFilters();
    // Without filters the same property must return to its earlier price, so the filtered price
    // may not stick to it.
    EXPECT_EQ(minPriceAmount(*hotel), lowest[hotel->hotel_id]);
}

TEST_F(NarrowResultsTests, PageRecommendsRoomsThatFulfilFilters)
{
    launch();
    Resvana &stay = *Resvana::currentResvana();
    stay.setCheckin(Calendar::today().addDays(20));
    stay.setGuestInfo(RZGuestInfo(4, 2));
    searchFor("Lisbon");
    driver.tap(button("Free cancellation"));
    // Compares with the price that came with the search, so no prices have to be remembered before
    // filtering.
    const auto costsMore = [](const auto &hotel) { return minPriceAmount(*hotel) > hotel->searchedMinPrice->amount; };
    const auto dearer = std::ranges::find_if(results().primaryRelevant(), costsMore);
    ASSERT_NE(dearer, results().primaryRelevant().end());
    // Price and name are copied before the page opens. The iterator points into the store's list
    // and is not used after that.
    const double listed = minPriceAmount(**dearer);
    const QString name = (*dearer)->name, price = formatPriceConverted((*dearer)->currencyCode, listed);
    scrollDownTo(name);
    driver.tap(name);
    // The checks run twice: first for the page as opened from the list, then after its offers were
    // declared outdated and loaded again. Filters have to shape the recommendations both times.
    for (const char *load : {"from the list", "after a refresh"}) {
        SCOPED_TRACE(load);
        driver.waitUntil([&] { return !stay.hotel()->roomRecommendations().empty(); });
        driver.settle();
        EXPECT_TRUE(driver.sees(price));
        driver.tap(button("Select rooms"));
        driver.settle();
        screenshot("recommended rooms with free cancellation");
        EXPECT_EQ(RZGroupCellRecommendationModel({}, *stay.hotel(), 1).totalPrice(), listed);
        EXPECT_TRUE(driver.sees(price));
        for (const RZRoomRecommendation &room : stay.hotel()->roomRecommendations())
            EXPECT_TRUE(room.roomBlock->refundable);
        driver.swipeBack();
        NotificationCenter::post(HotelOffersAreOutdatedNotification, stay.hotel().get());
        // Waits until the old recommendations are gone. Otherwise the wait at the start of the
        // second round would be satisfied by them at once.
        driver.waitUntil([&] { return stay.hotel()->roomRecommendations().empty(); });
    }
}

TEST_F(NarrowResultsTests, PopularFiltersWorkWithoutPointer)
{
    searchLisbon();
    for (const Driver::Input input : {Driver::Input::Keyboard, Driver::Input::ScreenReader}) {
        driver.useOnly(input);
        driver.tap(button("4 stars"));
        EXPECT_TRUE(results().isFiltered());
        // Ends the round without filters, so the screen reader starts from the same state as the
        // keyboard.
        driver.tap(button("Remove filter: 4 stars"));
        EXPECT_FALSE(results().isFiltered());
    }
}

TEST_F(NarrowResultsTests, PropertiesWithHalfBoardOfferIt)
{
    launch();
    searchFor("Barcelona");
    driver.tap(button("Filter"));
    driver.settle();
    driver.tap(button("Half board"));
    screenshot("meals");
    driver.tap(button("Done"));
    ASSERT_FALSE(results().allRelevant().empty());
    const auto hotel = results().allRelevant().front();
    driver.tap(hotel->name);
    // The rooms arrive after the page has opened, and the meals are known per room.
    driver.waitUntil([&] { return !hotel->rooms().empty(); });
    EXPECT_TRUE(std::ranges::any_of(hotel->rooms(), [](const auto &room) {
        return orEmpty(room->policyForType(HotelPolicyType::MealPlan)).isHalfBoardIncluded();
    }));
}

TEST_F(NarrowResultsTests, PropertiesWithoutStarsNameTheirKind)
{
    searchLisbon();
    driver.tap(button("Filter"));
    driver.tap(button("Unrated"));
    driver.tap(button("Done"));
    ASSERT_FALSE(results().allRelevant().empty());
    screenshot("properties without stars");
    const Hotel &first = *results().allRelevant().front();
    EXPECT_TRUE(driver.sees(first.name + listSeparator() + first.type->string()));
}

TEST_F(NarrowResultsTests, FiltersFitInGermanAtLargestTextAndInArabic)
{
    searchLisbon();
    driver.tap(button("4 stars"));
    setLanguage("ar");
    waitForResults();
    // A change of language must not lose the filter.
    EXPECT_TRUE(results().isFiltered());
    expectWholeTexts("Arabic popular filters");
    // From here on, titles come from the translations, since the screen is no longer in English.
    driver.tap(button(filterButtonTitle()));
    driver.settle();
    expectWholeTexts("Arabic filters");
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    setLanguage("de");
    waitForResults();
    expectWholeTexts("large German filters");
    driver.tap(button(translatedStringForTag("done")));
    driver.settle();
    expectWholeTexts("large German popular filters");
}

TEST_F(NarrowResultsTests, FilterButtonsFollowTextSize)
{
    searchLisbon();
    // The bar is looked up once and used again after the size has changed, so it has to adapt its
    // labels in place rather than be replaced.
    const auto bar = subviewOfClass<ResultsFilterBar>(*resvana->window(), true);
    const double before = driver.find(button("4 stars")).frame().height();
    const double fontSize = subviewOfClass<UILabel>(*bar, true)->font().pointSize();
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    driver.settle();
    EXPECT_GT(driver.find(button("4 stars")).frame().height(), before);
    EXPECT_GT(subviewOfClass<UILabel>(*bar, true)->font().pointSize(), fontSize);
    expectWholeTexts("larger text above and below the results");
}

TEST_F(NarrowResultsTests, SliderFollowsDragThatStartsAtOnce)
{
    searchLisbon();
    driver.tap(button("Filter"));
    driver.settle();
    const QPointF knob = driver.find("Highest price").frame().center();
    driver.touch(knob);
    // Moves in no time right after the touch, without the pause that a slower drag has. The slider
    // must still take the gesture.
    driver.moveTo(knob - QPointF(120, 0), 0);
    driver.wait(0.3);
    screenshot("price bubble");
    // The bubble belongs to the touch: it is there while the finger is down and must be gone after
    // lifting.
    EXPECT_NE(subviewOfClass<RZTooltipView>(*resvana->window(), true), nullptr);
    driver.lift();
    driver.settle();
    EXPECT_NEAR(driver.find("Highest price").frame().center().x(), knob.x() - 120, 15);
    EXPECT_EQ(subviewOfClass<RZTooltipView>(*resvana->window(), true), nullptr);
}

TEST_F(NarrowResultsTests, SwipeHidesPropertyUntilItIsShownAgain)
{
    searchLisbon();
    const Hotels before = results().primaryRelevant();
    // The second result is swiped before the first, so that opening one has to close the other.
    // That leaves a single "Hide" button, the one of the first result.
    dragLeft(before[1]->name, 100);
    dragLeft(before[0]->name, 100);
    EXPECT_EQ(driver.findAll(button("Hide")).size(), 1u);
    screenshot("swiped result");

    driver.tap(button("Hide"));
    driver.waitUntil([&] { return !driver.sees(button("Hide")); });
    EXPECT_FALSE(driver.sees(before[0]->name));
    EXPECT_TRUE(driver.sees(before[1]->name));

    // Hidden properties count as a filter, hence the number 1 with no other filter set.
    driver.tap(button("Filter (1)"));
    driver.tap(button("Show hidden properties"));
    driver.tap(button("Done"));
    // Compares the lists element by element, so the property has to come back at its old position.
    EXPECT_EQ(results().primaryRelevant(), before);
}

TEST_F(NarrowResultsTests, SuggestsFiltersOnceAfterLongScroll)
{
    searchLisbon();
    const auto scrollUntilHint = [this] {
        // Stops at the first sight of the hint and gives up after 12 pages. The result tells the
        // two apart.
        for (int page = 0; page < 12 && !driver.sees("Too many to choose from?"); ++page) {
            driver.drag({180, 560}, {180, 160}, 1);
            driver.wait(1);
        }
        return driver.sees("Too many to choose from?");
    };
    EXPECT_TRUE(scrollUntilHint());
    Driver::saveScreenshot("filter hint");
    // Gives the hint time to disappear. If it were still visible, the second call would return
    // true without scrolling.
    driver.wait(7);
    EXPECT_FALSE(scrollUntilHint());
}

TEST_F(NarrowResultsTests, ConvertsPriceFilterWhenCurrencyChanges)
{
    searchLisbon();
    driver.tap(button("Filter"));
    dragLeft("Highest price", 120);
    const size_t count = results().allRelevant().size();
    driver.tap(button("Currency"));
    driver.findAll(QAccessible::Slider).back().increase();
    driver.settle();
    screenshot("currency sheet");
    driver.tap(button("Use this currency"));

    const CurrencyCode before = results().hotelCurrency();
    driver.waitUntil([&] { return results().filters().price.currency() != before; });
    EXPECT_EQ(driver.find(button("Currency")).value(), results().filters().price.currency().code());
    // The limit has to be converted along with the prices. At 1.10 dollars to the euro, a limit of
    // 100 euros becomes 110 dollars, and a property for 90 euros still passes at 99 dollars.
    EXPECT_EQ(results().allRelevant().size(), count);
}

TEST_F(NarrowResultsTests, SearchButtonOpensAsManyPropertiesAsItSays)
{
    searchLisbon();
    driver.tap(button("4 stars"));
    const size_t count = results().allRelevant().size();
    driver.swipeBack();
    const QString title = driver.find(button("Show ")).name();
    driver.tap(button(title));
    driver.waitFor(button("Sort"));
    driver.settle();
    // The filter does not survive the way back to the form, so the title announces the unfiltered
    // number and the list must open with as many. The filter is then offered as the last one used.
    EXPECT_EQ(title, pluralizedStringForTag("ios_show_number_of_properties", qint64(results().allRelevant().size())));
    driver.tap(button("Last filters: 4 stars"));
    EXPECT_EQ(results().allRelevant().size(), count);
}

TEST_F(NarrowResultsTests, PageMarksLowestPriceViewed)
{
    searchLisbon();
    Hotels two(results().primaryRelevant().begin(), results().primaryRelevant().begin() + 2);
    // The dearer one goes first. Its page has nothing to be compared with and must not show the
    // mark, while the second page is the cheaper of the two and must show it.
    std::ranges::sort(two, std::greater(), [](const auto &hotel) { return minPriceAmount(*hotel); });
    driver.tap(two[0]->name);
    driver.waitUntil([&] { return !two[0]->rooms().empty(); });
    driver.settle();
    EXPECT_FALSE(driver.sees("The lowest price you've seen"));
    driver.swipeBack();
    driver.tap(two[1]->name);
    driver.waitFor("The lowest price you've seen in Lisbon");
    screenshot("lowest viewed price");
}
