/*
 * Checks the store of photo reviews by itself, without launching services or uploading. Each test
 * makes its own RZRCoreDataController, gets a review by reservation and adds photos by tag, or
 * makes upload and token tasks by hand. Making a second controller after the first is gone shows
 * what was really written to disk.
 */
#include "Core/Networking/ErrorOf.h"
#include "Core/PhotoReviews/SamplePicture.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/URLLoading/TestServer.h"

#include <QFile>

using State = RZRBackgroundTask::State;

namespace {

// Gives the error passed to the callback of setImage, which is empty when the photo was saved.
Error addPhoto(RZRPhotoReview &review, const QImage &image, const QString &tag)
{
    return errorOf([&](auto saved) { review.setImage(image, tag, saved); });
}

} // namespace

TEST(PhotoReviewStoreTests, CreatesOneReviewForEachReservation)
{
    RZRCoreDataController store;
    // Without the second argument a lookup creates nothing, so a missing review stays missing.
    EXPECT_EQ(store.photoReviewWithResvanaID("1"), nullptr);
    EXPECT_TRUE(store.allPhotoReviews().empty());
    const auto review = store.photoReviewWithResvanaID("1", true);
    EXPECT_EQ(store.photoReviewWithResvanaID("1", true), review);
    EXPECT_EQ(store.photoReviewWithResvanaID("2"), nullptr);
}

TEST(PhotoReviewStoreTests, FindsReviewOnlyForItsUserUnlessItIsOfGuest)
{
    RZRCoreDataController store;
    // The review belongs to whoever is signed in when it is created, so the identity is set before
    // each lookup. User ID 0 is the guest.
    const auto reviewFor = [&](qint64 userID, bool createIfNeeded = false) {
        RequestIdentity::change([=](RequestIdentity &identity) { identity.userID = userID; });
        return store.photoReviewWithResvanaID("1", createIfNeeded);
    };
    const auto own = reviewFor(7, true);
    EXPECT_EQ(reviewFor(8), nullptr);
    EXPECT_EQ(reviewFor(0), nullptr);
    const auto ofGuest = reviewFor(0, true);
    // User 8 has no review for this reservation and gets the guest's. User 7 still gets the one
    // created under that ID, although the guest's would match too.
    EXPECT_EQ(reviewFor(8), ofGuest);
    EXPECT_EQ(reviewFor(7), own);
}

TEST(PhotoReviewStoreTests, KeepsOnePhotoForEachTagAcrossRestarts)
{
    QString replacedPath;
    {
        RZRCoreDataController store;
        const auto review = store.photoReviewWithResvanaID("1", true);
        EXPECT_FALSE(addPhoto(*review, picture(), "room"));
        // Read before the replacement, as the tag leads to the new photo afterwards.
        replacedPath = review->photoWithTag("room")->imagePath();
        EXPECT_FALSE(addPhoto(*review, picture(Qt::blue), "room"));
        EXPECT_FALSE(addPhoto(*review, picture(), "lobby"));
        EXPECT_FALSE(review->removePhoto(review->photoWithTag("lobby")));
    }
    // The first controller is destroyed at the end of the block above, so this one can know the
    // photo only from disk.
    RZRCoreDataController store;
    const auto review = store.photoReviewWithResvanaID("1");
    ASSERT_TRUE(review);
    ASSERT_EQ(review->photos().size(), 1u);
    QImage loaded;
    review->photoWithTag("room")->loadImage(20, [&](const QImage &image) { loaded = image; });
    ASSERT_TRUE(waitFor([&] { return !loaded.isNull(); }));
    // The picture of 40 by 30 is scaled to the requested 20, which gives 20 by 15. Its blue pixel
    // tells it from the red one it replaced.
    EXPECT_EQ(loaded.size(), QSize(20, 15));
    EXPECT_GT(loaded.pixelColor(5, 5).blue(), 200);
    EXPECT_FALSE(QFile::exists(replacedPath));
}

TEST(PhotoReviewStoreTests, ReportsPictureThatCannotBeSavedAndKeepsTheOldOne)
{
    RZRCoreDataController store;
    const auto review = store.photoReviewWithResvanaID("1", true);
    EXPECT_FALSE(addPhoto(*review, picture(), "room"));
    const auto kept = review->photoWithTag("room");
    // A null image can't be saved. The old photo must survive this with its file, so it may be
    // given up only after the new one is saved.
    EXPECT_TRUE(addPhoto(*review, QImage(), "room"));
    EXPECT_EQ(review->photoWithTag("room"), kept);
    EXPECT_TRUE(QFile::exists(kept->imagePath()));
}

TEST(PhotoReviewStoreTests, DerivesPhotoStateFromItsTransfers)
{
    RZRCoreDataController store;
    const auto photo = store.managedObjectContext()->make<RZRPhoto>();
    EXPECT_FALSE(photo->uploaded() || photo->uploading() || photo->downloadingToken());
    const QDateTime noon(QDate(2027, 1, 1), QTime(12, 0), Qt::UTC);
    // One completed upload makes the photo uploaded, even next to a failed one. A token request
    // counts as running without its state being set.
    for (const State state : {State::Failed, State::Completed}) {
        const auto upload = store.managedObjectContext()->make<RZRPhotoUploadTask>();
        upload->photo = photo;
        upload->state = state;
        upload->startDate = noon;
    }
    const auto request = store.managedObjectContext()->make<RZRTokenDownloadTask>();
    request->photo = photo;
    EXPECT_TRUE(photo->uploaded());
    EXPECT_FALSE(photo->uploading());
    EXPECT_TRUE(photo->downloadingToken());
    // The date itself is included: a task started at noon is found for noon, but not for a second
    // earlier. The completed task started then too and is left out by its state.
    EXPECT_EQ(store.backgroundTasksWithStartDateBeforeDate(noon, State::Failed).size(), 1u);
    EXPECT_TRUE(store.backgroundTasksWithStartDateBeforeDate(noon.addSecs(-1), State::Failed).empty());
}

TEST(PhotoReviewStoreTests, ReplacesDamagedStore)
{
    const QString path = AppFolders::applicationSupport() + "/Reviews.sqlite";
    QFile file(path);
    // These bytes are no SQLite database. The store has to start empty and usable, with the old
    // file set aside under another name.
    ASSERT_TRUE(file.open(QFile::WriteOnly) && file.write(QByteArray(8000, 'x')) == 8000);
    file.close();
    RZRCoreDataController store;
    EXPECT_TRUE(store.allPhotoReviews().empty());
    store.photoReviewWithResvanaID("1", true);
    EXPECT_FALSE(store.managedObjectContext()->save());
    EXPECT_TRUE(QFile::exists(path + ".damaged"));
}
