/*
 * Tests the property page of the tablet: how it opens, loads, fails, changes dates and closes. The
 * stay, the search results and the open tabs are shared by the whole application, so the page
 * works on the same Resvana as the list beside it. Many tests therefore check the stay and
 * HotelResults as well as the screen. A usual run searches Lisbon, taps a result, waits with
 * waitForPropertyPage and calls expectCompletePage. Faults are injected just before the step they
 * should hit, because earlier calls would otherwise be caught as well.
 */
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/UserData/ReservedHotels.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaTexts.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "UI/Maps/Annotations/HotelAnnotation.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Reviews/Summary/HotelReviewView.h"
#include "iPadUI/Property/Page/RZHotelViewSkeletonView.h"
#include "iPadUI/Property/Sections/RZHotelDescriptionReviewsTableViewCell.h"
#include "iPadUI/Property/SplitView/RZHotelSplitViewController.h"
#include "iPadUI/ResultsMap/NewHotelMapView.h"

namespace {

// Launches in its constructor, so a test starts on the home screen and sets its experiments after
// the launch. The static helpers read the shared stores afresh on each call and follow a change of
// property or results.
class TabletPropertyTests : public TabletJourney
{
protected:
    TabletPropertyTests()
    {
        // On some days, the properties that the tests open are sold out.
        setToday({2026, 11, 18});
        launch();
    }

    // Can be empty before a property is chosen. Tests that open a page by its identifier check
    // this while they wait.
    static std::shared_ptr<Hotel> shown() { return Resvana::currentResvana()->hotel(); }
    static QString price() { return formatPriceConverted(shown()->currencyCode, minPriceAmount(*shown())); }
    // Counts in the present order of the results and throws if there are too few. After a reload
    // the same index can mean another property.
    static std::shared_ptr<Hotel> result(size_t index) { return HotelResults::instance().allRelevant().at(index); }
    // Gives an empty pointer if another screen is visible, so tests also use it to ask whether the
    // page is open.
    static auto splitView()
    {
        return std::dynamic_pointer_cast<RZHotelSplitViewController>(RZUI::shared().visibleScreen());
    }

    void tapResult(size_t index) { driver.tap({QAccessible::ListItem, result(index)->localizedName()}); }

    void openFirstResult()
    {
        searchLisbon();
        tapResult(0);
        waitForPropertyPage();
    }

    void pickCheckOut(QDate day)
    {
        // Picks the day by its full text with weekday and month, which tells equal numbers of
        // neighbouring months apart.
        driver.tap("Check-out date");
        screenshot("property calendar");
        driver.tap(inDisplayFormat(day, DisplayFormat::EEEEdMMMM));
    }

    // The name can come from the search results. Photos, description, rooms, policies and cards
    // have to arrive too, so a page that lacks one of these fails here.
    void expectCompletePage()
    {
        EXPECT_TRUE(driver.sees(heading(shown()->localizedName())));
        EXPECT_TRUE(driver.sees(button("Photo 2 of")));
        EXPECT_TRUE(driver.sees(shown()->info));
        EXPECT_TRUE(driver.sees(price()));
        EXPECT_FALSE(shown()->rooms().empty());
        EXPECT_FALSE(shown()->policyGroups.empty());
        EXPECT_FALSE(shown()->ccTypesById.empty());
    }
};

// The parameter names one server call, which the tests then delay or let fail.
class TabletPropertyCallTests : public TabletPropertyTests, public testing::WithParamInterface<const char *>
{
};

} // namespace

TEST_F(TabletPropertyTests, OpensFromTheListAndReturnsToIt)
{
    openFirstResult();
    screenshot("property");
    expectCompletePage();
    EXPECT_TRUE(driver.sees("people are looking at this property"));
    // A quick drag of 700 points upwards, to bring the end of the page into view.
    driver.drag({400, 900}, {400, 200}, 0.1);
    screenshot("property end");

    driver.tap(button("Back"));
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Map options")));
    // Looks for closed screens that something still holds, such as a callback that owns its page.
    EXPECT_EQ(driver.closedScreensInMemory(), QStringList());
}

