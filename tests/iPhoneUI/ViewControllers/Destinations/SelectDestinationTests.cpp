/*
 * Drives the destination picker through its suggestions and its popular, recent and nearby lists,
 * and checks what it reports to the delegate and leaves in the shared stores. A typical test
 * prepares history, faults, variants or device state, opens the picker, types or taps, waits for
 * the response and then compares the rows and the chosen location. Injected faults make the
 * servers answer late, wrongly or not at all. The history, the device position and the current
 * search are reached through shared objects, so most preparation comes before open(); where it
 * comes later, the test is about a change under an open list.
 */
#include "DestinationsUnderTest.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Stores/Destinations/CityGuides.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Tracking/RZDestinationDiscoveryTracking.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Positioning/CLGeocoder.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIScreen.h"
#include "iPhoneUI/ViewControllers/Destinations/LocationAccess/AlwaysLocationAccessAlert.h"

using SelectDestinationTests = DestinationsUnderTest;

TEST_F(SelectDestinationTests, SuggestsParisFromPrefix)
{
    open();
    driver.type("p");
    EXPECT_TRUE(driver.sees("Popular")) << "one letter does not start a search";
    driver.type("ar");
    EXPECT_TRUE(rows().value(0).startsWith("Paris")) << "before any response";
    waitForResponse();
    EXPECT_TRUE(rows().value(0).startsWith("Paris"));
    EXPECT_TRUE(driver.sees("Not what you're looking for?"));
    driver.tap("Paris, City");
    ASSERT_TRUE(chosen);
    EXPECT_EQ(chosen->string(), "Paris");
    // The search term is the text as typed, first p and then ar, and not the name of the chosen
    // row.
    EXPECT_EQ(Resvana::currentResvana()->searchTerm, "par");

    // The choice above went into the history, so the second picker starts on the recent tab with
    // one row.
    open();
    EXPECT_TRUE(driver.find("Recent (1)").isSelected());
    EXPECT_EQ(rows().size(), 1);
    EXPECT_TRUE(driver.sees("Paris, City"));
}

// Both rows share the name Lisbon, so the kind that follows the name is what tells them apart.
TEST_F(SelectDestinationTests, TellsRegionFromCityWithTheSameName)
{
    open();
    driver.type("lisbon");
    waitForResponse();
    EXPECT_TRUE(driver.sees("Lisbon, Region · Portugal"));
    EXPECT_TRUE(driver.sees("Lisbon, City"));
}

TEST_F(SelectDestinationTests, ShowsResultsOnlyForLatestText)
{
    // The fault applies once, to the first autocomplete request. The answer for lond can thus
    // arrive after the one for berlin, when it is out of date and must be ignored.
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.autocomplete"}, {"times", 1}});
    open();
    driver.type("lond");
    driver.tap("Clear text");
    driver.type("berlin");
    waitForResponse();
    EXPECT_TRUE(rows().value(0).startsWith("Berlin"));
    driver.wait(1); // lets the server send the delayed response
    // Here running out of time is the success: waitFor() would return true if the late answer
    // replaced the first row.
    EXPECT_FALSE(waitFor([this] { return !rows().value(0).startsWith("Berlin"); }, 300));
    driver.find(QAccessible::EditableText).type(" ");
    EXPECT_FALSE(driver.sees("In progress")) << "a blank changes nothing";
}

TEST_F(SelectDestinationTests, AnnouncesNewFirstSuggestionUntilTheFocusIsInTheList)
{
    QStringList announced;
    const Subscription listens =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &note) { announced << note.info["text"].toString(); });
    open();
    driver.type("lisb");
    waitForResponse();
    // The first row is filled before the response and again by it, yet the same suggestion may be
    // announced just once.
    EXPECT_EQ(announced, QStringList(rows().value(0)));
    // The text goes from lisb to lis and is searched again, but the first row stays the same, so
    // the count stays at 1.
    driver.press(Qt::Key_Backspace);
    waitForResponse();
    EXPECT_EQ(announced.size(), 1) << "it is still the same";
    driver.tap("Clear text");
    driver.type("lisb");
    // Clearing the text also forgets what was announced last. The same first suggestion is
    // therefore announced again, and the count goes from 1 to 2.
    EXPECT_EQ(announced.size(), 2);
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.autocomplete"}});
    driver.type("o");
    // The delay leaves time to move the focus into the list before the answer for lisbo arrives.
    // From then on new results are not announced, and the count stays at 2.
    driver.press(Qt::Key_Down);
    waitForResponse();
    EXPECT_EQ(announced.size(), 2);
}

