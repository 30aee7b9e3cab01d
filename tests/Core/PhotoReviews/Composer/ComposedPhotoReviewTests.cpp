/*
 * Drives the photo composer from saving a picture to its arrival on the test servers. Photos are
 * saved by type and submitted with uploadReview, which copies them into the store that sends them;
 * when the store can't be opened, RZPRUploadHandler sends them instead. Restarts, other users,
 * lost networks and blocked folders come between these steps, to show that a submitted photo
 * arrives once and an unsubmitted one doesn't. Types 0 to 3 arrive with the tags room, bathroom,
 * lobby and outside.
 */
#include "Core/Networking/ErrorOf.h"
#include "Core/PhotoReviews/Composer/RZPRUploadHandler.h"
#include "Core/PhotoReviews/Composer/RZPhotoReviewsManager.h"
#include "Core/PhotoReviews/PhotoReviewsUnderTest.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/URLLoading/NetworkMonitor.h"

using namespace RZPhotoReviewsManager;

namespace {

class ComposedPhotoReviewTests : public PhotoReviewsUnderTest
{
protected:
    // Gives the error that the save reports, so EXPECT_FALSE means that the photo was saved.
    Error add(size_t type, const QImage &image) const
    {
        return errorOf([&](auto saved) { savePhoto(number, type, image, image, saved); });
    }
    RZPhotoReview review() const { return loadReviewForResvana(number); }
    // Hands the review to the upload handler without going through uploadReview or the store. The
    // photos are marked as submitted in a local copy only.
    void uploadDirectly() const
    {
        RZPhotoReview submitted = review();
        for (RZPRPhoto &photo : submitted.photos)
            photo.isSubmitted = true;
        RZPRUploadHandler::instance()->uploadReview(submitted);
    }
    // With a folder in its place, the store can't be opened.
    void restartWithoutStore()
    {
        // The running app has to be gone before its database is removed, and the folder has to be
        // there before launch tries to open the store.
        quit();
        QFile::remove(store);
        ASSERT_TRUE(QDir().mkpath(store + "/occupied"));
        launch();
    }
    static int numberOfEvents(const char *action)
    {
        const auto events = AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event);
        return int(std::ranges::count(events, action, [](const auto &event) { return event["action"].toString(); }));
    }

    const QString store = AppFolders::applicationSupport() + "/Reviews.sqlite";
};

} // namespace

TEST_F(ComposedPhotoReviewTests, KeepsOnePhotoOfEachType)
{
    EXPECT_FALSE(add(0, picture()));
    EXPECT_FALSE(add(2, picture()));
    // Kept by value, since its ID and paths are still needed after the photo has been replaced.
    const RZPRPhoto first = review().photoWithType(0).value();
    EXPECT_TRUE(add(0, QImage()));
    EXPECT_EQ(review().photoWithType(0)->ID, first.ID) << "replaced by a photo that can't be saved";
    EXPECT_FALSE(add(0, picture(Qt::blue)));
    deletePhoto(number, 2);

    restart();
    ASSERT_EQ(review().photos.size(), 1u);
    EXPECT_TRUE(QFile::exists(review().photos[0].photoPath()) && QFile::exists(review().photos[0].thumbnailPath()));
    EXPECT_TRUE(waitFor([&] { return !QFile::exists(first.photoPath()) && !QFile::exists(first.thumbnailPath()); }));
    EXPECT_EQ(reviewsWithReviewStatus(RZPhotoReview::Status::New).size(), 1u);
    EXPECT_TRUE(reviewsWithReviewStatus(RZPhotoReview::Status::Submitted).empty());
}

TEST_F(ComposedPhotoReviewTests, ReadsReviewsOfEarlierVersions)
{
    const QVariantMap room{{"_ID", "A"}, {"photoType", 0}, {"photoFormat", 0}, {"isSaved", false}};
    const QVariantMap unknown{{"_ID", "B"}, {"photoType", 9}};
    // The list holds one usable photo, one of the unknown type 9 and a plain number; the last two
    // are dropped without losing the review. The record names no reservation, so resvanaId has to
    // come from the key it is stored under.
    KeyValueStorage::defaultStorage().storeObject(
        QVariantMap{{"_ID", "R"}, {"reviewStatus", 4}, {"photos", QVariantList{room, unknown, 7}}}, number,
        "RZPhotoReviewStorageDomain");
    EXPECT_EQ(review().resvanaId, number);
    EXPECT_EQ(review().reviewStatus, RZPhotoReview::Status::Submitted);
    ASSERT_EQ(review().photos.size(), 1u);
    EXPECT_EQ(review().photos[0].ID, "A");
}