TEST_F(TabletPropertyTests, OpensFromTheMap)
{
    searchLisbon();
    const auto hotel = result(20);
    auto &map = *subviewOfClass<NewHotelMapView>(*resvana->window(), true);
    // A span of 0.002 degrees around the property brings its pin into view on a map full of
    // others.
    map.setRegion({hotel->location, {0.002, 0.002}});
    std::shared_ptr<MKAnnotationView> pin;
    driver.waitUntil([&] {
        // The map makes its pins in its own time, so the search is repeated until this property
        // has a view.
        for (const auto &annotation : map.annotations()) {
            const auto property = std::dynamic_pointer_cast<HotelAnnotation>(annotation);
            if (property && property->hotel() == hotel)
                pin = map.viewForAnnotation(property.get());
        }
        return pin != nullptr;
    });
    driver.wait(1);
    driver.settle();
    ASSERT_TRUE(pin->accessibilityActivate());
    driver.settle();
    // The button in the callout opens the page. Its point is converted to the window, which is
    // where the driver taps.
    driver.tap(pin->rightCalloutAccessoryView()->convertPointTo({5, 5}, nullptr));
    driver.settle();
    waitForPropertyPage();
    EXPECT_EQ(shown(), hotel);
    expectCompletePage();
}

TEST_F(TabletPropertyTests, OpensByIdRightToLeft)
{
    const ExperimentVariant share("gta_share_hotel_button_ipad", 1);
    searchLisbon();
    // Kept as a number, since the change of language loads the results again.
    const qint64 id = result(3)->hotel_id;
    setLanguage("ar");
    waitForAllResults();
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(HotelWithIDRoute{id}));
    // The page opens with nothing but an identifier, so the property itself has to load before its
    // rooms and cards can be asked for.
    driver.waitUntil([&] { return shown() && !shown()->rooms().empty() && !shown()->ccTypesById.empty(); });
    driver.wait(1);
    resizeWindow({1024, 768});
    screenshot("landscape property");
    EXPECT_EQ(shown()->hotel_id, id);
    EXPECT_TRUE(driver.sees(heading(shown()->localizedName())));
    const QString name = translatedStringForTag("share");
    EXPECT_EQ(driver.findAll(button(name)).size(), 2U) << "the property's and the application's";
}

TEST_F(TabletPropertyTests, UnknownIdShowsAnErrorAndCloses)
{
    // No property has the identifier 1. The page has to say so and close, and not stay open
    // without content.
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(HotelWithIDRoute{1}));
    dismissAlert("Property unavailable");
    driver.settle();
    EXPECT_FALSE(splitView());
}

TEST_F(TabletPropertyTests, ResultsBesideThePageOpenInTabs)
{
    openFirstResult();
    // In portrait the list lies behind this button, and a result tapped there opens in a further
    // tab.
    driver.tap(button("Results"));
    screenshot("results over the property");
    tapResult(1);
    waitForPropertyPage();
    EXPECT_EQ(shown(), result(1));
    expectCompletePage();

    resizeWindow({768, 640});
    screenshot("property in a small window");
    EXPECT_TRUE(driver.sees(button("Results"))) << "the list would leave too little room beside it";
    resizeWindow({1024, 768});
    screenshot("landscape property");
    // The wide window has room for the list beside the page, so the button isn't needed.
    EXPECT_FALSE(driver.sees(button("Results")));
    // Closing the shown tab brings back the other one. Closing that as well leaves no property,
    // and the page closes.
    driver.tap(button("Close " + result(1)->localizedName()));
    waitForPropertyPage();
    EXPECT_TRUE(driver.sees(heading(result(0)->localizedName())));
    driver.tap(button("Close " + result(0)->localizedName()));
    driver.settle();
    EXPECT_FALSE(splitView());
}

TEST_F(TabletPropertyTests, DoubleClickThatClosesResultsPressesNothingBehindThem)
{
    openFirstResult();
    // Measured before the list opens, because the list then covers both buttons.
    const QPointF favourites = driver.find(button("Add to favourites")).frame().center(),
                  reserve = driver.find(button("Reserve now")).frame().center();
    // Tries a slow and a quick second click over two different buttons, since the list may be
    // still closing or already gone when it lands.
    for (const auto &[place, pause] : {std::pair(favourites, 0.5), std::pair(reserve, 0.2)}) {
        driver.tap(button("Results"));
        driver.tap(place);
        driver.wait(pause - 0.05); // the tap took 0.05 s
        driver.tap(place);
        driver.settle();
        // The page is still there with its button, so the second click has opened neither the
        // wishlist nor the reservation.
        EXPECT_TRUE(driver.sees(button("Results"))) << pause;
        waitForPropertyPage();
    }
    // Another property is shown, so a click did reach a row and wasn't merely swallowed.
    EXPECT_NE(shown(), result(0));
}

