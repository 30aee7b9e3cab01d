/*
 * Drives the review list, its filter and the web review form through a simulated window, and
 * checks what a user would see there. The fixture registers the screens and opens a plain root
 * controller, from which each test opens a route. Server behaviour is arranged first, with a
 * canned response or an injected fault, because the screens send their requests as soon as they
 * open. Tests then wait for visible conditions, such as an enabled button, before they check
 * anything. They share one hotel, which a test may change or replace until it opens the route.
 */
#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/DataModel/Reviews/HotelReview.h"
#include "Core/Reviews/ReviewsUnderTest.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "UI/Spinners.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/WorldReview.h"

void installReviewScreens(FeatureRegistry &app);

class ReviewScreensTests : public ScreensUnderTest, public ReviewsUnderTest
{
protected:
    using Kind = HotelReviewSelection::Kind;

    // The routes must be registered before a test opens one. The member features already exists
    // here, since members are constructed before this body runs.
    ReviewScreensTests()
    {
        LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
        installReviewScreens(features);
        driver.open(std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>()));
    }

    // The bottom of the navigation stack, which is the plain controller from the constructor even
    // while other screens lie above it. The cast relies on every window here having a navigation
    // controller as its root.
    UIViewController &root()
    {
        return *static_cast<UINavigationController &>(*driver.window()->rootViewController()).viewControllers().front();
    }
    // Searches anew on each call, so it also finds the right table after a test has replaced the
    // window. A reference kept from an earlier call would still mean the old one.
    UITableView &table() { return driver.find(QAccessible::List).view<UITableView>(); }

    // Returns once the first load is over, which the Filter button shows by becoming enabled. A
    // failed ASSERT_TRUE leaves only this helper, so the calling test would still carry on.
    void openReviews(HotelReviewSelection selection = {})
    {
        ASSERT_TRUE(open(root(), HotelReviewsRoute{hotel, selection}));
        driver.wait(1);
        driver.waitUntil([&] { return driver.find(button("Filter")).isEnabled(); });
        driver.wait(1);
    }

    // Replaces the server's answer with a single review. The details are pasted in as the last
    // members of its JSON object, so they must be complete pairs of key and value without a comma
    // at the end. Call it before the list opens, or the first request gets the ordinary answer.
    void serveReview(const QByteArray &details)
    {
        hotel->reviewCount = 1;
        respondWith("resvanas.getHotelReviews",
                    R"({"result": [{"review_id": 1, "review_hash": "h", "date": 1770000000,
            "average_score": 3, "languagecode": "en", "title": "Fine", "pros": "Quiet.", "cons": "Small.",
            "author": {"name": "ada", "countrycode": "gb", "nr_reviews": 2, "helpful_vote_count": 4}, )"
                        + details + "}]}");
    }

    FeatureRegistry features;
    // Routes take a copy of this pointer. A test that wants another hotel has to assign it before
    // it opens the screen.
    std::shared_ptr<Hotel> hotel = hotelWithReviews(110, 200);
};

TEST_F(ReviewScreensTests, ShowsCardsWithAllDetailsInBothDirections)
{
    // Kept in an array outside the loop so that both languages are drawn with the same variants.
    const ExperimentVariant variants[] = {{"ugc_review_list_photos", 1},
                                          {"ugc_review_list_helpful_votes", 1},
                                          {"ugc_city_expert_recognition", 1},
                                          {"ugc_review_list_reviewer_stats", 1},
                                          {"ugc_review_management_response_iphone", 2}};
    // One language runs left to right, the other right to left. The window is closed and opened
    // again after each switch, so no view keeps the layout of the previous language. It is far
    // taller than a phone, to fit many cards into one screenshot.
    for (const char *language : {"en", "ar"}) {
        speak(language);
        driver.closeWindow();
        driver.openWindow({375, 2000});
        driver.open(std::make_shared<ResvanaNavigationController>(std::make_shared<UIViewController>()));
        open(root(), HotelReviewsRoute{hotel, {Kind::Position, 6}});
        driver.wait(1);
        // The jump to the linked row happens some time after opening. Until then the offset is 0
        // and row 0 is in front, so checking earlier would fail.
        driver.waitUntil([&] { return table().contentOffset().y() > 0; });
        driver.waitUntil([&] { return !showsSpinner(*driver.window()); });
        driver.wait(1);
        EXPECT_EQ(table().indexPathsForVisibleRows().front().row, 6);
        Driver::saveScreenshot(QString("reviews-") + language);
    }
}