TEST_F(SelectDestinationTests, FallsBackToKnownCitiesWhenServersFail)
{
    // One pass loses the answer, the other gets one with unexpected types. Both must end with the
    // row from the known cities, which can be chosen like any other.
    for (const char *fault : {"drop", "wrongTypes"}) {
        injectFault({{"fault", fault}, {"calls", "mobile.autocomplete"}});
        open();
        driver.type("lisb");
        waitForResponse();
        EXPECT_TRUE(rows().value(0).startsWith("Lisbon")) << fault;
        driver.tap("Lisbon");
        EXPECT_EQ(orEmpty(chosen).string(), "Lisbon");
        // Each pass must meet its own fault alone, so the old one is removed before the next is
        // injected.
        servers().faults().clear();
    }
}

TEST_F(SelectDestinationTests, FallsBackToAddressSearch)
{
    // The street is asked from the geocoder first, so that the address typed below is one that it
    // knows. An empty string means that no answer has come yet; a reply without placemarks sets a
    // question mark, which ends the wait.
    QString street;
    CLGeocoder::reverseGeocodeLocation({38.7107, -9.1366}, "en", DispatchQueue::main(),
                                       [&](const auto &placemarks, const Error &) {
                                           street = placemarks.empty() ? "?" : placemarks.front().thoroughfare;
                                       })
        .detach();
    driver.waitUntil([&] { return !street.isEmpty(); });
    open();
    driver.type(street + ", Lisbon");
    driver.waitUntil([this] { return rows().size() > 1; });
    driver.saveScreenshot("Destinations, address");
    driver.tap(street);
    EXPECT_EQ(orEmpty(chosen).locationType(), LocationType::ReverseGeocoded);
    // Forgets the first choice, which would otherwise make the last expectation fail.
    chosen = nullptr;

    open();
    driver.type("xqzvw");
    waitForResponse();
    // The single row is the hint about the spelling. It can be tapped like a suggestion but must
    // not reach the delegate as a choice.
    EXPECT_EQ(rows().size(), 1);
    EXPECT_TRUE(driver.sees("Check the spelling"));
    driver.saveScreenshot("Destinations, nothing found");
    driver.tap("Check the spelling");
    EXPECT_FALSE(chosen);
}

TEST_F(SelectDestinationTests, SkipsPlacemarksThatMakeNoAddress)
{
    // The first placemark has a country but neither a name nor a country code, and must be skipped
    // without harm to the second. If it made a row as well, the count below would be above 2.
    const QVariantList placemarks{
        QVariantMap{{"country", "Austria"}},
        QVariantMap{{"name", "Xqzvw Ring"}, {"country", "Austria"}, {"ISOcountryCode", "AT"}}};
    injectFault({{"fault", "body"}, {"body", placemarks}, {"calls", "geocode"}});
    open();
    driver.type("xqzvw");
    driver.waitFor("Xqzvw Ring");
    EXPECT_EQ(rows().size(), 2);
}

// A country is not a destination in itself: tapping it leads on to its cities, and the delegate
// hears nothing.
TEST_F(SelectDestinationTests, SelectingCountryOpensCityMap)
{
    open();
    driver.type("paragu");
    waitForResponse();
    driver.tap("Paraguay, 2");
    EXPECT_FALSE(chosen);
    driver.waitFor("Asunción");
    driver.saveScreenshot("Destinations, country");
    EXPECT_FALSE(driver.sees("Paraguay, 2"));
    // The button and the Escape key are two ways back from the map. Both must return to the same
    // suggestions, with the text still in place and nothing chosen.
    driver.tap("Back");
    driver.settle();
    driver.tap("Paraguay, 2");
    driver.press(Qt::Key_Escape);
    EXPECT_TRUE(driver.sees("Paraguay, 2"));
    EXPECT_FALSE(chosen);
}

TEST_F(SelectDestinationTests, OffersNearbyPlacesWhenLocationIsAuthorized)
{
    open();
    driver.tap("Nearby");
    driver.waitFor("Cacilhas");
    EXPECT_TRUE(rows().value(0).startsWith("Around"));
    driver.saveScreenshot("Destinations, nearby");
    driver.tap("Around");
    // The place around the device has ID 0, and choosing it leaves the history empty, whereas
    // choosing Paris from the suggestions adds a recent entry.
    EXPECT_EQ(orEmpty(chosen).ID(), 0);
    EXPECT_TRUE(RZLocationHistory::instance()->recents().empty());
}