TEST_F(TabletPropertyTests, EscapeClosesResultsBeforeThePage)
{
    openFirstResult();
    // From here on the driver uses the keyboard, so focus matters as well as what is visible.
    driver.useOnly(Driver::Input::Keyboard);
    driver.tap(button("Results"));
    driver.settle();
    const ViewQuery row{QAccessible::ListItem, result(1)->localizedName()};
    EXPECT_TRUE(driver.sees(row));
    driver.press(Qt::Key_Escape);
    driver.settle();
    // The first Escape belongs to the list alone and must leave the page open.
    EXPECT_TRUE(splitView());
    EXPECT_FALSE(driver.sees(row));

    driver.press(Qt::Key_Return); // the button still has the focus
    driver.settle();
    EXPECT_TRUE(driver.sees(row));
    // With the list open again, two presses in a row close the list and then the page.
    driver.press(Qt::Key_Escape);
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_FALSE(splitView());
}

TEST_F(TabletPropertyTests, ResultsButtonKeepsFocusWhileThereAreNoResults)
{
    openFirstResult();
    // An empty list has no row that could take the focus, so the focus has to stay on the button.
    HotelResults::instance().clear();
    driver.useOnly(Driver::Input::Keyboard);
    driver.tap(button("Results"));
    driver.settle();
    // The open list hides the page's texts, and seeing them again below means that it has closed.
    EXPECT_FALSE(driver.sees("Check-out date"));
    // Return reaches the button that still has the focus and closes the list again.
    driver.press(Qt::Key_Return);
    driver.settle();
    EXPECT_TRUE(splitView());
    EXPECT_TRUE(driver.sees("Check-out date"));
}

// Both pages would work on the same stay.
TEST_F(TabletPropertyTests, PropertyOfConversationReplacesTheOpenPage)
{
    signIn("plain@example.com");
    openFirstResult();
    const auto first = shown();
    // The conversation is about another property, which takes the place of the open page.
    openPropertyOfConversation(*result(1), "plain@example.com");
    // The first property still has its tab, and a tap on it loads that page again.
    driver.tap(button(first->localizedName()));
    waitForPropertyPage();
    EXPECT_EQ(shown()->hotel_id, first->hotel_id);
    expectCompletePage();
    driver.tap(button("Back"));
    driver.settle();
    // One press of Back reaches the results, so no second page was left underneath.
    EXPECT_TRUE(driver.sees(button("Map options")));

    // The same again with a page opened from a reservation, so that it lies above the account
    // menu.
    openFromAccountMenu("Reservations");
    driver.tap("View property");
    waitForPropertyPage();
    openPropertyOfConversation(*result(1), "plain@example.com");
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Map options")));
}

// A page opened from a reservation or conversation may try other dates, but closing it must bring
// back those of the search. Its tab stays and has to be closable from the results.
TEST_F(TabletPropertyTests, PageOfReservedPropertyRestoresDatesAndLeavesTabThatCloses)
{
    signIn("plain@example.com");
    searchLisbon();
    const QDate checkout = Resvana::currentResvana()->checkout();
    // Moves the check-out by one day, reloads the results under the new dates and then leaves in
    // the given way. The reload comes before closing, so the former dates have to return even
    // after the list was loaded for the others.
    const auto closeAfterNewDates = [&](const std::function<void()> &close) {
        pickCheckOut(checkout.addDays(1));
        waitForPropertyPage();
        EXPECT_EQ(Resvana::currentResvana()->checkout(), checkout.addDays(1));
        NotificationCenter::post(ResvanaCloudResvanasUpdatedNotification); // reloads the results
        driver.settle();
        close();
        driver.settle();
        EXPECT_EQ(Resvana::currentResvana()->checkout(), checkout);
    };
    const auto closePageAndTab = [&](const std::function<void()> &closeScreenBelow) {
        // Built while the property is still shown, because shown() may name another one after the
        // page has closed.
        const ViewQuery close = button("Close " + shown()->localizedName());
        closeAfterNewDates([this] { driver.tap(button("Back")); });
        // The menu or conversation below the page has to go as well before the results can be
        // seen.
        closeScreenBelow();
        waitForAllResults();
        // The line about prices must fit the restored stay and not the dates that were tried.
        EXPECT_TRUE(driver.sees(pricesForGuestsStr(*Resvana::currentResvana())));
        driver.tap(close);
        driver.settle();
        EXPECT_FALSE(driver.sees(close));
    };
    openFromAccountMenu("Reservations");
    driver.tap("View property");
    waitForPropertyPage();
    closePageAndTab([this] { driver.tap(QPointF(20, 900)); });
    openPropertyOfConversation(*result(1), "plain@example.com");
    closePageAndTab([this] { driver.tap(button("Close")); });
    openPropertyOfConversation(*result(1), "plain@example.com");
    // Going straight home skips the page's own button, and the dates must return all the same.
    closeAfterNewDates([] { RZUI::shared().openHomePage(); });
}