TEST_F(ComposedPhotoReviewTests, UploadsSubmittedReviewOnceThroughStore)
{
    // Submitting an empty review changes nothing, so it can still be submitted once it has photos.
    uploadReview(number);
    EXPECT_EQ(review().reviewStatus, RZPhotoReview::Status::New) << "without photos";
    for (const size_t type : {0, 2, 3})
        EXPECT_FALSE(add(type, picture()));
    EXPECT_FALSE(PluggedIn<PhotoReviewStore>::get().hasSubmittedPhotos(number));
    uploadReview(number);
    EXPECT_TRUE(PluggedIn<PhotoReviewStore>::get().hasSubmittedPhotos(number));
    expectArrived({"lobby", "outside", "room"});
    // The start is recorded once for the review, but completion once for each of the three photos.
    EXPECT_EQ(numberOfEvents("review_upload_start"), 1);
    EXPECT_TRUE(waitFor([&] { return numberOfEvents("upload_complete") == 3; }));
    // The store still holds its three copies after the restart, so this shows that finished
    // uploads aren't started again.
    restart();
    expectArrived({"lobby", "outside", "room"});
    EXPECT_EQ(RZRCoreDataController::sharedController().photoReviewWithResvanaID(number)->photos().size(), 3u);
}

TEST_F(ComposedPhotoReviewTests, RecordsWhenUploadThroughStoreFails)
{
    // The fault has no limit of times, so retries can't rescue the upload.
    injectFault({{"fault", "fault"}, {"amount", 1000}, {"calls", "mobile.getToken"}});
    EXPECT_FALSE(add(0, picture()));
    uploadReview(number);
    EXPECT_TRUE(waitFor([] { return numberOfEvents("upload_failed") == 1; }));
}

TEST_F(ComposedPhotoReviewTests, UploadsOnlyPhotosThatWereSubmitted)
{
    EXPECT_FALSE(add(0, picture()));
    uploadReview(number);
    expectArrived({"room"});
    // Saved after the submission, so the restart must not send it. The second uploadReview sends
    // the lobby alone; a repeated room would show up as a second tag.
    EXPECT_FALSE(add(2, picture()));
    restart();
    expectArrived({"room"});
    uploadReview(number);
    expectArrived({"lobby", "room"});
}

TEST_F(ComposedPhotoReviewTests, UploadsOnlyInTheSessionOfTheUserWhoSubmitted)
{
    signIn(7);
    EXPECT_FALSE(add(0, picture()));
    {
        // The network is back when this block ends. User 7 has submitted the photo by then, but
        // nothing was sent.
        const SimulatedNetwork offline({.kind = NetworkKind::None});
        uploadReview(number);
    }
    restart();
    signIn(8);
    expectArrived({});
    signIn(7);
    expectArrived({"room"});
}

TEST_F(ComposedPhotoReviewTests, DoesNotUploadDeletedPhoto)
{
    EXPECT_FALSE(add(0, picture()));
    EXPECT_FALSE(add(2, picture()));
    {
        const SimulatedNetwork offline({.kind = NetworkKind::None});
        uploadReview(number);
        // The copies must be in the store before the deletion. Otherwise the test wouldn't show
        // that deletePhoto also stops a copy that is already waiting for its upload.
        EXPECT_TRUE(waitFor([&] {
            const auto copies = RZRCoreDataController::sharedController().photoReviewWithResvanaID(number);
            return copies && copies->photos().size() == 2;
        }));
        deletePhoto(number, 2);
    }
    restart();
    expectArrived({"room"});
}

TEST_F(ComposedPhotoReviewTests, IsSubmittedUntilLastPhotoIsDeleted)
{
    const SimulatedNetwork offline({.kind = NetworkKind::None});
    EXPECT_FALSE(add(0, picture()));
    EXPECT_FALSE(add(2, picture()));
    uploadReview(number);
    // One remaining photo keeps the review submitted. With none left it returns to New, as if it
    // had never been submitted.
    deletePhoto(number, 0);
    EXPECT_EQ(review().reviewStatus, RZPhotoReview::Status::Submitted);
    deletePhoto(number, 2);
    EXPECT_EQ(review().reviewStatus, RZPhotoReview::Status::New);
}