TEST_F(ReviewScreensTests, LoadsNextPageAtEndOfList)
{
    openReviews();
    // Rows grow by 25 a page with one extra: 25 + 1 = 26 after the first page and 2 * 25 + 1 = 51
    // after the second. Row 25 is therefore the last one, and showing it asks for more.
    EXPECT_EQ(table().numberOfRowsInSection(0), 26);
    table().scrollToRowAtIndexPath({0, 25}, UITableViewScrollPosition::Bottom, false);
    driver.waitUntil([&] { return table().numberOfRowsInSection(0) == 51; });
}

TEST_F(ReviewScreensTests, LoadsPagesUntilLinkedPosition)
{
    // The first page gives rows 0 to 25 only, so the list has to load again before it can show row
    // 49.
    openReviews({Kind::Position, 49});
    EXPECT_EQ(table().indexPathsForVisibleRows().front().row, 49);
}

TEST_F(ReviewScreensTests, FindsLinkedReviewOfLaterPage)
{
    const WorldProperty &property = *servers().world().property(hotel->hotel_id);
    // The id is taken from the world's own data, since ids are not fixed here. The check is only
    // that the list has moved, not at which row it stopped.
    openReviews({Kind::ReviewID, WorldReview::of(property).at(70).id});
    EXPECT_GT(table().contentOffset().y(), 0);
}

TEST_F(ReviewScreensTests, StaysAtTopWhenPositionDoesNotExist)
{
    // The linked position lies beyond what this hotel's list can offer, so the search runs out of
    // pages and the list must not scroll to its end instead.
    hotel = hotelWithReviews(26, 45);
    openReviews({Kind::Position, 48});
    EXPECT_EQ(table().indexPathsForVisibleRows().front().row, 0);
}

TEST_F(ReviewScreensTests, LoadsOnlyAFewPagesWhenLinkedReviewDoesNotExist)
{
    // The largest 64-bit number serves as an id that no review has. The search gives up after four
    // pages, 4 * 25 + 1 = 101 rows, and leaves the list at the top.
    openReviews({Kind::ReviewID, std::numeric_limits<qint64>::max()});
    EXPECT_EQ(table().numberOfRowsInSection(0), 101);
    EXPECT_EQ(table().indexPathsForVisibleRows().front().row, 0);
}

TEST_F(ReviewScreensTests, FiltersByPickedTravellerType)
{
    // The filter opens with the business travellers of the route already picked, so Done without
    // any change must keep them.
    openReviews({Kind::BusinessTravellers});
    driver.tap(button("Filter"));
    Driver::saveScreenshot("reviews-filter");
    driver.tap(button("Done"));
    EXPECT_TRUE(driver.sees("Reviews - Business travellers"));

    // The list has to finish loading first. Otherwise the empty response below could answer the
    // request of the first filter instead of the second.
    driver.waitUntil([&] { return driver.find(button("Filter")).isEnabled(); });
    respondWith("resvanas.getHotelReviews", R"({"result": []})");
    driver.tap(button("Filter"));
    // One step down from business travellers picks groups of friends. The empty result then brings
    // up a message, and the spinner must not stay behind it.
    driver.find(QAccessible::Slider).decrease();
    driver.tap(button("Done"));
    driver.waitFor("no reviews in the category “Group of friends”");
    driver.tap(button("OK"));
    EXPECT_FALSE(showsSpinner(*driver.window()));
}

