/*
 * Tests the results list on a whole screen, with a driver that taps, types and scrolls, and with
 * servers whose faults can be switched on and off. The list, the filters and the search all work
 * on the shared results, so a test can change these directly and watch the rows follow. Conditions
 * such as faults, experiment variants and the time are set up before the list opens or the search
 * restarts, because they have to hold from the first request or layout on. Where a test needs
 * exact content, it clears the results and hands over a batch itself, in place of the downloader.
 */
#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/UserData/ReservedHotels.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/EventsSoFar.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/CutOffTexts.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "iPhoneUI/ViewControllers/Results/List/HotelResultsListViewController.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListUnderTest.h"
#include "iPhoneUI/ViewControllers/Results/List/ResultsListUpdater.h"

namespace {

class ResultsListTests : public ResultsListUnderTest
{
protected:
    // Comparing this before and after an event shows whether the list has moved under the user.
    double placeOf(const QString &name) { return driver.find(name).frame().top(); }
    void scrollTo(double offset)
    {
        table().setContentOffset({0, offset});
        driver.settle();
    }
    void scrollToEnd()
    {
        for (int tries = 0; tries < 3; ++tries) // visible rows get their real heights
            scrollTo(table().contentSize().height() - table().bounds().height());
    }
    void waitForEnd()
    {
        // Loading also ends when a search fails, so this serves the tests of errors too. Settling
        // afterwards lets the list show the outcome.
        driver.waitUntil([] { return !results().isLoading(); });
        driver.settle();
    }
    // Follows the current order and filters, so the same number can mean another property after a
    // change. at() throws if there are too few.
    static const QString &nameOf(size_t place) { return results().primaryRelevant().at(place)->name; }
};

} // namespace

TEST_F(ResultsListTests, NoTextIsTruncatedInAnyLanguageOrSize)
{
    for (const QString language : {"en", "de", "ar"}) {
        speak(qPrintable(language));
        for (const auto size :
             {UIContentSizeCategory::Large, UIContentSizeCategory::AccessibilityExtraExtraExtraLarge}) {
            // Set before the list is opened, so that its first layout already uses this size.
            setPreferredContentSizeCategory(size);
            openList();
            saveScreenshotWithPhotos(QString("Results, %1, %2").arg(language).arg(int(size)));
            EXPECT_EQ(cutOffTexts(*driver.window()), QStringList()) << qPrintable(language);
            scrollToEnd();
            // The last property has no photo to wait for.
            Driver::saveScreenshot(QString("End of results, %1, %2").arg(language).arg(int(size)));
            EXPECT_EQ(cutOffTexts(*driver.window()), QStringList()) << qPrintable(language);
        }
    }
}

// Scroll position

TEST_F(ResultsListTests, TitleLeavesRoomForSortButtonAfterChangedSearch)
{
    speak("de");
    openList();
    // The two ages, 5 and 7, bring "2 Kinder" into the title, which makes it longer than the one
    // the list was opened with.
    stay().setGuestInfo(RZGuestInfo(2, 1, {5, 7}));
    restartSearch();
    driver.settle();
    EXPECT_LE(driver.find("2 Kinder").frame().right(), driver.find(button("Sortieren")).frame().left());
}

TEST_F(ResultsListTests, BeginsWithTheFirstPropertyBelowTheNameFilter)
{
    openList();
    EXPECT_TRUE(driver.sees(heading("Salzburg")));
    const double top = placeOf(nameOf(0));
    EXPECT_LT(driver.find(field("Filter by property name")).frame().bottom(), top);
    // Pulls down at the top of the list. The first property has to stay lower by more than 30
    // after the finger is lifted, not spring back.
    driver.drag({180, 200}, {180, 400});
    driver.settle();
    EXPECT_GT(placeOf(nameOf(0)), top + 30);
}

