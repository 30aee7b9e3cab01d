/*
 * Uploads a photo in two ways, from the review screen of a stay and through a link to a property.
 * Both tests choose the picture that the fixture has saved and wait until the server lists one
 * upload. The first also restarts the app to see that the photo isn't sent again.
 */
#include "Journeys/Stays/TripsJourney.h"
#include "Platform/Pictures/SavedPicture.h"

class StayPhotosTests : public TripsJourney
{
protected:
    // The constructor runs before the test's body, so the picture is there before the app is
    // launched.
    StayPhotosTests() { savePicture("Room 12"); }

    static QVariantList uploads() { return control("listPhotoUploads")["uploads"].toList(); }
};

TEST_F(StayPhotosTests, PhotosOfStayAreSubmittedFromItsReviewScreen)
{
    servers().world().experiments = {{"ugc_launchpad_photo_upload_fix", 1}, {"in_stay_photo_review", 1}};
    launch();
    signInAndLoadStays();
    openList();
    driver.tap(button("Review your stay"));
    driver.tap("Add photos");
    driver.tap(button("Room"));
    driver.waitFor("Room 12").tap();
    driver.waitFor(button("Choose")).tap();
    // The button may be out of sight while a picture is being chosen, so its presence is tested
    // before its state is read. Being selected shows that the photo was taken up.
    driver.waitUntil([&] { return driver.sees(button("Room")) && driver.find(button("Room")).isSelected(); });
    screenshot("add photos");
    driver.tap(button("Submit"));
    driver.waitFor("You shared 1 photo.");
    driver.waitUntil([] { return uploads().size() == 1; });

    restart();
    driver.wait(3);
    EXPECT_EQ(uploads().size(), 1);
}

TEST_F(StayPhotosTests, LinkPostsPhotoOfProperty)
{
    launch();
    signIn("plain@example.com");
    resvana->open(
        QString("resvana://hotel/%1?component=photo&action=create").arg(mostPopularPropertyIn("Salzburg").id));
    driver.waitFor("Room 12").tap();
    driver.waitFor(button("Use this photo"));
    screenshot("photo of a property");
    driver.tap(button("Use this photo"));
    driver.waitFor("Thank you for your photo");
    screenshot("thanks for a photo");
    driver.waitUntil([] { return uploads().size() == 1; });
}
