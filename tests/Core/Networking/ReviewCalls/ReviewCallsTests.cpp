/*
 * Checks the arguments that review requests carry and how replies about reviews are interpreted.
 * The tests of arguments compare the text from ownArguments, which lists them by key without
 * sending anything, so an argument that should be absent shows up as a difference. The vote test
 * goes through the listening server, and the photo test works on a description built in place.
 */
#include "Core/DataModel/Reviews/ReviewPhotoURLs.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ListeningServer.h"
#include "Core/Networking/Requests/OwnArguments.h"
#include "Core/Networking/ReviewCalls/RZRReviewVoteCall.h"
#include "Core/Networking/ReviewCalls/ReviewRequests.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"

using ReviewCallsTests = ListeningServer;

TEST_F(ReviewCallsTests, PageAsksOnlyForWhatItShows)
{
    EXPECT_EQ(ownArguments(reviewPageRequest(
                  7, 50, {.showsHelpfulVotes = true, .filterByReviewerType = "couple", .sortByReviewerType = "solo"})),
              "hotel_ids=7 include_helpful_vote_count=1 mark_good_review=1 offset=50 reviewer_type=couple rows=25 "
              "show_review_id=1 show_review_travel_purpose=1");
}

TEST_F(ReviewCallsTests, TabletNeverAsksForTheHoteliersResponse)
{
    const ExperimentVariant variant("ugc_review_management_response_iphone", 1);
    // On a phone, variant 1 asks for the response. The variant stays in force after the switch to
    // a tablet, where the value has to become 0 nonetheless.
    EXPECT_EQ(featuredReviewRequest({7}, TravelPurpose::Business).showHotelierResponse, 1);
    Device::setTablet(true);
    EXPECT_EQ(ownArguments(featuredReviewRequest({7}, TravelPurpose::Business)),
              "hotel_ids=7 mark_good_review=1 rows=1 show_hotelier_response=0");
}

TEST_F(ReviewCallsTests, SubmitLeavesOutEmptyTextsAndUnratedAspects)
{
    RZRUserReviewDraft draft;
    draft.reviewInvitationID = "i9";
    // An empty title is the same as none: the expected arguments have no title.
    draft.title = "";
    draft.nameType = RZRUserReviewNameType::Anonymous;
    draft.tripPurpose = RZRUserReviewTripPurpose::Other;
    draft.scoreComponents[0].rating = 4;
    draft.scoreComponents[3].rating = 5;
    EXPECT_EQ(ownArguments(submitReviewRequest(draft)),
              "anonymous=1 hotel_clean=0 hotel_services=4 review_invitation_id=i9 stay_purpose=other");
    // A custom name takes the place of the anonymous flag, although nameType is unchanged. Since
    // "anonymous" would sort before "custom_name", finding the name at the very start shows that
    // the flag is gone.
    draft.customName = "Ada";
    EXPECT_TRUE(ownArguments(submitReviewRequest(draft)).startsWith("custom_name=Ada hotel_clean"));
}

TEST_F(ReviewCallsTests, VoteSucceedsOnlyWithExactOK)
{
    HotelReview review;
    review.reviewHash = "abc";
    // The comparison is case-sensitive, so "OK" fails just as a reply that isn't an object does.
    for (const auto &[response, succeeds] :
         {std::pair{R"({"message": "ok"})", true}, {R"({"message": "OK"})", false}, {"[]", false}}) {
        said = response;
        const Error error = errorOf([&](auto done) { return submitHelpfulVoteForReview(review, done); });
        EXPECT_EQ(!error, succeeds) << response;
        EXPECT_EQ(argument("review_hash"), "abc");
    }
}

TEST_F(ReviewCallsTests, AnonymousPhotosHideTheGuestsName)
{
    // The photo comes in two sizes, and its file name, s.jpg or l.jpg, tells which one was chosen.
    const auto review = RZJSONWrapper::fromJSON<RZJSONHotelReviewsPhotosDescription>(QVariantMap{
        {"guest_name", "Ada"},
        {"anonymous", 1},
        {"photo",
         QVariantMap{
             {"photo_id", 3}, {"max300", "https://images.test/s.jpg"}, {"max600", "https://images.test/l.jpg"}}}});
    // A phone without a retina screen gets the small size as its full photo and an empty
    // high-resolution URL. A tablet gets the large size as its full photo.
    Device::setRetina(false);
    const PhotoURL photo = fullPhotoURLs(*review).at(0);
    EXPECT_EQ(photo.info->username, "Anonymous");
    EXPECT_EQ(photo.URL.fileName(), "s.jpg");
    EXPECT_TRUE(hiresPhotoURLs(*review).at(0).URL.isEmpty());
    Device::setTablet(true);
    EXPECT_EQ(fullPhotoURLs(*review).at(0).URL.fileName(), "l.jpg");
}
