/*
 * Drives the detail screen of a guide place as a user would: showing, saving, photos, ratings,
 * tips and opening the map. Tests put a place on the screen with showPlace(), scroll to what they
 * need, tap, and then check visible texts or the state of the shared guide. Experiment variants
 * are local objects made before the screen opens, and they decide whether rating and tips appear.
 * Parts that load later are waited for before the test scrolls on, because they make the page
 * longer.
 */
#include "Core/Account/DemoSignIn.h"
#include "Core/Guides/Ratings/RZRRatePOIService.h"
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/WorkerActivity.h"
#include "Platform/URLLoading/SessionLoader.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPagesUnderTest.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Header/PlaceSubtitle.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Header/RZGuideLocationDetailHeaderImageTableViewHeader.h"
#include "iPhoneUI/ViewControllers/Guides/Place/RZCityGuideDetailViewController.h"

namespace {

class PlaceDetailTests : public LandingPagesUnderTest
{
protected:
    // Returns once the header agrees with the place: a gradient is present exactly when the place
    // has photo paths. For a place without photos the wait therefore ends when no gradient is
    // there, so callers needn't know which case they have.
    void showPlace(const std::shared_ptr<const RZGuideLocation> &place)
    {
        show(std::make_shared<RZCityGuideDetailViewController>(guide, place));
        const auto *header = subviewOfClass<RZGuideLocationDetailHeaderImageTableViewHeader>(*driver.window(), true);
        driver.waitUntil([&] {
            const bool hasPhoto = subviewOfClass<RZGradientView>(header->bottomBackground()) != nullptr;
            return hasPhoto == !place->photoPaths.isEmpty();
        });
    }
    // Without animation, since the rows may change their heights.
    void scrollToEnd()
    {
        // One drag covers 570 points, which may not reach the end of a long page. Settling between
        // drags lets rows take their final height before the next one starts.
        for (int i = 0; i < 3; ++i) {
            driver.drag({180, 600}, {180, 30});
            driver.settle();
        }
    }
    const std::shared_ptr<const RZGuideLandmark> &landmark() const { return guide.content->landmarks.front(); }
    bool isSaved(const RZGuideLocation &place) const { return guide.savedPlaces->contains(place.locationRecord); }

private:
    // Stands in for the map screen: it notes the identifier in opened and returns true to report
    // the route as handled. Being a member, the subscription lasts for the whole test.
    const Subscription map_ =
        provideRoute<GuidePlaceOnMapRoute>([this](UIViewController &, const GuidePlaceOnMapRoute &route) {
            opened << QString("map of %1").arg(route.identifier);
            return true;
        });
};

} // namespace

TEST_F(PlaceDetailTests, ShowsEveryKindOfPlace)
{
    const GuideContent &content = *guide.content;
    // One place of each kind goes through the same steps, so a new kind of place belongs in this
    // list too.
    for (const std::shared_ptr<const RZGuideLocation> &place : GuidePlaces<RZGuideLocation>{
             landmark(), content.restaurants.front(), content.districts.front(), content.citySecrets.front()}) {
        const QString kind = guidePlaceKindName(place->locationRecord.type);
        showPlace(place);
        EXPECT_TRUE(driver.sees(place->locationName)) << qPrintable(kind);
        Driver::saveScreenshot("Guide place, " + kind);
        scrollToEnd();
        Driver::saveScreenshot("Guide place, " + kind + ", end");
        driver.tap("Show on map");
        // Taking the entry out leaves nothing behind that could make the check pass for the next
        // kind of place.
        EXPECT_EQ(opened.takeLast(), QString("map of %1").arg(place->locationRecord.identifier));
    }
}

TEST_F(PlaceDetailTests, HeaderCanBeDestroyedWhilePhotoLoads)
{
    using Header = RZGuideLocationDetailHeaderImageTableViewHeader;
    auto header = std::make_shared<Header>(*landmark(), AttributedString());
    header->loadPhoto(landmark()->headerPhotoURL(), {300, 200});
    // The weak reference has to be made while the header still exists. That it is empty after
    // reset() shows that the running load doesn't own the header.
    const Weak<Header> destroyed(header.get());
    header.reset();
    EXPECT_FALSE(destroyed);
    // The test must outlast the load, so that its completion arrives here, after the header is
    // gone, and would fail in this test and not in a later one.
    driver.waitUntil([] { return !SessionLoader::isAnyLoading() && !areWorkersBusy(); });
    driver.settle();
}

TEST_F(PlaceDetailTests, HidesMapOfPlaceWithoutPosition)
{
    // A copy is changed, since the landmark itself belongs to the guide content that the fixture
    // hands out.
    const auto place = std::make_shared<RZGuideLandmark>(*landmark());
    place->location = {};
    showPlace(place);
    // Other places show the map button after this scroll, so looking for it without scrolling
    // would prove nothing.
    scrollToEnd();
    Driver::saveScreenshot("Guide place without position");
    EXPECT_FALSE(driver.sees("Show on map"));
}