TEST_F(ResultsListTests, KeepsScrollPositionWhileMoreResultsArrive)
{
    results().setSortType(HotelSortType::PriceLowToHigh); // so that new rows are also inserted above
    // Has to come before the restart, so that the first properties are on screen while others are
    // still on their way.
    injectFault({{"fault", "delay"}, {"amount", 1000}});
    restartSearch();
    openList();
    driver.waitUntil([] { return results().hasAnyResults(); });
    driver.settle();
    const size_t before = results().primaryRelevant().size();
    scrollTo(700);
    // The finger stays down until the end of the test, so the new rows arrive in the middle of a
    // drag.
    driver.touch({180, 400});
    driver.moveTo({180, 350});
    // Remembered by label, as its row number changes when cheaper properties are inserted above.
    const QString name = table().visibleCells().at(1)->accessibilityLabel();
    const double place = placeOf(name);
    // Lets the remaining results come without the delay.
    servers().faults().clear();
    driver.waitUntil([] { return !results().isLoading(); });
    driver.wait(0.1);
    // If nothing had been added, an unchanged position would prove nothing.
    ASSERT_GT(results().primaryRelevant().size(), before);
    EXPECT_NEAR(placeOf(name), place, 0.01);
    // From 350 to 370 the finger moves by 20, and the row has to move by the same amount. If the
    // update had ended the drag, the row would stay where it was.
    driver.moveTo({180, 370});
    EXPECT_NEAR(placeOf(name), place + 20, 0.01) << "the drag was interrupted";
    driver.lift();
}

TEST_F(ResultsListTests, ScrollsToTopWhenSortOrderChanges)
{
    openList();
    scrollTo(2000);
    driver.tap(button("Sort"));
    Driver::saveScreenshot("Results, orders");
    driver.tap("Review score");
    EXPECT_EQ(results().sortType(), HotelSortType::ReviewScore);
    EXPECT_FALSE(driver.sees("Most popular"));
    // nameOf(0) is read after the change, so this is the first property in the new order, and it
    // has to be near the top although the list was at 2000.
    EXPECT_LT(placeOf(nameOf(0)), 130);
}

TEST_F(ResultsListTests, ShowsPositionWhileScrollingWithoutFinger)
{
    openList();
    const auto position = subviewOfClass<RZInsetLabel>(*table().superview());
    // Gives the label time to fade out before the scrolling starts.
    driver.wait(2);
    EXPECT_EQ(position->alpha(), 0);
    driver.scrollPage();
    EXPECT_EQ(position->alpha(), 1);
}

// Name filter

TEST_F(ResultsListTests, FiltersByNameWhileTyping)
{
    // The text "No properties match" needs this variant; HidesOverFilterBannerInBaseVariant checks
    // that it is absent otherwise.
    const ExperimentVariant banner("ios_sr_over_filter_bummer_iphone", 1);
    openList();
    const QString name = nameOf(7);
    // Typed in capitals to show that matching ignores case. The filter keeps the text as typed,
    // which is compared further down.
    driver.find(field()).type(name.toUpper());
    EXPECT_TRUE(driver.sees(name));
    EXPECT_TRUE(navigation->isNavigationBarHidden());
    EXPECT_TRUE(screen->childViewControllerForStatusBarHidden()->prefersStatusBarHidden());
    saveScreenshotWithPhotos("Results by name");

    // Return ends the editing and brings the navigation bar back, but the filter stays.
    driver.press(Qt::Key_Return);
    driver.settle();
    EXPECT_FALSE(navigation->isNavigationBarHidden());
    EXPECT_TRUE(results().isFiltered());

    driver.tap(field());
    driver.type("xyz");
    EXPECT_TRUE(driver.sees("No properties match"));
    Driver::saveScreenshot("Results, none of that name");
    // Cancel goes back to the pattern confirmed with Return, not to an empty one.
    driver.tap(button("Cancel"));
    EXPECT_EQ(results().filters().name.namePattern(), name.toUpper());
    EXPECT_TRUE(driver.sees(name));

    driver.tap(button("Clear text"));
    EXPECT_FALSE(results().isFiltered());
    EXPECT_FALSE(driver.sees(button("Cancel"))) << "the filter is not being edited";
    driver.tap(field());
    EXPECT_TRUE(driver.sees(button("Cancel")));
}

