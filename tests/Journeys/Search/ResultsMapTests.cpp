/*
 * Tests the map of search results in two variants, chosen by the number given to openMap(): 0
 * groups properties by district, 1 uses clusters and cards that can be paged. openMap() launches
 * the app, searches Lisbon and waits for the pins. Tests then tap pins, move the map or choose an
 * option, and compare HotelResults and Resvana with the screen. Pins are loaded and drawn after a
 * move, so waitForPins() belongs between moving the map and reading its pins or properties. Both
 * suite names are aliases of one fixture.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Search/ResultsJourney.h"
#include "Journeys/VariantsOfRun.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/MapView/MKMapView.h"
#include "UI/Maps/Annotations/ClusterAnnotation.h"
#include "UI/Maps/Cards/RZSRHotelCalloutView.h"
#include "UI/Maps/Clustering/RZHotelsMapClusterAnnotation.h"
#include "UI/Navigation/RZUI.h"
#include "UI/ViewUtilities/ViewTree.h"

namespace {

// Uses only what a mouse offers: one pointer and the wheel.
class ResultsMapJourney : public ResultsJourney
{
protected:
    void openMap(int variant)
    {
        launch();
        // Within this method the name map means the variant and hides the method map(), which
        // waitForPins() still uses.
        const ExperimentVariant map("ios_uf_new_search_results_map_staged", variant);
        searchLisbon();
        driver.waitUntil([] { return !results().isLoading(); });
        screenshot("list with map button");
        driver.tap(button(translatedStringForTag("show_on_map")));
        waitForPins();
    }

    static HotelResults &results() { return HotelResults::instance(); }
    static Resvana &stay() { return *Resvana::currentResvana(); }
    // A map view must be in the window, because the result is dereferenced directly.
    MKMapView &map() const { return *subviewOfClass<MKMapView>(*resvana->window(), true); }
    // Recognises the map by its options button, which the list does not have.
    bool showsMap() { return driver.sees(button(translatedStringForTag("results_map_options"))); }

    void waitForPins()
    {
        // The pause gives a moved map time to start loading; without it, both conditions below
        // could be true before anything has begun.
        driver.wait(1.1);
        driver.waitUntil([this] { return !results().isLoadingMapHotels() && !map().isDrawing(); });
        driver.settle();
    }
    // The pins below the card that no other view covers.
    std::vector<MKAnnotationView *> reachablePins() const
    {
        std::vector<MKAnnotationView *> pins;
        for (const auto &annotation : map().annotations()) {
            const auto view = map().viewForAnnotation(annotation.get());
            // An annotation without a view gets the point (0, 0). That lies outside the rectangle
            // below, so the missing view is never dereferenced.
            const QPointF point = view ? centerOf(*view) : QPointF();
            // The rectangle spans 20 to 355 across and 230 to 560 down. The hit test must return
            // the pin itself, so a pin under another pin or a button is left out, as is one that
            // has no image yet.
            if (QRectF(20, 230, 335, 330).contains(point) && resvana->window()->hitTest(point) == view.get()
                && !view->image().isNull())
                pins.push_back(view.get());
        }
        return pins;
    }
    // Converting to a null view gives window coordinates, which are what the hit test and the
    // driver's taps use here.
    static QPointF centerOf(const UIView &view) { return view.convertPointTo(view.bounds().center(), nullptr); }
    // Waits for a reachable pin of the given type that isWanted accepts, taps its centre and
    // returns its annotation, so that the test can compare it with the card.
    template <class Annotation>
    std::shared_ptr<Annotation>
    tapPin(const std::function<bool(const Annotation &)> &isWanted = [](const Annotation &) { return true; })
    {
        std::shared_ptr<Annotation> found;
        // any_of stops at the first match, so found then holds the accepted annotation. A pin of
        // another type sets it to null, and a rejected one is overwritten by the next pin.
        const auto matches = [&](const MKAnnotationView *pin) {
            found = std::dynamic_pointer_cast<Annotation>(pin->annotation());
            return found && isWanted(*found);
        };
        driver.waitUntil([&] { return std::ranges::any_of(reachablePins(), matches); }, 10);
        driver.settle();
        // The view is looked up again because its position may have changed while the map settled.
        driver.tap(centerOf(*map().viewForAnnotation(found.get())));
        driver.settle();
        return found;
    }
    // Two notches scroll by -200, after which the visible area holds fewer properties than the
    // whole city.
    void turnWheel(double notches)
    {
        map().scrollBy({0, -100 * notches}, true);
        driver.settle();
    }
    // The titles are English, so this works only while the app is in English.
    void chooseOption(const char *title)
    {
        driver.tap(button("Map options"));
        driver.tap(button(title));
    }
    // Finds the card as the direct parent of its close button. The cast is unchecked, so this
    // relies on a card being open and on that nesting.
    std::shared_ptr<Hotel> hotelOnCard()
    {
        return static_cast<RZSRHotelCalloutView &>(
                   *driver.find(button(translatedStringForTag("ios_misc_close"))).view().superview())
            .hotel();
    }
    // The map and the card must be as they were, with the price that the page has loaded.
    void openPageAndReturn(const Hotel &hotel)
    {
        // A function rather than a string, so that the price is worked out after the page has
        // loaded its rooms. A string made here would keep the price from before the rise.
        const auto price = [&] { return formatPriceConverted(hotel.currencyCode, minPriceAmount(hotel)); };
        const MKCoordinateRegion region = map().region();
        // The rise happens before the page loads, so a card that kept its old price would differ
        // from the one expected at the end.
        control("raisePrices", {{"hotel_id", hotel.hotel_id}});
        driver.tap(button(hotel.localizedName() + ", "));
        EXPECT_FALSE(showsMap());
        EXPECT_EQ(orEmpty(stay().hotel()).hotel_id, hotel.hotel_id);
        EXPECT_TRUE(stay().trackingParameters.hotelSelectedVia.startsWith("map"));
        driver.waitUntil([&] { return hotel.hasLoadedRooms(); });
        driver.swipeBack();
        driver.settle();
        EXPECT_EQ(map().region(), region);
        EXPECT_EQ(hotelOnCard()->hotel_id, hotel.hotel_id);
        EXPECT_TRUE(driver.sees(price()));
        screenshot("map card after the page");
    }
    std::shared_ptr<RZHotelsMapAnnotation> zoomInAndTapProperty()
    {
        // Passes over pins that stand for no single property, and properties that are sold out.
        const auto isProperty = [](const RZHotelsMapAnnotation &pin) { return pin.hotel() && !pin.hotel()->soldout; };
        // Another one is near enough to be on the map too, and far enough to have its own pin.
        const auto &all = results().allRelevant();
        // A neighbour at 90 metres counts; one at 50 or 130 does not. The lower limit also keeps a
        // property from being its own neighbour at 0 metres.
        const auto hasNeighbour = [&](const std::shared_ptr<Hotel> &hotel) {
            return std::ranges::any_of(all, [&](const auto &other) {
                const double metres = metersBetween(hotel->location, other->location);
                return metres > 60 && metres < 120;
            });
        };
        // The results must contain such a pair. 0.003 degrees of latitude are about 330 metres, so
        // the map reaches some 165 metres north and south of the centre, and a neighbour at up to
        // 120 metres fits.
        map().setRegion({(*std::ranges::find_if(all, hasNeighbour))->location, {0.003, 0.003}});
        waitForPins();
        return tapPin<RZHotelsMapAnnotation>(isProperty);
    }
};

using OlderResultsMapTests = ResultsMapJourney;
using NewerResultsMapTests = ResultsMapJourney;

} // namespace

TEST_F(OlderResultsMapTests, ZoomsIntoDistrictAndOpensCard)
{
    openMap(0);
    screenshot("older map, districts");
    const auto district = tapPin<ClusterAnnotation>();
    // Read before zooming in, because the district filter that the zoom sets changes the results.
    const size_t count = district->hotelCount();
    screenshot("older map, district callout");
    driver.tap(button("Zoom in"));
    waitForPins();
    EXPECT_TRUE(results().filters().district.isSelected(district->location()->ID()));
    EXPECT_LE(results().allRelevant().size(), count);

    const auto pin = tapPin<HotelAnnotation>([](const HotelAnnotation &each) { return !each.hotel()->soldout; });
    // Compares pointers, so the card has to show the very object that the pin holds, not an equal
    // copy.
    EXPECT_EQ(hotelOnCard(), pin->hotel());
    screenshot("older map, card");
    openPageAndReturn(*pin->hotel());
    driver.tap(button("Close"));
    EXPECT_FALSE(driver.sees(button("Close")));
    driver.tap(button("List"));
    EXPECT_FALSE(showsMap());
}

TEST_F(OlderResultsMapTests, SearchesVisibleAreaAndReturnsToOriginalSearch)
{
    openMap(0);
    const auto lisbon = stay().destination();
    // The total for the whole city, which the search of the area must stay below and the return
    // must restore.
    const int total = results().totalHotelsCount();
    turnWheel(2);
    driver.tap(button("Map options"));
    screenshot("older map, options");
    driver.tap(button("Search this area"));
    // A search of the area closes the map and shows the list, so the end of loading alone is not
    // enough to wait for.
    driver.waitUntil([this] { return !results().isLoading() && !showsMap(); });
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Selected area")));
    EXPECT_LT(results().totalHotelsCount(), total);

    driver.tap(button("Show on map"));
    chooseOption("Back to original search");
    driver.waitUntil([] { return !results().isLoading(); });
    driver.waitUntil([this] { return showsMap(); });
    EXPECT_EQ(stay().destination(), lisbon);
    // A radius of 0 means that the whole destination is searched again rather than an area.
    EXPECT_EQ(stay().searchOptions()->radius(), 0);
    EXPECT_EQ(results().totalHotelsCount(), total);
}

TEST_F(OlderResultsMapTests, FormSearchesWholeCityAfterAreaSearch)
{
    openMap(0);
    const int total = results().totalHotelsCount();
    turnWheel(2);
    chooseOption("Search this area");
    driver.waitUntil([this] { return !results().isLoading() && !showsMap(); });
    // Leaves by the start screen instead of the map's own way back, so the form has to drop the
    // area by itself.
    ASSERT_TRUE(RZUI::shared().openScreen("home"));
    driver.settle();
    driver.tap(button("Search"));
    driver.waitFor(button("Sort"));
    driver.waitUntil([] { return !results().isLoading(); });
    EXPECT_EQ(stay().searchOptions()->radius(), 0);
    EXPECT_EQ(results().totalHotelsCount(), total);
}

TEST_F(OlderResultsMapTests, ListSortedByPriceStartsWithCheapestAfterAreaSearch)
{
    openMap(0);
    driver.tap(button("List"));
    driver.settle();
    // The order is chosen before the area is searched, and the new results have to keep it.
    results().setSortType(HotelSortType::PriceLowToHigh);
    driver.settle();
    driver.tap(button("Show on map"));
    waitForPins();
    chooseOption("Search this area");
    driver.waitUntil([this] { return !results().isLoading() && !showsMap(); });
    driver.settle();
    EXPECT_TRUE(driver.sees(results().allRelevant().front()->localizedName()));
}

TEST_F(OlderResultsMapTests, KeepsResultsAndSearchWhenOffline)
{
    openMap(0);
    const auto lisbon = stay().destination();
    // A copy, since a reference would follow the change that the comparison is meant to detect.
    const Hotels before = results().allRelevant();
    goOffline();
    chooseOption("Search this area");
    dismissAlert(translatedStringForTag("no_internet_message"));
    EXPECT_EQ(results().allRelevant(), before);
    EXPECT_EQ(stay().destination(), lisbon);
    EXPECT_EQ(stay().searchOptions()->radius(), 0);
}

TEST_F(OlderResultsMapTests, HidesLoadingSheetAndShowsErrorWhenSecondBatchFails)
{
    openMap(0);
    chooseOption("Search this area");
    driver.waitUntil([this] { return !results().isLoading() && !showsMap(); });
    driver.settle();
    driver.tap(button("Show on map"));
    waitForPins();

    // The first call succeeds and the second fails, so the search ends with an error although some
    // results have arrived.
    injectFault({{"fault", "status"}, {"calls", "*getHotelAvailabilityMobile"}, {"after", 1}});
    chooseOption("Back to original search");
    driver.waitFor(button("OK")).tap();
    EXPECT_TRUE(results().error());
    // The first batch has to stay usable: the loading text goes away, the heading is Lisbon again,
    // and the map stays open with properties.
    EXPECT_FALSE(driver.sees(translatedStringForTag("map_action_request_loading")));
    EXPECT_TRUE(driver.sees(heading("Lisbon")));
    EXPECT_FALSE(results().allRelevant().empty());
    EXPECT_TRUE(showsMap());
}

TEST_F(OlderResultsMapTests, RepeatsOriginalSearchWhenAreaIsEmpty)
{
    openMap(0);
    const int total = results().totalHotelsCount();
    // This point lies in the open Atlantic, so the area has no properties.
    map().setRegion({{36, -20}, {0.1, 0.1}});
    chooseOption("Search this area");
    driver.waitFor(translatedStringForTag("no_hotels_found_message"));
    // The original search is repeated while the message is still shown, so its results have to be
    // awaited before the totals are compared.
    driver.waitUntil([] { return !results().isLoading(); });
    driver.tap(button("OK"));
    EXPECT_EQ(results().totalHotelsCount(), total);
}

TEST_F(OlderResultsMapTests, ListRepeatsOriginalSearchThatFailedAfterEmptyArea)
{
    openMap(0);
    const int total = results().totalHotelsCount();
    // This area has properties, so the search succeeds and is marked as made from the map. The
    // last check needs that mark to see it removed.
    chooseOption("Search this area");
    driver.waitUntil([this] { return !results().isLoading() && !showsMap(); });
    driver.settle();
    EXPECT_TRUE(stay().trackingParameters.searchViaMap);
    driver.tap(button("Show on map"));
    waitForPins();
    map().setRegion({{36, -20}, {0.1, 0.1}});
    waitForPins(); // also the map looks for properties there
    // The search of the empty area is the call that succeeds. The repeat of the original search is
    // the next one and fails.
    injectFault({{"fault", "status"}, {"calls", "*getHotelAvailabilityMobile"}, {"after", 1}});
    chooseOption("Search this area");
    dismissAlert(translatedStringForTag("generic_error_message"));
    // Lifted before the list is opened, so that its new attempt at the original search can
    // succeed.
    servers().faults().clear();
    dismissAlert(translatedStringForTag("no_hotels_found_message"));
    driver.tap(button("List"));
    driver.settle();
    driver.waitUntil([] { return !results().isLoading(); });
    EXPECT_TRUE(driver.sees(heading("Lisbon")));
    EXPECT_EQ(results().totalHotelsCount(), total);
    EXPECT_FALSE(stay().trackingParameters.searchViaMap);
}

TEST_F(NewerResultsMapTests, ZoomsIntoClusterAndPagesThroughCards)
{
    openMap(1);
    screenshot("newer map, clusters");
    // Taken before the tap, as opening a cluster has to leave a smaller span than this.
    const double span = map().region().span.latitudeDelta;
    tapPin<RZHotelsMapClusterAnnotation>();
    EXPECT_LT(map().region().span.latitudeDelta, span);

    const auto pin = zoomInAndTapProperty();
    EXPECT_EQ(hotelOnCard(), pin->hotel());
    screenshot("newer map, card");
    openPageAndReturn(*pin->hotel());
    // Drags the card, which lies above the area that reachablePins() searches, 280 to the left to
    // reach the next property.
    driver.drag({320, 130}, {40, 130});
    driver.settle();
    EXPECT_NE(hotelOnCard(), pin->hotel());
    // Paging must move the map's selection along with the card. The cast throws if the selected
    // annotation is of another type.
    EXPECT_EQ(hotelOnCard(), dynamic_cast<RZHotelsMapAnnotation &>(*map().selectedAnnotation()).hotel());

    driver.tap(button("Close"));
    EXPECT_FALSE(driver.sees(button("Close")));
    EXPECT_EQ(map().selectedAnnotation(), nullptr);
    chooseOption("Switch to satellite view");
    EXPECT_EQ(map().mapType(), MKMapType::Hybrid);
}

TEST_F(NewerResultsMapTests, DownloadsOtherPropertiesInViewAndKeepsThemOffline)
{
    openMap(1);
    const AtlasPlace &elsewhere = mostPopularPropertyIn("Salzburg").city->place();
    // The map goes to another city while the search stays in Lisbon, so the pins there have to be
    // downloaded separately.
    map().setRegion({{elsewhere.latitude, elsewhere.longitude}, {0.02, 0.02}});
    waitForPins();
    const Hotels others = results().mapHotels();
    ASSERT_FALSE(others.empty());
    // mapHotels() holds properties outside the search results, so none of them may have an index
    // there.
    for (const auto &hotel : others)
        EXPECT_FALSE(results().indexOfHotel(*hotel));
    screenshot("newer map, area properties");
    // A name from the Lisbon results matches few or none of the others, which shows that filters
    // apply to them too. The reset brings them back for the comparison at the end.
    results().filters().name.setNamePattern(results().allRelevant().front()->localizedName());
    EXPECT_LT(results().mapHotels().size(), others.size());
    results().filters().name.reset();

    goOffline();
    // A small move makes the map look for properties again. Without a connection it has to keep
    // those it has.
    driver.drag({200, 300}, {190, 320}, 1);
    waitForPins();
    EXPECT_EQ(results().mapHotels(), others);
}

TEST_F(NewerResultsMapTests, OtherPropertiesHaveMemberPricesAndFollowLanguage)
{
    const VariantsOfRun variants(servers().world());
    const ExperimentVariant noTutorial("ios_uf_sr_peek_pop_tutorial_iphone", 0); // would cover the map's button
    openMap(1);
    signIn("member@example.com");
    driver.waitUntil([] { return !results().isLoading(); });
    const AtlasPlace &elsewhere = mostPopularPropertyIn("Salzburg").city->place();
    // The region is set once, before the loop, so in the second round the change of language alone
    // has to renew the properties.
    map().setRegion({{elsewhere.latitude, elsewhere.longitude}, {0.02, 0.02}});
    for (const auto &[language, word] : {std::pair("en", "Very good"), {"de", "Sehr gut"}}) {
        setLanguage(language);
        waitForPins();
        // One property must meet both conditions: a member deal, and a review word in the current
        // language, such as "Sehr gut" for German.
        const auto isMemberDeal = [word](const auto &hotel) {
            return hotel->isLumaroDeal && hotel->reviewScoreWord == QLatin1String(word);
        };
        EXPECT_TRUE(std::ranges::any_of(results().mapHotels(), isMemberDeal)) << word;
    }
}
