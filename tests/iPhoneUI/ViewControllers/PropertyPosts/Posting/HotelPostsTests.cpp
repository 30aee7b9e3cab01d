/*
 * Takes guests through posting a review, a photo or a visit for a property, with the servers under
 * test receiving the result. The fixture installs the features, opens an empty page, and replaces
 * the sign-in screen by a blank one whose completion is kept. A test posts, lets the feature ask
 * for sign-in, and answers that request itself. This shows what becomes of a draft when sign-in is
 * refused, a request fails, another screen takes over or the user changes.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Pictures/DeviceCamera.h"
#include "Platform/Pictures/SavedPicture.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"

void installCorePhotoReviews(Lifecycle &app);
void installPropertyPosts(FeatureRegistry &app);

namespace {

class HotelPostsTests : public ServersUnderTest, public ScreensUnderTest
{
protected:
    HotelPostsTests()
    {
        installCorePhotoReviews(features);
        installPropertyPosts(features);
        features.run(LaunchPhase::PlugIn);
        // Stands in for the real sign-in: it covers the page with an empty screen and stores the
        // completion, which answerSignIn calls later.
        features.route<SignInRoute>([this](UIViewController &from, const SignInRoute &route) {
            from.presentViewController(std::make_shared<UIViewController>(), true);
            signInFinished = route.finished;
            return true;
        });
        // A property the servers know, so that posts and uploads for its id can be accepted.
        const WorldProperty &property =
            *servers().world().city(*servers().world().atlas().matching("Salzburg", 1).front()).byPopularity().front();
        hotel->hotel_id = property.id;
        hotel->name = property.name();
        const auto root = std::make_shared<UIViewController>();
        root->view()->setBackgroundColor(Qt::white);
        // Held weakly, since the navigation controller opened below owns the page.
        page = root;
        driver.open(std::make_shared<ResvanaNavigationController>(root));
    }

    void post(HotelPostRoute::Kind kind)
    {
        // A failed assertion leaves this helper but not the test that called it.
        ASSERT_TRUE(open(*page.get(), HotelPostRoute{hotel, kind}));
        driver.settle();
    }
    // Plays the guest's answer to the stored request. The account is signed in before the
    // completion runs, because the completion only reports the outcome.
    void answerSignIn(bool signsIn, const QString &email = "plain@example.com")
    {
        driver.waitUntil([&] { return bool(signInFinished); });
        if (signsIn)
            signInToDemoAccount(email);
        driver.settle();
        // Empties the member before the call. The next answerSignIn then waits for a new request,
        // and one made from inside the completion is not overwritten.
        std::exchange(signInFinished, nullptr)(signsIn);
        driver.settle();
    }

    // Asks the server anew on each call, so it can be polled in a wait.
    static QVariantList uploads() { return control("listPhotoUploads")["uploads"].toList(); }

    const std::shared_ptr<Hotel> hotel = std::make_shared<Hotel>();
    FeatureRegistry features;
    Weak<UIViewController> page;
    std::function<void(bool)> signInFinished;
};

} // namespace

// Follows one draft through a refused sign-in and a lost request until it is accepted. A second
// review of the same property is then refused by name.
TEST_F(HotelPostsTests, ReviewComesBackUntilItIsSent)
{
    // Looks the field up each time, because the form is presented again after sign-in or a failure
    // and an earlier control may be gone.
    const auto text = [this] { return driver.waitFor(field("What other guests should know")); };
    post(HotelPostRoute::Kind::Review);
    text().type("Quiet rooms");
    driver.tap(button("Send"));
    answerSignIn(false);
    EXPECT_EQ(text().value(), "Quiet rooms");

    injectFault({{"fault", "drop"}, {"calls", "mobile.socialActions"}});
    driver.tap(button("Send"));
    answerSignIn(true);
    driver.waitFor(button("OK")).tap();
    EXPECT_EQ(text().value(), "Quiet rooms");

    // The fault has no limit of calls, so it would swallow the next attempt too.
    servers().faults().clear();
    driver.tap(button("Send"));
    driver.waitFor("Thank you for your review");
    driver.findAll(button("Done")).front().tap();
    EXPECT_FALSE(page->presentedViewController());

    post(HotelPostRoute::Kind::Review);
    driver.tap(button("Send"));
    driver.waitFor("You have already reviewed " + hotel->name + ".");
    driver.tap(button("OK"));
}

// A form closed from outside keeps its draft for the next time, whereas Cancel discards it.
TEST_F(HotelPostsTests, ReviewComesBackAfterAnotherScreenReplacedIt)
{
    const auto text = [this] { return driver.waitFor(field("What other guests should know")); };
    post(HotelPostRoute::Kind::Review);
    text().type("Quiet rooms");
    page->dismissViewController(false); // as a link does
    driver.settle();
    post(HotelPostRoute::Kind::Review);
    EXPECT_EQ(text().value(), "Quiet rooms");
    driver.tap(button("Cancel"));
    driver.settle();
    post(HotelPostRoute::Kind::Review);
    EXPECT_EQ(text().value(), "");
}

// The draft belongs to a user, not to a session: it survives an expired token if the same user
// signs in again.
TEST_F(HotelPostsTests, ReviewStaysWithItsUserAfterExpiredSession)
{
    const auto text = [this] { return driver.waitFor(field("What other guests should know")); };
    signInToDemoAccount("plain@example.com");
    post(HotelPostRoute::Kind::Review);
    text().type("Quiet rooms");
    RZUserProfileService::instance().invalidateAuthToken();
    page->dismissViewController(false);
    driver.settle();
    signInToDemoAccount("plain@example.com");
    post(HotelPostRoute::Kind::Review);
    EXPECT_EQ(text().value(), "Quiet rooms");

    RZUserProfileService::instance().invalidateAuthToken();
    driver.tap(button("Send"));
    // Another user signs in halfway through sending. The text must neither be posted under that
    // account nor be shown to it.
    answerSignIn(true, "member@example.com");
    EXPECT_TRUE(servers().world().table("social_posts").all().empty());
    post(HotelPostRoute::Kind::Review);
    EXPECT_EQ(text().value(), "");
}

// Goes back to the library once before confirming. After the refused sign-in the confirmation has
// to be usable again without choosing anew.
TEST_F(HotelPostsTests, UploadsConfirmedPhotoOfLibrary)
{
    savePicture("Front", {600, 800});
    post(HotelPostRoute::Kind::Picture);
    driver.waitFor("Front").tap();
    driver.waitFor(button("Choose another")).tap();
    driver.waitFor("Front").tap();
    driver.waitFor(button("Use this photo"));
    driver.settle();
    driver.tap(button("Use this photo"));
    answerSignIn(false);
    driver.tap(button("Use this photo"));
    answerSignIn(true);
    driver.waitFor("Thank you for your photo");
    // The upload is polled separately, as the thanks on the screen are no proof that the server
    // has the picture.
    driver.waitUntil([] { return uploads().size() == 1; });
    EXPECT_EQ(uploads().front().toMap()["hotel_id"].toLongLong(), hotel->hotel_id);
    // The saved picture is 600 by 800, so the height shows that it arrives neither turned nor
    // scaled.
    EXPECT_EQ(uploads().front().toMap()["height"].toInt(), 800);
}

TEST_F(HotelPostsTests, UploadsPhotoOfCamera)
{
    DeviceCamera::current().rearView = QImage(600, 800, QImage::Format_RGB32);
    // A new QImage has undefined pixels until it is filled.
    DeviceCamera::current().rearView.fill(Qt::darkCyan);
    post(HotelPostRoute::Kind::Picture);
    driver.tap(button("Take a photo"));
    driver.settle();
    EXPECT_TRUE(driver.sees(hotel->name));
    driver.tap(button("Take photo"));
    answerSignIn(false);
    driver.tap(button("Take photo"));
    answerSignIn(true);
    driver.waitFor("Thank you for your photo");
    driver.waitUntil([] { return uploads().size() == 1; });
}

TEST_F(HotelPostsTests, ChecksInOnTablet)
{
    // Set before the post, so that the form is presented in the tablet's way.
    Device::setTablet(true);
    post(HotelPostRoute::Kind::CheckIn);
    // Hits one call only. The second tap on Post therefore goes through without clearing the
    // faults, and without another sign-in.
    injectFault({{"fault", "fault"}, {"amount", 3026}, {"calls", "mobile.socialActions"}, {"times", 1}});
    driver.tap(button("Post"));
    answerSignIn(true);
    driver.waitFor(button("OK")).tap();
    driver.tap(button("Post"));
    driver.waitFor("Your visit is posted");
}