TEST_F(TabletPropertyTests, ResultsHavePricesAfterSignInUnderOtherDates)
{
    searchLisbon();
    // A copy of the first search, to tell at the end whether the results belong to it again.
    const RZSearchOptions search = *Resvana::currentResvana()->searchOptions();
    // A property in another city, so its page has nothing to do with the results from Lisbon.
    const QVariantMap made = control("addReservation", {{"hotel_id", mostPopularPropertyIn("Salzburg").id}});
    AggregateResvanaCloud::instance()->addResvana(made["bn"].toString(), made["pincode"].toString(), {});
    openFromAccountMenu("Reservations");
    driver.waitFor("View property").tap();
    waitForPropertyPage();
    pickCheckOut(search.checkout().addDays(1));
    waitForPropertyPage();
    // Signing in reloads the results while the page still holds the changed dates. The prices
    // fetched now are for the wrong stay.
    signIn("plain@example.com");
    driver.waitUntil([] { return !HotelResults::instance().isLoading(); });
    driver.settle();
    driver.tap(button("Back"));
    driver.settle();
    driver.tap(QPointF(20, 900)); // closes the menu
    waitForAllResults();
    // Looks at the results as a whole, and the next line at a price on the screen, since a list
    // can show properties without prices.
    EXPECT_TRUE(HotelResults::instance().areCompleteFor(search));
    EXPECT_TRUE(driver.sees(formatPriceConverted(result(0)->currencyCode, minPriceAmount(*result(0)))));
}

TEST_F(TabletPropertyTests, OpensOtherPropertyFromMenu)
{
    const ExperimentVariant messaging("pb_enable_p2g_ipad", 1);
    signIn("plain@example.com");
    openFirstResult();
    // Covers a small window, landscape and portrait, because the bar has different room for its
    // buttons in each.
    for (const QSizeF &size : {QSizeF(768, 640), QSizeF(1024, 768), QSizeF(768, 1024)}) {
        resizeWindow(size);
        screenshot(QString("property, %1 x %2").arg(size.width()).arg(size.height()));
        for (const char *name : {"Messages", "Notifications", "Account", "Share", "Settings", "About"})
            EXPECT_TRUE(driver.sees(button(name))) << name;
    }
    openFromAccountMenu("Reservations");
    screenshot("reservations above a property");
    driver.tap("View property");
    waitForPropertyPage();
    // The reservation's property has to replace the result that was open before.
    EXPECT_NE(shown(), result(0));
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Map options")));
}

TEST_F(TabletPropertyTests, ResultsBesideLinkedPageHavePricesOfAccount)
{
    resizeWindow({1024, 768});
    searchLisbon();
    // Keeps the properties of this search at hand while the store reloads further down.
    const Hotels results = HotelResults::instance().allRelevant();
    // Takes the first result with a discount for members, whose price must change on signing in.
    // Lisbon has to offer at least one.
    const auto hotel = *std::ranges::find_if(
        results, [](const auto &each) { return servers().world().property(each->hotel_id)->hasMemberDiscount(); });
    // Stored as a number, since a reload can change the hotel that it was read from.
    const double price = minPriceAmount(*hotel);
    const auto openLink = [&] {
        resvana->open(QString("resvana://hotel/%1").arg(hotel->hotel_id));
        driver.waitUntil([] { return splitView() && shown() && !shown()->rooms().empty(); });
    };
    const auto expectPriceInList = [&](double expected) {
        driver.waitUntil([] { return !HotelResults::instance().isLoading(); });
        driver.settle();
        const QString row = driver.find({QAccessible::ListItem, hotel->localizedName()}).name();
        // The price is the last part of the row's name, so checking the end avoids a match with
        // another number in it.
        EXPECT_TRUE(row.endsWith(formatPriceConverted(hotel->currencyCode, expected))) << qPrintable(row);
    };

    openLink();
    expectPriceInList(price);
    signIn("member@example.com");
    // Members pay a tenth less, so 100 becomes 90.
    expectPriceInList(price * 0.9);

    // Back at home and signed out, the same link must bring the full price again and not the
    // member's from the earlier load.
    RZUI::shared().openHomePage();
    account().logout();
    openLink();
    expectPriceInList(price);
}

