/*
 * Exercises the page from which a guest rates the check-in, adds photos and writes a review of one
 * stay. The fixture reserves the stay on the test server, opens the page through its route and
 * records the routes that taps lead to, so a test can inspect them and call their completions
 * itself. showRoot must have run before a page is opened, and changes to the stay belong before
 * openLaunchpad.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Controls/UISwitch.h"
#include "Platform/Foundation/Device.h"
#include "Platform/MapServices/MapService.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RecordedRoutes.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Navigation/Routes/HelpRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/PendingImages.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CheckIn/RZRCheckinRatingViewController.h"

void installReviewLaunchpad(FeatureRegistry &app);

namespace {

class ReviewLaunchpadTests : public StoredReservation, public ScreensUnderTest, protected RecordedRoutes
{
protected:
    ReviewLaunchpadTests()
    {
        // Set before a screen is opened, so that maps are requested from the test servers.
        MapService::setAddress(QUrl(servers().description()["mapsUrl"].toString()));
        installReviewLaunchpad(features);
        showRoot();
    }

    void showRoot()
    {
        const auto root = std::make_shared<UIViewController>();
        root->view()->setBackgroundColor(Qt::white);
        // Only a weak pointer is kept: the navigation controller in the window owns the root, and
        // a later call replaces both.
        page = root;
        driver.open(std::make_shared<ResvanaNavigationController>(root));
    }

    void openLaunchpad()
    {
        const auto resvana = stored();
        // The flags are worked out from the stay as it is stored at this moment.
        ASSERT_TRUE(open(*page.get(),
                         ReviewLaunchpadRoute{resvana, resvanaEligibleForCheckinReview(*resvana), resvana->isCurrent(),
                                              resvanaEligibleForWritingReview(*resvana)}));
        driver.wait(1);
    }
    // checkin counts days from today: -1 is a stay under way, while -20 with three nights ended 17
    // days ago.
    void openLaunchpadOf(int checkin, const QVariantMap &values = {})
    {
        QVariantMap all{{"checkin", Calendar::today().addDays(checkin)}, {"nights", 3}};
        // Inserted last, so the given values win over the defaults.
        all.insert(values);
        reserve(all);
        openLaunchpad();
    }
    void rateCheckin(const QString &answer)
    {
        driver.tap("Rate your check-in");
        driver.tap(button(answer));
        driver.tap(button("Submit"));
    }

    FeatureRegistry features;
    Weak<UIViewController> page;
};

} // namespace

TEST_F(ReviewLaunchpadTests, RatesCheckinOnceAndThanksWithTip)
{
    const ExperimentVariant tips("ugc_tip_during_stay", 1), popup("ios_shared_popup_component_feedback_forms", 1);
    // A reference to the recorded routes, so its size grows as later taps open guides.
    const auto &guides = record<CityGuidesListRoute>();
    openLaunchpadOf(-1);
    driver.tap("Rate your check-in");
    // Submitting without an answer only brings up a message, and after Cancel the check-in still
    // counts as not rated.
    driver.tap(button("Submit"));
    EXPECT_TRUE(driver.sees("Please answer at least one question."));
    driver.tap(button("OK"));
    driver.tap(button("Cancel"));
    EXPECT_TRUE(driver.sees("Tell us how your arrival went."));

    rateCheckin("Good");
    driver.waitFor(button("Explore the city guide"));
    driver.wait(1);
    driver.tap(button("Explore the city guide"));
    driver.waitUntil([&] { return guides.size() == 1; });
    EXPECT_TRUE(driver.sees("You rated it “Good”."));

    // The check-in has been rated by now, so this attempt must change neither the stored "good"
    // nor the number of ratings on the server.
    driver.tap("Rate your check-in");
    driver.tap(button("Great"));
    driver.tap(button("Submit"));
    EXPECT_EQ(RZReviewOnTheGoManager::sharedInstance().reviewForResvana(number), "good");
    EXPECT_EQ(control("listCheckinRatings")["ratings"].toList().size(), 1);
}

TEST_F(ReviewLaunchpadTests, SharesRatingWithPropertyOnRequest)
{
    const ExperimentVariant sharing("revc_send_checkin_rating_to_hotel_iphone", 1);
    reserve({{"checkin", Calendar::today()}, {"nights", 3}});
    // The first round sends the rating; the second opens the screen for a rated check-in, where
    // the switch is on and locked.
    for (const bool isRated : {false, true}) {
        driver.open(std::make_shared<ResvanaNavigationController>(
            std::make_shared<RZRCheckinRatingViewController>(number, true)));
        const Control sharesRating = driver.find("Share my rating with the property");
        EXPECT_EQ(sharesRating.isEnabled(), !isRated);
        EXPECT_EQ(sharesRating.view<UISwitch>().isOn(), isRated);
        sharesRating.tap();
        // OK is one of the answers here and not a confirmation; the server receives it as
        // "average".
        driver.tap(button("OK"));
        driver.tap(button("Submit"));
    }
    driver.waitUntil([] { return !control("listCheckinRatings")["ratings"].toList().isEmpty(); });
    const QVariantMap rating = control("listCheckinRatings")["ratings"].toList().first().toMap();
    EXPECT_EQ(rating["answer"], "average");
    EXPECT_EQ(rating["sent_to_hotel"], true);
}

TEST_F(ReviewLaunchpadTests, ShowsNoTipWithoutItsPhoto)
{
    const ExperimentVariant tips("ugc_tip_during_stay", 1);
    // Every image request fails, so the tip can't get its photo.
    injectFault({{"fault", "status"}, {"amount", 404}, {"calls", "*images*"}});
    openLaunchpadOf(-1);
    rateCheckin("Great");
    driver.waitUntil([] { return !control("listCheckinRatings")["ratings"].toList().isEmpty(); });
    // The rating has arrived by now; this gives a late tip time to appear before its absence is
    // checked.
    driver.wait(2);
    EXPECT_FALSE(driver.sees(button("Explore the city guide")));
    EXPECT_TRUE(driver.sees("You rated it “Great”."));
}

TEST_F(ReviewLaunchpadTests, ExplainsWhyStayCannotBeReviewed)
{
    const auto &help = record<CustomerCareRoute>();
    openLaunchpadOf(-20, {{"no_show", true}});
    // For a guest who didn't show up, this entry leads to the explanation instead of to adding
    // photos.
    driver.tap("Add photos");
    EXPECT_TRUE(driver.sees("Review your stay"));
    driver.tap("Contact us");
    EXPECT_EQ(help.size(), 1u);
}

TEST_F(ReviewLaunchpadTests, NewReviewShowsItsScoreOnceItIsKnown)
{
    for (const bool isTablet : {false, true}) {
        Device::setTablet(isTablet);
        showRoot();
        const auto &native = record<ReviewComposeRoute>();
        const auto &web = record<ReviewFormRoute>();
        const auto &reviews = record<UserReviewRoute>();
        openLaunchpadOf(-20);
        driver.tap("Write a review");
        ASSERT_EQ(native.size(), isTablet ? 0u : 1u);
        ASSERT_EQ(web.size(), isTablet ? 1u : 0u);

        // The stay can't be downloaded for now, so the page learns that a review was written but
        // not its score.
        injectFault({{"fault", "status"}, {"amount", 500}, {"calls", "resvanas.getMyResvana"}});
        RZRCoreDataController::sharedController().photoReviewWithResvanaID(number, true)->submitted = true;
        // Phones open the form in the app and tablets the one on the web; the web form's
        // completion takes a success flag, the other takes nothing.
        const auto finish = [&] { isTablet ? web[0].completion(true) : native[0].completion(); };
        finish();
        driver.wait(2);
        EXPECT_TRUE(driver.sees("Thank you for your review"));
        EXPECT_TRUE(driver.sees("You shared 0 photos.")) << "submitted with the review";

        servers().faults().clear();
        changeOnServer({{"rating", 9}});
        // With the fault gone and a rating of 9 on the server, completing again brings the score,
        // and the same row then opens the review instead of a form.
        finish();
        driver.waitFor("You gave it 9.0.");
        driver.tap("Write a review");
        EXPECT_EQ(reviews.size(), 1u);
        // The next round records the same routes and expects its counts to start at 0.
        providers.clear();
    }
}

TEST_F(ReviewLaunchpadTests, OffersReviewOfStayThatWasLoadedBeforeItsEnd)
{
    const auto &forms = record<ReviewComposeRoute>();
    reserve({{"checkin", Calendar::today().addDays(-4)}, {"nights", 3}});
    // Takes the ID out of the stored stay but keeps it for comparison. The stay now looks as if it
    // had been loaded before its end, and the page has to get the ID from the server.
    const QString invitation = std::exchange(stored()->reviewInvitationID, {});
    openLaunchpad();
    driver.waitFor("What did you like, and what could be better?");
    driver.tap("Write a review");
    ASSERT_EQ(forms.size(), 1u);
    // Needed for the next check to mean something, as two empty IDs would be equal too.
    EXPECT_FALSE(invitation.isEmpty());
    EXPECT_EQ(forms[0].reviewInvitationID, invitation);
}

TEST_F(ReviewLaunchpadTests, AsksOnceWhatThePropertyDidWithRating)
{
    const ExperimentVariant sharing("revc_send_checkin_rating_to_hotel_iphone", 1), cover("ugc_review_launchpad_v2", 1);
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    reserve({{"checkin", Calendar::today().addDays(-1)}, {"nights", 3}});
    // Replaces the server's answer with one that mentions the check-in of this stay, which makes
    // the page ask whether anything improved.
    injectFault({{"fault", "body"},
                 {"calls", "mobile.userFeedbackToHotel"},
                 {"body", QVariantMap{{number, QVariantMap{{"checkin", 1}}}}}});
    // English comes last because the texts tapped after the loop are in English.
    for (const char *language : {"ar", "en"}) {
        speak(language);
        showRoot();
        openLaunchpad();
        driver.waitFor(translatedStringForTag("ios_reviews_thanks_review_again", stored()->hotelName));
        driver.waitUntil([&] { return !hasPendingImages(*driver.window()); });
        driver.settle();
    }
    driver.tap("Did anything improve?");
    // Declining counts as an answer too, so the question has to disappear.
    driver.waitFor(button("Don't send")).tap();
    driver.wait(1);
    EXPECT_FALSE(driver.sees("Did anything improve?"));
}

TEST_F(ReviewLaunchpadTests, NotificationOpensReviewOnce)
{
    const auto &opened = record<LoadedUserReviewRoute>();
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    EXPECT_TRUE(open(*page.get(), UserReviewWithIDRoute{"0"}));
    // This wait is meant to run out: the route is accepted, but without a review nothing may open.
    EXPECT_FALSE(waitFor([&] { return !opened.empty(); }, 300)) << "there is no such review";

    std::optional<RZRUserReview> published;
    const RequestHandle request = RZRUserReviewManager::fetchReviews([&](const auto &reviews, const Error &) {
        // Relies on the demo account having a published review.
        published = *std::ranges::find(reviews, RZRUserReviewStatus::Published, &RZRUserReview::status);
    });
    driver.waitUntil([&] { return published.has_value(); });
    EXPECT_TRUE(open(*page.get(), UserReviewWithIDRoute{published->resvanaID}));
    // Refused because the first request for this review is still loading, so two quick taps open
    // one screen.
    EXPECT_FALSE(open(*page.get(), UserReviewWithIDRoute{published->resvanaID}));
    driver.waitUntil([&] { return !opened.empty(); });
    // Leaves time for a second screen to turn up before the count is checked.
    driver.wait(1);
    EXPECT_EQ(opened.size(), 1u);
}

TEST_F(ReviewLaunchpadTests, BarIsOpaqueAfterPageWasClosedBehindAnotherScreen)
{
    const ExperimentVariant cover("ugc_review_launchpad_v2", 1);
    openLaunchpadOf(-20);
    UINavigationController &stack = *navigationController(*page.get());
    driver.touch({2, 300}); // a swipe back that is given up
    driver.moveTo({60, 300});
    driver.moveTo({2, 300});
    driver.lift();
    driver.settle();
    // Both screens are still there, so the swipe was cancelled, and the bar has to look as it did
    // before it.
    EXPECT_EQ(stack.viewControllers().size(), 2u);
    EXPECT_TRUE(stack.navigationBar()->isTranslucent());

    stack.presentViewController(std::make_shared<UIViewController>(), true);
    driver.settle();
    // Removes the page while another screen covers the stack, so it leaves without a visible
    // transition. The bar must still be opaque when the root comes back into view.
    stack.popToRootViewController(false);
    stack.dismissViewController(true);
    driver.settle();
    EXPECT_FALSE(stack.navigationBar()->isTranslucent());
}