TEST_F(ReviewScreensTests, LoadsFirstPageAgainAfterAnError)
{
    // The hotel brings one review along, which can be shown without the server. More than two rows
    // therefore prove that the second request has delivered a page.
    hotel->reviews = {std::make_shared<HotelReview>(HotelReview{.pros = "A quiet desk."})};
    // The fault is used up after one call, so the tap on Try again gets a normal answer.
    injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getHotelReviews"}, {"times", 1}});
    open(root(), HotelReviewsRoute{hotel});
    driver.waitFor(button("Try again")).tap();
    driver.waitUntil([this] { return table().numberOfRowsInSection(0) > 2; });
    EXPECT_TRUE(driver.find(button("Filter")).isEnabled());
}

TEST_F(ReviewScreensTests, LoadsFirstPageAfterSearchWasCancelled)
{
    const auto application = std::make_shared<ApplicationDouble>();
    // Plugged in before the screen opens, so that the loading state of the first request is
    // already reported to this double.
    ApplicationServices::plugIn(application);
    hotel->reviews = {std::make_shared<HotelReview>(HotelReview{.pros = "A quiet desk."})};
    // The delay keeps the first request pending while the search for position 20 is cancelled.
    // Without it the page might arrive before isLoading is checked.
    injectFault({{"fault", "delay"}, {"amount", 1000}, {"calls", "resvanas.getHotelReviews"}, {"times", 1}});
    open(root(), HotelReviewsRoute{hotel, {Kind::Position, 20}});
    driver.settle();
    UITableView &list = table();
    EXPECT_TRUE(application->isLoading());
    // Closing the loading indicator cancels the search but not the list: the first page still
    // arrives, and the list stays at the top instead of jumping to row 20.
    application->closed();
    driver.waitUntil([&] { return list.numberOfRowsInSection(0) > 2; });
    EXPECT_FALSE(application->isLoading());
    EXPECT_EQ(list.contentOffset().y(), 0);
}

TEST_F(ReviewScreensTests, HidesTextsOfModeratedReview)
{
    serveReview(R"("is_moderated": 1)");
    openReviews();
    EXPECT_TRUE(driver.sees("This review is hidden"));
    // These are the title and both texts that serveReview sends, so the server does deliver them
    // and the screen has to hold them back. One visible text is enough to fail.
    EXPECT_FALSE(driver.sees("Quiet.") || driver.sees("Small.") || driver.sees("Fine"));
}

TEST_F(ReviewScreensTests, CountsHelpfulVoteOnce)
{
    const ExperimentVariant votes("ugc_review_list_helpful_votes", 1), stats("ugc_review_list_reviewer_stats", 1);
    serveReview(R"("helpful_vote_count": 3)");
    openReviews();
    // The second tap must change nothing. The review had 3 votes, which become "You and 3 others",
    // and its author goes from 4 to 5; counting twice would give 6.
    driver.tap(button("Helpful"));
    driver.tap(button("Helpful"));
    EXPECT_TRUE(driver.sees("You and 3 others found this helpful"));
    EXPECT_EQ(driver.find("2 reviews").value(), "5 people found this helpful");
    // The vote reaches the server after the screen has changed, hence the wait for its single row.
    driver.waitUntil([] { return servers().world().table("review_votes").all().size() == 1; });
}

TEST_F(ReviewScreensTests, ExpandsResponseAndOpensTappedPhoto)
{
    const ExperimentVariant responses("ugc_review_management_response_iphone", 2), photos("ugc_review_list_photos", 1),
        cache("ugc_review_list_scroll_performance", 1);
    // The first photo has no address and must be left out of the gallery. The response is 15 * 11
    // = 165 characters long, enough to be cut off behind Read more.
    serveReview(R"("reviewer_photos": [{}, {"9_9": "https://photos.test/2"}, {"9_9": "https://photos.test/3"}],
        "hotelier_response": ")"
                + QByteArray("Thank you. ").repeated(15) + '"');
    openReviews();
    const double collapsed = table().rectForRowAtIndexPath({0, 0}).height();
    driver.tap(button("Read more"));
    EXPECT_GT(table().rectForRowAtIndexPath({0, 0}).height(), collapsed);
    Driver::saveScreenshot("reviews-response");
    driver.tap(button("Show less"));
    // Exactly equal, not just smaller than before: the row must return to the height it had at
    // first.
    EXPECT_EQ(table().rectForRowAtIndexPath({0, 0}).height(), collapsed);

    GalleryRoute opened;
    // Stands in for the gallery and keeps the route for the checks. Returning true reports it as
    // handled.
    const Subscription gallery = provideRoute<GalleryRoute>([&](UIViewController &, const GalleryRoute &route) {
        opened = route;
        return true;
    });
    // The button keeps its number among all three photos, while the gallery holds only the two
    // with an address. Photo 3 is therefore the image at index 1.
    driver.tap(button("Guest photo 3"));
    ASSERT_EQ(opened.images.size(), 2u);
    EXPECT_EQ(opened.selectedImage, opened.images[1]);
}