TEST_F(SelectDestinationTests, ShowsSettingsPromptWhenLocationIsDenied)
{
    DevicePosition::change([](DevicePosition &device) { device.authorization = CLAuthorizationStatus::Denied; });
    open();
    driver.tap("Nearby");
    // Without access there is no position to choose, so the row brings up the prompt instead of
    // calling the delegate.
    driver.tap("Around");
    EXPECT_FALSE(chosen);
    EXPECT_TRUE(driver.sees("Turn on Location Services"));
    driver.saveScreenshot("Destinations, position refused");
    // Refusing closes the prompt but keeps the picker and its row, so a second tap can bring the
    // prompt back and take the other button.
    driver.tap("Not now");
    EXPECT_FALSE(driver.sees("Turn on Location Services"));
    EXPECT_TRUE(driver.sees("Around"));
    driver.tap("Around");
    driver.tap("Go to Settings");
    EXPECT_FALSE(driver.sees("Turn on Location Services"));
}

TEST_F(SelectDestinationTests, TheHistoryCanBeCleared)
{
    for (const char *city : {"Paris", "Berlin", "Lisbon"}) {
        for (const auto &place : KnownCities::instance().beginningWith(city, 1))
            RZLocationHistory::instance()->saveLocation(*place);
    }
    open();
    EXPECT_EQ(rows().size(), 3);
    driver.saveScreenshot("Destinations, recent");
    const QRectF row = driver.find("Berlin").frame();
    // Dragging the row 150 points to the left from its centre uncovers its Delete button.
    driver.drag(row.center(), row.center() - QPointF(150, 0));
    driver.saveScreenshot("Destinations, a recent one is deleted");
    driver.tap("Delete");
    EXPECT_EQ(rows().size(), 2);
    EXPECT_TRUE(driver.sees("Recent (2)"));

    driver.drag({180, 300}, {180, 340}); // dismisses the keyboard
    driver.saveScreenshot("Destinations, recent without keyboard");
    driver.tap("Clear recent destinations");
    // The question must be answered with Yes before anything is removed: No leaves both remaining
    // rows, Yes empties the history and brings back the popular tab.
    driver.tap("No");
    EXPECT_EQ(rows().size(), 2);
    driver.tap("Clear recent destinations");
    driver.tap("Yes");
    driver.settle();
    EXPECT_FALSE(driver.sees("Recent"));
    EXPECT_TRUE(driver.find("Popular").isSelected());
    EXPECT_TRUE(driver.sees("London"));
    EXPECT_TRUE(RZLocationHistory::instance()->recents().empty());
}

TEST_F(SelectDestinationTests, DeletesRowThatIsShownAfterSearchesHaveArrived)
{
    const auto search = [](const char *city) {
        // Moves the clock on by a minute for each search, so that no two have the same time and
        // their order is clear.
        Calendar::setNow(Calendar::now().addSecs(60));
        RZSearchOptions options;
        options.setDestination(KnownCities::instance().beginningWith(city, 1).front());
        RecentSearchesCloud::instance()->storeSearch(options);
    };
    const auto deletePlace = [this](const char *city) {
        const QRectF row = driver.find(city).frame();
        driver.drag(row.center(), row.center() - QPointF(150, 0));
        driver.tap("Delete");
        driver.settle();
    };
    for (const char *city : {"Paris", "Berlin", "Lisbon"})
        search(city);
    open();
    // This search is stored while the list is already open, so the stored searches may be one
    // ahead of the rows on screen. Deleting must go by the place in the row that was dragged;
    // going by position could remove a neighbour, such as Vienna for Lisbon.
    search("Vienna");
    deletePlace("Lisbon");
    EXPECT_TRUE(driver.sees("Vienna"));
    deletePlace("Berlin");
    EXPECT_FALSE(driver.sees("Berlin"));
    // Three searches before opening and one after, less the two deleted, leave Paris and Vienna.
    EXPECT_EQ(rows().size(), 2);
}

TEST_F(SelectDestinationTests, RecentSearchRestoresDatesAndGuests)
{
    // The variant is set before open(), so that the picker finds it when it builds its list of
    // recent entries.
    const ExperimentVariant merged("ios_disambiguation_merge_with_recents_search_iphone", 1);
    RZSearchOptions search;
    search.setDestination(KnownCities::instance().beginningWith("Paris", 1).front());
    search.setCheckin(Calendar::today().addDays(10));
    search.setNumberOfNights(3);
    search.setGuestInfo(RZGuestInfo(3, 1, {4}));
    RecentSearchesCloud::instance()->storeSearch(search);
    open();
    driver.saveScreenshot("Destinations, recent searches");
    // The row is found by its guests. Tapping it must restore the whole stored search, so the
    // dates and guests are compared with the current search and not just the destination.
    driver.tap("3 adults and 1 child");
    const auto &stay = Resvana::currentResvana();
    EXPECT_EQ(stay->checkin(), search.checkin());
    EXPECT_EQ(stay->numberOfNights(), 3);
    EXPECT_EQ(stay->searchOptions()->guestInfo(), search.guestInfo());
}

