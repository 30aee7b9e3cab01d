/*
 * Checks how review scores, review lists, the review web form and review photos are handled,
 * partly against simulated servers and partly on hand-made input. Tests with the fixture start
 * from a property with 110 to 200 reviews. Its loads are asynchronous, so a test starts one, waits
 * with waitFor and then reads the result. The score breakdown also serves as the yardstick for the
 * pager, whose lists must agree with its counts.
 */
#include "Core/DataModel/Responses/Reviews/RZJSONUserReview.h"
#include "Core/Localization/Dates/RZRDateIntervalFormatter.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Reviews/HotelReviewScoreLoader.h"
#include "Core/Reviews/Images/RZReviewPhotoLoader.h"
#include "Core/Reviews/List/ReviewPager.h"
#include "Core/Reviews/ReviewScoreBreakdown.h"
#include "Core/Reviews/ReviewsUnderTest.h"
#include "Core/Reviews/UserReviews/RZRUserReview.h"
#include "Core/Reviews/WebForm/RZRReviewWebTracker.h"
#include "Core/Reviews/WebForm/RZReviewURLFormatter.h"
#include "Core/Tracking/AnalyticsSink.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/URLLoading/URLRequest.h"
#include "servers/Methods/ServerMethods.h"

class ReviewsTests : public ReviewsUnderTest
{
protected:
    // Waits for the end of loading, not for success, so tests of failed loads can use it too and
    // must check loadFailed() themselves.
    static std::shared_ptr<const ReviewScoreBreakdown> loadedBreakdown(Hotel &hotel)
    {
        const auto breakdown = ReviewScoreBreakdown::ofHotel(hotel);
        EXPECT_TRUE(waitFor([&] { return !breakdown->isLoading(); }));
        return breakdown;
    }

    // The limit of 20 pages ends the loop even if the pager never reports that it is finished. A
    // failed ASSERT leaves just this helper, not the test, so callers check finishedLoading()
    // afterwards.
    static void loadAllPages(ReviewPager &pager)
    {
        for (int pages = 0; !pager.finishedLoading() && pages < 20; ++pages) {
            pager.loadNextPage();
            ASSERT_TRUE(waitFor([&] { return !pager.isLoading(); }));
        }
    }

    // The pointer is const but the hotel isn't: tests give it another ID or drop its breakdown.
    // GoogleTest builds a new fixture for each test, so such changes don't carry over.
    const std::shared_ptr<Hotel> hotel = hotelWithReviews(110, 200);
};

TEST_F(ReviewsTests, BreakdownAddsUpToPropertyScoreWithEitherClient)
{
    for (const int variant : {0, 1}) {
        const ExperimentVariant client("modern_get_hotel_review_scores", variant);
        // Without this, the second variant could be handed the breakdown that the first one left
        // on the hotel, and its own client would go untested.
        hotel->reviewScoreBreakdown = nullptr;
        const auto breakdown = loadedBreakdown(*hotel);
        EXPECT_FALSE(breakdown->loadFailed());
        EXPECT_EQ(breakdown->reviewCounts()[AllCustomersType], hotel->reviewCount);
        EXPECT_FLOAT_EQ(breakdown->averageScores()[AllCustomersType], hotel->reviewScore);
        EXPECT_EQ(breakdown->criteriaNames().size(), 6);
        for (const ReviewerFilter &filter : ReviewerFilter::all())
            EXPECT_GT(breakdown->reviewCounts()[filter.customerType], 0) << qPrintable(filter.key);
    }
}

TEST_F(ReviewsTests, BreakdownReadsLoneEntryOfItsOwnProperty)
{
    hotel->hotel_id = 7;
    // The entry for property 6 must be skipped. Of the four questions in the entry for 7, "total"
    // is no criterion and "c" has no localized name, which leaves B and A. They are expected in
    // alphabetical order, not in that of the response.
    respondWith("resvanas.getHotelReviewScores", R"([{"hotel_id": 6}, {"hotel_id": 7,
        "score_distribution": [{"score": 9, "percent": 100}],
        "score_breakdown": {"count": 3, "question": [{"question": "b", "localized_question": "B", "score": 8},
            {"question": "total", "localized_question": "T"}, {"question": "c"}, {"localized_question": "A"}]}}])");
    const auto breakdown = loadedBreakdown(*hotel);
    EXPECT_EQ(breakdown->criteriaNames(), QStringList({"A", "B"}));
    // The lone breakdown names no customer type, so a request for young couples falls back to its
    // score of 8.
    EXPECT_EQ(breakdown->criteriaScoresOrTotals("young_couple")["B"], 8);
}

