/*
 * Checks sending, reading and parsing of a guest's reviews through RZRUserReviewManager, plus the
 * score arithmetic of a draft. The fetch and submit helpers turn its callbacks into return values
 * by way of resultOf(), which waits for the completion. Tests that need a review reserve a past
 * stay first, because the invitation is derived from the reservation number. Some run under both
 * variants of an experiment, and both clients must behave alike.
 */
#include "Core/DataModel/Reviews/RZRUserReviewDraft.h"
#include "Core/Managing/StoredReservation.h"
#include "Core/Reviews/UserReviews/RZRUserReviewManager.h"
#include "Core/Support/Identity/TestAccount.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "FoundationExtensions/Sequences.h"

class UserReviewManagerTests : public StoredReservation
{
protected:
    struct Fetched
    {
        std::optional<RZRUserReview> review;
        Error error;
    };

    // Expects exactly one completion.
    template <class Result>
    static Result resultOf(const std::function<RequestHandle(std::function<void(const Result &)>)> &call)
    {
        // A list, not a single value, so that a second completion that has arrived by the time of
        // the check is noticed.
        std::vector<Result> results;
        const RequestHandle handle = call([&](const Result &result) { results.push_back(result); });
        EXPECT_TRUE(waitFor([&] { return !results.empty(); }));
        EXPECT_EQ(results.size(), 1u);
        // The check above doesn't stop the helper, so an empty list must not reach front().
        return results.empty() ? Result() : results.front();
    }
    static Fetched fetch(const QString &invitation, const QString &number)
    {
        // The inner callback copies done, since this lambda has returned by the time the response
        // arrives.
        return resultOf<Fetched>([&](auto done) {
            return RZRUserReviewManager::fetchReviewWithInvitationID(
                invitation, number, [=](const auto &review, const Error &error) { done({review, error}); });
        });
    }
    static Fetched fetch(const QString &reviewID)
    {
        return resultOf<Fetched>([&](auto done) {
            return RZRUserReviewManager::fetchReviewWithReviewID(
                reviewID, [=](const auto &review, const Error &error) { done({review, error}); });
        });
    }
    // Unlike the helpers above, it reports an error itself, so callers get just the list.
    static std::vector<RZRUserReview> fetchAll()
    {
        return resultOf<std::vector<RZRUserReview>>([](auto done) {
            return RZRUserReviewManager::fetchReviews([=](const auto &reviews, const Error &error) {
                EXPECT_FALSE(error);
                done(reviews);
            });
        });
    }
    static Error submit(const RZRUserReviewDraft &draft)
    {
        return resultOf<Error>([&](auto done) { return RZRUserReviewManager::submitReviewDraft(draft, done); });
    }

    RZRUserReviewDraft draftOfPastStay()
    {
        // Nine days ago for two nights, so the stay ended a week ago. This comes before the draft
        // is filled in, which uses the reservation's number.
        reserve({{"checkin", Calendar::today().addDays(-9)}, {"nights", 2}});
        RZRUserReviewDraft draft;
        draft.reviewInvitationID = "review-" + number;
        draft.positiveComment = QString(4000, QChar(0x661f)); // too long for a URL
        for (RZRReviewScoreComponent &component : draft.scoreComponents)
            component.rating = 3;
        return draft;
    }
};

TEST_F(UserReviewManagerTests, SubmittedReviewCanBeReadBackWithEitherClient)
{
    for (const int variant : {0, 1}) {
        const ExperimentVariant client("ugc_kill_rpcmanager", variant);
        // Each variant needs its own stay, because an invitation is used up by the first
        // submission.
        RZRUserReviewDraft draft = draftOfPastStay();
        draft.customName = "";
        EXPECT_FALSE(submit(draft));
        EXPECT_TRUE(submit(draft)) << "the invitation is used";

        // Reading back by invitation also needs the reservation number; the unknown "review-0"
        // fails below even with a valid number.
        const auto [review, error] = fetch(draft.reviewInvitationID, number);
        ASSERT_TRUE(review) << qPrintable(error.details()["reason"].toString());
        EXPECT_EQ(review->status, RZRUserReviewStatus::PendingApproval);
        EXPECT_EQ(review->positiveBody, draft.positiveComment);
        // Every aspect is rated 3 of 4, and each point is worth 2.5, hence 7.5.
        EXPECT_EQ(review->rating, "7.5");
        EXPECT_EQ(review->guestName, "") << "an emptied name hides the guest's";
        EXPECT_EQ(review->checkinDate, Calendar::today().addDays(-9));
        EXPECT_FALSE(review->submissionDateString.isEmpty());
        EXPECT_TRUE(fetch("review-0", number).error);
    }
}