TEST_F(TabletPropertyTests, NewDatesRepriceThePageUntilItIsClosed)
{
    searchLisbon();
    tapResult(1);
    waitForPropertyPage();
    const QDate checkout = Resvana::currentResvana()->checkout();
    const QString oldPrice = price();
    // Slows the new prices down, so that the page can be caught between the old price and the new
    // one.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    pickCheckOut(checkout.addDays(1));
    // The old price must go at once, because it no longer fits the dates shown.
    EXPECT_FALSE(driver.sees(oldPrice));
    waitForPropertyPage();
    EXPECT_NE(price(), oldPrice);
    expectCompletePage();

    // Checks the stay and the search behind the list separately, since one could return to the old
    // dates without the other.
    const auto expectFormerDates = [&] {
        waitForAllResults();
        EXPECT_EQ(Resvana::currentResvana()->checkout(), checkout);
        EXPECT_EQ(HotelResults::instance().searchOptions()->checkout(), checkout);
    };
    driver.tap(button("Back"));
    expectFormerDates();

    const auto changeDates = [&] {
        tapResult(1);
        waitForPropertyPage();
        pickCheckOut(checkout.addDays(1));
        waitForPropertyPage();
    };
    changeDates();
    // Closing the tab is the second way out and has to restore the dates just as Back does.
    driver.tap(button("Close " + shown()->localizedName()));
    expectFormerDates();

    changeDates();
    // The third way leaves the application for an hour. The changed dates were meant for the page
    // and must not last beyond it.
    returnAfterAnHour();
    EXPECT_EQ(Resvana::currentResvana()->checkout(), checkout);
}

TEST_F(TabletPropertyTests, NewDatesKeepTheRoomsInView)
{
    openFirstResult();
    // No particular room is asked for, so the page goes to its rooms as a whole.
    splitView()->scrollToRoom(nullptr);
    driver.settle();
    const double before = driver.find("Check-out date").frame().top();
    pickCheckOut(Resvana::currentResvana()->checkout().addDays(1));
    waitForPropertyPage();
    // The position must be the same to the point, or the rooms would jump away under the user's
    // finger.
    EXPECT_EQ(driver.find("Check-out date").frame().top(), before);
    // One more day turns the stay of one night into two.
    EXPECT_TRUE(driver.sees("for 2 nights"));
}

TEST_F(TabletPropertyTests, KeepsTheOldDatesIfTheNewOnesCannotBePriced)
{
    openFirstResult();
    const QDate checkout = Resvana::currentResvana()->checkout();
    // Hits the call that prices new dates and leaves the others alone, so the page itself has
    // already loaded.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelAvailabilityMobile"}});
    pickCheckOut(checkout.addDays(1));
    driver.waitFor(button("Try again"));
    // Cleared before Cancel, so that the page can load again under the old dates.
    servers().faults().clear();
    driver.tap(button("Cancel"));
    waitForPropertyPage();
    EXPECT_EQ(Resvana::currentResvana()->checkout(), checkout);
    expectCompletePage();
}

TEST_F(TabletPropertyTests, OpenPageMovesToTodayAfterNight)
{
    searchLisbon();
    tapResult(1);
    waitForPropertyPage();
    const QDate today = Calendar::today();
    Resvana &stay = *Resvana::currentResvana();
    // The test needs a stay that begins today, as a later one wouldn't be overtaken by the night.
    ASSERT_EQ(stay.checkin(), today);
    setToday(today.addDays(1));
    driver.wait(61); // the stay is checked every minute
    waitForPropertyPage();
    EXPECT_EQ(stay.checkin(), today.addDays(1));
    expectCompletePage();

    driver.tap(button("Back"));
    waitForAllResults();
    EXPECT_EQ(stay.checkin(), today.addDays(1));
    // The results below the page must have moved to the new day too, and not keep yesterday's
    // prices.
    EXPECT_TRUE(HotelResults::instance().areCompleteFor(*stay.searchOptions()));
}

