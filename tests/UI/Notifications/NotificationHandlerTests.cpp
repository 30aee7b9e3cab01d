/*
 * Feeds notification actions and their arguments into the handler and checks which route opens,
 * what is tracked and what the user sees. The fixture registers describing functions for routes,
 * so an opened screen shows up as a short text in opened instead of a real view. A test usually
 * creates a reservation on the test server with reserve and passes the resulting arguments to
 * handle. Loading a reservation takes time, so tests wait for opened to fill, and clear it before
 * they wait for another entry.
 */
#include "UI/Notifications/NotificationHandler.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Notifications/NotificationsUI.h"

namespace {

class NotificationHandlerTests : public NotificationsUI
{
protected:
    NotificationHandlerTests()
    {
        provide<ConfirmationRoute>([](const auto &to) { return "confirmation " + to.resvana->resvana_id; });
        provide<SingleResvanaRoute>([](const auto &to) { return "actions " + to.resvana->resvana_id; });
        provide<CheckInOutTimesRoute>([](const auto &to) { return "times " + to.roomReservationId; });
        provide<CheckInRatingRoute>([](const auto &to) { return "rating " + to.resvanaID; });
        provide<PhotoReviewRoute>([](const auto &to) { return "photos " + to.resvanaID; });
        provide<UserReviewWithIDRoute>([](const auto &to) { return "review " + to.reviewID; });
        // Keeps the route's callback so that a test decides when the guide counts as shown. The
        // route itself is recorded at once.
        provide<CityGuideRoute>([this](const auto &to) {
            guideIsShown = to.opened;
            return "guide " + QString::number(to.cityUFI);
        });
        provide<CityGuidesListRoute>([](const auto &) { return "guides"; });
        provide<AttractionRecommendationsRoute>([](const auto &to) { return "attractions " + to.title; });
    }

    void handle(const QString &action, const QVariantMap &arguments)
    {
        // The handler is a temporary made for this one call, so a stored reservation or a loading
        // under way has to outlast it.
        NotificationHandler().handleNotification(
            {.identifier = "1", .actionIdentifier = action, .actionArguments = arguments});
    }
    // Renames the server's answer to the keys that notifications use: bn becomes hres_id, while
    // pincode keeps its name.
    QVariantMap reserve()
    {
        const QVariantMap made = control("addReservation");
        return {{"hres_id", made["bn"]}, {"pincode", made["pincode"]}};
    }

    std::function<void()> guideIsShown;
};

} // namespace

TEST_F(NotificationHandlerTests, OpensTheScreenOfEachAction)
{
    // Puts the recommendation action inside its experiment. TracksUnusableNotifications sends the
    // action without this and expects nothing to open.
    const ExperimentVariant attractions("pb_attraction_weather_notification_iphone", 1);
    QVariantMap arguments = reserve();
    const QString number = arguments["hres_id"].toString();
    // One map serves all the actions: each must pick out its own keys and ignore the rest. The
    // value of ufi is text here and an integer in LogsGuideOnceItIsShown, and both forms have to
    // work.
    arguments.insert({{"rres_id", "77"},
                      {"review_id", 12},
                      {"ufi", "-42"},
                      {"title", "Museums"},
                      {"text", "It will rain"},
                      {"landmarks", QVariantList()}});
    const std::pair<const char *, QString> screens[] = {
        {"open-confirmation", "confirmation " + number},
        {"open-resvana-actions", "actions " + number},
        {"cico-action", "times 77"},
        {"rate-checkin", "rating " + number},
        {"upload-photos", "photos " + number},
        {"helpful-vote", "review 12"},
        {"travel-guide", "guide -42"},
        {"recommendation", "attractions Museums"},
    };
    for (const auto &[action, expected] : screens) {
        opened.clear();
        handle(action, arguments);
        driver.waitUntil([this] { return !opened.empty(); });
        // Compares the whole list, so a second route opened by then would fail the test too.
        EXPECT_EQ(opened, QStringList{expected}) << action;
    }
    opened.clear();
    // Without a ufi there is no city to show, so the action falls back to the list of guides.
    // Nothing is awaited, so the route has to open before handle returns.
    handle("travel-guide", {});
    EXPECT_EQ(opened, QStringList{"guides"});
}

TEST_F(NotificationHandlerTests, CheckInTimesOpenOnceAfterCancelledLoading)
{
    // Stands in for the application, so the test can read the text of the loading sheet and report
    // the sheet as closed.
    const auto application = std::make_shared<ApplicationDouble>();
    ApplicationServices::plugIn(application);
    QVariantMap arguments = reserve();
    arguments.insert("rres_id", "77");
    handle("open-confirmation", arguments); // stores the reservation
    driver.waitUntil([this] { return !opened.empty(); });
    opened.clear();

    handle("cico-action", arguments);
    EXPECT_EQ(application->sheet, "Loading…");
    // Closing the sheet cancels the first loading, but must not block the next one. The second
    // request has to open the screen, and a single entry shows that the first added none.
    application->closed();
    handle("cico-action", arguments);
    driver.waitUntil([&] { return application->sheet.isEmpty(); });
    // Gives a late result of the cancelled loading time to appear before the entries are compared.
    driver.settle();
    EXPECT_EQ(opened, QStringList{"times 77"});

    AccountSession::begin("a-token");
    handle("cico-action", arguments);
    // The session ends while a loading is under way: the sheet has to go, and opened must keep its
    // single entry from before.
    AccountSession::end(AccountSession::End::TokenExpired);
    driver.waitUntil([&] { return application->sheet.isEmpty(); });
    EXPECT_EQ(opened.size(), 1);

    // A status of 500 has to end the loading quietly: the sheet goes, no screen is added and no
    // alert with an OK button is left.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getHotelReservationChangeInfo"}});
    handle("cico-action", arguments);
    driver.waitUntil([&] { return application->sheet.isEmpty(); });
    EXPECT_EQ(opened.size(), 1);
    EXPECT_FALSE(driver.sees(button("OK")));
}

