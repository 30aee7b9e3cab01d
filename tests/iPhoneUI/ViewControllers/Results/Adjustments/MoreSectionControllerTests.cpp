/*
 * Tests the suggestions that help a guest to find more results, such as a wider radius or a nearby
 * city. The delegate stands in for the results screen: it supplies the extension and the nearest
 * location, and it logs the actions it is asked for. The section is never told of a change, so a
 * test alters the delegate, the stay or the filters and simply asks for the tags or titles again.
 */
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionController.h"

#include "Core/DataModel/Locations/District.h"
#include "Core/DataModel/Locations/HotelLocation.h"
#include "Core/DataModel/Locations/Region.h"
#include "Core/Localization/RZSettings.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"

namespace {

class MoreSectionControllerTests : public ResultsUnderTest
{
protected:
    struct Delegate : Object, MoreSectionControllerDelegate
    {
        double radiusExtend() const override { return extension; }
        std::shared_ptr<const Location> nearestLocation() const override { return nearest; }
        void actionResetFilters() override { events << "filters"; }
        void actionResetOccupancy() override { events << "guests"; }
        void actionExtendRadius(double distance) override { events << QString::number(distance); }
        void actionNearestCity() override { events << "city"; }
        void actionNearestDistrict() override { events << "district"; }

        double extension = 0;
        std::shared_ptr<const Location> nearest;
        QStringList events;
    };

    QStringList titles() const
    {
        QStringList titles;
        for (int index = 0; index < section.visibleItemCount(); ++index)
            titles << section.itemTitleAtIndex(index);
        return titles;
    }
    // The tags come from the logged state and, unlike the titles, don't contain distances or place
    // names.
    QStringList tags() const { return section.logState()["visibleItems"].toStringList(); }

    // The base class is constructed before this member, so the search has finished and its first
    // city can be read. From 100 hotels on, the tests expect steps of 1 and 5 km, and below that a
    // single step of 10 km.
    const bool isInBigCity = results().cities().front()->nr_hotels() >= 100;
    // Declared before section, because members are initialized in this order and section is built
    // from it.
    const std::shared_ptr<Delegate> delegate = std::make_shared<Delegate>();
    const MoreSectionController section{delegate};
};

} // namespace

// Two guests and no nearest location give "any_guests" and the wider radii. One guest removes the
// former, and a nearest city adds its own entry at the end. For a region the radii and the city
// go, though the nearest location is still set, and a single hotel as destination drops
// "any_guests" even for two guests.
TEST_F(MoreSectionControllerTests, OffersApplicableSuggestions)
{
    const QStringList wider = isInBigCity ? QStringList{"ext_1", "ext_5"} : QStringList{"ext_10"};
    EXPECT_EQ(tags(), QStringList("any_guests") + wider);

    delegate->nearest = results().nearestLocation();
    stay().setGuestInfo(RZGuestInfo(1));
    EXPECT_EQ(tags(), wider + QStringList("nearest_city"));

    results().filters().name.setNamePattern("hotel");
    stay().setGuestInfo(RZGuestInfo(2));
    stay().setDestination(std::make_shared<Region>());
    EXPECT_EQ(tags(), (QStringList{"reset_filters", "any_guests"}));

    stay().setDestination(std::make_shared<HotelLocation>());
    EXPECT_FALSE(tags().contains("any_guests"));
}

TEST_F(MoreSectionControllerTests, ShowsSearchDistances)
{
    // One guest leaves out the suggestion about guests, so the first title is about the radius.
    stay().setGuestInfo(RZGuestInfo(1));
    const CLLocationCoordinate2D here = stay().searchLocation()->coordinate();
    // 2.8 km to the north
    delegate->nearest = std::make_shared<City>(7, "Bergheim", CountryCode("at"),
                                               CLLocationCoordinate2D{here.latitude + 0.0252, here.longitude});
    // A degree of latitude is about 111 km, so 0.0252 degrees are 2.8 km, which the title cuts to
    // 2 km. In miles that is 1.74, shown below as 1 mile.
    EXPECT_EQ(titles().back(), "Search in Bergheim, 2 km from Salzburg");
    delegate->extension = 5;
    // The extension is added to the first step: 1 + 5 = 6 km in a big city, otherwise 10 + 5 = 15
    // km.
    EXPECT_TRUE(titles().front().startsWith(isInBigCity ? "Search within 6 km" : "Search within 15 km"));

    RZSettings::shared()->setDistanceUnit(DistanceUnit::Miles);
    EXPECT_EQ(titles().back(), "Search in Bergheim, 1 mile from Salzburg");
    stay().setSearchLocation(nullptr);
    EXPECT_TRUE(titles().front().endsWith("Current location"));
    // The settings are shared, so the unit is put back for the tests that follow.
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Kilometres);
}

TEST_F(MoreSectionControllerTests, DistrictAlsoOffersItsCity)
{
    const auto city = results().cities().front();
    // The district gets the coordinate of its city, so the distance between them is 0 and the
    // title has to leave it out.
    delegate->nearest = std::make_shared<District>(9, "Aigen", city, city->coordinate(), CountryCode("at"));
    EXPECT_TRUE(titles().contains("Search in all of " + city->string()));
    EXPECT_EQ(titles().back(), "Search in all of Aigen") << "not 0 km from the city";

    const int last = section.visibleItemCount() - 1;
    section.executeItemAtIndex(0);
    section.executeItemAtIndex(last);
    // One past the end: it must do nothing, so two events are logged and not three. The title for
    // that index is empty.
    section.executeItemAtIndex(last + 1);
    EXPECT_EQ(delegate->events, (QStringList{"guests", "district"}));
    EXPECT_EQ(section.itemTitleAtIndex(last + 1), "");
}