TEST_F(SelectDestinationTests, SuggestionsAreMarkedAsPopularAndAsHavingAGuide)
{
    const ExperimentVariant badges("ios_uf_disambiguation_popular_badge_iphone", 1),
        killSwitch("ios_uf_disambiguation_popular_kill_switch", 1);
    // Says yes for each city, so that the label depends only on whether the open list has taken up
    // the new catalogue.
    struct GuidesOfAllCities : CityGuides
    {
        bool isGuideAvailableForCityUFI(qint64) const override { return true; }
    };
    open();
    driver.type("par");
    waitForResponse();
    EXPECT_FALSE(driver.find("Paris, Popular").name().contains("City guide available"));
    // The catalogue of guides arrives after the list.
    CityGuides::plugIn(std::make_shared<GuidesOfAllCities>());
    // Replacing the catalogue is followed by this notification, which tells the open list to look
    // for guides again. No text is typed in between, so the rows have to be updated in place.
    NotificationCenter::post(kNFCityGuidesReloaded);
    driver.settle();
    EXPECT_TRUE(driver.find("Paris, Popular").name().contains("City guide available"));
    // Parma begins with par too, but must not get the badge just because it is in the same list.
    EXPECT_FALSE(driver.sees("Parma, Popular"));
    driver.saveScreenshot("Destinations, popular, with guides");
}

TEST_F(SelectDestinationTests, ShowsOfflineMessage)
{
    // The test keeps its own pointer to the double, so that it can change the connection after
    // plugging it in.
    const auto application = std::make_shared<ApplicationDouble>();
    application->isOnline = false;
    application->network = NetworkType::None;
    ApplicationServices::plugIn(application);
    open();
    const double below = driver.find("Paris").frame().top();
    driver.saveScreenshot("Destinations, offline");
    application->isOnline = true;
    application->network = NetworkType::WiFi;
    // Changing the fields tells nobody, so the notification has to follow them.
    NotificationCenter::post(kConnectionStatusNotification);
    driver.settle();
    // Once the connection is back, the message goes and the rows move up by the 30 points that it
    // took. If Paris was at 150 while offline, it has to be at 120 now, give or take half a point.
    EXPECT_NEAR(driver.find("Paris").frame().top(), below - 30, 0.5);
}

TEST_F(SelectDestinationTests, UsesNarrowListOnTablets)
{
    Device::setTablet(true);
    // The size is set before open(), so that the picker is laid out in the narrow width from the
    // start.
    UIScreen::main().resize({320, 640}, UIScreen::main().scale());
    open();
    driver.saveScreenshot("Destinations, tablet");
    driver.tap("Nearby");
    // Access is withdrawn when the nearby list is already shown, so the picker has to look at the
    // authorization again at the tap.
    DevicePosition::change([](DevicePosition &device) { device.authorization = CLAuthorizationStatus::Denied; });
    driver.tap("Around");
    driver.saveScreenshot("Destinations, tablet, position refused");
    driver.tap("Not now");
    EXPECT_FALSE(driver.sees("Turn on Location Services"));
    EXPECT_TRUE(driver.sees("Around"));
}

TEST_F(SelectDestinationTests, DeveloperKeywordsWorkOnlyInDevelopmentBuilds)
{
    for (const char *command : {"VEY_TOD", "testhotel1"}) {
        open();
        driver.type(command);
        // A development build carries out the command and Cancel is gone; in other builds the same
        // text is an ordinary search and the picker stays as it is.
        EXPECT_EQ(driver.sees("Cancel"), !isDevelopmentBuild) << command;
        close();
    }
    // Without the delegate call the field keeps its initial 0, which shows that other builds
    // ignored the keyword.
    EXPECT_EQ(testHotel, isDevelopmentBuild ? 4096000 : 0);
    EXPECT_EQ(RZDestinationDiscoveryTracking::overridesWhiteListUsers(), isDevelopmentBuild);
    RZFlatExperimentsController::sharedController().etlib().setAllExperimentsToServerVariant();
}