TEST_F(ResultsListTests, ReusedOverFilterBannerIsInCurrentLanguage)
{
    const ExperimentVariant banner("ios_sr_over_filter_bummer_iphone", 1);
    openList();
    driver.find(field()).type("xyz");
    // The banner has to have been on screen once, otherwise the second search would make a new one
    // instead of showing the old one again.
    ASSERT_TRUE(driver.sees("No properties match"));
    driver.tap(button("Cancel"));
    speak("de");
    driver.settle();
    driver.find(field()).type("xyz");
    EXPECT_TRUE(driver.sees("Keine passende Unterkunft"));
}

TEST_F(ResultsListTests, KeepsNameFilterVisibleWhileFiltering)
{
    results().filters().name.setNamePattern("hotel");
    openList();
    // The field counts as visible if it isn't pushed up past 64. Scrolled along with the rows, it
    // would be far above that.
    const auto isInSight = [this] { return driver.find(field()).frame().top() >= 64; };
    EXPECT_EQ(driver.find(field()).value(), "hotel");
    EXPECT_TRUE(isInSight());
    scrollTo(3000);
    EXPECT_TRUE(isInSight());
    saveScreenshotWithPhotos("Results, still by name");

    // Set from outside the field, so the list has to keep the field in place even when no row is
    // left.
    results().filters().name.setNamePattern("no such hotel");
    driver.settle();
    EXPECT_TRUE(isInSight());
    driver.tap("Remove all filters");
    EXPECT_TRUE(driver.sees(nameOf(0)));
    EXPECT_EQ(driver.find(field()).value(), "");

    // The same again with the text typed in, because a field being edited has to give up its own
    // text as well.
    driver.find(field()).type("no such hotel");
    driver.tap("Remove all filters"); // while the field is being edited
    EXPECT_TRUE(driver.sees(nameOf(0)));
    EXPECT_EQ(driver.find(field()).value(), "");
}

// Loading and errors

TEST_F(ResultsListTests, ShowsPlaceholdersWhileLoading)
{
    // Slows down each batch, so there is time to see both the placeholders and, later, a list that
    // is still incomplete.
    injectFault({{"fault", "delay"}, {"amount", 500}});
    restartSearch();
    openList();
    EXPECT_TRUE(driver.sees("Searching…"));
    Driver::saveScreenshot("Results on their way");
    driver.waitUntil([] { return results().hasAnyResults(); });
    driver.settle();
    EXPECT_FALSE(driver.sees("Searching…"));
    EXPECT_LT(placeOf(nameOf(0)), 130);
    // The suggestions belong to a finished search. Until then the end of the list says that
    // loading is in progress.
    EXPECT_FALSE(driver.sees("Looking for more?"));
    scrollToEnd();
    EXPECT_TRUE(driver.sees("In progress"));
}

TEST_F(ResultsListTests, ShowsErrorAndRetries)
{
    injectFault({{"fault", "status"}, {"amount", 500}});
    restartSearch();
    openList();
    waitForEnd();
    Driver::saveScreenshot("Results that failed");
    EXPECT_FALSE(driver.sees("Looking for more?"));
    // The fault has to go before the tap, or the new attempt would fail in the same way.
    servers().faults().clear();
    driver.tap(button("Try again"));
    waitForEnd();
    EXPECT_TRUE(driver.sees(nameOf(0)));
}

TEST_F(ResultsListTests, RetriesWhenDeviceIsOnlineAgain)
{
    // The flag and the fault go together: requests are dropped, and the application knows that it
    // is offline.
    application->isOnline = false;
    injectFault({{"fault", "drop"}});
    restartSearch();
    openList();
    waitForEnd();
    Driver::saveScreenshot("Results offline");
    servers().faults().clear();
    application->isOnline = true;
    // Posted last, because it sets off the new attempt, which needs the fault gone and the flag
    // back. No button is tapped here.
    NotificationCenter::post(kConnectionStatusNotification);
    waitForEnd();
    EXPECT_TRUE(driver.sees(nameOf(0)));
}

