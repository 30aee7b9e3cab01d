/*
 * Runs the reviews screens against the test servers, from the signed-out state to single reviews,
 * their photos and the lists behind the numbers. The fixture installs the feature and opens an
 * empty root screen, from which openReviews() follows the route. Accounts decide which reviews the
 * server returns, injected faults make loading fail or return nothing, and recorded routes show
 * which other screens were asked for. Two tests do without the server's reviews and build them by
 * hand, to check a card's layout and the sorting into lists.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/CutOffTexts.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RecordedRoutes.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/GalleryRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"
#include "UI/Spinners.h"
#include "iPhoneUI/ViewControllers/MyReviews/Cards/RZRUserReviewCellContentView.h"
#include "iPhoneUI/ViewControllers/MyReviews/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsLists.h"

void installMyReviews(FeatureRegistry &app);

namespace {

class MyReviewsTests : public StoredReservation, public ScreensUnderTest, protected RecordedRoutes
{
protected:
    MyReviewsTests()
    {
        installMyReviews(features);
        root->view()->setBackgroundColor(Qt::white);
        driver.open(navigation);
    }

    static void signIn(qint64 account = DemoAccount::Plain) { TestAccount::signIn(tokenFor(account)); }
    // Going back to the root first lets a test call this repeatedly, as the loops over languages
    // and devices do. A failed ASSERT_TRUE leaves only this helper, and the test itself goes on.
    void openReviews()
    {
        navigation->popToRootViewController(false);
        ASSERT_TRUE(open(*root, MyReviewsRoute{}));
        driver.settle();
    }
    // The plain account has published one review and can write another.
    void waitForReviews()
    {
        driver.waitFor("Published");
        driver.wait(1);
    }

    FeatureRegistry features;
    // Members are initialised in the order of their declaration, so root has to stay above
    // navigation, which is built from it.
    const std::shared_ptr<UIViewController> root = std::make_shared<UIViewController>();
    const std::shared_ptr<UINavigationController> navigation = std::make_shared<ResvanaNavigationController>(root);
};

} // namespace

TEST_F(MyReviewsTests, ShowsOnlyReviewsOfTheSignedInUser)
{
    // The result is a reference to a list that grows as routes are opened, so it is fetched before
    // the tap and read after it.
    const auto &signIns = record<SignInRoute>();
    openReviews();
    Driver::saveScreenshot("my reviews, signed out");
    driver.tap(button("Sign in or register"));
    EXPECT_EQ(signIns.size(), 1u);

    // The screen is still open and is not opened again: signing in has to make it load by itself.
    signIn();
    waitForReviews();
    Driver::saveScreenshot("my reviews");
    // Signing out happens while a single review is on top, and the invitation to sign in must be
    // visible even then.
    driver.tap("Published");
    driver.settle();
    TestAccount::signOut();
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Sign in or register")));

    signIn(DemoAccount::Frequent);
    // Waiting for a text of the new account comes first. Checked earlier, the missing "Published"
    // could merely mean that nothing had loaded yet.
    driver.waitFor("Write a review");
    EXPECT_FALSE(driver.sees("Published"));
    signIn(DemoAccount::FacebookOnly);
    driver.waitFor("You haven't written any reviews yet. Once you've been on a trip, you can review it here.");
    Driver::saveScreenshot("my reviews, none");
}

TEST_F(MyReviewsTests, FailedLoadKeepsReviews)
{
    signIn();
    // The fault is limited to the call that fetches the reviews, so other calls are answered as
    // usual.
    const QVariantMap fault{{"fault", "status"}, {"amount", 500}, {"calls", "mobile.getUserReviews"}};
    injectFault(fault);
    openReviews();
    driver.waitFor(button("Try again"));
    Driver::saveScreenshot("my reviews, failed");
    servers().faults().clear();
    driver.tap(button("Try again"));
    waitForReviews();

    driver.tap("Published");
    driver.settle();
    // Going back from a review loads the list again, and this time it fails with reviews already
    // there. The error then comes as an alert, and the list stays behind it.
    injectFault(fault);
    driver.tap(button("Back"));
    driver.waitFor(button("OK")).tap();
    EXPECT_TRUE(driver.sees("Published"));
}

TEST_F(MyReviewsTests, InvitationOpensFormAndReloadsAfterwards)
{
    signIn();
    // A phone asks for the native form and a tablet for the web form, so in each pass exactly one
    // of the two lists has an entry.
    for (const bool isTablet : {false, true}) {
        Device::setTablet(isTablet);
        const auto &native = record<ReviewComposeRoute>();
        const auto &web = record<ReviewFormRoute>();
        openReviews();
        waitForReviews();
        driver.tap("Write a review");
        ASSERT_EQ(native.size(), isTablet ? 0u : 1u);
        ASSERT_EQ(web.size(), isTablet ? 1u : 0u);
        // An empty answer makes the reload visible: the review that was on the screen gives way to
        // the text for no reviews, which could not happen without a new request.
        injectFault({{"fault", "body"}, {"calls", "mobile.getUserReviews"}, {"body", QVariantList()}});
        // The test calls the completion itself, in place of the form that would do so when it is
        // finished.
        isTablet ? web[0].completion(true) : native[0].completion();
        driver.waitFor("You haven't written any reviews yet. Once you've been on a trip, you can review it here.");
        servers().faults().clear();
        // Forgetting the recorders lets record() start with empty lists in the next pass, as the
        // counts of 0 and 1 need.
        providers.clear();
    }
}

TEST_F(MyReviewsTests, ScoreboardOpensListsBehindItsNumbers)
{
    const ExperimentVariant contributions("ugc_my_reviews_contribution_stats", 1);
    const auto &galleries = record<GalleryRoute>();
    signIn();
    // English comes last because the steps after the loop look for English texts.
    for (const char *language : {"he", "en"}) {
        speak(language);
        openReviews();
        driver.waitFor(translatedStringForTag("reviews_ios_review_approved"));
        driver.wait(1);
        Driver::saveScreenshot(QString("my reviews, contributions ") + language);
        EXPECT_EQ(cutOffTexts(*driver.window()), QStringList());
    }
    driver.tap(button("1 review"));
    driver.settle();
    // The list behind the number holds published reviews only, so the invitation to write one is
    // absent.
    EXPECT_FALSE(driver.sees("Write a review"));
    driver.tap("Published");
    driver.settle();
    EXPECT_TRUE(driver.sees(heading("Your review")));
    // The first tap leaves the review, the second the list, and the scoreboard with its other
    // numbers is back.
    driver.tap(button("Back"));
    driver.tap(button("Back"));
    driver.tap(button("1 helpful review"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Helpful"));
    driver.tap(button("Back"));
    driver.tap(button("photo"));
    EXPECT_EQ(galleries.size(), 1u);

    signIn(DemoAccount::Frequent);
    driver.waitFor("Write a review");
    // A count of zero has no list to open, so its button is disabled.
    EXPECT_FALSE(driver.find(button("0 reviews")).isEnabled());
}

TEST_F(MyReviewsTests, InvitationAndScoreboardFollowLanguage)
{
    const ExperimentVariant contributions("ugc_my_reviews_contribution_stats", 1);
    openReviews();
    // The language changes while the screen is open, once signed out and once with reviews loaded,
    // and the texts must follow without openReviews() being called again.
    speak("de");
    EXPECT_TRUE(driver.sees(button("Anmelden oder registrieren")));
    signIn();
    driver.waitFor(button("1 Bewertung"));
    speak("en");
    EXPECT_TRUE(driver.sees(button("1 review")));
}

TEST_F(MyReviewsTests, TextsStayBesidePhotoWithDatesUnderCity)
{
    setPreferredContentSizeCategory(UIContentSizeCategory::AccessibilityExtraExtraExtraLarge);
    RZRUserReview review;
    review.hotelCity = "Barcelona";
    review.checkinDate = {2026, 8, 31};
    review.checkoutDate = {2026, 9, 4};
    const auto card = std::make_shared<RZRUserReviewCellContentView>();
    card->setUserReview(review, {});
    card->setFrame({0, 100, 350, 200});
    root->view()->addSubview(card);
    driver.settle();
    // The card starts at x 0, so this left edge is the distance of the city from the card's side,
    // which has to stay below 80 even at the largest text size.
    EXPECT_LT(driver.find("Barcelona").frame().left(), 80);
}

TEST_F(MyReviewsTests, SortsReviewsIntoTheListsOfTheScoreboard)
{
    const QVariantMap photo{{"90_90", "https://a/1"}, {"300_200", "https://a/2"}};
    RZRUserReview invitation{.hotelName = "Harbour House",
                             .hotelCountryCode = "pt",
                             .checkinDate = {2026, 3, 5},
                             .checkoutDate = {2026, 3, 8},
                             .status = RZRUserReviewStatus::Invitation};
    // Both are copies of the invitation and differ from it only in the fields set below.
    RZRUserReview pending = invitation, published = invitation;
    pending.status = RZRUserReviewStatus::PendingApproval;
    // The second photo has no address in any size and must be left out, so two photos give one
    // image.
    pending.photos = {RZReviewPhoto(photo), RZReviewPhoto(QVariantMap())};
    published.status = RZRUserReviewStatus::Published;
    published.helpfulVoteCount = 2;
    published.agreementVoteCount = 1;
    const RZMyReviewsLists lists({invitation, pending, published});
    EXPECT_EQ(lists.approvedUserReviews.size(), 1u);
    EXPECT_EQ(lists.helpfulUserReviews.size(), 1u);
    EXPECT_EQ(lists.agreedUserReviews.size(), 1u);
    // The published review is in the helpful and in the agreed list but counts once here, so the
    // number is 1 and neither the 2 list entries nor the 3 votes.
    EXPECT_EQ(lists.numberOfVotedReviews, 1);
    ASSERT_EQ(lists.userReviewPhotoImages.size(), 1u);
}

TEST_F(MyReviewsTests, ReviewShowsEverythingThatIsKnown)
{
    const ExperimentVariant photos("ugc_single_review_screen_photos", 1);
    const auto &galleries = record<GalleryRoute>();
    signIn();
    for (const char *language : {"ar", "en"}) {
        speak(language);
        openReviews();
        driver.waitFor(translatedStringForTag("reviews_ios_review_approved")).tap();
        driver.settle();
        // Parts of the review may still be loading when the screen has settled. Texts are measured
        // and pictured once no spinner is left.
        driver.waitUntil([&] { return !showsSpinner(*driver.window()); });
        Driver::saveScreenshot(QString("a review, ") + language);
        EXPECT_EQ(cutOffTexts(*driver.window()), QStringList());
    }
    EXPECT_TRUE(driver.sees("Response from the property"));
    EXPECT_TRUE(driver.sees("found your review helpful"));
    driver.tap("Guest photo 1");
    ASSERT_EQ(galleries.size(), 1u);
    EXPECT_EQ(galleries[0].selectedImage, galleries[0].images.front());
}

TEST_F(MyReviewsTests, ReviewOfReservationIsLoadedAgainAfterError)
{
    // Twenty days ago plus three nights puts the checkout seventeen days back, so the stay is over
    // and can be reviewed.
    reserve({{"checkin", Calendar::today().addDays(-20)}, {"nights", 3}});
    const UserReviewRoute route{number, stored()->reviewInvitationID};
    ASSERT_TRUE(open(*root, route));
    driver.waitFor(button("Try again"));
    // No fault is injected here: the first attempt fails with the reservation as it was made, and
    // the rating set now on the server lets the second succeed, shown as 9.0.
    changeOnServer({{"rating", 9}});
    driver.tap(button("Try again"));
    driver.waitFor("9.0");
}

TEST_F(MyReviewsTests, SwitchesBetweenSegmentsOfOneScreen)
{
    // This replaces the fixture's screen with a catalogue page, so the test needs neither an
    // account nor openReviews().
    driver.open(std::make_shared<ResvanaNavigationController>(std::make_shared<CatalogueSheet>("", showMyReviews)));
    Driver::saveScreenshot("my reviews, catalogue");
    driver.tap(button("Show lists"));
    EXPECT_TRUE(driver.sees("Write a review"));
    // The text can occur several times on this page, so the first match is taken and tapped at its
    // centre.
    driver.tap(driver.findAll("Published").front().frame().center());
    driver.settle();
    EXPECT_FALSE(driver.sees("Write a review"));
    EXPECT_TRUE(driver.sees("4 people found this helpful"));
}
