/*
 * Exercises the queue that holds ratings until they can be sent, against a test server whose
 * faults can be switched on and off. Tests queue a rating through the shared manager, then ask the
 * server what arrived, as the count there shows both lost and repeated sends. Between them they
 * cover lost connections and responses, a rating changed during sending, a reservation not yet
 * known, the end of a session and the city secret that can come back.
 */
#include "Core/Managing/StoredReservation.h"
#include "Core/Reviews/OnTheGo/RZRCitySecret.h"
#include "Core/Reviews/OnTheGo/RZReviewOnTheGoManager.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/NotificationCenter.h"

class ReviewOnTheGoTests : public StoredReservation
{
protected:
    // This zone is at +05:30 all year, which gives the submission time a fixed offset to check.
    ReviewOnTheGoTests() { Calendar::setZone(QTimeZone("Asia/Kolkata")); }

    static RZReviewOnTheGoManager &queue() { return RZReviewOnTheGoManager::sharedInstance(); }
    static QVariantList ratingsOnServer() { return control("listCheckinRatings")["ratings"].toList(); }
    // With no ratings the index is -1, for which value() gives an invalid QVariant, so the result
    // is an empty map and expectations fail without a crash.
    static QVariantMap lastRating() { return ratingsOnServer().value(ratingsOnServer().size() - 1).toMap(); }
    // Waiting only until the count is reached would miss a duplicate that comes slightly later.
    // The condition that is never true uses up its whole time, after which the count must match
    // exactly.
    static void waitForRatings(qsizetype count)
    {
        EXPECT_TRUE(waitFor([&] { return ratingsOnServer().size() >= count; }));
        waitFor([] { return false; }, 100); // for one more
        EXPECT_EQ(ratingsOnServer().size(), count);
    }
};

TEST_F(ReviewOnTheGoTests, RatingMadeOfflineIsSentOnceWhenConnectionReturns)
{
    reserve();
    // Limited to the rating call, so other calls aren't affected by the fault.
    injectFault({{"fault", "drop"}, {"calls", "mobile.reviewsOnTheGo"}});
    queue().queueReview("checkin_rating", "good", number, RZReviewOnTheGoManager::SendToHotel);
    waitFor([] { return false; }, 100);
    EXPECT_TRUE(ratingsOnServer().isEmpty());
    EXPECT_TRUE(queue().checkinReviewQueuedOrSubmittedForResvanaWithIdentifier(number));

    servers().faults().clear();
    // Several notifications in a row could each start a send of the same rating; one must arrive
    // all the same.
    for (int changes = 0; changes < 3; ++changes)
        NotificationCenter::post(kConnectionStatusNotification);
    waitForRatings(1);
    EXPECT_EQ(lastRating()["answer"], "good");
    EXPECT_EQ(lastRating()["sent_to_hotel"], true);
    EXPECT_TRUE(lastRating()["time_submitted"].toString().endsWith("+05:30"));
    // The rating has been delivered by now, so emptying the queue again must not send it a second
    // time.
    queue().tryEmptyReviewQueue();
    waitForRatings(1);
}

TEST_F(ReviewOnTheGoTests, RatingIsMadeOnceAlthoughItsResponsesAreLost)
{
    reserve();
    // Here the request does reach the server and only the response is cut short, so the rating
    // counts as made while the sender can't tell that it was.
    injectFault({{"fault", "truncate"}, {"calls", "mobile.reviewsOnTheGo"}});
    queue().queueReview("checkin_rating", "good", number);
    waitForRatings(1);
    servers().faults().clear();
    NotificationCenter::post(kConnectionStatusNotification);
    // Leaves a retry far more time to show up than the short wait in waitForRatings does.
    waitFor([] { return false; }, 1500);
    waitForRatings(1);
}

TEST_F(ReviewOnTheGoTests, RatingChangedWhileSendingIsSentToo)
{
    reserve();
    // The delay keeps the first rating under way while the second is queued for the same
    // reservation. Both must arrive, with "poor" last, so finishing the first send must not
    // discard the newer answer.
    injectFault({{"fault", "delay"}, {"amount", 50}, {"calls", "mobile.reviewsOnTheGo"}});
    queue().queueReview("checkin_rating", "good", number);
    queue().queueReview("checkin_rating", "poor", number);
    waitForRatings(2);
    EXPECT_EQ(lastRating()["answer"], "poor");
}

TEST_F(ReviewOnTheGoTests, RatingOfUnknownReservationWaitsForItsPin)
{
    // Made on the server only, so the rating has no PIN to go with until addResvana supplies it
    // below. Until then the queue itself must answer with "average".
    const QVariantMap made = control("addReservation");
    number = made["bn"].toString();
    queue().queueReview("checkin_rating", "average", number);
    EXPECT_EQ(queue().reviewForResvana(number), "average");
    AggregateResvanaCloud::instance()->addResvana(number, made["pincode"].toString(), {});
    waitForRatings(1);
}

TEST_F(ReviewOnTheGoTests, SigningOutRemovesRatingsOfAccount)
{
    reserve();
    queue().queueReview("checkin_rating", "good", number);
    waitForRatings(1);
    const QString ofAccount = "410099999"; // isn't stored any more once the session has ended
    queue().queueReview("checkin_rating", "poor", ofAccount);
    // The short wait lets work set off by the end of the session finish before the queue is read.
    const auto isKept = [](const QString &id) {
        waitFor([] { return false; }, 20);
        return !queue().reviewForResvana(id).isEmpty();
    };
    // Expiry comes first because signing out removes the rating: it must outlast the former and go
    // with the latter. The rating of the stored reservation stays through both.
    AccountSession::end(AccountSession::End::TokenExpired);
    EXPECT_TRUE(isKept(ofAccount));
    AccountSession::end(AccountSession::End::SignedOut);
    EXPECT_FALSE(isKept(ofAccount));
    EXPECT_TRUE(isKept(number));
}

TEST_F(ReviewOnTheGoTests, AnnouncesOnlyTheFirstCitySecret)
{
    reserve();
    std::vector<RZRCitySecret> secrets;
    // The subscription must be held while the test waits. It is declared after the vector its
    // callback fills, so it is destroyed first and the callback can't outlive the vector.
    const Subscription observer = NotificationCenter::observe(
        RZReviewOnTheGoManagerDidReceiveCitySecretNotification, [&](const Notification &notification) {
            secrets.push_back(notification.info[RZReviewOnTheGoManagerCitySecretUserInfoKey].value<RZRCitySecret>());
        });
    queue().queueReview("checkin_rating", "excellent", number, RZReviewOnTheGoManager::ReturnCitySecret);
    // An assertion that ends the test here, since reading secrets[0] from an empty vector would be
    // undefined.
    ASSERT_TRUE(waitFor([&] { return !secrets.empty(); }));
    EXPECT_EQ(secrets.size(), 1u);
    EXPECT_EQ(secrets[0].resvanaID, number);
    EXPECT_FALSE(secrets[0].name.isEmpty() || secrets[0].photoURL.isEmpty());
}