TEST_F(ResultsListTests, KeepsPartialResultsOnFailure)
{
    restartSearch();
    openList();
    driver.waitUntil([] { return results().hasAnyResults(); });
    // Injected after the first properties have arrived, so that the rest of the search fails and a
    // partial list remains.
    injectFault({{"fault", "status"}, {"amount", 500}});
    waitForEnd();
    servers().faults().clear();
    // Counted when loading has stopped, so that a larger number later can come only from the new
    // attempt.
    const size_t before = results().allRelevant().size();
    scrollToEnd();
    saveScreenshotWithPhotos("Results, incomplete");
    driver.tap(button("Try again"));
    waitForEnd();
    EXPECT_GT(results().allRelevant().size(), before);
    scrollToEnd();
    EXPECT_FALSE(driver.sees(button("Try again")));
}

TEST_F(ResultsListTests, ShowsEmptyState)
{
    openList();
    results().clear();
    // Stands in for the downloader: a first batch without hotels is a search that found nothing,
    // as opposed to one that hasn't answered yet.
    static_cast<HotelDownloaderParent &>(results()).takeBatch({.isFirst = true}, "test");
    driver.settle();
    EXPECT_TRUE(driver.sees("No properties found"));
    EXPECT_TRUE(driver.sees("Looking for more?"));
    Driver::saveScreenshot("No results");
}

TEST_F(ResultsListTests, ShowsLowAvailabilityBanner)
{
    // Taken before the results are cleared, since the batch below needs a property that still
    // exists.
    const auto hotel = results().primaryRelevant().front();
    openList();
    results().clear();
    const auto receive = [&] {
        // The banner shows the reverse of the percentage: 12 available makes 100 - 12 = 88%
        // reserved.
        const HotelBatch batch{
            .hotels = {{1, hotel}}, .isFirst = true, .summary = {.lowAvailability = true, .availablePercentage = 12}};
        static_cast<HotelDownloaderParent &>(results()).takeBatch(batch, "test");
        driver.settle();
    };
    receive();
    Driver::saveScreenshot("Results, little left");
    EXPECT_GT(placeOf("88% reserved in Salzburg"), 60);
    driver.tap("Close");
    EXPECT_FALSE(driver.sees("88% reserved in Salzburg"));
    // Closing holds for the whole search, so another batch with the same summary doesn't bring the
    // banner back.
    receive();
    EXPECT_FALSE(driver.sees("88% reserved in Salzburg"));

    // The old results stay until the new ones arrive.
    stay().setDestination(place("vienna"));
    // A new search makes the banner appear again, now with the new destination.
    results().search(stay().searchOptions(), "test", {}, {}, HotelResults::Earlier::Replace);
    receive();
    EXPECT_TRUE(driver.sees("88% reserved in Vienna"));
}

// Navigation

TEST_F(ResultsListTests, OpensAPropertyAndComesBackToIt)
{
    QString opened;
    // Replaces the page of the property with an empty one and notes what it was asked to show.
    const Subscription hotelPage = provideRoute<HotelRoute>(pushing([&](const HotelRoute &route) {
        opened = route.hotel->name + ", " + route.reason;
        return std::make_shared<UIViewController>();
    }));
    openList();
    scrollTo(1000);
    const QString name = table().visibleCells().at(1)->accessibilityLabel();
    const double place = placeOf(name);
    // Held down for a moment, so that the row is already pressed when the results change.
    driver.touch(driver.find(name).frame().center());
    driver.wait(0.2);
    bool isOver = false; // when more arrives while the finger is down
    NotificationCenter::post(HotelResultsDidChangeRelevantNotification, &results());
    // The main queue runs its blocks in order, so when this one has run, so have those queued by
    // the notification before it.
    DispatchQueue::main().async([&] { isOver = true; });
    driver.waitUntil([&] { return isOver; });
    driver.lift();
    driver.settle();
    // The tracked index has to point at the opened property in the current order.
    const int index = stay().trackingParameters.hotelIndex;
    EXPECT_EQ(opened, nameOf(size_t(index)) + ", show_hotel");
    EXPECT_EQ(stay().trackingParameters.hotelSelectedVia, "list");
    driver.swipeBack();
    EXPECT_EQ(placeOf(name), place);
}