TEST_F(ReviewsTests, UnusableBreakdownFailsAndIsLoadedAgain)
{
    hotel->hotel_id = 7;
    std::shared_ptr<const ReviewScoreBreakdown> previous;
    // An object in place of the list, a list without the property, and an entry with a count but
    // no questions.
    for (const char *response : {"{}", "[]", R"([{"hotel_id": 7, "score_breakdown": {"count": 3}}])"}) {
        servers().faults().clear();
        respondWith("resvanas.getHotelReviewScores", response);
        const auto breakdown = loadedBreakdown(*hotel);
        EXPECT_TRUE(breakdown->loadFailed()) << response;
        // std::exchange stores the new breakdown and returns the one before, so each round
        // compares the two; the first compares with null. As the old one is still held while the
        // new one is made, they can't share an address by chance.
        EXPECT_NE(std::exchange(previous, breakdown), breakdown);
    }
}

TEST_F(ReviewsTests, LoadsScoreOfOneQuestion)
{
    HotelReviewScoreLoader loader;
    std::optional<HotelReviewQuestionScoreObject> location;
    loader.loadReviewScoreForHotelId(hotel->hotel_id, "hotel_location",
                                     [&](const auto &score, const Error &) { location = score; });
    // An empty score doesn't end the wait, so a failed load fails here, before the optional is
    // dereferenced.
    ASSERT_TRUE(waitFor([&] { return location.has_value(); }));
    // Rounding to one decimal shifts a score by up to 0.05, which the tolerance admits.
    EXPECT_NEAR(location->score, servers().world().property(hotel->hotel_id)->locationScore(), 0.06);
    // Two thirds of the reviews, rounded up: 110 reviews give 222 / 3 = 74.
    EXPECT_EQ(location->total, (hotel->reviewCount * 2 + 2) / 3);
}

// One pager goes through all the filters, so setFilter() has to start a new list. Reviews left
// from the previous filter would upset the count or fail to match.
TEST_F(ReviewsTests, PagerEndsEveryFilterWithAllItsReviews)
{
    const auto breakdown = loadedBreakdown(*hotel);
    ReviewPager pager(*hotel, {}, [](const Error &error) { EXPECT_FALSE(error); });
    for (const ReviewerFilter &filter : ReviewerFilter::all()) {
        SCOPED_TRACE(qPrintable(filter.key));
        pager.setFilter(filter);
        loadAllPages(pager);
        EXPECT_TRUE(pager.finishedLoading());
        // A few records are unusable.
        EXPECT_NEAR(double(pager.reviews().size()), breakdown->reviewCounts()[filter.customerType], 2);
        EXPECT_TRUE(std::ranges::all_of(pager.reviews(), [&](const auto &review) { return filter.matches(*review); }));
    }
    // The pager keeps what it loads to itself and doesn't add it to the hotel.
    EXPECT_TRUE(hotel->reviews.empty());
}

TEST_F(ReviewsTests, UserReviewsIncludeInvitationsAndPublishedOnes)
{
    // Runs the server method directly on the world, without a client, and feeds its result to the
    // parser that the app uses.
    const ServerCall call("mobile.getUserReviews", {{"auth_token", tokenFor(DemoAccount::Plain)}}, "https://a.test");
    std::set<RZRUserReviewStatus> statuses;
    for (const QVariant &entry : callServerMethod(call, servers().world()).toList()) {
        const auto review = RZRUserReview::withJSON(*RZJSONWrapper::fromJSON<RZJSONUserReview>(entry));
        EXPECT_LT(review.checkinDate, review.checkoutDate);
        statuses.insert(review.status);
    }
    // Comparing whole sets requires both statuses to occur and rules out a third.
    EXPECT_EQ(statuses, std::set({RZRUserReviewStatus::Invitation, RZRUserReviewStatus::Published}));
}

