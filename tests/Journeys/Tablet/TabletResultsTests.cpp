/*
 * Drives the tablet's search results, where a list and a map show the same properties side by
 * side. Tests start a search, act on the list, the map or the filters, and compare three views of
 * one state: the shared HotelResults, the rows, and the pins on the map. Results and map are
 * updated at different times, so a test waits for the results first and for the pins after that,
 * before it counts or reads them.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Support/GeographicHelpers.h"
#include "Journeys/Search/CommonFilters.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "UI/Maps/Pins/HotelPins.h"
#include "iPadUI/ResultsMap/NewHotelMapView.h"

namespace {

class TabletResultsTests : public TabletJourney
{
protected:
    TabletResultsTests() { launch(); }

    static HotelResults &results() { return HotelResults::instance(); }
    // Searches the window at each call, so no reference outlives a rebuilt screen. The result is
    // dereferenced at once, which requires a map to be on screen.
    NewHotelMapView &map() const { return *subviewOfClass<NewHotelMapView>(*resvana->window(), true); }
    // In window coordinates, so that it can be compared with the frames of controls and used for
    // touches.
    QRectF mapFrame() const { return map().convertRectTo(map().bounds(), nullptr); }

    // Returns the view of a property's pin, or null if it has none. Annotations of other kinds
    // fail the cast and are skipped. Properties are compared by address, so the argument has to be
    // the object that the map's annotation holds, not an equal one from another search.
    std::shared_ptr<MKAnnotationView> pinOf(const Hotel &hotel) const
    {
        for (const auto &annotation : map().annotations()) {
            const auto pin = std::dynamic_pointer_cast<HotelAnnotation>(annotation);
            if (pin && pin->hotel().get() == &hotel)
                return map().viewForAnnotation(pin.get());
        }
        return nullptr;
    }
    // Counts the pins of results with true, and with false those of other properties that the map
    // shows around them.
    size_t pinCount(bool isRelevant) const
    {
        return size_t(std::ranges::count_if(map().annotations(), [=](const auto &annotation) {
            const auto pin = std::dynamic_pointer_cast<HotelAnnotation>(annotation);
            return pin && pin->isRelevant() == isRelevant;
        }));
    }
    size_t resultPinCount() const { return pinCount(true); }
    // The flag tells when loading has ended; the short wait after it leaves the map time to add
    // the pins.
    void waitForOtherPins()
    {
        driver.waitUntil([] { return !results().isLoadingMapHotels(); });
        driver.wait(0.2);
    }
    Control rowOf(const Hotel &hotel) { return driver.find({QAccessible::ListItem, hotel.localizedName()}); }
    // Compares numbers, not identities: 40 results need 40 pins marked as relevant. With no
    // results, it is content with a map that has no such pins.
    void waitForPins()
    {
        driver.waitUntil([this] { return resultPinCount() == results().allRelevant().size(); });
        driver.settle();
    }
};

} // namespace

// A pin carries its property's position in the list while the row is visible. Scrolling the first
// row away has to clear its number, and Arabic has to move the map to the left edge.
TEST_F(TabletResultsTests, NumbersPinsOfVisibleRowsInBothOrientations)
{
    searchLisbon();
    waitForPins();
    screenshot("results");
    const auto first = results().allRelevant().front();
    EXPECT_EQ(pinLabel(*pinOf(*first)).text(), "1");
    EXPECT_LE(rowOf(*first).frame().right(), mapFrame().left());

    resizeWindow({1024, 768});
    screenshot("landscape results");
    EXPECT_LE(rowOf(*first).frame().right(), mapFrame().left());
    EXPECT_NEAR(mapFrame().right(), 1024, 0.7); // at fractional scales, rounding can add a pixel

    // Moves the list up by 500 points, which takes the first row out of view.
    driver.drag({200, 650}, {200, 150});
    driver.settle();
    EXPECT_EQ(pinLabel(*pinOf(*first)).text(), "");

    setLanguage("ar");
    waitForAllResults();
    EXPECT_FALSE(results().allRelevant().empty());
    screenshot("landscape results");
    EXPECT_NEAR(mapFrame().left(), 0, 0.01);
}

// Repeats one filter choice by finger, keyboard and screen reader, then in Arabic and in German
// with the largest text size. The filters are reset between rounds, since a filter left on would
// change the number of taps needed.
TEST_F(TabletResultsTests, CommonFiltersTakeThreeTaps)
{
    searchLisbon();
    for (const auto input : {Driver::Input::Finger, Driver::Input::Keyboard, Driver::Input::ScreenReader}) {
        driver.useOnly(input);
        chooseCommonFiltersWithThreeTaps(driver);
        results().resetFilters();
        driver.settle();
    }
    driver.useOnly(Driver::Input::Finger);
    setLanguage("ar");
    waitForAllResults();
    chooseCommonFiltersWithThreeTaps(driver);
    screenshot("three taps");
    results().resetFilters();
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    setLanguage("de");
    waitForAllResults();
    chooseCommonFiltersWithThreeTaps(driver);
    expectWholeTexts("three taps");
}

// Changing a filter brings the list back to its top, while hiding a single property leaves the
// scroll position alone.
TEST_F(TabletResultsTests, ListStartsAtTheTopWithOtherFilters)
{
    searchLisbon();
    // A function rather than a value, because the first result can be another one after the
    // filters change.
    const auto firstRow = [] {
        return ViewQuery(QAccessible::ListItem, results().allRelevant().front()->localizedName());
    };
    const auto scrollDown = [&] {
        driver.drag({200, 850}, {200, 250});
        driver.settle();
        EXPECT_FALSE(driver.sees(firstRow()));
    };
    scrollDown();
    // Index 10 lies behind the first row, so the first result stays the same and its absence from
    // the screen still shows the scroll position.
    results().hideHotel(*results().allRelevant().at(10));
    driver.settle();
    EXPECT_FALSE(driver.sees(firstRow())) << "it keeps its position";

    driver.tap(button("Breakfast included"));
    driver.settle();
    EXPECT_TRUE(driver.sees(firstRow()));
    scrollDown();
    driver.tap(button("Remove filter: Breakfast included"));
    driver.settle();
    EXPECT_TRUE(driver.sees(firstRow()));
}

// Selecting a pin far down the list has to scroll its row into view and give the pin its number.
// Index 30 counts from zero, hence the label "31".
TEST_F(TabletResultsTests, SelectedPinScrollsListToItsProperty)
{
    searchLisbon();
    const auto hotel = results().allRelevant().at(30);
    // Zooms in on the property's surroundings, so that its pin is on the visible part of the map.
    map().setRegion({hotel->location, {0.002, 0.002}});
    waitForPins();
    driver.wait(0.2);
    ASSERT_TRUE(pinOf(*hotel)->accessibilityActivate());
    screenshot("selected pin");
    EXPECT_TRUE(resvana->window()->bounds().intersects(rowOf(*hotel).frame()));
    EXPECT_EQ(pinLabel(*pinOf(*hotel)).text(), "31");
    // Taps a point just inside the callout's accessory, converted from its own coordinates to
    // those of the window.
    driver.tap(pinOf(*hotel)->rightCalloutAccessoryView()->convertPointTo({5, 5}, nullptr));
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Close " + hotel->localizedName())));
}

// Searching in a district also shows properties outside the results. The second visit checks that
// they are loaded again after the results were left and reopened.
TEST_F(TabletResultsTests, ShowsOtherPropertiesAroundDistrictEachTime)
{
    const WorldAtlas &atlas = servers().world().atlas();
    chooseCity(atlas.districtsOf(atlas.matching("Lisbon", 1).front()->id).front().name);
    driver.tap(button("Cancel"));
    driver.waitUntil([] { return results().hasAnyResults() && !results().isLoading(); });
    for (const char *visit : {"first", "second"}) {
        RZUI::shared().startSearch()->actionSearch();
        waitForAllResults();
        waitForOtherPins();
        EXPECT_GT(pinCount(false), 0u) << visit;
        driver.swipeBack();
    }
}

// Moving the map must not start a request until the finger is lifted.
TEST_F(TabletResultsTests, LoadsOtherPropertiesOnceMapRests)
{
    searchLisbon();
    map().setRegion({results().allRelevant().front()->location, {0.01, 0.01}});
    // Lets the loading caused by setRegion() finish, so that it isn't counted as a change below.
    waitForOtherPins();
    int changes = 0;
    const Subscription loading = results().observe("isLoadingMapHotels", [&] { ++changes; });
    const QPointF center = mapFrame().center();
    driver.touch(center - QPointF(0, 200));
    driver.moveTo(center + QPointF(0, 200));
    driver.settle();
    // The finger is still down after a move of 400 points, so a change here would mean loading
    // during the gesture.
    EXPECT_EQ(changes, 0);
    driver.lift();
    driver.waitUntil([&] { return changes > 0; });
}

// With every property hidden, no pins are left to choose a map section by. The map still has to
// open near the city, which a height of less than one degree of latitude stands for.
TEST_F(TabletResultsTests, OpensMapWhenAllPropertiesAreHidden)
{
    searchFor("Valletta");
    for (const auto &hotel : results().unfiltered())
        results().hideHotel(*hotel);
    driver.settle();
    driver.swipeBack();
    RZUI::shared().startSearch()->actionSearch();
    waitForAllResults();
    driver.waitUntil([this] { return !map().isDrawing() && !results().isLoadingMapHotels(); });
    screenshot("all properties hidden");
    EXPECT_LT(map().region().span.latitudeDelta, 1);
}

// Marks an area on the map by finger. Applying it must leave some but not all of the pins, and
// clearing it must restore the former number and remove the drawing.
TEST_F(TabletResultsTests, DrawnAreaFiltersUntilCleared)
{
    searchLisbon();
    const size_t all = results().allRelevant().size();
    driver.tap(button(translatedStringForTag("draw_button")));
    driver.touch({300, 400});
    // Draws three sides of a rectangle 180 points wide and 240 high; the finger is lifted at the
    // fourth corner without returning to the start.
    for (const QPointF corner : {QPointF(480, 400), QPointF(480, 640), QPointF(300, 640)})
        driver.moveTo(corner);
    driver.lift();
    driver.tap(button(translatedStringForTag("apply_button")));
    waitForPins();
    screenshot("drawn area");
    EXPECT_GT(resultPinCount(), 0u);
    EXPECT_LT(resultPinCount(), all);
    EXPECT_FALSE(map().overlays().empty());

    driver.tap(button(translatedStringForTag("clear_drawing_button")));
    waitForPins();
    EXPECT_EQ(resultPinCount(), all);
    EXPECT_TRUE(map().overlays().empty());
}

// A price limit set in Lisbon in euros is reused for London and has to appear there in pounds.
TEST_F(TabletResultsTests, LastUsedPriceLimitFollowsCurrencyOfTheCity)
{
    searchLisbon();
    driver.tap(button("Filter"));
    // The handle's centre is read first, so that the drag starts on it and moves 150 points
    // towards lower prices.
    const QPointF handle = driver.waitFor("Highest price").frame().center();
    driver.drag(handle, handle - QPointF(150, 0));
    driver.tap(button("Done"));
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Remove filter: Up to €")));

    driver.wait(0.2); // the launch has to end first
    resvana->open(QString("resvana://searchresults?dest_id=%1&dest_type=city")
                      .arg(mostPopularPropertyIn("London").city->place().id));
    driver.waitUntil([] { return results().place()->string() == "London"; });
    waitForAllResults();
    driver.tap(button("Last filters"));
    waitForPins();
    screenshot("last used price in London");
    EXPECT_TRUE(driver.sees(button("Remove filter: Up to £")));
}

// Combines four filters in the popover and checks that the announced number, the pins and the
// remaining filter count agree.
TEST_F(TabletResultsTests, FindsFourStarsWithPoolBreakfastAndGoodScore)
{
    searchLisbon();
    driver.tap(button("Filter"));
    driver.settle();
    for (const char *choice : {"Score: 8+", "4 stars", "Breakfast included", "Swimming pool"})
        driver.tap(button(choice));
    screenshot("chosen filters");
    // Read while the popover is open, because the button to leave it contains this number.
    const size_t count = results().allRelevant().size();
    driver.tap(button(pluralizedStringForTag("ios_show_number_of_properties", qint64(count))));
    waitForPins();
    screenshot("filter tags");
    ASSERT_GT(count, 0u);
    EXPECT_EQ(resultPinCount(), count);
    driver.tap(button("Remove filter: Swimming pool"));
    waitForPins();
    EXPECT_GT(resultPinCount(), count);
    // Four filters were chosen and one was removed, which leaves three.
    EXPECT_TRUE(driver.sees(button("Filter (3)")));
}

// Narrows the results by price in the popover, then resets them. List and map have to follow, and
// a change of the window's size has to close the popover without bringing the limit back.
TEST_F(TabletResultsTests, FilterPopoverNarrowsListAndMap)
{
    searchLisbon();
    const size_t all = results().allRelevant().size();
    driver.tap(button("Filter"));
    const QPointF handle = driver.waitFor("Highest price").frame().center();
    driver.drag(handle, handle - QPointF(150, 0));
    expectWholeTexts("filter popover");

    driver.tap(button("Done"));
    waitForPins();
    EXPECT_FALSE(driver.sees("Highest price"));
    EXPECT_GT(resultPinCount(), 0u);
    EXPECT_LT(resultPinCount(), all);
    EXPECT_TRUE(driver.sees({QAccessible::ListItem, results().allRelevant().front()->localizedName()}));

    driver.tap(button("Filter (1)"));
    driver.tap(button("Reset"));
    resizeWindow({1024, 768}); // closes the popover
    waitForPins();
    EXPECT_FALSE(driver.sees("Highest price"));
    EXPECT_EQ(resultPinCount(), all);
}

// Three fingers on the map mark a rectangle that can be searched. The title is checked after a
// change of language, so the name of the area has to be translated anew.
TEST_F(TabletResultsTests, ThreeFingersMarkRectangleToSearch)
{
    searchLisbon();
    const size_t all = results().allRelevant().size();
    const QPointF center = mapFrame().center();
    for (const UITouchPhase phase : {UITouchPhase::Began, UITouchPhase::Ended}) {
        // Starts again for each phase, so the fingers numbered 1 to 3 that were put down are the
        // same ones that are lifted.
        int finger = 0;
        // These offsets span 120 points across, from -60 to 60, and 100 down, from -50 to 50.
        for (const QPointF offset : {QPointF(-60, -50), QPointF(60, -40), QPointF(0, 50)})
            TouchDispatcher::shared().touch(++finger, phase, center + offset);
        driver.wait(0.1);
    }
    screenshot("marked rectangle");
    driver.tap(button("Search here"));
    driver.waitUntil([] { return results().place()->ID() == Location::regionOnMap; });
    waitForAllResults();
    waitForPins();
    EXPECT_LT(resultPinCount(), all);
    setLanguage("de");
    waitForAllResults();
    EXPECT_TRUE(driver.sees(heading(translatedStringForTag("selected_area"))));
}

// Checks that a long French loading text fits on the map. The answers are delayed to keep the text
// on screen while it is measured.
TEST_F(TabletResultsTests, LoadingTextFitsOnMap)
{
    searchLisbon();
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    setLanguage("fr");
    const Control text = driver.waitFor("Chargement de tous les établissements…");
    driver.wait(0.1);
    // Takes 16 points off the left and right of the map, as room for the box that surrounds the
    // text.
    EXPECT_TRUE(mapFrame().marginsRemoved({16, 0, 16, 0}).contains(text.frame())) << "with the box around it";
}

// A search of the visible area that fails offline must leave the previous results, destination and
// title in place.
TEST_F(TabletResultsTests, AreaSearchOfflineKeepsResults)
{
    searchLisbon();
    const Hotels before = results().allRelevant();
    goOffline();
    driver.tap(button("Map options"));
    screenshot("map options");
    driver.tap(button(translatedStringForTag("search_in_view")));
    driver.waitFor(button("OK")).tap();
    waitForPins();
    screenshot("offline");
    EXPECT_EQ(results().allRelevant(), before);
    EXPECT_EQ(Resvana::currentResvana()->destination()->string(), "Lisbon");
    EXPECT_TRUE(driver.sees(heading("Lisbon")));
}

// The mark for a search made on the map may change when a search succeeds, not when it is started
// and cancelled. The four calls build on each other: a cancelled area search leaves false, a
// finished one gives true, a cancelled return keeps true, and a finished return gives false.
TEST_F(TabletResultsTests, SearchCountsAsMadeOnMapOnceItFindsProperties)
{
    searchLisbon();
    const auto isViaMapAfter = [this](const char *option, bool isCancelled) {
        // Slows a single request, so that Cancel can be tapped before the answer is there.
        injectFault(
            {{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}, {"times", 1}});
        driver.tap(button("Map options"));
        driver.tap(button(option));
        const Control cancel = driver.waitFor(button("Cancel"));
        if (isCancelled)
            cancel.tap();
        waitForAllResults();
        return Resvana::currentResvana()->trackingParameters.searchViaMap;
    };
    EXPECT_FALSE(isViaMapAfter("Search this area", true));
    EXPECT_TRUE(isViaMapAfter("Search this area", false));
    EXPECT_TRUE(isViaMapAfter("Back to original search", true));
    EXPECT_FALSE(isViaMapAfter("Back to original search", false));
}

// Lets the first request for results through and fails those after it. The properties that arrived
// have to stay, and trying again has to add the rest.
TEST_F(TabletResultsTests, RetriesAfterSecondBatchFails)
{
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}, {"after", 1}});
    startSearch();
    driver.waitFor(button("OK")).tap();
    waitForPins();
    screenshot("failed second batch");
    const size_t arrived = resultPinCount();
    EXPECT_GT(arrived, 0u);

    // The fault has no limit on its number of calls, so without this the retry would fail too.
    servers().faults().clear();
    driver.tap(button("Try again"));
    waitForAllResults();
    waitForPins();
    EXPECT_GT(resultPinCount(), arrived);
    EXPECT_FALSE(driver.sees(button("Try again")));
}

// Hiding a property removes its pin, and the button that shows hidden properties again has to
// restore the pin and then disappear.
TEST_F(TabletResultsTests, HiddenPropertyComesBack)
{
    searchLisbon();
    const auto first = results().allRelevant().front();
    results().hideHotel(*first);
    waitForPins();
    EXPECT_FALSE(pinOf(*first));
    driver.tap(button("Show hidden properties again"));
    waitForPins();
    EXPECT_TRUE(pinOf(*first));
    EXPECT_FALSE(driver.sees(button("Show hidden properties again")));
}

// A property that was opened stays as a tab above the results after going back. Tapping a tab
// makes its property current again, and closing one must leave the other.
TEST_F(TabletResultsTests, OpenedPropertiesKeepTheirTabs)
{
    searchLisbon();
    const Hotels hotels = results().allRelevant();
    for (const auto &hotel : {hotels[0], hotels[1]}) {
        rowOf(*hotel).tap();
        screenshot("property in a tab");
        EXPECT_EQ(Resvana::currentResvana()->hotel()->hotel_id, hotel->hotel_id);
        driver.tap(button("Back"));
    }
    screenshot("results with tabs");
    driver.tap(button(hotels[0]->localizedName()));
    EXPECT_EQ(Resvana::currentResvana()->hotel()->hotel_id, hotels[0]->hotel_id);
    driver.tap(button("Close " + hotels[0]->localizedName()));
    driver.tap(button("Back"));
    EXPECT_FALSE(driver.sees(button("Close " + hotels[0]->localizedName())));
    EXPECT_TRUE(driver.sees(button("Close " + hotels[1]->localizedName())));
}

// A drawing in which nothing is found must give an explanation, and the map has to stay where the
// guest drew.
TEST_F(TabletResultsTests, DrawnAreaWithoutPropertiesIsShownAndExplained)
{
    searchLisbon();
    map().setRegion({{38.6, -9.9}, {0.05, 0.05}}); // in the sea
    driver.settle();
    driver.tap(button(translatedStringForTag("draw_button")));
    driver.touch({300, 400});
    for (const QPointF corner : {QPointF(480, 400), QPointF(480, 640), QPointF(300, 640)})
        driver.moveTo(corner);
    driver.lift();
    driver.tap(button(translatedStringForTag("apply_button")));
    // Time in which the map could move away, which the last check rules out.
    driver.wait(1);
    screenshot("drawn area without properties");
    EXPECT_TRUE(results().allRelevant().empty());
    EXPECT_TRUE(driver.sees(translatedStringForTag("ios_sr_no_results_header")));
    EXPECT_TRUE(coordinateRegionContainsCoordinate(map().region(), {38.6, -9.9}));
}

// Opens four properties, leaves the results and returns, to see where the row of tabs starts.
// Signing out afterwards has to close the tabs.
TEST_F(TabletResultsTests, TabsStartAtTheirEdgeAndCloseWithTheSession)
{
    searchLisbon();
    signIn("member@example.com");
    waitForAllResults();
    const Hotels hotels = results().allRelevant();
    for (size_t index = 0; index < 4; ++index) {
        rowOf(*hotels[index]).tap();
        waitForPropertyPage();
        driver.tap(button("Back"));
        driver.settle();
    }
    driver.swipeBack();
    driver.settle();
    RZUI::shared().startSearch()->actionSearch();
    waitForAllResults();
    screenshot("results with four tabs");
    const auto closeButton = [&](size_t index) { return button("Close " + hotels[index]->localizedName()); };
    // Checks the last three of the four tabs, whose close buttons have to lie entirely within the
    // 768 by 1024 window; the first isn't checked.
    for (const size_t visible : {1, 2, 3})
        EXPECT_TRUE(QRect(0, 0, 768, 1024).contains(driver.find(closeButton(visible)).frame().toRect())) << visible;

    account().logout();
    driver.settle();
    for (const size_t index : {0, 1, 2, 3})
        EXPECT_FALSE(driver.sees(closeButton(index)));
}
