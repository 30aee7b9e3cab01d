/*
 * Follows photos through RZRPhotoUploadManager: submitting a review requests an upload token for
 * each photo, then the photo is sent with it. The tests break this path at either request, by
 * faults, restarts, lost networks, changed users or replaced photos. They then check the photo's
 * state in the store against what the server has received. After a photo has stopped, a connection
 * event gives it the next occasion to continue.
 */
#include "Core/Networking/ErrorOf.h"
#include "Core/PhotoReviews/PhotoReviewsUnderTest.h"
#include "Core/PhotoReviews/Uploads/RZRMultipartFormData.h"
#include "Core/PhotoReviews/Uploads/RZRPhotoUploadManager.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/AppFolders.h"

#include <QDirIterator>

using State = RZRBackgroundTask::State;

namespace {

class PhotoUploadTests : public PhotoReviewsUnderTest
{
protected:
    // Looked up anew on each call, as a restart replaces the controller, and created if the
    // current user has none.
    std::shared_ptr<RZRPhotoReview> review() const
    {
        return RZRCoreDataController::sharedController().photoReviewWithResvanaID(number, true);
    }
    void addPhotos(const QStringList &tags) const
    {
        for (const QString &tag : tags)
            ASSERT_FALSE(errorOf([&](auto saved) { review()->setImage(picture(), tag, saved); }));
    }
    Error submit() const { return RZRPhotoUploadManager::instance()->submitPhotoReview(*review()); }
    // Also true for a review without photos, so it says something only after addPhotos.
    bool areUploaded() const
    {
        return std::ranges::all_of(review()->photos(), [](const auto &photo) { return photo->uploaded(); });
    }
    static bool isAnyTaskRunning()
    {
        // With tomorrow as the limit, the start date rules out no task that has already started.
        const QDateTime tomorrow = Calendar::now().addDays(1);
        return !RZRCoreDataController::sharedController()
                    .backgroundTasksWithStartDateBeforeDate(tomorrow, State::Running)
                    .empty();
    }
};

} // namespace

TEST_F(PhotoUploadTests, SendsEachSubmittedPhotoOnce)
{
    // An empty review is no error, but it doesn't become submitted either.
    EXPECT_FALSE(submit());
    EXPECT_FALSE(review()->submitted()) << "without photos";

    addPhotos({"room", "RZRPhotoReviewTagLobby"});
    expectArrived({});
    EXPECT_FALSE(submit());
    EXPECT_TRUE(review()->submitted());
    // Submitting again while the uploads may still be under way must not send the photos twice.
    EXPECT_FALSE(submit());
    expectArrived({"RZRPhotoReviewTagLobby", "room"});

    addPhotos({"outside"});
    EXPECT_FALSE(submit());
    // Waits until the store knows of all uploads, so that the restart interrupts none of them.
    ASSERT_TRUE(waitFor([&] { return areUploaded(); }));
    restart();
    expectArrived({"RZRPhotoReviewTagLobby", "outside", "room"});
    EXPECT_TRUE(QDir(AppFolders::applicationSupport() + "/PhotoUploads").isEmpty()) << "upload tokens remain";
}

TEST_F(PhotoUploadTests, FinishesUploadsAfterRestartOnceEach)
{
    // The restart loses the delayed response of a request that the server has handled.
    const struct
    {
        const char *interrupted;
        QStringList tags;
        // In the first round both tokens have been issued but not received. In the second, both
        // new photos have arrived, four with those of the first round, but the app doesn't know it
        // yet.
        std::function<bool()> isHandled;
    } cases[]{{"mobile.getToken", {"lobby", "room"}, [] { return control("listPhotoUploads")["tokens"] == 2; }},
              {"*upload*", {"bathroom", "outside"}, [this] { return arrivedTags().size() == 4; }}};
    for (const auto &[interrupted, tags, isHandled] : cases) {
        SCOPED_TRACE(interrupted);
        injectFault({{"fault", "delay"}, {"amount", 3000}, {"calls", interrupted}});
        addPhotos(tags);
        EXPECT_FALSE(submit());
        ASSERT_TRUE(waitFor(isHandled));
        // Cleared before the restart, so that the requests made after it are answered without the
        // delay.
        servers().faults().clear();
        restart();
        // The response was lost, so the photos still count as not uploaded. They have to be
        // finished without a second copy appearing on the server.
        EXPECT_FALSE(areUploaded());
        EXPECT_TRUE(waitFor([&] { return areUploaded(); }));
    }
    expectArrived({"bathroom", "lobby", "outside", "room"});
}