TEST_F(ResultsListTests, ExtendsSearchFromEndOfList)
{
    openList();
    scrollToEnd();
    driver.tap("Search for any number of guests");
    EXPECT_EQ(application->sheet, "Searching…");
    EXPECT_TRUE(driver.sees("2 adults")); // the properties behind the sheet still are
    // Closing the sheet gives up the wider search, so the old title and the old suggestions are
    // still there.
    application->closed();
    driver.settle();
    EXPECT_TRUE(driver.sees("2 adults"));
    EXPECT_TRUE(driver.sees("Looking for more?"));

    driver.tap("Search in Freilassing");
    waitForEnd();
    // Nobody closed the sheet this time; it has to go away by itself when the search is done.
    EXPECT_EQ(application->sheet, QString());
    EXPECT_TRUE(driver.sees(heading("Freilassing")));
    EXPECT_LT(placeOf(nameOf(0)), 130) << "new results scroll to the top";
}

TEST_F(ResultsListTests, StaysScrolledToEndOnReload)
{
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    results().filters().name.setNamePattern(nameOf(0));
    openList();
    scrollToEnd();
    const double place = placeOf("Search in Freilassing");
    // Nothing in the data has changed, so any movement would come from the reload alone.
    NotificationCenter::post(HotelResultsDidChangeRelevantNotification, &results());
    driver.settle();
    EXPECT_EQ(placeOf("Search in Freilassing"), place);
}

TEST_F(ResultsListTests, LoadsMemberPricesAfterSigningInFromBanner)
{
    // Built before the results are cleared, as it takes its property from them. Position 1 puts
    // the banner after that single hotel.
    const HotelBatch batch{.hotels = {{1, results().primaryRelevant().front()}},
                           .banners = {{.position = 1, .dealsCount = 7}},
                           .isFirst = true};
    std::function<void(bool)> signedIn;
    const Subscription signIn = provideRoute<SignInRoute>(presenting([&](const SignInRoute &route) {
        // Keeps the callback, so that the test decides when signing in is finished.
        signedIn = route.finished;
        return std::make_shared<UIViewController>();
    }));
    openList();
    results().clear();
    static_cast<HotelDownloaderParent &>(results()).takeBatch(batch, "test");
    driver.settle();
    driver.tap("Sign in to see");
    EXPECT_TRUE(screen->presentedViewController());
    // Arrives while the sign-in screen is still open. The new search has to start at this point;
    // the callback below then closes the screen.
    NotificationCenter::post(UserProfileChangedNotification, nullptr, {{UserIsAuthenticatedInfoKey, true}});
    EXPECT_TRUE(results().isLoading()) << "Some properties cost less now";
    signedIn(true);
    driver.settle();
    EXPECT_FALSE(screen->presentedViewController());
}