TEST_F(PlaceDetailTests, ShowsPriceLevelIfKnown)
{
    RZGuideRestaurant restaurant = *guide.content->restaurants.front();
    restaurant.priceRange = GuidePriceRange::CheapEat;
    EXPECT_TRUE(subtitleForLocation(guide, restaurant).string().startsWith(restaurant.locationType + " £££ • "));
    // The screen gets its own copy, so the later change of restaurant.priceRange affects only the
    // direct calls below.
    showPlace(std::make_shared<RZGuideRestaurant>(restaurant));
    EXPECT_TRUE(driver.sees(restaurant.locationType + ", Inexpensive, "));
    restaurant.priceRange = GuidePriceRange::Unknown;
    EXPECT_TRUE(subtitleForLocation(guide, restaurant).string().startsWith(restaurant.locationType + " • "));
    // A known price adds a second separator, as in type, Inexpensive, distance. One separator
    // means that no empty price part was left in between.
    EXPECT_EQ(spokenSubtitleForLocation(guide, restaurant).count(", "), 1); // only the type and the distance
}

TEST_F(PlaceDetailTests, MeasuresFromPropertyIfGuideCoversIt)
{
    // Changes the fixture's reservation and leaves it changed, so each call sets both the
    // property's position and the city of stay before it reads the subtitle.
    const auto subtitleFrom = [this](const CLLocationCoordinate2D &property, qint64 cityOfStay) {
        guide.resvana->hotelLocation = property;
        guide.resvana->originalCityUFI = cityOfStay;
        return subtitleForLocation(guide, *landmark()).string();
    };
    // Needs only to differ from city, the id of the guide's own city.
    constexpr qint64 suburb = 1;
    const QString fromCentre = subtitleFrom(guide.city.location, city);
    const QString fromProperty = subtitleFrom(landmark()->location, city);
    EXPECT_NE(fromProperty, fromCentre);
    // A property at the landmark counts although its city of stay is another one, so the position
    // decides here and not the id.
    EXPECT_EQ(subtitleFrom(landmark()->location, suburb), fromProperty);
    // With a property at 1, 1 and another city of stay, the distance falls back to the city
    // centre.
    EXPECT_EQ(subtitleFrom({1, 1}, suburb), fromCentre);
}

TEST_F(PlaceDetailTests, SavesPlace)
{
    showPlace(landmark());
    driver.tap("Save this place");
    driver.settle();
    EXPECT_TRUE(isSaved(*landmark()));
    EXPECT_TRUE(driver.sees("Saved to your places"));
    Driver::saveScreenshot("Guide place, saved");

    // The message of the second tap stays for its whole time.
    driver.wait(2);
    driver.tap("Save this place");
    // The message must outlive this wait but not the one at the end, so it lasts between 2 and 4
    // seconds. If it lasts 3, a timer left from the first message would fire about 1 second after
    // the second tap and hide the new message too early.
    driver.wait(2);
    EXPECT_TRUE(driver.sees("Removed from your places"));
    EXPECT_FALSE(driver.sees("Saved to your places"));
    EXPECT_FALSE(isSaved(*landmark()));
    driver.wait(2);
    EXPECT_FALSE(driver.sees("Removed from your places"));

    // Saves behind the screen's back, without its button. The button of the open screen must still
    // become selected.
    RZTripAssistant::forUFI(city)->savePlace(landmark()->locationRecord);
    EXPECT_TRUE(driver.find("Save this place").isSelected());
}

TEST_F(PlaceDetailTests, ShowsDownloadedPhotos)
{
    // An assertion, because without the downloaded graphics the steps below would have no photos
    // to page through.
    ASSERT_FALSE(download(city, GuideComponent::Graphics).error());
    showPlace(landmark());
    driver.tap("Show photos");
    driver.waitUntil([&] { return !hasPendingImages(*driver.window()); });
    driver.settle();
    Driver::saveScreenshot("Guide place, photos");
    EXPECT_TRUE(driver.sees("Photo 1 of 2"));
    // Dragging to the left brings the next photo.
    driver.drag({300, 300}, {60, 300});
    driver.settle();
    EXPECT_TRUE(driver.sees("Photo 2 of 2"));
    driver.tap(button("Done"));
    driver.settle();
    EXPECT_TRUE(driver.sees(landmark()->locationName));
}

