/*
 * Exercises the filters that pick and order the landmarks and restaurants of a guide. The tests
 * fill a guide in memory around a centre at 50° north and 10° east, build a filter from it and
 * compare the names it lists, nearest first unless another rule applies. Date and time zone are
 * pinned because opening hours and stays depend on them. The user's position goes through the
 * shared location manager, so it is not tied to one filter.
 */
#include "Core/Guides/Lists/GuidePlaceFilter.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Platform/Foundation/Calendar.h"

#include <gtest/gtest.h>

namespace {

// One degree of latitude is about 111,195 m, so 300 m becomes roughly 0.0027 degrees.
constexpr double degreesPerMetre = 1 / 111'195.0;

class GuidePlaceFilterTests : public testing::Test
{
protected:
    GuidePlaceFilterTests()
    {
        Calendar::setNow(QDateTime({2026, 7, 10}, {12, 0}, Qt::UTC)); // a Friday
        Calendar::setZone(QTimeZone::utc());
        content->bounds = GuideBounds{{49, 9}, {51, 11}};
        guide.city.location = {50, 10};
        // The guide shares this content, so places that a test adds later appear in it too.
        guide.content = content;
    }

    // The distance is from the city's centre, to the north.
    void addLandmark(const QString &name, double metres, const QStringList &themes)
    {
        const auto landmark = std::make_shared<RZGuideLandmark>();
        place(*landmark, name, metres);
        for (const QString &theme : themes)
            landmark->themes.push_back({theme, {}});
        content->landmarks.push_back(landmark);
    }
    void addRestaurant(const QString &name, double metres, GuidePriceRange price, const QVariant &fridays = {})
    {
        const auto restaurant = std::make_shared<RZGuideRestaurant>();
        place(*restaurant, name, metres);
        restaurant->priceRange = price;
        // An invalid variant leaves the hours unset, while an empty list is valid and means closed
        // on Fridays. The key "5" is Friday, counting from Monday as 1.
        if (fridays.isValid())
            restaurant->denormalizedOpeningHours = WeeklyHours::fromRecord(QVariantMap{{"5", fridays}});
        content->restaurants.push_back(restaurant);
    }
    void place(RZGuideLocation &location, const QString &name, double metres) const
    {
        location.locationName = name;
        location.location = {guide.city.location.latitude + metres * degreesPerMetre, guide.city.location.longitude};
    }
    static void moveUserTo(const CLLocationCoordinate2D &coordinate)
    {
        CLLocationManager manager;
        ResvanaLocationManager::sharedLocationManager()->locationManagerDidUpdateLocations(
            manager, {CLLocation{coordinate, 10, Calendar::now()}});
    }
    static QStringList names(const GuidePlaceFilter &filter)
    {
        QStringList names;
        for (const auto &place : filter.filteredPlaces())
            names += place->locationName;
        return names;
    }

    const std::shared_ptr<GuideContent> content = std::make_shared<GuideContent>(1, QVariantMap());
    CityGuide guide;
};

} // namespace

TEST_F(GuidePlaceFilterTests, ShowsPlacesOfSelectedThemes)
{
    addLandmark("Museum", 300, {"culture"});
    addLandmark("Bazaar", 200, {"shopping", "food"});
    addLandmark("Statue", 100, {});
    const auto filter = landmarksFilter(guide);
    // Statue has no theme, so it is missing even while everything is selected.
    EXPECT_EQ(names(*filter), QStringList({"Bazaar", "Museum"}));

    filter->setEverythingSelected(false);
    EXPECT_EQ(names(*filter), QStringList());
    filter->setSelected(0, true);
    EXPECT_EQ(names(*filter), QStringList("Museum"));
    for (size_t option = 1; option < filter->options().size(); ++option)
        filter->setSelected(option, true);
    EXPECT_TRUE(filter->isEverythingSelected());
}

TEST_F(GuidePlaceFilterTests, ComparesWholeMetres)
{
    for (const auto &[name, metres] :
         std::vector<std::pair<QString, double>>{{"11.5", 11.5}, {"10.9", 10.9}, {"10.2", 10.2}})
        addLandmark(name, metres, {"food"});
    // Distances are cut to whole metres, here 11, 10 and 10, and the tie keeps the order of the
    // content. Exact or rounded values would put 10.2 first.
    EXPECT_EQ(names(*landmarksFilter(guide)), QStringList({"10.9", "10.2", "11.5"}));
}

TEST_F(GuidePlaceFilterTests, PutsOpenRestaurantsFirstDuringStay)
{
    const QVariantList noon{QVariantMap{{"open", "11:00"}, {"close", "14:00"}}};
    addRestaurant("Open", 900, GuidePriceRange::Pricey, noon);
    addRestaurant("Closed", 50, GuidePriceRange::CheapEat, QVariantList());
    // Open and nearest, yet absent from both lists, because its price is unknown.
    addRestaurant("No price", 20, GuidePriceRange::Unknown, noon);
    EXPECT_EQ(names(*restaurantsFilter(guide)), QStringList({"Closed", "Open"}));
    // The stay covers the pinned 10 July, so being open now outweighs the distance.
    guide.resvana = GuideStay{.checkIn = {2026, 7, 9}, .checkOut = {2026, 7, 12}};
    EXPECT_EQ(names(*restaurantsFilter(guide)), QStringList({"Open", "Closed"}));
}

TEST_F(GuidePlaceFilterTests, MeasuresFromUserOnlyWithinCity)
{
    addLandmark("Centre", 0, {"food"});
    addLandmark("North", 5000, {"food"});
    setPrefersOwnOrigin(true);
    // Latitude 52 lies beyond the guide's northern bound of 51, so the preference for the own
    // position has no effect.
    moveUserTo({52, 10});
    const auto filter = landmarksFilter(guide);
    EXPECT_FALSE(filter->isSortedFromOwnPosition());
    EXPECT_FALSE(filter->sortFromOwnPosition());

    // This is about 5,560 m north of the centre, hence only some 560 m from North.
    moveUserTo({50.05, 10});
    const auto other = landmarksFilter(guide);
    EXPECT_TRUE(filter->sortFromOwnPosition());
    EXPECT_EQ(names(*filter), QStringList({"North", "Centre"}));
    // The origin is shared between filters: the other one was created before the switch and still
    // follows it, here and on the way back.
    EXPECT_EQ(names(*other), names(*filter));
    filter->sortFromStay();
    EXPECT_EQ(names(*filter), QStringList({"Centre", "North"}));
    EXPECT_EQ(names(*other), names(*filter));
}

TEST_F(GuidePlaceFilterTests, MeasuresFromPropertyUnlessItIsInSuburb)
{
    EXPECT_EQ(stayOrigin(guide).kind, GuideOrigin::Kind::CityCentre);
    guide.resvana = GuideStay{.hotelLocation = {50.1, 10.1}};
    EXPECT_EQ(stayOrigin(guide).kind, GuideOrigin::Kind::Hotel);
    // Once the stay names an original city, the centre is used again although the hotel's position
    // is still known.
    guide.resvana->originalCityUFI = 7;
    EXPECT_EQ(stayOrigin(guide).coordinate, guide.city.location);
}
