/*
 * Checks the actions offered for a stored reservation, from the view that lists them to the
 * screens, dialogs and events they lead to. The fixture sets up a navigation stack whose child
 * controller acts as presenter; reserveFrom() stores a reservation, and actions() builds a factory
 * for it. Running an action's handler then shows up in recorded routes, in dialogs the driver can
 * tap, or in the analytics labels. Dates, device and experiments have to be in place before the
 * action that depends on them is run.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/Web/UIWebView.h"
#include "UI/Navigation/RecordedRoutes.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Navigation/Routes/HelpRoutes.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/Web/WebViewController.h"
#include "UI/ReservationActions/RZResvanaActionsFactory.h"
#include "UI/ReservationActions/View/ResvanaActionsView.h"
#include "UI/ScreensUnderTest.h"

namespace {

class ReservationActionsTests : public StoredReservation, public ScreensUnderTest, protected RecordedRoutes
{
protected:
    // As in the list, the presenter is a child of the screen in the stack.
    ReservationActionsTests()
    {
        const auto list = std::make_shared<UIViewController>(), child = std::make_shared<UIViewController>();
        const auto stack = std::make_shared<ResvanaNavigationController>(list);
        list->view()->setBackgroundColor(Qt::white);
        list->addChildViewController(child);
        list->view()->addSubview(child->view());
        // The weak pointers suffice because the opened stack owns list, and list owns the child.
        page = child;
        navigation = stack;
        driver.open(stack);
    }

    // Stores a four-night stay counted from today. With 20 the stay lies ahead, with -1 it is in
    // progress, and with -20 it ended 16 days ago.
    void reserveFrom(int daysFromToday)
    {
        reserve({{"checkin", Calendar::today().addDays(daysFromToday)}, {"nights", 4}});
    }
    // Makes a new factory at each call, so it picks up the reservation stored last and the current
    // experiments. Used as a temporary, the factory and its action are gone by the end of the
    // statement, while a dialog they opened is still waiting.
    RZResvanaActionsFactory actions() const { return {stored(), page}; }

    // Returns the labels recorded in one event category, in the order they were logged, so tests
    // can compare whole sequences.
    static QStringList entryPoints()
    {
        QStringList labels;
        for (const QVariantMap &event : AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event)) {
            if (event["category"] == "destination_os")
                labels += event["label"].toString();
        }
        return labels;
    }

    std::shared_ptr<ResvanaActionsView> showFiveActions()
    {
        const auto view = std::make_shared<ResvanaActionsView>();
        fill(*view);
        view->setFrame({0, 100, 375, 300});
        page->view()->addSubview(view);
        return view;
    }
    void fill(ResvanaActionsView &view) const
    {
        const RZResvanaActionsFactory make = actions();
        // The 3 is the number of actions shown while the view is collapsed; the other two wait
        // behind More options.
        view.setActions({make.manageResvanaAction(), make.openReviewLaunchpadAction(), make.viewPropertyAction(),
                         make.bookAgainAction(), make.removeFromListAction()},
                        3);
    }

    Weak<UIViewController> page;
    Weak<UINavigationController> navigation;
};

} // namespace

TEST_F(ReservationActionsTests, ViewShowsTheActionsOfItsState)
{
    reserveFrom(20);
    const auto view = showFiveActions();
    const auto height = [&] { return view->sizeThatFits({320, 0}).height(); };
    // A raw pointer is captured because a shared one would let the view keep itself alive through
    // its own handler.
    view->setExpandCollapseHandler([view = view.get()] { view->setState(ResvanaActionsViewState::Expanded, true); });
    // The expected heights add up as 41 for a row, less 1 at the end, plus 45 for the toggle: 3 *
    // 41 - 1 + 45 = 167 collapsed, and 5 * 41 - 1 + 45 = 249 expanded.
    EXPECT_EQ(height(), 167);
    EXPECT_FALSE(driver.sees("Remove from list"));
    // The stay has not begun, so the review action is listed but disabled.
    EXPECT_FALSE(driver.find(button("Review your stay")).isEnabled());

    driver.tap(button("More options"));
    Driver::saveScreenshot("reservation-actions");
    EXPECT_EQ(height(), 249);
    EXPECT_TRUE(driver.sees(button("Remove from list")));

    view->setState(ResvanaActionsViewState::AllShown);
    // Showing everything without a toggle leaves 5 * 41 - 1 = 204.
    EXPECT_EQ(height(), 204);
    EXPECT_FALSE(driver.sees("Fewer options"));

    view->setActions({}, 3);
    // An empty view takes no room at all, not even for the toggle.
    EXPECT_EQ(height(), 0);
    EXPECT_FALSE(driver.sees("Manage reservation"));
}

TEST_F(ReservationActionsTests, ReusedViewActsOnItsNewReservation)
{
    const auto &managed = record<ManageReservationRoute>();
    reserveFrom(20);
    const auto view = showFiveActions();
    reserveFrom(30);
    // The view now gets actions for the second reservation, and the tap must lead to that one and
    // not to the first.
    fill(*view);
    driver.tap(button("Manage reservation"));
    ASSERT_EQ(managed.size(), 1u);
    EXPECT_EQ(managed[0].resvana->resvana_id, number);
}

TEST_F(ReservationActionsTests, RemovesOnlyAfterConfirmationEvenIfTheListDroppedTheAction)
{
    reserveFrom(-20);
    // The action is destroyed right after this line, so the open dialog has to hold what it needs
    // to finish the removal.
    actions().removeFromListAction()->executeHandlerBlock();
    driver.waitFor(button("Cancel")).tap();
    EXPECT_TRUE(stored());

    actions().removeFromListAction()->executeHandlerBlock();
    driver.waitFor(button("Remove")).tap();
    // The removal finishes later, and its event is the last step, so the label is awaited before
    // the store is checked.
    driver.waitUntil([] { return entryPoints().contains("resvana_deleted"); });
    EXPECT_FALSE(stored());
    // The opening label appears twice, for the cancelled and the confirmed attempt; the other two
    // come from the confirmed one.
    EXPECT_EQ(entryPoints(),
              QStringList({"open_remove_from_list", "open_remove_from_list", "delete_resvana", "resvana_deleted"}));
}

TEST_F(ReservationActionsTests, ShowsErrorWhenRemovalFails)
{
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    const auto &store = AggregateResvanaCloud::instance();
    store->refreshResvanas();
    // Both conditions are needed: the list may fill while the refresh is still running, and a late
    // reply could change it during the test.
    driver.waitUntil([&] { return !store->resvanas().empty() && !store->isRefreshingResvanas(); });
    // Pointing number at a reservation of the signed-in account makes stored() and actions() work
    // on it.
    number = store->resvanas().front()->resvana_id;
    // The fault is limited to the removal call, so other requests still succeed.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "mobile.unlinkResvana"}});

    actions().removeFromListAction()->executeHandlerBlock();
    driver.waitFor(button("Remove")).tap();
    driver.waitFor(button("OK")).tap();
    // A failed removal has to keep the reservation, and the failure is logged last.
    EXPECT_TRUE(stored());
    EXPECT_EQ(entryPoints().last(), "resvana_delete_failed");
}

TEST_F(ReservationActionsTests, ContactSheetOpensTheThreadOrOffersTheNumber)
{
    const auto &threads = record<MessageThreadRoute>();
    reserveFrom(20);
    actions().contactPropertyAction()->executeHandlerBlock();
    driver.waitFor(button("Message the property")).tap();
    ASSERT_EQ(threads.size(), 1u);
    EXPECT_EQ(threads[0].resvanaNumber, number);
    // Opening the sheet, choosing the entry and starting the chat leave one label each.
    EXPECT_EQ(entryPoints(),
              QStringList({"contact_property", "contact_property__message_property", "chat_with_property"}));

    // The action is made before the device becomes a tablet, so the handler can take the change
    // into account only by looking at the device when it runs.
    const auto call = actions().callPropertyAction();
    Device::setTablet(true);
    call->executeHandlerBlock();
    driver.waitFor(button("Copy number")).tap();
    EXPECT_EQ(UIPasteboard::general().string(), stored()->hotel->phoneNumber);

    // Without a number there is nothing to call or copy, and the factory returns no action.
    stored()->hotel->phoneNumber.clear();
    EXPECT_FALSE(actions().callPropertyAction());
}

TEST_F(ReservationActionsTests, LaunchpadOffersWhatTheStayAllows)
{
    const ExperimentVariant photos("in_stay_photo_review", 1);
    const auto &opened = record<ReviewLaunchpadRoute>();
    // Covers a stay ahead, one in progress and one that is over. The first opens nothing, which is
    // why two openings are expected for three runs.
    for (const int checkin : {20, -1, -20}) {
        reserveFrom(checkin);
        actions().openReviewLaunchpadAction()->executeHandlerBlock();
    }
    const auto offers = [&](size_t index) {
        return std::tuple(opened[index].canRateCheckIn, opened[index].canAddPhotos, opened[index].canWriteReview);
    };
    ASSERT_EQ(opened.size(), 2u);
    // During the stay, check-in can be rated and photos added; a review has to wait until the stay
    // is over.
    EXPECT_EQ(offers(0), std::tuple(true, true, false));
    EXPECT_EQ(offers(1), std::tuple(false, false, true));

    // The reservation stored last is the finished one. Once its review is submitted, writing gives
    // way to viewing.
    EXPECT_TRUE(actions().writeReviewAction());
    EXPECT_FALSE(actions().viewReviewAction());
    stored()->reviewAlreadySubmitted = true;
    EXPECT_FALSE(actions().writeReviewAction());
    EXPECT_TRUE(actions().viewReviewAction());
}

TEST_F(ReservationActionsTests, WebReviewRefreshesTheReservationAfterTheListDroppedTheAction)
{
    reserveFrom(-20);
    Device::setTablet(true);
    actions().writeReviewAction()->executeHandlerBlock();
    driver.settle();
    const auto form = std::dynamic_pointer_cast<WebViewController>(navigation->viewControllers().back());
    ASSERT_TRUE(form);
    EXPECT_EQ(form->originalURL().path(), "/review/review-" + number + ".en.html");

    // Stands in for the website saving the review: the server has it before the confirmation page
    // is loaded.
    changeOnServer({{"rating", 9}});
    // Reaching the confirmation page is what triggers the refresh, even though the action that
    // opened the form no longer exists.
    form->webView().loadRequest({.url = form->originalURL().resolved(QUrl("/reviewsubmitted.en.html"))});
    driver.waitUntil([&] { return stored()->reviewAlreadySubmitted; });
    // Back must leave the form altogether and not return to the page with the filled-in review.
    driver.tap(button("Back"));
    driver.settle();
    EXPECT_FALSE(form->isVisible());
}

TEST_F(ReservationActionsTests, ReservationPageNeedsThePin)
{
    reserveFrom(20);
    const auto show = [&](const QString &pin) {
        driver.open(
            std::make_shared<WebViewController>(ServerURLFunctions::myReservationPageURLWithSiteID(number, pin)));
    };
    // The right PIN shows the reservation; a wrong one gets the same message as if it did not
    // exist.
    show(stored()->resvana_pincode);
    driver.waitFor("Reservation " + number);
    show("wrong");
    driver.waitFor("There is no reservation");
}

TEST_F(ReservationActionsTests, RideDependsOnTheExperiment)
{
    reserveFrom(1);
    EXPECT_FALSE(actions().rideWithUberAction());
    // Under this variant the action is present for both values, and the permission merely switches
    // it on or off.
    const ExperimentVariant everyone("destos_uber_ride_everyone_iphone", 2);
    for (const bool isAllowed : {false, true}) {
        stored()->canRideWithUber = isAllowed;
        EXPECT_EQ(actions().rideWithUberAction()->enabled, isAllowed);
    }
}

TEST_F(ReservationActionsTests, MapLeadsToRoutePlanningOrTheInAppMap)
{
    const auto &choices = record<WayfinderChoiceRoute>();
    const auto &planned = record<PlanRouteRoute>();
    const auto &inApp = record<DestinationMapRoute>();
    reserveFrom(20);
    actions().viewPropertyOnMapAction()->executeHandlerBlock();
    // Plays the user's choice in the sheet. at() throws if no sheet was requested, so the test
    // fails cleanly.
    choices.at(0).chosen(WayfinderActionSheetResult::OnlineMap);
    // From here on the map opens inside the app without asking, so planned must stay at one.
    const ExperimentVariant inAppMap("destos_in_app_map_iphone", 1);
    actions().viewPropertyOnMapAction()->executeHandlerBlock();
    ASSERT_EQ(planned.size(), 1u);
    EXPECT_EQ(planned[0].eventLogKey, "resvanas_list");
    EXPECT_EQ(inApp.size(), 1u);
}

TEST_F(ReservationActionsTests, OpensScreensOfOtherFeatures)
{
    const auto &help = record<CustomerCareRoute>();
    const auto &passes = record<ActivateAttractionPassRoute>();
    const auto &maps = record<GuideMapRoute>();
    reserveFrom(20);
    const RZResvanaActionsFactory make(stored(), page);
    for (const auto &action : {make.contactCustomerServiceAction(), make.activateAttractionPassAction(),
                               make.viewPropertyOnOfflineMapAction()}) {
        // The factory may return null for an action that is not offered, so this comes before the
        // handler is run.
        ASSERT_TRUE(action);
        action->executeHandlerBlock();
    }
    EXPECT_EQ(help.size(), 1u);
    EXPECT_EQ(passes.size(), 1u);
    ASSERT_EQ(maps.size(), 1u);
    EXPECT_EQ(maps[0].cityUFI, stored()->hotel->city_id);
    EXPECT_EQ(make.exportToCalendarAction()->title, "Add to calendar");
}

TEST_F(ReservationActionsTests, SuburbOpensTheGuideOfTheNearbyCity)
{
    // Answers any city id with a guide to city 7, so the guide found belongs to a different city
    // than the hotel's and the title has to say nearby.
    struct Guides : CityGuideStore
    {
        std::optional<CityGuideSummary> getCityGuideForUFI(qint64) const override
        {
            return CityGuideSummary{7, "Porto"};
        }
        CityGuideState validateGuideStateForCity(qint64) const override { return CityGuideState::Available; }
    };
    const auto &guides = record<CityGuideRoute>();
    reserveFrom(20);
    EXPECT_FALSE(actions().openCityGuideAction());

    PluggedIn<CityGuideStore>::set(std::make_shared<Guides>());
    EXPECT_EQ(actions().openCityGuideAction()->title, "Read the guide to nearby Porto");
    actions().openCityGuideAction()->executeHandlerBlock();
    EXPECT_EQ(guides.at(0).cityUFI, 7);
    // Asking for the route is not enough for the label: it is logged when the guide screen reports
    // that it has opened, which the test does by hand.
    EXPECT_FALSE(entryPoints().contains("open_travel_guide"));
    ASSERT_TRUE(guides.at(0).opened);
    guides.at(0).opened();
    EXPECT_TRUE(entryPoints().contains("open_travel_guide"));

    // On a tablet the same guide is offered as a download, although its state is still Available.
    Device::setTablet(true);
    EXPECT_TRUE(actions().openCityGuideAction()->title.startsWith("Download"));
}