TEST_F(ResultsListTests, TracksScrollDepthPerSortOrder)
{
    // Finds the last visible property by its name in the label of the cell. Adding 1 turns the
    // index into a number of properties seen, so index 9 gives 10. It needs a property, not
    // another kind of row, at the bottom.
    const auto lastVisible = [this] {
        const QString label = table().visibleCells().back()->accessibilityLabel();
        const Hotels &hotels = results().primaryRelevant();
        const auto isLabelled = [&](const auto &hotel) { return label.contains(hotel->name); };
        return int(std::ranges::find_if(hotels, isLabelled) - hotels.begin()) + 1;
    };
    openList();
    scrollTo(3000);
    const int seenByPopularity = lastVisible();
    // Changing the order scrolls to the top and begins a new count, which is why two depths are
    // expected.
    results().setSortType(HotelSortType::Name);
    driver.settle();
    scrollTo(1000);
    const int seenByName = lastVisible();
    // The events are read after leaving the list, as no further change of order ends the second
    // count.
    navigation->popViewController(true);
    driver.settle();
    QStringList depths;
    for (const QVariantMap &event : AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event)) {
        if (event["action"] == "Scroll")
            depths << event["label"].toString() + " " + event["value"].toString();
    }
    // Rows are measured when they are made, so a few more than fit can be shown for a moment.
    const auto isDepth = [](const QString &order, int seen) {
        // Accepts "popularity 12" up to "popularity 15" if 12 were seen. Another order gives -1,
        // which is below any number seen.
        return testing::ResultOf(
            [order](const QString &depth) {
                return depth.startsWith(order + ' ') ? depth.section(' ', 1).toInt() : -1;
            },
            testing::AllOf(testing::Ge(seen), testing::Le(seen + 3)));
    };
    // Demands exactly these two events in this order, so a depth reported twice fails as well.
    EXPECT_THAT(depths,
                testing::ElementsAre(isDepth("popularity", seenByPopularity), isDepth("alphabetic", seenByName)));
}

TEST_F(ResultsListTests, SearchesAgainForOtherPurposeOnlyIfItEarnsPoints)
{
    // The base variant has to come first: a search started by variant 1 would still be loading in
    // the next pass.
    for (const int variant : {0, 1}) {
        const ExperimentVariant points(QString::fromLatin1(bonusProgramExperiment), variant);
        RZBonusManager::sharedInstance().setup();
        stay().setTravelPurpose(TravelPurpose::Business); // as the reservation form does
        ResultsListUpdater::searchAgainIfOutdated();
        EXPECT_EQ(results().isLoading(), variant > 0);
    }
}

TEST_F(ResultsListTests, MarksPropertiesWhereUserHasStayed)
{
    // Reports a stay 30 days ago for the second property alone. For the others a null date means
    // no stay.
    struct Stays : ReservedHotels
    {
        QDate lastCheckinDate(const Hotel &hotel) const override
        {
            return hotel.name == nameOf(1) ? Calendar::today().addDays(-30) : QDate();
        }
    };
    openList();
    EXPECT_FALSE(driver.sees("You stayed here"));
    const double place = placeOf(nameOf(0));
    ReservedHotels::plugIn(std::make_shared<Stays>());
    NotificationCenter::post(ResvanaCloudResvanasUpdatedNotification);
    driver.settle();
    // Taken out after the rows have been updated, so that it doesn't remain for later tests.
    ReservedHotels::plugIn(nullptr);
    EXPECT_TRUE(driver.sees("You stayed here"));
    // The mark belongs to the second row, so the first must not move.
    EXPECT_EQ(placeOf(nameOf(0)), place);
}