TEST_F(PhotoUploadTests, RetriesFailedStepsAndLaterContinues)
{
    const struct
    {
        const char *calls, *fault;
        int amount, times;
        // A single failure is retried at once, as the rows with one time show. The second failure
        // of the same step stops the photo until the connection event below.
        bool isEnough; // to stop the photo until the next occasion
    } cases[]{
        {"mobile.getToken", "drop", 0, 1, false}, {"mobile.getToken", "fault", 1000, 2, true},
        {"*upload*", "drop", 0, 1, false},        {"*upload*", "status", 500, 1, false},
        {"*upload*", "status", 500, 2, true},
    };
    int photo = 0;
    for (const auto &each : cases) {
        SCOPED_TRACE(QString("%1 %2 %3").arg(each.calls, each.fault).arg(each.times).toStdString());
        injectFault({{"fault", each.fault}, {"amount", each.amount}, {"calls", each.calls}, {"times", each.times}});
        addPhotos({"room"});
        EXPECT_FALSE(submit());
        if (each.isEnough) {
            EXPECT_TRUE(waitFor([] { return !isAnyTaskRunning(); }));
            EXPECT_FALSE(areUploaded());
            lifecycle->run(AppEvent::ConnectionChanged);
        }
        EXPECT_TRUE(waitFor([&] { return areUploaded(); }));
        // Each round replaces the room photo and sends the new one, so the server has one more
        // room each time: three after the third round.
        expectArrived(QStringList(++photo, "room"));
        servers().faults().clear();
    }
}

TEST_F(PhotoUploadTests, RequestsAnotherTokenWhenServerRefusesIt)
{
    injectFault({{"fault", "delay"}, {"amount", 300}, {"calls", "mobile.getToken"}, {"times", 1}});
    addPhotos({"room"});
    EXPECT_FALSE(submit());
    // The server has issued the token but its response is delayed, so the token is already revoked
    // when the app gets it. The upload is refused, and only a new token lets the photo arrive.
    ASSERT_TRUE(waitFor([] { return control("listPhotoUploads")["tokens"] == 1; }));
    control("revokeUploadTokens");
    expectArrived({"room"});
}

TEST_F(PhotoUploadTests, StopsWhenServerKeepsRefusingPhoto)
{
    injectFault({{"fault", "status"}, {"amount", 403}, {"calls", "*upload*"}});
    addPhotos({"room"});
    EXPECT_FALSE(submit());
    // Six occasions are offered, but the photo is given up after its third token. Without such a
    // limit, a photo that the server refuses would cost a token on each of them.
    for (int occasion = 0; occasion < 6; ++occasion) {
        EXPECT_TRUE(waitFor([] { return !isAnyTaskRunning(); }));
        lifecycle->run(AppEvent::ConnectionChanged);
        // Gives the event time to start a task, as the wait at the top of the loop would otherwise
        // end too early.
        waitFor([] { return false; }, 100);
    }
    EXPECT_EQ(control("listPhotoUploads")["tokens"], 3);
}

TEST_F(PhotoUploadTests, WaitsForNetwork)
{
    addPhotos({"room"});
    {
        const SimulatedNetwork offline({.kind = NetworkKind::None});
        EXPECT_FALSE(submit());
        waitFor([] { return false; }, 100);
        // Without a network no token is even requested, so no attempt is used up.
        EXPECT_TRUE(review()->photos().front()->tokenDownloadTasks().empty());
    }
    lifecycle->run(AppEvent::ConnectionChanged);
    expectArrived({"room"});
}