TEST_F(ComposedPhotoReviewTests, UploadsDirectlyWithoutStoreAndOnlyOnce)
{
    EXPECT_FALSE(add(1, picture()));
    restartWithoutStore();

    // A direct upload holds back on a cellular network and starts without another call when the
    // network turns to WiFi.
    const std::optional<SimulatedNetwork> cellular(NetworkState{.kind = NetworkKind::Cellular4G});
    uploadReview(number);
    expectArrived({});
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::WiFi});
    expectArrived({"bathroom"});
    const QString photo = review().photos[0].ID;
    // The server lists the photo before the app has handled the response. Quitting earlier could
    // lose the status that prevents a second upload.
    EXPECT_TRUE(waitFor([&] {
        return RZPRUploadHandler::instance()->statusOfPhotoWithID(photo) == RZPRUploadHandler::Status::Uploaded;
    }));

    quit();
    // With the folder gone the store can be opened again, and it must not send a photo that went
    // out directly.
    ASSERT_TRUE(QDir(store).removeRecursively());
    launch();
    expectArrived({"bathroom"});
}

TEST_F(ComposedPhotoReviewTests, UploadsNothingAgainWhenStoreIsLost)
{
    EXPECT_FALSE(add(1, picture()));
    uploadReview(number);
    // Waits for the app's own event rather than for the arrival, so that the app knows of the
    // success before the store is lost.
    EXPECT_TRUE(waitFor([] { return numberOfEvents("upload_complete") == 1; }));
    restartWithoutStore();
    expectArrived({"bathroom"});
}

TEST_F(ComposedPhotoReviewTests, UploadsAtNextStartWhatCouldNotBeCopied)
{
    EXPECT_FALSE(add(0, picture()));
    const QString support = AppFolders::applicationSupport();
    const QStringList occupied{support + "/ReviewPhotos", support + "/PhotoUploads"};
    for (const QString &folder : occupied) {
        // A plain file in place of each folder makes it impossible to put copies there.
        QDir(folder).removeRecursively();
        ASSERT_TRUE(QFile(folder).open(QFile::WriteOnly));
    }
    uploadReview(number);
    expectArrived({});
    for (const QString &folder : occupied)
        ASSERT_TRUE(QFile::remove(folder));
    // The submission outlives the failed copying: once the folders can be made again, a start is
    // enough to send the photo.
    restart();
    expectArrived({"room"});
}

TEST_F(ComposedPhotoReviewTests, DirectUploadWaitsForSpace)
{
    EXPECT_FALSE(add(1, picture()));
    restartWithoutStore();
    const QString uploads = AppFolders::applicationSupport() + "/PhotoUploads";
    // The store is already unavailable, so blocking this one folder is enough to hold up the
    // direct upload.
    QDir(uploads).removeRecursively();
    ASSERT_TRUE(QFile(uploads).open(QFile::WriteOnly));
    uploadReview(number);
    expectArrived({});
    ASSERT_TRUE(QFile::remove(uploads));
    restart();
    expectArrived({"bathroom"});
}

TEST_F(ComposedPhotoReviewTests, GivesUpDirectUploadAfterThreeFailures)
{
    const auto uploader = RZPRUploadHandler::instance();
    EXPECT_FALSE(add(1, picture()));
    // Two failures leave a third attempt, which succeeds. With three failures, as below, the
    // attempts are used up and the photo ends as Failed.
    injectFault({{"fault", "fault"}, {"amount", 1000}, {"calls", "mobile.getToken"}, {"times", 2}});
    uploadDirectly();
    expectArrived({"bathroom"});

    EXPECT_FALSE(add(0, picture()));
    const QString photo = review().photoWithType(0)->ID;
    injectFault({{"fault", "fault"}, {"amount", 1000}, {"calls", "mobile.getToken"}, {"times", 3}});
    // The bathroom photo is handed over again together with the new one, yet its tag must appear
    // only once at the end.
    uploadDirectly();
    EXPECT_TRUE(
        waitFor([&] { return uploader->statusOfPhotoWithID(photo) == RZPRUploadHandler::Status::Failed; }, 10000));
    EXPECT_EQ(arrivedTags(), QStringList("bathroom"));
}
