/*
 * Runs the destination screen for a stored reservation and checks its sections, buttons, photo
 * transition, navigation bar and recorded events. Most tests go through openScreen(), which
 * reserves a stay relative to today and passes on to showScreen(), which makes a new controller
 * from the stored reservation and lets it settle. Tests that edit the reservation first, or need a
 * second screen for the same stay, call showScreen() themselves. Experiments and faults are set up
 * before the screen that should meet them. Taps, scrolling and time spent are read back from the
 * shared analytics sink.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DestinationExtras/RZDestinationOSExtras.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "UI/Images/URLImageView.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/ScreensUnderTest.h"
#include "UI/Spinners.h"
#include "UI/ViewUtilities/ViewTree.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/RZDestinationOSScreenViewController.h"
#include "iPhoneUI/ViewControllers/Destination/Screen/ShadedPhotoView.h"
#include "iPhoneUI/ViewControllers/Destination/Transition/DestinationNavigationController.h"
#include "iPhoneUI/ViewControllers/Destination/Widgets/Actions/ActionButtonsGrid.h"

namespace {

class DestinationScreenTests : public StoredReservation, public ScreensUnderTest
{
protected:
    DestinationScreenTests() { Calendar::setZone(QTimeZone("Europe/Rome")); } // where the property is

    // Days are counted from today.
    void openScreen(int checkin = 12)
    {
        // By default the stay runs from day 12 to day 16. A negative number puts check-in in the
        // past: with -30 the stay ended 26 days ago.
        reserve({{"checkin", Calendar::today().addDays(checkin)}, {"nights", 4}});
        showScreen();
    }
    void showScreen()
    {
        const auto made = std::make_shared<RZDestinationOSScreenViewController>(stored());
        screen = made;
        driver.open(std::make_shared<DestinationNavigationController>(made, nullptr));
        driver.settle();
    }
    UITableView &table() const { return *subviewOfClass<UITableView>(*screen->view(), true); }
    // Packs two row counts into one number, tens for the section before the last and units for the
    // last. So 10 means one row and then none, and 1 means none and then one. It needs at least
    // two sections, and fewer than ten rows in the last.
    int rowsInLastSections() const
    {
        const int sections = table().numberOfSections();
        return 10 * table().numberOfRowsInSection(sections - 2) + table().numberOfRowsInSection(sections - 1);
    }
    void showActions()
    {
        table().setContentOffset({0, 250});
        driver.settle();
    }
    void scrollToEnd()
    {
        // Parts that load late can change the table's height, so each drag of 570 points is
        // followed by a wait for the spinners before the next.
        for (int i = 0; i < 3; ++i) {
            driver.drag({180, 600}, {180, 30});
            driver.settle();
            driver.waitUntil([&] { return !showsSpinner(table()); });
        }
    }

    // The labels of the destination screen's events with this name.
    static QStringList labelsOf(const QString &event)
    {
        // Label and value are joined without a separator, so an event with an empty label and the
        // value 5 yields "5".
        QStringList labels;
        for (const QVariantMap &each : AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event)) {
            if (each["action"] == event)
                labels += each["label"].toString() + (each["value"].isNull() ? "" : each["value"].toString());
        }
        return labels;
    }

    // Weak, so the fixture doesn't keep a replaced screen alive. In showScreen() a local pointer
    // holds the new controller until the navigation controller has been given it.
    Weak<RZDestinationOSScreenViewController> screen;
};

} // namespace

TEST_F(DestinationScreenTests, ActionsFollowTextSize)
{
    const auto actionsSize = [this] {
        showActions();
        return subviewOfClass<ActionButtonsGrid>(*screen->view(), true)->bounds().size();
    };
    openScreen();
    const QSizeF usual = actionsSize();
    // The size changes while the screen is open. Its buttons must then measure the same as those
    // of a screen made afterwards, which shows that nothing stale is left in the layout.
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    const QSizeF changed = actionsSize();
    showScreen();
    EXPECT_EQ(changed, actionsSize());
    EXPECT_GT(changed.height(), usual.height());
}

TEST_F(DestinationScreenTests, CountsDaysBeforeStay)
{
    // These are the edges of the countdown: it shows from 30 days down to 1, with a singular for
    // 1, and is absent at 31, on the day itself and afterwards.
    const std::pair<int, const char *> texts[] = {
        {1, "1 day to go"}, {30, "30 days to go"}, {31, nullptr}, {0, nullptr}, {-1, nullptr}};
    for (const auto &[checkin, text] : texts) {
        openScreen(checkin);
        EXPECT_EQ(driver.sees("to go"), text != nullptr) << checkin;
        EXPECT_TRUE(!text || driver.sees(text)) << checkin;
    }
}

TEST_F(DestinationScreenTests, CardPhotoMovesToHeaderAndBack)
{
    reserve();
    const auto start = std::make_shared<UIViewController>();
    const auto photo = std::make_shared<URLImageView>(QRectF(20, 400, 200, 100));
    photo->setBackgroundColor(Qt::yellow);
    start->view()->addSubview(photo);
    driver.open(start);
    const auto details = std::make_shared<RZDestinationOSScreenViewController>(stored());
    start->presentViewController(std::make_shared<DestinationNavigationController>(details, photo), true);
    driver.wait(0.15);
    // Taken while the transition is under way and later only compared with null, because the view
    // may be gone once the animation has settled.
    const auto *moving = subviewOfClass<ShadedPhotoView>(*driver.window(), true);
    Driver::saveScreenshot("destination, opening");
    driver.settle();
    // The card's photo stays hidden while the header shows the picture, so that it seems to have
    // moved there. It must be back by the closing animation.
    EXPECT_TRUE(photo->isHidden());
    EXPECT_EQ(details->cityPhoto()->alpha(), 1);
    EXPECT_TRUE(moving);
    details->dismissViewController(true);
    driver.wait(0.2);
    EXPECT_FALSE(photo->isHidden());
    Driver::saveScreenshot("destination, closing");
    driver.settle();
    EXPECT_FALSE(start->presentedViewController());

    // With another controller on top of the details, dismissing from start takes both down at once
    // and without animation. The card's photo has to reappear even though no closing transition
    // runs.
    start->presentViewController(std::make_shared<DestinationNavigationController>(details, photo), false);
    details->presentViewController(std::make_shared<UIViewController>(), false);
    driver.settle();
    EXPECT_TRUE(photo->isHidden());
    start->dismissViewController(false);
    driver.settle();
    EXPECT_FALSE(photo->isHidden()) << "after a dismissal without the transition";
}

TEST_F(DestinationScreenTests, FollowsChangesOfStay)
{
    // Day 13 shares its weekday with neither end of the first stay, day 12 and day 16, so the old
    // dates can't satisfy the later check.
    const QDate newCheckin = Calendar::today().addDays(13);
    const QString weekday = QLocale::c().toString(newCheckin, "dddd");
    openScreen(12);
    EXPECT_FALSE(driver.sees(weekday));
    // Only the server's copy changes here. The refresh brings the change in, and the open screen
    // has to follow without being shown again.
    changeOnServer({{"checkin", newCheckin}});
    AggregateResvanaCloud::instance()->refreshResvana(*stored());
    driver.waitFor("13 days to go");
    driver.settle();
    table().setContentOffset({0, 150});
    driver.settle();
    EXPECT_TRUE(driver.sees(weekday));
    EXPECT_EQ(table().numberOfSections(), 6);
}

TEST_F(DestinationScreenTests, OffersCityGuideOnceTheListOfGuidesArrives)
{
    struct OneGuide : CityGuideStore
    {
        std::optional<CityGuideSummary> getCityGuideForUFI(qint64 city) const override
        {
            return CityGuideSummary{city, "Porto"};
        }
        CityGuideState validateGuideStateForCity(qint64) const override { return CityGuideState::Available; }
    };
    openScreen();
    showActions();
    const QString guide = translatedStringForTag("ios_pb_myres_travel_guide");
    EXPECT_FALSE(driver.sees(guide));
    // The store is swapped in while the screen is already open, so the button has to come up in
    // answer to the notification.
    PluggedIn<CityGuideStore>::set(std::make_shared<OneGuide>());
    NotificationCenter::post(kNFCityGuidesReloaded);
    driver.settle();
    EXPECT_TRUE(driver.sees(guide));
}

TEST_F(DestinationScreenTests, PropertysNameOpensItsPageInExperiment)
{
    const ExperimentVariant tap("destos_hotel_name_widget_tap_iphone", 1);
    QList<qint64> opened;
    const auto provider = provideRoute<HotelRoute>([&](UIViewController &, const HotelRoute &route) {
        opened += route.hotel->hotel_id;
        return true;
    });
    openScreen();
    driver.tap(stored()->hotelName);
    driver.settle();
    // Comparing whole lists also proves that one tap opens the page exactly once.
    EXPECT_EQ(opened, QList<qint64>{stored()->hotel->hotel_id});
}

TEST_F(DestinationScreenTests, LongPressOnDatesIsNoTap)
{
    openScreen();
    showActions();
    // The point is kept so that the long press and the tap land on the same spot and differ only
    // in duration.
    const QPointF dates = driver.find("Check-in").frame().center();
    driver.touch(dates);
    driver.wait(1);
    driver.lift();
    EXPECT_EQ(labelsOf("destination_os_view_long_tapped"), QStringList("dates"));
    EXPECT_EQ(labelsOf("destination_os_view_tapped"), QStringList());
    driver.tap(dates);
    EXPECT_EQ(labelsOf("destination_os_view_tapped"), QStringList("dates"));
}

TEST_F(DestinationScreenTests, ShowsWidgetsOfExperimentsAndDevice)
{
    const ExperimentVariant pass("attraction_activate_pass_destination_os_entry_point_iphone", 1);
    const ExperimentVariant landmarks("destos_nearest_landmark_iphone", 2);
    openScreen();
    EXPECT_EQ(table().numberOfSections(), 8);
    showActions();
    EXPECT_TRUE(driver.sees("Review your stay"));
    // The tablet shows neither experiment's section: 8 falls to 6, the count FollowsChangesOfStay
    // finds without experiments. The wording of the review button changes too.
    Device::setTablet(true);
    showScreen();
    EXPECT_EQ(table().numberOfSections(), 6);
    showActions();
    EXPECT_TRUE(driver.sees("Rate your stay"));
}

TEST_F(DestinationScreenTests, HidesPassThatCannotBeBoughtAnyMore)
{
    const ExperimentVariant pass("attraction_activate_pass_destination_os_entry_point_iphone", 1);
    openScreen();
    const int sections = table().numberOfSections();
    openScreen(-30);
    // Exactly one section may go, so the count is compared with that of the upcoming stay instead
    // of a fixed number.
    EXPECT_EQ(table().numberOfSections(), sections - 1);
}

TEST_F(DestinationScreenTests, BarFadesInWhileItCoversTheTexts)
{
    openScreen();
    const auto &bar = *driver.window()->rootViewController();
    const auto titleAlpha = [&] {
        // The cast is unchecked and relies on showScreen() having put a navigation controller at
        // the root of the window.
        const auto &navigation = static_cast<const UINavigationController &>(bar);
        return navigation.navigationBar()->titleTextAttributes().color->alphaF();
    };
    EXPECT_EQ(titleAlpha(), 0);
    // Nothing waits between setting an offset and reading the alpha, so the bar has to follow the
    // scrolling at once.
    table().setContentOffset({0, 230});
    EXPECT_GT(titleAlpha(), 0);
    EXPECT_LT(titleAlpha(), 1);
    table().setContentOffset({0, 400});
    EXPECT_EQ(titleAlpha(), 1);
}

TEST_F(DestinationScreenTests, RecordsEachPartAndTheTimeOnce)
{
    openScreen();
    // One second past the last mark, so 5, 10 and 60 have each been reached and must each be
    // recorded once.
    driver.wait(61);
    EXPECT_EQ(labelsOf("destination_os_time_spent"), QStringList({"5", "10", "60"}));
    scrollToEnd();
    // The second pass shows the same parts again, which must not add to their counts.
    scrollToEnd();
    const QStringList seen = labelsOf("destination_os_screen_scrolled");
    EXPECT_EQ(seen.count("footer_image_fully"), 1);
    EXPECT_EQ(seen.count("weather_fully"), 1);
    driver.tap("Enjoy your stay");
    EXPECT_EQ(labelsOf("destination_os_view_tapped"), QStringList("hotel_image"));
}

TEST_F(DestinationScreenTests, RecordsWhatTheWheelShows)
{
    openScreen();
    // The end is computed from the content's height, so loading has to finish first. Stopping 20
    // points short cuts off the footer image, which then counts as partial, while the weather
    // above it is fully visible.
    driver.waitUntil([&] { return !showsSpinner(table()); });
    const double end = table().contentSize().height() - table().bounds().height();
    table().scrollBy({0, end - 20}, true);
    driver.settle();
    const QStringList seen = labelsOf("destination_os_screen_scrolled");
    EXPECT_TRUE(seen.contains("footer_image_partially"));
    EXPECT_TRUE(seen.contains("weather_fully"));
}

TEST_F(DestinationScreenTests, OpensGalleriesOfExtras)
{
    const ExperimentVariant galleries("destos_ugc_destination_gallery_iphone", 2);
    QList<size_t> opened;
    const auto provider = provideRoute<GalleryRoute>([&](UIViewController &, const GalleryRoute &route) {
        opened += route.images.size();
        return true;
    });
    // The answer has two header images and no footer gallery. The tap on the header therefore
    // opens a gallery of 2, while the tap at the bottom is recorded but opens nothing.
    injectFault(
        {{"fault", "body"},
         {"body", QVariantMap{{"galleries", QVariantMap{{"header", QStringList{"https://a/1", "https://a/2"}}}}}},
         {"calls", "mobile.destinationOS"}});
    openScreen();
    driver.waitUntil([&] { return stored()->destinationOSExtras != nullptr; });
    driver.tap("12 days to go");
    scrollToEnd();
    driver.tap("Enjoy your stay");
    EXPECT_EQ(opened, QList<size_t>{2}) << "an empty gallery doesn't open";
    EXPECT_EQ(labelsOf("destination_os_view_tapped"), QStringList({"days_to_go_label", "hotel_image"}));
}

TEST_F(DestinationScreenTests, ForecastStartsTodayAtTheProperty)
{
    // Past midnight in the east, but not in GMT.
    reserve({{"checkin", Calendar::today()}});
    const QTimeZone zone(14 * 3600);
    stored()->hotelTimeZone = zone;
    const QDate today = Calendar::todayIn(zone);
    QVariantMap days;
    // Day 2 is left out, so finding the weekday of day 3 shows that a gap doesn't end the
    // forecast. The -0.5 must be rounded to 0 without keeping its minus sign.
    for (const int day : {0, 1, 3})
        days[today.addDays(day).toString(Qt::ISODate)] = QVariantMap{{"icon", "snow"}, {"avg_tmp_c", -0.5}};
    injectFault({{"fault", "body"}, {"body", days}, {"calls", "mobile.getExplorerWeatherData"}});
    showScreen();
    scrollToEnd();
    EXPECT_TRUE(driver.sees("0°C today"));
    EXPECT_TRUE(driver.sees(QLocale::c().toString(today.addDays(3), "ddd")));
}

TEST_F(DestinationScreenTests, HidesWeatherThatIsNotAvailable)
{
    injectFault({{"fault", "body"}, {"body", QVariantMap()}, {"calls", "mobile.getExplorerWeatherData"}});
    openScreen();
    // The value 1 is 10 × 0 + 1: the weather's section has no rows, and the last section keeps its
    // one. It is waited for because the rows go only after the empty answer has arrived.
    driver.waitUntil([&] { return rowsInLastSections() == 1; });
}

TEST_F(DestinationScreenTests, AsksOnceWhetherItIsUseful)
{
    openScreen();
    scrollToEnd();
    driver.tap(button("No"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Close")) << "the form for the reason";
    // The value 10 is 10 × 1 + 0: the weather stays and the question's section is empty. A new
    // screen must give the same, so the answer has to outlive the controller.
    EXPECT_EQ(rowsInLastSections(), 10);
    showScreen();
    EXPECT_EQ(rowsInLastSections(), 10);
}

TEST_F(DestinationScreenTests, OffersLocalAddressOnlyIfItReadsDifferently)
{
    reserve({{"checkin", Calendar::today()}, {"nights", 2}});
    stored()->hotelName = "Grand Hôtel";
    // Without a localized address, the name alone decides whether the button is offered.
    stored()->hotelLocalizedFullAddress.clear();
    // "grand hotel" differs from the stored name only in case and accent, which doesn't count as
    // reading differently. The offered case must stay last, since the tap after the loop needs its
    // button.
    for (const auto &[local, isOffered] :
         {std::pair("", false), std::pair("grand hotel", false), std::pair("그랜드 호텔", true)}) {
        stored()->hotelLocalizedName = local;
        showScreen();
        EXPECT_EQ(driver.sees(button("Show address to a taxi driver")), isOffered) << local;
    }
    driver.tap(button("Show address to a taxi driver"));
    driver.settle();
    EXPECT_TRUE(driver.sees("그랜드 호텔"));
    EXPECT_TRUE(driver.sees("Check-in"));
    Driver::saveScreenshot("destination, local address");
}