TEST_F(NotificationHandlerTests, StoredReservationNeedsNoPin)
{
    QVariantMap arguments = reserve();
    handle("open-confirmation", arguments);
    driver.waitUntil([this] { return !opened.empty(); });
    // With all calls dropped, the second opening can only come from the reservation that the first
    // one stored.
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    // The identifier goes in as an integer here, and the stored reservation has to be found all
    // the same.
    arguments["hres_id"] = arguments["hres_id"].toLongLong();
    arguments.remove("pincode");
    handle("open-confirmation", arguments);
    // Checked without a wait, so a stored reservation has to open before handle returns.
    EXPECT_EQ(opened.size(), 2);
}

TEST_F(NotificationHandlerTests, LogsGuideOnceItIsShown)
{
    RZSkrellManager &log = RZSkrellManager::sharedSkrellManager();
    handle("travel-guide", {{"ufi", -42}});
    // Opening the route is not enough to be counted: the number goes from 0 to 1 only when the
    // callback kept by the fixture runs.
    EXPECT_EQ(log.numberOfSkrells("city_guides_opened"), 0);
    guideIsShown();
    EXPECT_EQ(log.numberOfSkrells("city_guides_opened"), 1);
}

TEST_F(NotificationHandlerTests, ExplainsFailedImport)
{
    handle("open-confirmation", {{"hres_id", "1"}, {"pincode", "0000"}});
    driver.waitFor("Reservation not loaded");
    EXPECT_TRUE(driver.sees("no reservation has this number and PIN"));
    driver.settle();
    driver.tap(button("OK"));
    EXPECT_TRUE(opened.isEmpty());
    // One failed loading is expected to track both of these events, in this order.
    EXPECT_EQ(trackedActions(), QStringList({"PB - Import resvana error", "Failed to import resvana"}));
}

TEST_F(NotificationHandlerTests, TracksUnusableNotifications)
{
    // An empty list as hres_id counts as a missing identifier. The two review-posted rows differ
    // in the same way: without hotel_id the identifier is missing, while with 5 it is the hotel
    // itself that is absent. The last URL has an accepted scheme but no host.
    const std::tuple<const char *, QVariantMap, const char *> cases[] = {
        {"dance", {}, "Unrecognized notification action: 'dance'"},
        {"rate-checkin",
         {{"hres_id", QVariantList()}},
         "No resvana identifier received for notification 'rate-checkin'"},
        {"open-confirmation", {{"hres_id", "1"}}, "No pincode received for notification 'open-confirmation'"},
        {"review-posted", {}, "No hotel identifier received for notification 'review-posted'"},
        {"review-posted", {{"hotel_id", 5}}, "Hotel was missing in hotel cloud notification 'review-posted'"},
        {"open-url", {{"url", "file:///etc/passwd"}}, "Failed to create URL from notification"},
        {"open-url", {{"url", "javascript:alert(1)"}}, "Failed to create URL from notification"},
        {"open-url", {{"url", "https://"}}, "Failed to create URL from notification"},
    };
    for (const auto &[action, arguments, error] : cases) {
        // Events pile up over the loop, so the count before the call is the index of the first new
        // one. If nothing was tracked, value gives an empty string instead of reading past the
        // end, and the comparison fails cleanly.
        const qsizetype before = trackedActions().size();
        handle(action, arguments);
        EXPECT_EQ(trackedActions().value(before), error);
    }
    handle("recommendation", reserve()); // outside its experiment
    // Covers the whole test: none of the rows above may have opened a route either.
    EXPECT_TRUE(opened.isEmpty());
    EXPECT_FALSE(screen->presentedViewController());
}

TEST_F(NotificationHandlerTests, WebPageCanBeClosed)
{
    for (const bool isTablet : {false, true}) {
        // Set before the page opens, because the closing button is labelled Close on a tablet and
        // Back otherwise.
        Device::setTablet(isTablet);
        handle("open-url", {{"url", servers().description()["webUrl"]}});
        driver.settle();
        // Ends the test if no page came up, since the tap below needs its button.
        ASSERT_TRUE(screen->presentedViewController());
        driver.tap(button(isTablet ? "Close" : "Back"));
        driver.settle();
        EXPECT_FALSE(screen->presentedViewController());
    }
}
