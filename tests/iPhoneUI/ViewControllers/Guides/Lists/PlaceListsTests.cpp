/*
 * Checks the lists of landmarks, restaurants, districts, city secrets and saved places: their
 * filters, their order by distance and the text of their rows. showList() builds a list from the
 * fixture's guide, so a test changes the guide first and then calls it. Where a list is expected
 * to react to a change of position or saved places, the test keeps it open and looks again. Places
 * that are opened arrive in opened through the fixture's route.
 */
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPagesUnderTest.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideDistrictsListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideLandmarksListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideRestaurantsListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuideSecretsListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Saved/RZGuideSavedPlacesViewController.h"

namespace {

class PlaceListsTests : public LandingPagesUnderTest
{
protected:
    template <class List>
    std::shared_ptr<List> showList()
    {
        const auto list = std::make_shared<List>(guide);
        show(list);
        return list;
    }
    // Builds the same text as the fixture's handler for places, such as "place 12", to compare
    // with opened.
    static QString openedPlace(const RZGuideLocation &place)
    {
        return QString("place %1").arg(place.locationRecord.identifier);
    }
};

} // namespace

TEST_F(PlaceListsTests, FiltersLandmarks)
{
    const auto list = showList<GuideLandmarksListViewController>();
    const auto all = list->places();
    driver.tap(button("Filter"));
    // All kinds are selected at first, so this tap clears them.
    driver.tap("All sights");
    driver.tap(button("Apply"));
    // Applying an empty selection leads to a message. The filter is still open behind it, which is
    // why the next tap can choose a kind directly.
    driver.tap(button("OK"));
    EXPECT_TRUE(list->places().empty());
    driver.tap("Museums and history");
    driver.tap(button("Apply"));
    driver.settle();
    EXPECT_FALSE(list->places().empty());
    EXPECT_LT(list->places().size(), all.size());

    // A new layout keeps the filter.
    const size_t filtered = list->places().size();
    list->view()->setNeedsLayout();
    driver.settle();
    EXPECT_EQ(list->places().size(), filtered);

    const auto first = list->places().front();
    list->selectPlace(first->locationRecord);
    // No landmark has the identifier -1. Selecting it must do nothing, so opened holds just the
    // place before.
    list->selectPlace({GuidePlaceKind::Landmark, -1});
    EXPECT_EQ(opened, QStringList(openedPlace(*first)));
}

// The test never provides a position, so the choice is refused and the setting stays off.
TEST_F(PlaceListsTests, RefusesToMeasureFromUnknownPosition)
{
    const auto list = showList<GuideRestaurantsListViewController>();
    EXPECT_FALSE(list->places().empty());
    driver.tap(button("Filter"));
    driver.tap("Distance from me");
    EXPECT_TRUE(driver.sees("Not available right now"));
    driver.tap(button("OK"));
    EXPECT_FALSE(prefersOwnOrigin());
}