TEST_F(ResultsListTests, AsksAfterMidnightWhichNightIsMeant)
{
    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    const QDate today = Calendar::today(), yesterday = today.addDays(-1);
    // Half past midnight in the calendar's zone, passed on as UTC. The date is the same as before,
    // so `today` and `yesterday` stay valid.
    Calendar::setNow(QDateTime(today, {0, 30}, Calendar::zone()).toUTC());
    // At this hour a stay from yesterday can mean the night in progress or a mix-up of dates,
    // hence the question.
    stay().setCheckin(yesterday);
    openList();
    EXPECT_TRUE(driver.sees(button("Search for the coming night")));
    stay().setCheckin(today.addDays(3));
    ResultsListUpdater::searchAgainIfOutdated();
    EXPECT_FALSE(driver.sees(button("Search for the coming night")));
    stay().setCheckin(yesterday);
    ResultsListUpdater::searchAgainIfOutdated();
    driver.waitUntil([] { return !results().isLoading(); });
    Driver::saveScreenshot("Results after midnight");
    // The question is already on screen, so its buttons have to change language in place. English
    // is restored for the taps below.
    speak("de");
    EXPECT_TRUE(driver.sees(button("Ja, ich weiß")));
    speak("en");
    driver.tap(button("Yes, I know"));
    EXPECT_FALSE(driver.sees(button("Search for the coming night")));

    // Opened afresh, the list asks again although the question was answered before.
    openList();
    ChangeSearchDatesRoute wanted;
    // Notes the wanted dates and returns true instead of changing the search.
    const Subscription change = provideRoute<ChangeSearchDatesRoute>([&](UIViewController &, const auto &route) {
        wanted = route;
        return true;
    });
    driver.tap(button("Search for the coming night"));
    // From yesterday the offer leads to the coming night, today until tomorrow.
    EXPECT_EQ(wanted.checkin, today);
    EXPECT_EQ(wanted.checkout, today.addDays(1));
    EXPECT_EQ(navigation->viewControllers().size(), 1u);

    // The other way round: with today chosen, the question offers the night that began yesterday.
    stay().setCheckin(today);
    openList();
    driver.tap(button("Search for right now"));
    EXPECT_EQ(wanted.checkin, yesterday);
}

TEST_F(ResultsListTests, ExpandsQuestionAboutNightOnReturnToTopWithoutFinger)
{
    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    const QDate today = Calendar::today();
    Calendar::setNow(QDateTime(today, {0, 30}, Calendar::zone()).toUTC());
    stay().setCheckin(today);
    openList();
    // The "More" button stands for the collapsed question, so its absence means expanded.
    const auto isExpanded = [this] { return !driver.sees(button("More")); };
    ASSERT_TRUE(isExpanded());
    driver.drag({180, 500}, {180, 300});
    driver.settle();
    EXPECT_FALSE(isExpanded());
    driver.scrollPage();
    EXPECT_FALSE(isExpanded());
    // Pages back up without a finger. The second condition ends the loop at the top even if the
    // question stays collapsed.
    while (!isExpanded() && table().contentOffset().y() > 0)
        driver.scrollPage(true);
    EXPECT_TRUE(isExpanded());
}

TEST_F(ResultsListTests, LoadsDiscardedResultsInNewLanguageBehindMap)
{
    openList();
    driver.tap(button("Show on map"));
    driver.settle();
    // The map covers the list at this point, yet the change of language still has to load new
    // results in place of the discarded ones.
    results().clear(); // as the search form does
    speak("de");
    driver.waitUntil([] { return results().totalHotelsCount() > 0; });
}

TEST_F(ResultsListTests, HidesOverFilterBannerInBaseVariant)
{
    openList();
    driver.find(field()).type("xyzxyz");
    // Makes sure that the filter leaves nothing, since the texts below would be missing from a
    // filled list anyway.
    ASSERT_TRUE(results().allRelevant().empty());
    EXPECT_FALSE(driver.sees("No properties match"));
    EXPECT_FALSE(driver.sees("No properties found"));
    Driver::saveScreenshot("Results, filtered to none, base variant");
}

TEST_F(ResultsListTests, LogsBackgroundEventOnlyWhileVisible)
{
    const auto logsEvent = [] {
        // Called for its side effect: it takes out the events logged so far, so the check below
        // sees just those caused by the notification.
        eventsSoFar();
        NotificationCenter::post(UIApplicationDidEnterBackgroundNotification);
        return std::ranges::any_of(
            eventsSoFar(), [](const QVariant &column) { return column.toList().contains("sr_didEnterBackground"); });
    };
    openList();
    EXPECT_TRUE(logsEvent());
    // Covers the list without removing it from the navigation stack, so it still exists but must
    // not log.
    navigation->pushViewController(std::make_shared<UIViewController>(), true);
    driver.settle();
    EXPECT_FALSE(logsEvent());
}
