/*
 * Opens a property's guest reviews in the running app. One journey narrows the list with a filter,
 * leaves it and checks that the filter is gone on return; the other finds a hotel with very few
 * reviews and checks that a note about the missing score leads to the reviews.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Property/PropertyJourney.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Presentation/VisibleViewController.h"

using ReadReviewsTests = PropertyJourney;

TEST_F(ReadReviewsTests, FilterIsClearedWhenScreenCloses)
{
    launch();
    const ExperimentVariant photos("ugc_review_list_photos", 1), votes("ugc_review_list_helpful_votes", 1);
    // Also runs the search: the label is made from the hotel that searchSalzburg() returns.
    const QString allReviews = seeAllXReviewsString(*searchSalzburg());
    driver.tap(HotelResults::instance().primaryRelevant().front()->name);
    driver.waitUntil([] { return !orEmpty(Resvana::currentResvana()->hotel()).reviews.empty(); });

    const auto waitForPage = [&] {
        // Without this pause, a Filters button that is still enabled would end the wait at once.
        driver.wait(1);
        driver.waitUntil([&] { return driver.find(button("Filters")).isEnabled(); });
        driver.wait(1);
    };
    driver.settle();
    scrollDownTo(allReviews).tap();
    waitForPage();
    screenshot("reviews");
    // The first match stands for the unfiltered order and is compared again after reopening.
    const QString firstComment = driver.find("Liked: ").name();

    driver.tap(button("Filters"));
    driver.find(QAccessible::Slider).increase();
    driver.tap(button("Done"));
    waitForPage();
    EXPECT_TRUE(driver.sees("Reviews - Solo traveller"));

    driver.swipeBack();
    driver.tap(allReviews);
    waitForPage();
    EXPECT_EQ(driver.find("Liked: ").name(), firstComment);
}

TEST_F(ReadReviewsTests, FewReviewsGiveNoScore)
{
    launch();
    const ExperimentVariant noScore("revc_no_review_score_iphone", 1);
    searchFor("Vienna");
    const Hotels found = HotelResults::instance().primaryRelevant();
    // One to four reviews: 4 passes and 5 does not. Zero is left out because the journey goes on
    // to read a review.
    const auto isNew = [](const auto &hotel) { return hotel->reviewCount > 0 && hotel->reviewCount < 5; };
    const auto hotel = std::ranges::find_if(found, isNew);
    // Stops the test before `hotel`, an iterator into `found`, is dereferenced.
    ASSERT_NE(hotel, found.end());
    open(*currentlyVisibleViewController(), HotelRoute{.hotel = *hotel, .reason = "show_hotel"});
    driver.waitUntil([&] { return !(*hotel)->reviews.empty(); });
    driver.settle();
    scrollDownTo("No review score yet");
    screenshot("few reviews");
    driver.tap("No review score yet");
    driver.waitFor("Why is there no score?");
    driver.waitFor("Liked: ");
    screenshot("reviews without a score");
}