TEST_F(UserReviewManagerTests, OnlyTheOwnerReadsReviewsByNumber)
{
    reserve({{"checkin", Calendar::today().addDays(-9)}, {"rating", 8}});
    EXPECT_TRUE(fetch(number).error);
    TestAccount::signIn(tokenFor(DemoAccount::Plain));
    // Being signed in isn't enough: the stay reserved above doesn't open to this account.
    EXPECT_TRUE(fetch(number).error);
    const std::vector<RZRUserReview> reviews = fetchAll();
    // Takes a review from the account's own list, so that fetching it by number has to succeed and
    // can be compared by title.
    const auto published = std::ranges::find(reviews, RZRUserReviewStatus::Published, &RZRUserReview::status);
    ASSERT_NE(published, reviews.end());
    EXPECT_EQ(fetch(published->resvanaID).review.value().title, published->title);
    EXPECT_TRUE(fetch("").error);
}

TEST_F(UserReviewManagerTests, RefusalsAndMalformedResponsesAreErrors)
{
    // An explicit refusal, a success without a review, and a list in place of an object. Each must
    // give an error and no review with either client.
    for (const char *response : {R"({"success": 0, "error": "gone"})", R"({"success": 1})", "[]"}) {
        respondWith("mobile.getHotelReservationReview", response);
        for (const int variant : {0, 1}) {
            const ExperimentVariant client("ugc_kill_rpcmanager", variant);
            const auto [review, error] = fetch("i", "1");
            EXPECT_FALSE(review);
            EXPECT_TRUE(error) << response;
        }
    }
    respondWith("mobile.submitReview", R"({"message": 0})");
    EXPECT_TRUE(submit({}));
}

TEST_F(UserReviewManagerTests, ReadsFeedbackStatusOfTheReservation)
{
    // The reservation's own entry decides. The text "1" counts as feedback, and 0 is a valid "no".
    // An entry that isn't a map, or one for another reservation, is an error, and the status then
    // stays false.
    const struct
    {
        const char *response;
        bool hasFeedback, fails;
    } cases[] = {{R"({"7": {"checkin": "1"}})", true, false},
                 {R"({"7": {"checkin": 0}})", false, false},
                 {R"({"7": true})", false, true},
                 {R"({"8": {"checkin": 1}})", false, true}};
    for (const auto &[response, hasFeedback, fails] : cases) {
        respondWith("mobile.userFeedbackToHotel", response);
        const auto [status, error] = resultOf<std::pair<bool, Error>>([](auto done) {
            return RZRUserReviewManager::fetchCheckinRatingFeedbackStatusWithResvanaID(
                "7", [=](bool status, const Error &error) { done({status, error}); });
        });
        EXPECT_EQ(status, hasFeedback) << response;
        EXPECT_EQ(bool(error), fails) << response;
    }
}

TEST(UserReviewDraftTests, AveragesRatedAspectsAndFindsTheNextUnrated)
{
    RZRUserReviewDraft draft;
    // Without a rating the average is 0, not a division by zero.
    EXPECT_EQ(draft.averageScore(), 0);
    const auto rate = [&](std::array<int, 6> ratings) {
        for (size_t i = 0; i < ratings.size(); ++i)
            draft.scoreComponents[i].rating = ratings[i];
    };
    // The mean of 4, 4, 3, 2, 1 and 4 is 3, times 2.5 is 7.5.
    rate({4, 4, 3, 2, 1, 4});
    EXPECT_EQ(draft.averageScore(), 7.5);
    EXPECT_EQ(draft.indexOfFirstUnratedScoreComponentAfterIndex(5), std::nullopt);
    // Zero means unrated and is left out of the mean: (1 + 2) / 2 × 2.5 = 3.75.
    rate({1, 2, 0, 0, 0, 0});
    EXPECT_EQ(draft.averageScore(), 3.75);
    EXPECT_EQ(draft.numberOfRatedScoreComponents(), 2);
    rate({4, 4, 0, 4, 4, 4});
    // The search wraps round after the last aspect, and ends with the start index itself: from 2
    // it comes back to 2.
    EXPECT_EQ(draft.indexOfFirstUnratedScoreComponentAfterIndex(5), 2u);
    EXPECT_EQ(draft.indexOfFirstUnratedScoreComponentAfterIndex(2), 2u);
}