TEST_F(ReviewsTests, OnlyOwnHostConfirmsReview)
{
    const QUrl form = RZReviewURLFormatter::formURL("../a/reviewsubmitted");
    // Counted on the encoded path, where an escaped slash is not a slash. The argument's own
    // slashes therefore must not add path segments.
    EXPECT_EQ(form.path(QUrl::FullyEncoded).count(u'/'), 2);
    EXPECT_FALSE(RZReviewURLFormatter::isConfirmationURL(form, form));
    EXPECT_TRUE(RZReviewURLFormatter::isConfirmationURL(form.resolved(QUrl("/reviewsubmitted.en.html")), form));
    // The marker counts in the path, not in the query.
    EXPECT_FALSE(RZReviewURLFormatter::isConfirmationURL(form.resolved(QUrl("/a.html?reviewsubmitted")), form));
    EXPECT_FALSE(RZReviewURLFormatter::isConfirmationURL(QUrl("https://other.test/reviewsubmitted.en.html"), form));
}

TEST(ReviewWebTrackerTests, ReportsNameTypeAndTextLength)
{
    // Lengths are counted in decoded characters: 199 times "%C3%A9" is 1194 bytes but 199 letters,
    // still short. Both comments count together, so 150 + 50 = 200 is long. A custom name makes a
    // nickname unless non_anon=1 is sent along.
    const struct
    {
        QByteArray body;
        const char *name, *text;
    } cases[] = {
        {"", "Anonymous", "No Text"},
        {"non_anon=1&custom_name=A&hotel_negative=" + QByteArray("%C3%A9").repeated(199), "Real Name", "Short Text"},
        {"custom_name=A&hotel_positive=" + QByteArray(150, 'a') + "&hotel_negative=" + QByteArray(50, 'a'), "Nickname",
         "Long Text"},
    };
    for (const auto &[body, name, text] : cases) {
        RZRReviewWebTracker::trackRequest({.body = body});
        // Each request ends with two events, the name type and then the text length. They are read
        // from the end because the shared sink may hold events of earlier cases.
        const auto events = AnalyticsSink::shared().recorded(AnalyticsSink::Kind::Event);
        EXPECT_EQ(events.end()[-2]["label"].toString(), name);
        EXPECT_EQ(events.back()["label"].toString(), text);
    }
}

TEST(ReviewPhotoTests, ChoosesSmallestSizeThatCovers)
{
    // Sizes come from the keys, and "id" is no size, so two images remain. A width of 120 exceeds
    // the 100 of the small one and needs the large one; 999 exceeds both and gets the largest
    // there is.
    const RZReviewPhoto photo({{"400_300_2x", "https://a.test/l"}, {"100_50", "https://a.test/s"}, {"id", "7"}});
    EXPECT_EQ(photo.imageInfos().size(), 2u);
    EXPECT_EQ(photo.infoForImageFittingSize({80, 40}).URL.path(), "/s");
    EXPECT_EQ(photo.infoForImageFittingSize({120, 40}).URL.path(), "/l");
    EXPECT_EQ(photo.infoForImageFittingSize({999, 999}).URL.path(), "/l");
}

TEST(ReviewPhotoTests, FetchWithoutURLFails)
{
    Error failure;
    // The error is read right after the call, so the callback has to run before
    // fetchImageForReviewPhoto() returns.
    RZReviewPhotoLoader().fetchImageForReviewPhoto(RZReviewPhoto(QVariantMap()), {},
                                                   [&](const UIImage &, const Error &error) { failure = error; });
    EXPECT_EQ(failure.domain(), "RZReviewPhotoLoaderErrorDomain");
}

TEST(DateIntervalTests, FollowsApplicationLanguage)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(RZRDateIntervalFormatter::stringFromDate({2026, 3, 5}, {2026, 3, 8}), "5.–8. März 2026");
    // A missing end date gives an empty text, not the start date alone.
    EXPECT_EQ(RZRDateIntervalFormatter::stringFromDate({2026, 3, 5}, {}), "");
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("ar"));
    EXPECT_EQ(RZRDateIntervalFormatter::stringFromDate({2026, 3, 5}, {2026, 3, 8}), "5–8 مارس 2026");
}
