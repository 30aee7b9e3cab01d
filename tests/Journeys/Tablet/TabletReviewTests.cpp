/*
 * Follows one stay on the tablet from a rating tapped offline to a published review. The rating
 * waits until the network is back, then a saved picture is added to it and uploaded. After a
 * restart a week later the review is written, checked and shown on the property page. The steps
 * build on each other: the photo is offered after the rating, and the review is published by the
 * stay's identifier kept from the start.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/ReservationActions/ReviewEligibility.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Tablet/TabletJourney.h"
#include "Platform/Pictures/SavedPicture.h"

class TabletReviewTests : public TabletJourney
{
protected:
    static QVariantList ratingsOnServer() { return control("listCheckinRatings")["ratings"].toList(); }
};

TEST_F(TabletReviewTests, StayRatedOfflineIsReviewedWithItsPhotos)
{
    savePicture("Room 12");
    servers().world().experiments = {{"ugc_review_list_photos", 1}, {"revc_fix_review_webform", 1}};
    launch();
    signIn("plain@example.com");
    driver.waitUntil([] { return !AggregateResvanaCloud::instance()->resvanas().empty(); });
    const auto stays = AggregateResvanaCloud::instance()->resvanas();
    const auto stay = *std::ranges::find_if(stays, [](const auto &one) { return one->isCurrent(); });

    openFromAccountMenu("Reservations");
    goOffline();
    driver.tap("Rate your stay");
    driver.settle();
    driver.tap(button("Good"));
    driver.waitFor(button("Add photos"));
    // Offline the rating shows on screen but must not have reached the server; once online it
    // arrives without another tap.
    EXPECT_TRUE(ratingsOnServer().isEmpty());
    goOnline();
    driver.waitUntil([] { return !ratingsOnServer().isEmpty(); });
    screenshot("photos of a stay");

    driver.tap(button("Add photos"));
    driver.tap(button("OK"));
    driver.settle();
    screenshot("camera of a stay");
    driver.tap(button("Choose a photo"));
    driver.waitFor("Room 12").tap();
    // Seeing the button is not enough, as it must also be enabled before the tap.
    driver.waitUntil([&] { return driver.sees(button("Done")) && driver.find(button("Done")).isEnabled(); });
    driver.tap(button("Done"));
    driver.settle();
    driver.tap(button("OK"));
    driver.waitFor("Thank you");
    screenshot("thanks for a rating");
    driver.waitUntil([] { return control("listPhotoUploads")["uploads"].toList().size() == 1; });

    quit();
    // The clock moves while the app is closed, so the next launch starts seven days later.
    Calendar::setNow(Calendar::now().addDays(7));
    launch();
    openFromAccountMenu("My reviews");
    driver.waitFor("Write a review");
    screenshot("my reviews");
    driver.tap("Write a review");
    driver.waitFor(button("Send review"));
    driver.tap("Staff: 10");
    driver.findAll(field()).front().type("We loved the garden");
    driver.tap(button("Send review"));
    driver.waitFor("Being checked");
    screenshot("my review is being checked");
    driver.waitUntil([&] {
        // The stay is looked up again by its identifier, since the object in hand dates from
        // before the restart.
        const auto stored = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(stay->resvana_id);
        return stored && !resvanaEligibleForWritingReview(*stored);
    });
    control("publishReview", {{"bn", stay->resvana_id}});
    resvana->open(QString("resvana://hotel/%1?component=review").arg(stay->hotel->hotel_id));
    driver.waitFor("We loved the garden");
    EXPECT_FALSE(driver.sees("Paula")) << "no name was given";
    screenshot("published review");
    EXPECT_EQ(ratingsOnServer().size(), 1);
}
