/*
 * Takes, picks, deletes and submits photos of a stay on three screens: the composer, the one a
 * notification opens and the one that adds photos to a review. The fixture plugs in the features,
 * reserves a stay and gives the simulated camera a picture. Photos are saved in the background, so
 * the tests poll the stored review or the server's list of uploads before they go on. Completions
 * passed in the routes tell when a screen has finished.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Pictures/DeviceCamera.h"
#include "Platform/Pictures/PictureFiles.h"
#include "Platform/Pictures/SavedPicture.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/ScreensUnderTest.h"

#include <QSemaphore>

void installCorePhotoReviews(Lifecycle &app);
void installPhotoReviewScreens(FeatureRegistry &app);

namespace {

class PhotoReviewScreensTests : public StoredReservation, public ScreensUnderTest
{
protected:
    PhotoReviewScreensTests()
    {
        installCorePhotoReviews(features);
        installPhotoReviewScreens(features);
        // This phase runs what the two installers registered, so it has to come after both of
        // them.
        features.run(LaunchPhase::PlugIn);
        const auto root = std::make_shared<UIViewController>();
        root->view()->setBackgroundColor(Qt::white);
        // The reference is weak: the navigation controller opened below keeps the page alive, and
        // the tests present their screens from it.
        page = root;
        driver.open(std::make_shared<ResvanaNavigationController>(root));
        // Check-in was yesterday and the stay has three nights, so it is still under way, with the
        // checkout two days ahead.
        reserve({{"checkin", Calendar::today().addDays(-1)}, {"nights", 3}});
        DeviceCamera::current().rearView = QImage(600, 400, QImage::Format_RGB32);
        DeviceCamera::current().rearView.fill(Qt::darkCyan);
    }

    void pickPicture(const QString &name)
    {
        driver.waitFor(name).tap();
        driver.settle();
    }

    // Loads the review from the store at each call, so the tests see what was really saved and not
    // what a screen shows.
    RZPhotoReview review() const { return RZPhotoReviewsManager::loadReviewForResvana(number); }
    void waitForPhotos(size_t count)
    {
        driver.waitUntil([&] { return review().photos.size() == count; });
        driver.settle();
    }

    FeatureRegistry features;
    Weak<UIViewController> page;
};

} // namespace

TEST_F(PhotoReviewScreensTests, ComposerTakesAndSubmitsPhotos)
{
    // Empty until the completion runs, which tells a call with false apart from no call.
    std::optional<bool> finished;
    ASSERT_TRUE(open(*page.get(), PhotoReviewComposeRoute{stored(), [&](bool isFinished) { finished = isFinished; }}));
    driver.waitFor(button("Privacy statement"));
    driver.settle();
    EXPECT_FALSE(driver.find(button("Done")).isEnabled());
    driver.tap(button("OK"));
    driver.wait(1);

    // The failed attempt must leave nothing behind, otherwise the count of one photo below would
    // not be reached.
    DeviceCamera::current().fails = true;
    driver.tap(button("Take a photo"));
    driver.waitFor("Cannot take the photo");
    driver.tap(button("OK"));
    DeviceCamera::current().fails = false;
    driver.tap(button("Bathroom"));
    driver.tap(button("Take a photo"));
    waitForPhotos(1);
    EXPECT_EQ(review().photos.front().photoType, 1u);
    // After a photo was taken, the selection moves on to the next kind, from the bathroom to the
    // lobby.
    EXPECT_TRUE(driver.find(button("Lobby")).isSelected());

    savePicture("Hall");
    driver.tap(button("Choose a photo"));
    pickPicture("Hall");
    waitForPhotos(2);
    // The picked picture is stored as a square.
    EXPECT_EQ(readPictureFile(review().photos.back().photoPath(), 4000).image.size(), QSize(400, 400));
    driver.findAll(button("Delete")).front().tap();
    waitForPhotos(1);

    driver.tap(button("Done"));
    driver.wait(2);
    // The review is submitted before the closing message is confirmed, while the completion is
    // awaited only after that OK.
    EXPECT_EQ(review().reviewStatus, RZPhotoReview::Status::Submitted);
    driver.tap(button("OK"));
    driver.waitUntil([&] { return finished.has_value(); });
    EXPECT_TRUE(*finished);
}

TEST_F(PhotoReviewScreensTests, ComposerDropsPhotoWhosePictureIsMissing)
{
    const QImage picture = DeviceCamera::current().rearView;
    RZPhotoReviewsManager::savePhoto(number, 0, picture, picture, [](const Error &) {});
    waitForPhotos(1);
    // Only the file is removed and the review still lists the photo, so the composer meets an
    // entry without a picture when it opens.
    ASSERT_TRUE(QFile::remove(review().photos.front().photoPath()));
    ASSERT_TRUE(open(*page.get(), PhotoReviewComposeRoute{stored(), {}}));
    waitForPhotos(0);
    driver.waitFor(button("OK")).tap();
    EXPECT_FALSE(driver.find(button("Done")).isEnabled());
}

TEST_F(PhotoReviewScreensTests, SentPhotoCannotBeDeletedOrReplaced)
{
    features.run(LaunchPhase::Refresh);
    const QImage picture = DeviceCamera::current().rearView;
    // The upload starts in the completion of saving, since the photo has to be stored before it
    // can be sent.
    RZPhotoReviewsManager::savePhoto(number, 0, picture, picture,
                                     [this](const Error &) { RZPhotoReviewsManager::uploadReview(number); });
    driver.waitUntil([] { return control("listPhotoUploads")["uploads"].toList().size() == 1; });
    const QString sent = review().photos.front().ID;
    ASSERT_TRUE(open(*page.get(), PhotoReviewComposeRoute{stored(), {}}));
    driver.waitFor(button("OK")).tap();
    driver.settle();
    // The photo was saved as type 0, so its kind has to be selected for the missing "Delete" to
    // say anything.
    driver.tap(button("Room"));
    EXPECT_FALSE(driver.sees(button("Delete")));
    driver.tap(button("Take a photo"));
    // The wait is expected to run out: it gives a wrong replacement time to happen, which would
    // show as another ID.
    EXPECT_FALSE(waitFor([&] { return review().photos.front().ID != sent; }, 500));
    driver.tap(button("Choose a photo"));
    driver.settle();
    // The composer's own buttons are still visible, so no picker has opened over it.
    EXPECT_TRUE(driver.sees(button("Take a photo")));
    EXPECT_TRUE(driver.sees(button("Done")));
}

TEST_F(PhotoReviewScreensTests, PrivacyStatementCanBeClosed)
{
    for (const bool isTablet : {false, true}) {
        Device::setTablet(isTablet);
        ASSERT_TRUE(open(*page.get(), PhotoReviewComposeRoute{stored(), {}}));
        driver.waitFor(button("Privacy statement"));
        driver.settle();
        driver.tap(button("Privacy statement"));
        driver.settle();
        // The statement is left by "Close" on a tablet and by "Back" on a phone.
        driver.tap(button(isTablet ? "Close" : "Back"));
        driver.settle();
        EXPECT_TRUE(driver.sees(button("Privacy statement")));
        // The composer is removed without animation so that the next pass can open its own from
        // the same page.
        page->dismissViewController(false);
    }
}

TEST_F(PhotoReviewScreensTests, ExplainsDeniedCameraAndStillPicksPhotos)
{
    // Set before the screen opens, which explains the denial at once. The camera button then leads
    // to an alert with "Settings", and the library keeps working.
    DeviceCamera::current().authorization = CameraAuthorizationStatus::Denied;
    savePicture("Street");
    ASSERT_TRUE(open(*page.get(), PhotoReviewRoute{number}));
    driver.settle();
    EXPECT_TRUE(driver.sees("You can still choose photos from your library."));
    driver.tap(button("Take a photo"));
    EXPECT_TRUE(driver.sees(button("Settings")));
    driver.tap(button("OK"));
    driver.tap(button("Choose a photo"));
    pickPicture("Street");
    waitForPhotos(1);
}

TEST_F(PhotoReviewScreensTests, NotificationAsksForPhotosOnce)
{
    ASSERT_TRUE(open(*page.get(), PhotoReviewRoute{number}));
    driver.settle();
    driver.tap(button("Take a photo"));
    waitForPhotos(1);
    driver.tap(button("Upload"));
    driver.settle();
    driver.tap(button("Outside"));
    driver.tap(button("Take a photo"));
    waitForPhotos(2);
    EXPECT_EQ(review().photos.back().photoType, 3u);
    driver.tap(button("Upload"));
    driver.tap(button("Upload photos"));
    EXPECT_TRUE(driver.sees("Outside"));
    EXPECT_FALSE(driver.sees("Lobby"));
    driver.tap(button("OK"));

    // The same route is opened a second time, and as the photos were submitted it thanks the user
    // and does not ask again.
    ASSERT_TRUE(open(*page.get(), PhotoReviewRoute{number}));
    driver.settle();
    EXPECT_TRUE(driver.sees("Thank you for your photos"));
    driver.tap(button("Done"));
}

TEST_F(PhotoReviewScreensTests, AddsAndSubmitsPhotosOfStay)
{
    const ExperimentVariant fix("ugc_launchpad_photo_upload_fix", 1), album("ugc_save_review_photo_to_album", 1);
    int submissions = 0;
    // A failed ASSERT_TRUE returns from this lambda only, not from the test.
    const auto openScreen = [&] {
        ASSERT_TRUE(open(*page.get(), AddPhotosRoute{stored(), [&] { ++submissions; }}));
        driver.settle();
    };
    openScreen();
    // Without a photo the button gives a message, and the completion must not run: the count is
    // still expected to be 1 after the real submission.
    driver.tap(button("Submit"));
    EXPECT_TRUE(driver.sees("Please add at least one photo."));
    driver.tap(button("OK"));
    driver.tap(button("Room"));
    driver.tap(button("Take a photo"));
    driver.tap(button("Take photo"));
    driver.waitFor(button("Choose")).tap();
    const auto isTaken = [&](const char *name) { return driver.find(button(name)).isSelected(); };
    // The button cannot be found while another screen covers it, so its presence is checked before
    // isTaken() asks for its state.
    driver.waitUntil([&] { return driver.sees(button("Room")) && isTaken("Room"); });
    EXPECT_EQ(pictureFilesIn(UserFiles::path(UserFiles::Folder::Pictures) + "/Resvana").size(), 1);
    driver.tap(button("Room"));
    driver.tap(button("Delete photo"));
    EXPECT_FALSE(isTaken("Room"));

    savePicture("Hall");
    driver.tap(button("Lobby"));
    driver.tap(button("Choose a photo"));
    pickPicture("Hall");
    driver.waitFor(button("Choose")).tap();
    driver.waitUntil([&] { return driver.sees(button("Lobby")) && isTaken("Lobby"); });
    driver.settle();
    driver.tap(button("Submit"));
    driver.waitUntil([&] { return submissions == 1; });
    // The photo of the room was deleted, so the lobby's is the one that is uploaded.
    driver.waitUntil([] { return control("listPhotoUploads")["uploads"].toList().size() == 1; });

    openScreen();
    driver.tap(button("Cancel"));
    EXPECT_EQ(submissions, 1);
}

TEST_F(PhotoReviewScreensTests, SubmitsPhotoThatIsStillBeingSaved)
{
    const ExperimentVariant fix("ugc_launchpad_photo_upload_fix", 1);
    int submissions = 0;
    ASSERT_TRUE(open(*page.get(), AddPhotosRoute{stored(), [&] { ++submissions; }}));
    driver.settle();
    savePicture("Hall");
    const auto choosePhoto = [&](const char *type) {
        driver.tap(button(type));
        driver.tap(button("Choose a photo"));
        pickPicture("Hall");
        driver.waitFor(button("Choose")).tap();
        // Seeing "Submit" again means that the screen is back, not that the photo has been saved.
        // The test relies on this difference below.
        driver.waitUntil([&] { return driver.sees(button("Submit")); });
        driver.settle();
    };
    choosePhoto("Room");
    // The first photo has to be saved before the queue is blocked, so that just the second one is
    // outstanding.
    driver.waitUntil([&] { return driver.find(button("Room")).isSelected(); });

    // Shared with the queued block, so the semaphore outlives a test that fails early. The block
    // also gives up after 10000 milliseconds and cannot hold the queue for good.
    const auto isDiskReady = std::make_shared<QSemaphore>();
    PhotoFiles::queue().async([isDiskReady] { isDiskReady->tryAcquire(1, 10000); });
    choosePhoto("Lobby");
    driver.tap(button("Submit"));
    driver.settle();
    // Submitting waits for the photo whose saving is stuck behind the block. The completion runs
    // after the release, and two uploads prove that the late photo was not lost.
    EXPECT_EQ(submissions, 0);
    isDiskReady->release();
    driver.waitUntil([&] { return submissions == 1; });
    driver.waitUntil([] { return control("listPhotoUploads")["uploads"].toList().size() == 2; });
}