TEST_F(TabletPropertyTests, PageAboveSearchFormKeepsDatesWhenTodayMovesBack)
{
    const WorldProperty &property = mostPopularPropertyIn("Lisbon");
    // Identifier and name are enough here, because openPropertyOfConversation reads nothing else
    // from it.
    Hotel hotel;
    hotel.hotel_id = property.id;
    hotel.name = property.name();
    signIn("plain@example.com");
    openPropertyOfConversation(hotel, "plain@example.com"); // the form stays visible below its window
    const QDate checkin = Resvana::currentResvana()->checkin();
    // With the date a day earlier the check-in lies in the future and is still valid, so it must
    // stay.
    setToday(checkin.addDays(-1));
    // One second more than the minute between two checks of the stay.
    driver.wait(61);
    EXPECT_EQ(Resvana::currentResvana()->checkin(), checkin);
}

TEST_F(TabletPropertyTests, PageBelowFormMovesToTodayWhenFormCloses)
{
    searchLisbon();
    tapResult(1);
    waitForPropertyPage();
    Resvana &stay = *Resvana::currentResvana();
    const QDate today = Calendar::today();
    // The form needs at least one chosen room.
    stay.setBookedCount(1, *shown()->rooms().front());
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), ReservationFormRoute{Resvana::currentResvana()}));
    // The form is ready once it has a price, and the night passes after that.
    driver.waitUntil([&] { return stay.priceBreakdown() != nullptr; });
    driver.settle();
    setToday(today.addDays(1));
    driver.wait(61);
    EXPECT_EQ(stay.checkin(), today) << "an open form keeps its dates";
    driver.tap(button("Back to the property"));
    // Leaves time for the form to close and for the page to notice the new day.
    driver.wait(2);
    waitForPropertyPage();
    EXPECT_EQ(stay.checkin(), today.addDays(1));
    expectCompletePage();
}

TEST_F(TabletPropertyTests, ShowsAllTextsInNewLanguage)
{
    openFirstResult();
    // Without this the last check could pass because the English name was never on the page.
    ASSERT_TRUE(driver.sees("Lisbon"));
    setLanguage("de");
    driver.waitFor("Lissabon");
    driver.settle();
    screenshot("property in new language");
    EXPECT_TRUE(driver.sees(button("Zurück")));
    EXPECT_TRUE(driver.sees("Personen sehen sich diese Unterkunft an"));
    driver.waitFor("Hervorragend"); // once the page has loaded
    EXPECT_FALSE(driver.sees("Lisbon"));
}

TEST_F(TabletPropertyTests, ViewerReturnsToTheLastPhoto)
{
    openFirstResult();
    driver.tap(button("Photo 2 of"));
    driver.settle();
    // Starts at photo 2, and five swipes to the left lead to photo 7.
    for (int swipe = 0; swipe < 5; ++swipe) {
        driver.drag({700, 400}, {100, 400});
        driver.settle();
    }
    EXPECT_TRUE(driver.sees("7 / "));
    screenshot("photo viewer");
    // The counter is hidden again when nobody has touched the photo for a while.
    driver.wait(4);
    EXPECT_FALSE(driver.sees("7 / "));

    driver.press(Qt::Key_Escape);
    driver.settle();
    // The page must show the photo the viewer ended on, and not the one that was tapped.
    EXPECT_TRUE(driver.sees(button("Photo 7 of")));
    EXPECT_FALSE(driver.sees(button("Photo 1 of")));
}

TEST_F(TabletPropertyTests, PopoversOpenAndSurviveARotation)
{
    openFirstResult();
    // The part of the page tapped below shows reviews, so the property needs enough of them.
    ASSERT_TRUE(hasEnoughReviews(*shown()));
    driver.tap("Show on map");
    screenshot("map popover");
    driver.tap(button("Done"));
    // Taps a point inside the summary, given in the view's own coordinates and converted to the
    // window's.
    driver.tap(subviewOfClass<HotelReviewView>(*splitView()->view(), true)->convertPointTo({100, 10}, nullptr));
    driver.wait(1);
    screenshot("reviews popover");
    // Turns the window with the popover open. Its Done button must still work afterwards.
    resizeWindow({1024, 768});
    screenshot("landscape reviews popover");
    driver.tap(button("Done"));
    EXPECT_TRUE(driver.sees(heading(shown()->localizedName())));
}

TEST_F(TabletPropertyTests, ScrollsFromTheDescriptionToTheFacilities)
{
    openFirstResult();
    // Calls the cell's own handler, so the test doesn't depend on where the link lies in the text.
    subviewOfClass<RZHotelDescriptionReviewsTableViewCell>(*splitView()->view(), true)->didTapScrollToFacilities();
    driver.settle();
    // The photos have left the screen, so the page did scroll and the facilities weren't visible
    // from the start.
    EXPECT_FALSE(driver.sees(button("Photo 2 of")));
    EXPECT_TRUE(driver.sees(translatedStringForTag("hotel_facilities")));
}