TEST_F(PhotoUploadTests, ReviewIsSubmittedWhileAnyOfItsPhotosIs)
{
    const SimulatedNetwork offline({.kind = NetworkKind::None});
    addPhotos({"lobby", "room"});
    EXPECT_FALSE(submit());
    EXPECT_FALSE(review()->removePhoto(review()->photoWithTag("lobby")));
    EXPECT_TRUE(review()->submitted());
    // The new picture takes the place of the only submitted photo and hasn't been submitted
    // itself, so neither has the review.
    addPhotos({"room"});
    EXPECT_FALSE(review()->submitted());
}

TEST_F(PhotoUploadTests, SendsPhotosOnlyInTheSessionOfTheUserWhoSubmittedThem)
{
    signIn(7);
    addPhotos({"room"});
    {
        const SimulatedNetwork offline({.kind = NetworkKind::None});
        EXPECT_FALSE(submit());
    }
    // Neither the guest nor another user may send the photo, although both a restart and a
    // connection event give them the occasion.
    for (const qint64 other : {0, 8}) {
        restart();
        signIn(other);
        lifecycle->run(AppEvent::ConnectionChanged);
        expectArrived({});
    }
    signIn(7);
    expectArrived({"room"});
}

TEST_F(PhotoUploadTests, DoesNotSendPhotoThatWasReplacedInTime)
{
    injectFault({{"fault", "delay"}, {"amount", 500}, {"calls", "mobile.getToken"}, {"times", 1}});
    addPhotos({"room"});
    EXPECT_FALSE(submit());
    ASSERT_TRUE(waitFor([] { return control("listPhotoUploads")["tokens"] == 1; }));
    addPhotos({"room"});
    // Outlasts the delay of 500 ms, so the token for the replaced photo has come by now and must
    // not be used.
    waitFor([] { return false; }, 700);
    expectArrived({});
    EXPECT_TRUE(QDir(AppFolders::applicationSupport() + "/PhotoUploads").isEmpty());
    // The new photo needs its own submission. A single room on the server then shows that the old
    // one was never sent.
    EXPECT_FALSE(submit());
    expectArrived({"room"});
}

TEST_F(PhotoUploadTests, StoresNoPin)
{
    const QByteArray pin =
        AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number)->resvana_pincode.toUtf8();
    addPhotos({"room"});
    injectFault({{"fault", "delay"}, {"amount", 1000}, {"calls", "*upload*"}});
    EXPECT_FALSE(submit());
    // The photo has arrived but the response is held back, so files that the upload needs are
    // still on disk when they are searched.
    ASSERT_TRUE(waitFor([&] { return !arrivedTags().isEmpty(); }));
    for (QDirIterator files(AppFolders::root(), QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
        QFile file(files.next());
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        EXPECT_FALSE(file.readAll().contains("pincode=" + pin)) << qPrintable(file.fileName());
    }
}

TEST(RZRMultipartFormDataTests, EncodesFieldsAndFiles)
{
    RZRMultipartFormData form("B");
    // The value comes first and the field name second. Each part begins with a line break and the
    // boundary, and two more dashes after the last boundary end the body.
    form.appendFormData("t", "token");
    form.appendFileData("jpeg", "upload", "photo.jpg", "image/jpeg");
    EXPECT_EQ(form.contentType(), "multipart/form-data; boundary=B");
    EXPECT_EQ(form.HTTPBody(),
              "\r\n--B\r\nContent-Disposition: form-data; name=\"token\"\r\n\r\nt"
              "\r\n--B\r\nContent-Disposition: form-data; name=\"upload\"; filename=\"photo.jpg\"\r\n"
              "Content-Type: image/jpeg\r\n\r\njpeg\r\n--B--\r\n");
}