TEST_F(PlaceDetailTests, StoresRatingAtOnceWithoutTips)
{
    // Only the ratings experiment is on. Without the one for tips, a tap on an answer opens no
    // form and leads straight to the thanks.
    const ExperimentVariant ratings("ugc_poi_ratings_collect", 1);
    showPlace(landmark());
    scrollToEnd();
    Driver::saveScreenshot("Guide place, rating");
    driver.tap(button("Good"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Thank you!"));
    Driver::saveScreenshot("Guide place, rated");

    // Also on the next visit.
    showPlace(landmark());
    scrollToEnd();
    driver.waitFor("Thank you!");
    EXPECT_FALSE(driver.sees(button("Good")));
}

TEST_F(PlaceDetailTests, AsksForRatingOnlyWithStay)
{
    const ExperimentVariant ratings("ugc_poi_ratings_collect", 1), tips("ugc_poi_tips_collect_and_display", 2);
    // Removed before the screen opens, since the reservation is what entitles the user to rate.
    guide.resvana.reset();
    showPlace(landmark());
    scrollToEnd();
    // Once the tips are there, the missing answer button can't be explained by a page that is
    // still loading. The second scroll makes up for the height that the tips added.
    driver.waitFor("See all tips");
    scrollToEnd();
    EXPECT_FALSE(driver.sees(button("Good")));
}

TEST_F(PlaceDetailTests, KeepsTipUntilRatingIsStored)
{
    const ExperimentVariant ratings("ugc_poi_ratings_collect", 1), tips("ugc_poi_tips_collect_and_display", 2);
    showPlace(guide.content->citySecrets.front());
    scrollToEnd();
    driver.waitFor("Tips from other travellers");
    scrollToEnd();
    driver.tap(button("Good"));
    driver.settle();
    Driver::saveScreenshot("Guide place, tip form");
    driver.tap("Your tip for other travellers");
    driver.type("Bring a torch.");
    driver.settle();
    Driver::saveScreenshot("Guide place, tip form with keyboard");
    // Closing the form gives up the rating but not the tip, so no thanks may appear yet.
    driver.tap(button("Close"));
    driver.settle();
    EXPECT_FALSE(driver.sees("Thank you!"));

    driver.tap(button("Good"));
    driver.settle();
    // The rating can still be changed inside the form. Great is the button, while Amazing is the
    // text shown for that choice.
    driver.tap(button("Great"));
    EXPECT_TRUE(driver.sees("Amazing"));
    EXPECT_EQ(driver.find("Your tip for other travellers").value(), "Bring a torch.");
    driver.tap(button("Done"));
    driver.settle();
    EXPECT_TRUE(driver.sees("Thank you!"));
}

TEST_F(PlaceDetailTests, LetsUserHideNameFromTip)
{
    const ExperimentVariant ratings("ugc_poi_ratings_collect", 1), tips("ugc_poi_tips_collect_and_display", 2);
    signInToDemoAccount("member@example.com");
    const RZUserProfileService &account = RZUserProfileService::instance();
    // A profile may be there before its first name is, and the greeting below is built from that
    // name.
    driver.waitUntil([&] { return account.userProfile() && !account.userProfile()->firstName.isEmpty(); });
    const QString name = account.userProfile()->nickNameForReviews;
    // Shows the place afresh each time, so it serves both the phone and the tablet. The second
    // scroll reaches the rating after rows have grown.
    const auto openForm = [&] {
        showPlace(guide.content->citySecrets.back());
        scrollToEnd();
        scrollToEnd();
        EXPECT_TRUE(driver.sees("Hi " + account.userProfile()->firstName + "!"));
        driver.tap(button("Good"));
        driver.settle();
    };
    openForm();
    Driver::saveScreenshot("Guide place, tip form with name");
    // On the phone the button bears the current name and a tap on it leads to the choice. The
    // tablet form shows both choices side by side, so there the selected state is checked instead.
    driver.tap(button(name));
    driver.settle();
    driver.tap("Anonymous");
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Anonymous")));
    EXPECT_FALSE(driver.sees(button(name)));
    driver.tap(button("Close"));
    driver.settle();

    useTablet();
    openForm();
    Driver::saveScreenshot("Guide place, tablet, tip form with name");
    // Anonymous was chosen in a form that was closed, and a new form starts with the name again.
    EXPECT_TRUE(driver.find(button(name)).isSelected());
    driver.tap(button("Anonymous"));
    EXPECT_FALSE(driver.find(button(name)).isSelected());
    EXPECT_TRUE(driver.find(button("Anonymous")).isSelected());
}

TEST_F(PlaceDetailTests, GreetsNextUserAndForgetsTipOfFormerUser)
{
    const ExperimentVariant ratings("ugc_poi_ratings_collect", 1), tips("ugc_poi_tips_collect_and_display", 2);
    // Reads the profile at the time of the call, so the same function gives the new user's
    // greeting after the next sign-in.
    const auto greeting = [] { return "Hi " + RZUserProfileService::instance().userProfile()->firstName + "!"; };
    const auto openForm = [this] {
        driver.tap(button("Good"));
        driver.settle();
        return driver.find("Your tip for other travellers");
    };
    signInToDemoAccount("member@example.com");
    showPlace(landmark());
    scrollToEnd();
    driver.waitFor("See all tips");
    scrollToEnd();
    const QString member = greeting();
    EXPECT_TRUE(driver.sees(member));
    openForm().type("Bring a torch.");
    driver.tap(button("Close"));
    driver.settle();

    // The same user signs in again while the screen stays open. The unsent tip must survive this,
    // as only a change of user may drop it.
    RZUserProfileService::instance().invalidateAuthToken();
    signInToDemoAccount("member@example.com");
    driver.settle();
    scrollToEnd();
    EXPECT_EQ(openForm().value(), "Bring a torch.");
    driver.tap(button("Close"));
    driver.settle();

    RZUserProfileService::instance().invalidateAuthToken();
    // Now another user signs in on the same open screen: the greeting must change, and the tip
    // written by the former user must be gone.
    signInToDemoAccount("plain@example.com");
    driver.settle();
    scrollToEnd();
    EXPECT_TRUE(driver.sees(greeting()));
    EXPECT_FALSE(driver.sees(member));
    EXPECT_NE(openForm().value(), "Bring a torch.");
}

TEST_F(PlaceDetailTests, ListsAllTips)
{
    const ExperimentVariant ratings("ugc_poi_ratings_collect", 1), tips("ugc_poi_tips_collect_and_display", 2);
    showPlace(landmark());
    scrollToEnd();
    driver.waitFor("See all tips");
    driver.settle();
    Driver::saveScreenshot("Guide place, tips");
    driver.tap("See all tips");
    driver.settle();
    const auto list = std::dynamic_pointer_cast<UITableViewController>(
        std::dynamic_pointer_cast<UINavigationController>(driver.window()->rootViewController())->topViewController());
    UITableView &table = *list->tableView();
    // The list starts with 4 rows. Reaching its last row loads more: 50 make it 54, and the next
    // time 6 make it 60.
    EXPECT_EQ(table.numberOfRowsInSection(0), 4);
    // Asks for the row count at each call, because the last row moves from index 3 to index 53
    // after the first load.
    const auto scrollToLastTip = [&] {
        table.scrollToRowAtIndexPath({0, table.numberOfRowsInSection(0) - 1}, UITableViewScrollPosition::Bottom, false);
    };
    scrollToLastTip();
    driver.waitUntil([&] { return table.numberOfRowsInSection(0) == 54; });
    driver.settle();
    Driver::saveScreenshot("Guide place, all tips");
    scrollToLastTip();
    driver.waitUntil([&] { return table.numberOfRowsInSection(0) == 60; });
}

TEST_F(PlaceDetailTests, MirrorsForRightToLeftLanguages)
{
    speak("ar");
    showPlace(guide.content->restaurants.front());
    Driver::saveScreenshot("Guide place, restaurant ar");
    // Half of the 375 point width is 187 in whole numbers, so the save button must lie entirely in
    // the left half.
    EXPECT_LT(driver.find(translatedStringForTag("ios_guides_save_place")).frame().right(), 375 / 2);
    scrollToEnd();
    Driver::saveScreenshot("Guide place, restaurant ar, end");
}

TEST_F(PlaceDetailTests, FitsTablet)
{
    const ExperimentVariant ratings("ugc_poi_ratings_collect", 1), tips("ugc_poi_tips_collect_and_display", 2);
    useTablet({1024, 768});
    showPlace(landmark());
    Driver::saveScreenshot("Guide place, tablet");
    // Uses its own drags, as the points in scrollToEnd() are chosen for the phone's narrow screen.
    // The last drag follows the wait because the tips lengthen the page.
    driver.drag({500, 700}, {500, 100});
    driver.settle();
    driver.drag({500, 700}, {500, 100});
    driver.waitFor("See all tips");
    driver.drag({500, 700}, {500, 100});
    driver.settle();
    driver.tap(button("Bad"));
    driver.settle();
    Driver::saveScreenshot("Guide place, tablet, tip form");

    // A tip that was deleted doesn't keep the rating from being sent.
    driver.tap("Your tip for other travellers");
    driver.type("x");
    driver.press(Qt::Key_Backspace);
    // After the letter is deleted the field is empty but has been edited, and Done is disabled at
    // this point.
    EXPECT_FALSE(driver.find("Done").isEnabled());
    driver.tap(button("OK"));
    driver.window()->endEditing();
    driver.tap("Done");
    driver.settle();
    EXPECT_TRUE(driver.sees("Thank you!"));
}
