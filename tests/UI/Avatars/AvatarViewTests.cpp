/*
 * Tests how a user replaces the profile picture, from the tap on the avatar to the picture that
 * the server has processed. The fixture signs in, shows the view and turns the experiment on, and
 * choosePicture() goes through the picker as a user would. ProfilePicture::shared() holds the
 * state of the upload and the pending picture, which the tests watch while they inject faults or
 * switch accounts.
 */
#include "UI/Avatars/RZAvatarView.h"

#include "Core/Account/DemoSignIn.h"
#include "Core/Account/ProfilePicture.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Pictures/SavedPicture.h"
#include "UI/ScreensUnderTest.h"

namespace {

class AvatarViewTests : public ServersUnderTest, public ScreensUnderTest
{
protected:
    AvatarViewTests()
    {
        signInToDemoAccount("plain@example.com");
        view->setUser(service().userProfile());
        const auto screen = std::make_shared<UIViewController>();
        driver.open(screen);
        view->setFrame({40, 100, 80, 80});
        screen->view()->addSubview(view);
        driver.settle();
    }

    static RZUserProfileService &service() { return RZUserProfileService::instance(); }

    // Returns right after the tap on "Choose", when the upload may not be finished, so the caller
    // has to wait for the outcome that it expects.
    void choosePicture()
    {
        savePicture("Me", {300, 300}, Qt::red);
        driver.tap(button("Profile picture"));
        driver.waitFor("Me").tap();
        driver.waitFor(button("Choose")).tap();
    }
    // The middle of the 80 by 80 view, drawn at scale 1.
    QColor shownColor() const { return view->picture(1).pixelColor(40, 40); }

    // Declared before the view, so the experiment is already on when the view is created.
    const ExperimentVariant canChange{"ios_enable_profile_picture_update_iphone", 1};
    const std::shared_ptr<RZAvatarView> view = std::make_shared<RZAvatarView>();
};

} // namespace

TEST_F(AvatarViewTests, UploadsChosenPictureAndShowsItUntilItIsProcessed)
{
    choosePicture();
    driver.waitUntil([] { return !ProfilePicture::shared().pendingPicture().isNull(); });
    driver.settle();
    EXPECT_EQ(shownColor(), QColor(254, 0, 0));
    EXPECT_EQ(control("listAvatars")["uploads"].toList().size(), 1);
    // The server has the upload, but the profile has no address for it yet. What the view shows is
    // therefore the pending picture.
    EXPECT_TRUE(service().userProfile()->avatarImageUrl.isEmpty());

    // The server reports the processed picture from the second request on.
    driver.waitUntil([this] {
        // Repeated on each pass, because a single request doesn't bring the processed picture yet.
        view->setNeedsLayout();
        return ProfilePicture::shared().pendingPicture().isNull();
    });
    EXPECT_FALSE(service().userProfile()->avatarImageUrl.isEmpty());
    // The copy on disk serves only until the processed picture is there.
    EXPECT_TRUE(service().loadProfilePictureFromDisk().isNull());
}

TEST_F(AvatarViewTests, ReportsFailedUploadAndKeepsPreviousPicture)
{
    // Four responses that have to count as failures: an upload status of 201, although HTTP counts
    // it as a success, an upload response with an empty body, an upload address without https, and
    // a token that contains a line break.
    const std::initializer_list<QVariantMap> faults{
        {{"fault", "status"}, {"amount", 201}, {"calls", "*avatars/upload*"}},
        {{"fault", "body"}, {"body", QVariantMap{}}, {"calls", "*avatars/upload*"}},
        {{"fault", "body"},
         {"body", QVariantMap{{"token", "a"}, {"upload_url", "http://localhost/upload"}}},
         {"calls", "mobile.userAvatar"}},
        {{"fault", "body"},
         {"body", QVariantMap{{"token", "a\r\nb"}, {"upload_url", "https://localhost/upload"}}},
         {"calls", "mobile.userAvatar"}},
    };
    for (const QVariantMap &fault : faults) {
        SCOPED_TRACE(fault["calls"].toString().toStdString());
        injectFault(fault);
        choosePicture();
        driver.waitFor("Your picture couldn't be uploaded. Please try again.");
        driver.tap(button("OK"));
        // Neither an upload nor a pending picture may remain, or the next pass would start from
        // the state of this one.
        EXPECT_FALSE(ProfilePicture::shared().isUploading());
        EXPECT_TRUE(ProfilePicture::shared().pendingPicture().isNull());
        // Otherwise this fault would still be in the list when the next one is tested.
        servers().faults().clear();
    }
}

TEST_F(AvatarViewTests, DropsUploadOfPreviousAccount)
{
    // The late response leaves time to log out during the upload. The fault applies once and then
    // leaves the list, which is how the test learns that the request has arrived.
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "*avatars/upload*"}, {"times", 1}});
    choosePicture();
    ASSERT_TRUE(waitFor([] { return servers().faults().list().isEmpty(); })); // the server has the picture
    ASSERT_TRUE(ProfilePicture::shared().isUploading());
    service().logout();
    signInToDemoAccount("member@example.com");
    EXPECT_FALSE(ProfilePicture::shared().isUploading());
    driver.wait(1); // lets the server send the delayed response
    // Keeps watching for 300 pauses of a millisecond, in which the old account's picture must not
    // turn up for the new one.
    EXPECT_FALSE(waitFor([] { return !ProfilePicture::shared().pendingPicture().isNull(); }, 300));
}

TEST_F(AvatarViewTests, TapDoesNothingWithoutTheExperiment)
{
    // Replaces the fixture's variant 1 for this test.
    const ExperimentVariant fixed("ios_enable_profile_picture_update_iphone", 0);
    driver.tap("Profile picture");
    // The picker has a Cancel button, so its absence shows that nothing opened.
    EXPECT_FALSE(driver.sees(button("Cancel")));
}