TEST_F(SelectDestinationTests, FitsInEveryLanguageAndSize)
{
    const std::pair<const char *, const char *> cases[] = {{"en", "Paris"}, {"de", "Paris"}, {"ar", "باريس"}};
    for (const auto &[language, paris] : cases) {
        speak(language);
        // Three languages in two sizes make six passes, and each opens the picker twice: first
        // without a history for the suggestions, then with one for the recent list and the refused
        // position.
        for (const bool isLarge : {false, true}) {
            setPreferredContentSizeCategory(isLarge ? UIContentSizeCategory::AccessibilityExtraExtraExtraLarge
                                                    : UIContentSizeCategory::Large);
            const QString how = QString("Destinations, %1%2").arg(language, isLarge ? " large" : "");
            open();
            driver.saveScreenshot(how + ", opened");
            // The same Latin letters are typed in each language, so in Arabic they must still find
            // the city under its Arabic name.
            driver.type("par");
            waitForResponse();
            EXPECT_TRUE(rows().value(0).startsWith(paris)) << language;
            driver.saveScreenshot(how + ", answered");
            close();

            RZLocationHistory::instance()->saveLocation(*KnownCities::instance().beginningWith("Paris", 1).front());
            DevicePosition::change(
                [](DevicePosition &device) { device.authorization = CLAuthorizationStatus::Denied; });
            open();
            driver.drag({180, 300}, {180, 340});
            driver.settle();
            driver.saveScreenshot(how + ", recent");
            // Tabs and buttons are looked up by their translation, since their visible text
            // changes with the language.
            driver.tap(translatedStringForTag("nearby_cities_(num)", 1));
            driver.tap(rows().value(0));
            driver.saveScreenshot(how + ", position refused");
            driver.tap(translatedStringForTag("ios_destination_os_permission_no"));
            close();
            // The next pass has to start without a history again, or its first picture would show
            // the recent list.
            RZLocationHistory::instance()->clearRecents();
        }
    }
}

TEST_F(SelectDestinationTests, ShowsNotFoundRowForHotelQueryOnlyWithoutResults)
{
    control("addReservation"); // the servers find properties by name only in cities that were used
    open();
    driver.type("hotel");
    waitForResponse();
    EXPECT_FALSE(driver.sees("Check the spelling"));
    // Typing adds to the text, so the query is now hotelxqzvw, which matches nothing.
    driver.type("xqzvw");
    waitForResponse();
    EXPECT_TRUE(driver.sees("Check the spelling"));
    // With the answer lost, only the known cities could supply rows. None fits hotels, so the hint
    // about the spelling must appear here too.
    injectFault({{"fault", "drop"}, {"calls", "mobile.autocomplete"}});
    driver.tap("Clear text");
    driver.type("hotels");
    waitForResponse();
    EXPECT_TRUE(driver.sees("Check the spelling"));
}

TEST_F(SelectDestinationTests, RecheckAppliesNewVariantToStableExperiments)
{
    // The first call fixes the variant at 0. Switching it to 1 has no effect until the recheck, so
    // the three calls give 0, 0 and 1.
    RZStableExperiment experiment("stable_iphone", {});
    EXPECT_EQ(experiment.trackVariant(), 0);
    const ExperimentVariant changed("stable_iphone", 1);
    EXPECT_EQ(experiment.trackVariant(), 0);
    recheckStableExperiments();
    EXPECT_EQ(experiment.trackVariant(), 1);
}

TEST_F(SelectDestinationTests, AlwaysAccessAlertReportsChoiceInBothVariants)
{
    // Each case holds the variant, the button to tap and the answer expected from it. The titles
    // differ between the variants, while the meaning of the answer stays the same.
    const std::tuple<int, const char *, bool> cases[]{
        {0, "Use my location", true}, {0, "Not now", false}, {1, "Go to Settings", true}, {1, "No, thanks", false}};
    for (const auto &[variant, title, accepts] : cases) {
        const ExperimentVariant experiment("ios_shared_popup_component_image_alerts", variant);
        // Empty until the alert answers, so a missing callback is not mistaken for a refusal and
        // fails in all four cases.
        std::optional<bool> choice;
        AlwaysLocationAccessAlert().show([&](bool isAccepted) { choice = isAccepted; });
        driver.settle();
        Driver::saveScreenshot(QString("Always access, variant %1").arg(variant));
        driver.tap(title);
        driver.settle();
        EXPECT_EQ(choice, accepts) << title;
    }
}