TEST_F(PlaceListsTests, ListsCitySecretsAndDistrictsFromNearest)
{
    showList<RZGuideSecretsListViewController>();

    const auto last = guide.content->districts.back();
    // Puts the hotel in the district that comes last in the guide, so that the order by distance
    // must differ from the guide's own.
    guide.resvana->hotelLocation = last->location;
    const auto districts = showList<GuideDistrictsListViewController>();
    const GuideOrigin origin = stayOrigin(guide);
    EXPECT_TRUE(
        std::ranges::is_sorted(districts->places(), {}, [&](const auto &place) { return origin.metresTo(*place); }));
    districts->selectPlace(last->locationRecord);
    driver.settle();
    // The row's text holds the name and the note on the stay, joined by a comma.
    EXPECT_TRUE(driver.sees(last->locationName + ", You're staying here"));

    const auto first = guide.content->districts.front();
    EXPECT_NE(districts->places().front(), first);
    // Reports a position to the shared location manager in the way the system does, so the open
    // lists hear of it as they would on a device.
    const auto moveTo = [](const RZGuideLocation &place) {
        CLLocationManager manager;
        ResvanaLocationManager::sharedLocationManager()->locationManagerDidUpdateLocations(
            manager, {CLLocation{place.location, 10, Calendar::now()}});
    };
    moveTo(*first);
    // The list that was already open has sorted itself again, without a new showList().
    EXPECT_EQ(districts->places().front(), first);
    showList<GuideDistrictsListViewController>();
    EXPECT_TRUE(driver.sees(first->locationName + ", You have arrived"));

    const auto landmarks = showList<GuideLandmarksListViewController>();
    // Landmarks are measured from the user only with this setting, so it must be on before the
    // position changes.
    setPrefersOwnOrigin(true);
    // Chosen from the current order, so a list that ignored the new position would fail the check.
    const auto farthest = landmarks->places().back();
    moveTo(*farthest);
    EXPECT_EQ(landmarks->places().front(), farthest);

    // For a stay in a suburb, the nearest district would be wrong.
    const ExperimentVariant suburbs("guides_suburbs_iphone", 1);
    guide.resvana->originalCityUFI = 1;
    // The hotel is still located in this district. The row must appear without the note all the
    // same, because the stay was booked for another city.
    showList<GuideDistrictsListViewController>()->selectPlace(last->locationRecord);
    driver.settle();
    EXPECT_TRUE(driver.sees(last->locationName));
    EXPECT_FALSE(driver.sees("You're staying here"));
}

TEST_F(PlaceListsTests, ShowsNoDistanceToPlaceWithoutPosition)
{
    // The secret and the content are copied before they are changed, and the guide then points to
    // the new content. The downloaded one remains as it was.
    const auto secret = std::make_shared<RZGuideCitySecret>(*guide.content->citySecrets.front());
    secret->location = {};
    const auto content = std::make_shared<GuideContent>(*guide.content);
    content->citySecrets = {secret};
    guide.content = content;
    showList<RZGuideSecretsListViewController>();
    // The text ends with the type of the place, where a distance would otherwise follow.
    EXPECT_TRUE(driver.sees(secret->locationName + ", " + secret->locationType));
    Driver::saveScreenshot("Guide list, place without position");
}

TEST_F(PlaceListsTests, FollowsSavedPlaces)
{
    const auto list = showList<RZGuideSavedPlacesViewController>();
    RZTripAssistant &assistant = *RZTripAssistant::forUFI(city);
    const QString empty = "Save places in " + guide.city.cityName + " to find them here.";
    EXPECT_TRUE(driver.sees(empty));

    const auto landmark = guide.content->landmarks.front();
    const auto restaurant = guide.content->restaurants.front();
    // A saved place may have left the guide since. It gets no row, and at the end the list counts
    // as empty although this one is still saved.
    assistant.savePlace({GuidePlaceKind::Landmark, -1, "No longer in the guide"});
    assistant.savePlace(landmark->locationRecord);
    assistant.savePlace(restaurant->locationRecord);
    driver.settle();
    // The list was empty when it was opened, so the images of its new rows need a wait of their
    // own.
    driver.waitUntil([&] { return !hasPendingImages(*list->view()); });
    driver.settle();
    EXPECT_FALSE(driver.sees(empty));

    const QPointF row = driver.find(landmark->locationName).frame().center();
    // Swipes the row 150 points to the left, which uncovers its Delete button.
    driver.drag(row, row - QPointF(150, 0));
    driver.tap(button("Delete"));
    driver.settle();
    EXPECT_FALSE(driver.sees(landmark->locationName));
    driver.tap(restaurant->locationName);
    EXPECT_EQ(opened, QStringList(openedPlace(*restaurant)));
    // This change comes from outside the list, unlike the swipe above, and must reach it too.
    assistant.removeSavedPlace(restaurant->locationRecord);
    driver.settle();
    EXPECT_TRUE(driver.sees(empty));
}