TEST_F(ReviewScreensTests, ExplainsMissingScoreUntilClosed)
{
    const ExperimentVariant header("revc_no_review_score_iphone", 1);
    serveReview(R"("good_review": 0)");
    openReviews();
    EXPECT_TRUE(driver.sees(hotel->name + " needs at least 5 reviews"));
    Driver::saveScreenshot("reviews-no-score");
    // Switching the language while the explanation is open must translate it, not close it: the
    // English words go, and the German close button is there to tap.
    speak("de");
    driver.settle();
    EXPECT_FALSE(driver.sees(hotel->name + " needs"));
    driver.tap("Schließen");
    // Another switch after closing refreshes the screen once more, which must not bring the
    // explanation back. One section remains, that of the reviews.
    speak("en");
    driver.settle();
    EXPECT_EQ(table().numberOfSections(), 1);
}

TEST_F(ReviewScreensTests, ReserveButtonOpensRoomsUnlessThereAreNone)
{
    int opened = 0;
    const Subscription rooms = provideRoute<AvailabilityRoute>([&](UIViewController &, const AvailabilityRoute &) {
        ++opened;
        return true;
    });
    openReviews();
    driver.tap(button("Reserve now"));
    // The button does not wait for offers: as long as it is unknown whether there are rooms, it
    // opens the room list.
    EXPECT_EQ(opened, 1) << "not loaded yet";

    // Expects an alert in place of the room list, so the count must stay at the 1 of the first
    // tap.
    const auto expectNoRooms = [&] {
        driver.tap(button("Reserve now"));
        driver.settle();
        EXPECT_TRUE(driver.sees(translatedStringForTag("no_rooms_available_title")));
        driver.tap(button("OK"));
        driver.settle();
        EXPECT_EQ(opened, 1);
    };
    hotel->soldout = true;
    expectNoRooms();
    // Reset so that the next case depends on the empty list of rooms alone.
    hotel->soldout = false;
    hotel->setRooms({});
    expectNoRooms();
}

TEST_F(ReviewScreensTests, WebFormKeepsUnsentInputForItsUser)
{
    // The form needs an invitation that the server knows, and its id is made from the key of this
    // reservation.
    const StoredRecord stay = Reservations(servers().world())
                                  .add(0, *servers().world().property(hotel->hotel_id), {{"checkin", "2020-03-01"}});
    const auto openForm = [&] {
        open(root(), ReviewFormRoute{.invitationID = "review-" + stay.key});
        driver.waitFor(button("Send review"));
        driver.settle();
    };
    // Ends the session as an expired token would, then starts a new one. For the same account this
    // must not lose a draft; for another account the draft must not show.
    const auto signInAgain = [](qint64 account) {
        TestAccount::signOut(AccountSession::End::TokenExpired);
        TestAccount::signIn(tokenFor(account), account);
    };
    TestAccount::signIn(tokenFor(DemoAccount::Plain), DemoAccount::Plain);
    openForm();
    // The session changes while the form is open, so the input below is entered and saved under
    // the renewed session of the same user.
    signInAgain(DemoAccount::Plain);
    driver.tap("Staff: 7.5");
    driver.findAll(field()).front().type("We loved the garden");
    driver.tap(button("Cancel"));
    driver.settle();

    signInAgain(DemoAccount::Plain);
    openForm();
    EXPECT_TRUE(driver.find("Staff: 7.5").isSelected());
    EXPECT_FALSE(driver.find("Staff: 10").isSelected());
    EXPECT_EQ(driver.findAll(field()).front().value(), "We loved the garden");
    // Now the account changes while the first user's input is on screen. Cancelling must not store
    // that input for the new user, which the next opening proves.
    signInAgain(DemoAccount::Member);
    driver.tap(button("Cancel"));
    driver.settle();

    openForm();
    EXPECT_FALSE(driver.find("Staff: 7.5").isSelected());
    EXPECT_EQ(driver.findAll(field()).front().value(), "");
}

