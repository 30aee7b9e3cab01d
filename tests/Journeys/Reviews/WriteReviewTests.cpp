/*
 * Follows one review from the form to the property's page. The test writes it with a photo, finds
 * it among the user's reviews while it is being checked, has the server publish it, and then looks
 * for its text, photo and author at the property. Last, it filters the reviews by type of
 * traveller and expects this one to remain, since describeTripAndSubmit() chose friends.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Journeys/Reviews/ReviewJourney.h"
#include "Platform/Pictures/SavedPicture.h"

using WriteReviewTests = ReviewJourney;

TEST_F(WriteReviewTests, ReviewOfPastStayReachesPropertyPage)
{
    savePicture("Room 12");
    servers().world().experiments = {{"ugc_single_review_screen_photos", 1}, {"ugc_review_list_photos", 1}};
    launch();
    signInAndLoadStays();
    const auto stays = store().resvanas();
    const auto stay =
        *std::ranges::find_if(stays, [](const auto &one) { return resvanaEligibleForWritingReview(*one); });
    openList();
    scrollToSection(2);
    // Looked up after scrolling, because a table has cells only for rows in view. Searching within
    // the cell avoids the same button in other rows.
    Control(driver, list().cellForRowAtIndexPath({2, 0})).find(button("Review your stay")).tap();
    driver.tap("Write a review");
    driver.settle();
    answerAllQuestions();
    driver.find(field("What did you like?")).type("We loved the garden");
    driver.tap("Room");
    driver.waitFor("Room 12").tap();
    driver.waitFor(button("Choose")).tap();
    driver.waitUntil([&] { return driver.sees("Room") && driver.find("Room").isSelected(); });
    describeTripAndSubmit();
    driver.waitFor("You gave it 10.0.");
    driver.waitUntil([] { return control("listPhotoUploads")["uploads"].toList().size() == 1; });

    driver.tap(button("Back"));
    driver.tap(button("Menu"));
    driver.tap("My reviews");
    driver.waitFor("Being checked").tap();
    driver.waitFor("Guest photo 1");
    screenshot("review being checked");
    // The server is told directly to publish, by the ID of the stay chosen above, so that must be
    // the stay reviewed through the list.
    control("publishReview", {{"bn", stay->resvana_id}});
    driver.tap(button("Back"));
    driver.waitUntil([&] { return driver.findAll("Published").size() == 2; });

    resvana->open(QString("resvana://hotel/%1?component=review").arg(stay->hotel->hotel_id));
    driver.waitFor("We loved the garden");
    EXPECT_TRUE(driver.sees("Guest photo 1"));
    EXPECT_TRUE(driver.sees("Paula"));
    screenshot("published review");

    driver.tap("Filter");
    // The number of steps depends on the order of the choices: the heading awaited below names the
    // type that must be reached.
    for (int type = 0; type < 6; ++type)
        driver.find(QAccessible::Slider).increase();
    driver.tap("Done");
    driver.waitFor("Reviews - Group of friends");
    driver.waitFor("We loved the garden");
}
