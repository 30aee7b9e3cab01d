#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Property/PropertyJourney.h"

using ReadReviewsTests = PropertyJourney;

TEST_F(ReadReviewsTests, FilterIsClearedWhenScreenCloses)
{
    launch();
    const ExperimentVariant photos("ugc_review_list_photos", 1), votes("ugc_review_list_helpful_votes", 1);
    const QString allReviews = seeAllXReviewsString(*searchSalzburg());
    driver.tap(HotelResults::instance().primaryRelevant().front()->name);
    driver.waitUntil([] { return !orEmpty(Resvana::currentResvana()->hotel()).reviews.empty(); });

    const auto waitForPage = [&] {
        driver.wait(1);
        driver.waitUntil([&] { return driver.find(button("Filters")).isEnabled(); });
        driver.wait(1);
    };
    driver.settle();
    scrollDownTo(allReviews).tap();
    waitForPage();
    screenshot("reviews");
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