TEST_F(TabletPropertyTests, RequestedReviewsWaitForTheLoad)
{
    searchLisbon();
    // Holds back one part of the page, so that the reviews are asked for while it is still
    // loading.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "resvanas.getPolicies"}});
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(HotelWithIDRoute{result(0)->hotel_id}));
    splitView()->perform({HotelFollowUp::Kind::Reviews});
    // Checked straight after the request, as the popover must not open above an unfinished page.
    EXPECT_FALSE(driver.sees(button("Done")));
    driver.waitFor(button("Done"));
}

TEST_F(TabletPropertyTests, BookButtonShowsTheRoomsIfNoneIsSelected)
{
    openFirstResult();
    // Moves away from the rooms first, since the button could otherwise seem to work without
    // scrolling.
    subviewOfClass<RZHotelDescriptionReviewsTableViewCell>(*splitView()->view(), true)->didTapScrollToFacilities();
    driver.settle();
    const QString rooms = translatedStringForTag("room_availability");
    EXPECT_FALSE(driver.sees(rooms));
    driver.tap(button("Reserve now"));
    // With no room chosen the button explains what is missing, and the rooms come into view once
    // the message is closed.
    EXPECT_TRUE(driver.sees(translatedStringForTag("no_room_selected_title_shorter")));
    driver.tap(button("OK"));
    driver.settle();
    EXPECT_TRUE(driver.sees(rooms));
}

TEST_F(TabletPropertyTests, BookButtonChecksTheSelectedRooms)
{
    // Seven adults are more than the one room chosen below can hold.
    Resvana::currentResvana()->setGuestInfo(RZGuestInfo(7));
    openFirstResult();
    Resvana &stay = *Resvana::currentResvana();
    const auto room = shown()->rooms().front();
    stay.setBookedCount(1, *room);
    screenshot("room selected");
    // The tip must sit right above the button. With the button's top at 900, the tip has to end
    // between 870 and 900.
    const auto expectTipAboveButton = [this] {
        driver.settle();
        const QRectF tip = driver.find(translatedStringForTag("it_only_takes_2_minutes")).frame();
        const QRectF reserve = driver.find(button("Reserve now")).frame();
        EXPECT_LE(tip.bottom(), reserve.top());
        EXPECT_GE(tip.bottom(), reserve.top() - 30);
    };
    expectTipAboveButton();
    resizeWindow({1024, 768});
    expectTipAboveButton();
    driver.tap(button("Photo 2 of"));
    driver.settle();
    // The window turns while the photos cover the page, so the tip has to find its place without
    // being seen.
    resizeWindow({768, 1024});
    driver.press(Qt::Key_Escape);
    expectTipAboveButton();
    screenshot("room selected after photos");

    driver.tap(button("Reserve now"));
    // The button checks whether the rooms fit the guests before any form opens.
    EXPECT_TRUE(driver.sees("The rooms you chose don't hold 7 adults"));
    driver.tap(button("Cancel"));
    // Without a chosen room the tip has nothing to urge, and it must go.
    stay.clearBookedCountForAllRooms();
    driver.settle();
    EXPECT_FALSE(driver.sees(translatedStringForTag("it_only_takes_2_minutes")));
}

TEST_F(TabletPropertyTests, SavesToAWishlistInAPopover)
{
    openFirstResult();
    driver.tap(button("Add to favourites"));
    driver.tap("Quick list");
    screenshot("wishlist popover");
    driver.tap(button("Save"));
    screenshot("saved property");
    // The button's state is read after the popover has saved, so it shows the result and not just
    // the tap.
    EXPECT_TRUE(driver.find(button("Add to favourites")).isSelected());
}

TEST_F(TabletPropertyTests, UsesCachedResponsesUntilTheUserSignsIn)
{
    openFirstResult();
    driver.tap(button("Back"));
    // The call would fail if it were sent again, so a complete page proves that the earlier
    // response was used.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getBlockAvailability"}});
    tapResult(0);
    waitForPropertyPage();
    expectCompletePage();

    // Prices can differ for a member, so the stored responses no longer count. The page asks again
    // and meets the fault.
    signIn("member@example.com");
    driver.waitFor(button("Try again"));
    driver.tap(button("Cancel"));
    // The old rooms must not stay behind with prices that belong to no account.
    EXPECT_TRUE(shown()->rooms().empty());
}

