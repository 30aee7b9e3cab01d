/*
 * Follows two ways of reviewing a stay against the test server. One test rates a check-in offline
 * and expects it to be sent once after a restart; the other starts at a property's page, follows
 * its invitation and completes the form with the helpers of ReviewJourney.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Reviews/ReviewJourney.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/HotelRoutes.h"

class ReviewStayTests : public ReviewJourney
{
protected:
    static QVariantList ratingsOnServer() { return control("listCheckinRatings")["ratings"].toList(); }
};

TEST_F(ReviewStayTests, CheckinRatedOfflineIsSentOnceAfterRestart)
{
    launch();
    signInAndLoadStays();
    openList();
    goOffline();
    driver.tap(button("Review your stay"));
    driver.tap("Rate your check-in");
    driver.tap(button("Good"));
    screenshot("check-in rated");
    driver.tap(button("Submit"));
    driver.waitFor("You rated it “Good”.");
    screenshot("review launchpad");
    EXPECT_TRUE(ratingsOnServer().isEmpty());

    quit();
    goOnline();
    launch();
    driver.waitUntil([] { return !ratingsOnServer().isEmpty(); });
    // The rating is already on the server here, so this second start would reveal one that is
    // still queued and sent again.
    restart();
    driver.wait(3);
    EXPECT_EQ(ratingsOnServer().size(), 1);
}

TEST_F(ReviewStayTests, PropertyPageInvitesGuestToReviewPastStay)
{
    launch();
    const ExperimentVariant invitation("ugc_hp_review_your_stay_cta_iphone", 1);
    signInAndLoadStays();
    const CompletedResvanas stays = store().resvanas();
    // The result is dereferenced at once, so the signed-in user must have a past stay that has an
    // invitation and no submitted review.
    const auto stay = *std::ranges::find_if(stays, [](const auto &each) {
        return each->isPast() && !each->reviewInvitationID.isEmpty() && !each->reviewAlreadySubmitted;
    });
    stay->reviewInvitationID.clear(); // as if it had been loaded before the invitation
    ASSERT_TRUE(RZUIOpener::openFromVisibleScreen(HotelWithIDRoute{stay->hotel->hotel_id}));
    driver.waitFor(button("Share")); // the page is loaded
    driver.settle();
    const ViewQuery rateStay = button("Rate your stay");
    scrollDownTo(rateStay);
    screenshot("invitation to review");
    driver.tap(rateStay);
    driver.settle();
    // The button leads straight to the questions, with no further choice of what to review.
    answerAllQuestions();
    describeTripAndSubmit();
    driver.waitFor("Thank you for your review");
}