TEST_F(ReviewScreensTests, WebFormClosesAfterSubmissionAndSpendsInvitation)
{
    const StoredRecord stay = Reservations(servers().world())
                                  .add(0, *servers().world().property(hotel->hotel_id), {{"checkin", "2020-03-01"}});
    // Collects each result the form reports. The completion refers to it, so it has to be declared
    // before the route and live as long as the form.
    std::vector<bool> outcomes;
    const ReviewFormRoute form{.invitationID = "review-" + stay.key,
                               .completion = [&](bool submitted) { outcomes.push_back(submitted); }};
    open(root(), form);
    driver.waitFor(button("Send review"));
    driver.wait(1);
    // Sending without a mark only shows a message. The form stays open and reports nothing, so the
    // first outcome is the true that follows.
    driver.tap(button("Send review"));
    driver.waitFor("Please give at least one mark");
    Driver::saveScreenshot("reviews-form");
    driver.tap("Staff: 7.5");
    driver.tap(button("Send review"));
    driver.waitUntil([&] { return !outcomes.empty(); });

    // The same invitation again: it has been used by the review just sent, so the form can only be
    // cancelled, which reports false.
    open(root(), form);
    driver.waitFor("This invitation is no longer valid");
    driver.wait(1);
    driver.tap(button("Cancel"));
    EXPECT_EQ(outcomes, std::vector({true, false}));
}

TEST_F(ReviewScreensTests, WebFormClosesWhenReviewHasArrivedWithoutResponse)
{
    const StoredRecord stay = Reservations(servers().world())
                                  .add(0, *servers().world().property(hotel->hotel_id), {{"checkin", "2020-03-01"}});
    std::vector<bool> outcomes;
    open(root(), ReviewFormRoute{.invitationID = "review-" + stay.key, .completion = [&](bool submitted) {
                                     outcomes.push_back(submitted);
                                 }});
    driver.waitFor(button("Send review"));
    driver.settle();
    driver.findAll(field()).front().type("We loved the garden");
    // Sends the form while matching calls are dropped and dismisses the error. The fault has no
    // limit on its calls, so it must be cleared before the next attempt can get through.
    const auto sendAndLose = [&](const char *calls) {
        injectFault({{"fault", "drop"}, {"calls", calls}});
        driver.tap(button("Send review"));
        driver.waitFor(button("OK")).tap();
        driver.settle();
        servers().faults().clear();
    };
    // Lost before the form was judged. Sending again gives the usual message about the missing
    // mark, and the typed text must have survived both attempts.
    sendAndLose("review-*");
    driver.tap(button("Send review"));
    driver.waitFor("Please give at least one mark");
    driver.settle();
    EXPECT_EQ(driver.findAll(field()).front().value(), "We loved the garden");

    driver.tap("Staff: 7.5");
    // This time the review arrives and only the page that confirms it is lost, so the form cannot
    // report success yet. Sending again must end with true, not with a complaint about a used
    // invitation.
    sendAndLose("reviewsubmitted*");
    EXPECT_TRUE(outcomes.empty());
    driver.tap(button("Send review"));
    driver.waitUntil([&] { return !outcomes.empty(); });
    EXPECT_EQ(outcomes, std::vector({true}));
}

TEST_F(ReviewScreensTests, FollowsLanguage)
{
    const ExperimentVariant votes("ugc_review_list_helpful_votes", 1);
    openReviews();
    EXPECT_TRUE(driver.sees("found this helpful"));
    // The list is not opened again, so the cards and heading already on screen have to change
    // their texts.
    speak("de");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Bewertungen")));
    EXPECT_FALSE(driver.sees("found this helpful"));
}
