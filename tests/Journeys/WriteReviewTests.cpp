/*
 * Follows one review from the list of stays to the hotel's page: a picture is saved before the
 * launch, a stay is rated, described and submitted, and the published text is then looked up by a
 * link. The stay comes from the store, so that its ids can drive the publishing command and that
 * link.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Journeys/TripsJourney.h"
#include "Platform/Pictures/SavedPicture.h"

using WriteReviewTests = TripsJourney;

TEST_F(WriteReviewTests, ReviewOfPastStayReachesPropertyPage)
{
    savePicture("Room 12");
    launch();
    signInAndLoadStays();
    const auto stays = store().resvanas();
    const auto stay =
        *std::ranges::find_if(stays, [](const auto &one) { return resvanaEligibleForWritingReview(*one); });
    openList();
    scrollToSection(2);
    Control(driver, list().cellForRowAtIndexPath({2, 0})).find(button("Review your stay")).tap();
    driver.tap("Write a review");
    driver.settle();
    for (int question = 0; question < 6; ++question) {
        driver.tap("Great");
        driver.settle();
    }
    driver.find(field("What did you like?")).type("We loved the garden");
    driver.tap("Room");
    driver.waitFor("Room 12").tap();
    driver.waitFor(button("Choose")).tap();
    // Seeing the name isn't enough: the tag counts once it is selected, so the test polls for
    // both.
    driver.waitUntil([&] { return driver.sees("Room") && driver.find("Room").isSelected(); });
    driver.tap(button("Purpose of your trip"));
    driver.tap("Leisure");
    driver.tap(button("Who did you travel with?"));
    driver.tap("Young couple");
    screenshot("review");
    driver.tap(button("Submit"));
    driver.waitFor("You gave it 10.0.");
    // The photo may arrive after the confirmation, so wait until exactly one upload is listed.
    driver.waitUntil([] { return control("listPhotoUploads")["uploads"].toList().size() == 1; });

    control("publishReview", {{"bn", stay->resvana_id}});
    resvana->open(QString("resvana://hotel/%1?component=review").arg(stay->hotel->hotel_id));
    driver.waitFor("We loved the garden");
    screenshot("published review");
}