TEST_F(TabletPropertyTests, LoadsWhenTheConnectionReturns)
{
    searchLisbon();
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getBlockAvailability"}});
    tapResult(0);
    driver.waitFor(button("Cancel")).tap();
    screenshot("property without offers");
    // The server answered with an error, which isn't the same as having no connection, so that
    // text would be wrong here.
    EXPECT_FALSE(driver.sees(translatedStringForTag("no_internet")));
    goOffline();
    screenshot("property offline");
    EXPECT_TRUE(driver.sees(translatedStringForTag("no_internet")));
    // Cleared before the connection returns, because its return makes the page load again at once.
    servers().faults().clear();
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::WiFi});
    driver.waitUntil([] { return !shown()->rooms().empty(); });
    EXPECT_FALSE(driver.sees(translatedStringForTag("no_internet")));
}

TEST_F(TabletPropertyTests, ClosesTheErrorWhenTheConnectionReturns)
{
    searchLisbon();
    goOffline();
    tapResult(0);
    driver.waitFor(button("Try again"));
    goOnline();
    // The message has to close without a tap, and then the page loads by itself.
    driver.waitUntil([this] { return !driver.sees(button("Try again")); });
    driver.waitUntil([] { return !shown()->rooms().empty(); });
}

TEST_F(TabletPropertyTests, ShowsNoErrorAboveAnotherScreen)
{
    signIn("plain@example.com");
    openFirstResult();
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getBlockAvailability"}});
    // Makes the page below reload and fail, then expects no message. Such a message would
    // interrupt a screen that has nothing to do with the prices.
    const auto expectNoError = [this] {
        driver.settle();
        NotificationCenter::post(PricesNeedReloadingNotification);
        driver.waitUntil([this] {
            bool isLoading = false;
            // A visible skeleton means that the page is still loading. Waiting for it to go makes
            // sure that the failure has happened before the check.
            enumerateSubviews(*resvana->window(), [&](UIView &view) {
                isLoading |= dynamic_cast<RZHotelViewSkeletonView *>(&view) && !view.isHidden() && view.alpha() > 0;
            });
            return !isLoading;
        });
        driver.settle();
        EXPECT_FALSE(driver.sees(button("Try again")));
    };
    // The test tries a popover, a conversation and a plain sheet, as each covers the page in its
    // own way.
    driver.tap(button("Account"));
    expectNoError();
    driver.press(Qt::Key_Escape);
    driver.settle();
    const QString number = control("addReservation", {{"email", "plain@example.com"}})["bn"].toString();
    ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), MessageThreadRoute{number}));
    driver.waitFor(button("Write a message"));
    expectNoError();
    driver.tap(button("Close"));
    driver.settle();
    ASSERT_TRUE(presentInSheet(*RZUI::shared().visibleScreen(), [] { return std::make_shared<UIViewController>(); }));
    expectNoError();
}

TEST_P(TabletPropertyCallTests, ShowsTheSkeletonUntilALateResponse)
{
    searchLisbon();
    // Holds back one of the calls, so the page has to wait for the slowest part and not show
    // itself half filled.
    injectFault({{"fault", "delay"}, {"amount", 600}, {"calls", GetParam()}});
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(HotelRoute{result(0), "show_hotel"}));
    driver.waitFor("Loading photos and prices");
    // The skeleton must still be there after this pause, so that the picture shows it and not the
    // page.
    driver.wait(0.4);
    Driver::saveScreenshot("Tablet property skeleton");
    waitForPropertyPage();
    expectCompletePage();
}

TEST_P(TabletPropertyCallTests, OffersToRetryAfterAFailure)
{
    searchLisbon();
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", GetParam()}});
    tapResult(0);
    driver.waitFor(button("Try again"));
    // Cleared first, so that the second attempt can succeed. A page that repeats just part of its
    // calls would fail the last check.
    servers().faults().clear();
    driver.tap(button("Try again"));
    waitForPropertyPage();
    EXPECT_FALSE(driver.sees(button("Try again")));
    expectCompletePage();
}

// Seven calls for two tests make fourteen runs, and each shows whether the page copes when that
// one part is late or missing.
INSTANTIATE_TEST_SUITE_P(, TabletPropertyCallTests,
                         testing::Values("resvanas.getBlockAvailability", "resvanas.getHotelDescriptionTranslations",
                                         "resvanas.getPolicies", "resvanas.getCreditcards",
                                         "resvanas.getHotelFacilities", "resvanas.getHotelReviews",
                                         "mobile.getHotelDescriptionPhotos"));
