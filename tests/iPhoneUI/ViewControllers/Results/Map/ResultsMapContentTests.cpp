/*
 * Checks which kind of pins the results map picks for a set of hotels, and whether pins survive a
 * change of that set. The helpers spread hotels evenly over made-up cities and prepare a content
 * with its region, hotels and mode, in that order; the tests then read the mode or the
 * annotations.
 */
#include "UI/Maps/PinsForTests.h"
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/ResultsMapContent.h"

#include <gtest/gtest.h>

namespace {

// Cities one degree apart that aren't in the reference data, so they have no districts.
Hotels hotelsInCities(int cities, int count)
{
    Hotels hotels;
    for (int index = 0; index < count; ++index) {
        // The remainder deals hotels out in turn: 51 hotels in 4 cities make three cities of 13
        // and one of 12.
        hotels.push_back(hotelAt(index + 1, {10, 10.0 + index % cities}));
        hotels.back()->city_id = 990000001 + index % cities;
    }
    return hotels;
}

ResultsMapContent contentShowing(const Hotels &hotels)
{
    ResultsMapContent content;
    // Covers longitudes -30 to 90, so even 40 cities, at 10 to 49, lie inside.
    content.selectedRegion = {{10, 30}, {60, 120}};
    content.setRelevantHotels(hotels);
    content.updateMapMode();
    return content;
}

using Mode = ResultsMapContent::MapMode;

} // namespace

TEST(ResultsMapContentTests, ShowsCitiesAbove50PropertiesInMoreThanThreeCities)
{
    EXPECT_EQ(contentShowing(hotelsInCities(4, 50)).mapMode(), Mode::Properties);
    EXPECT_EQ(contentShowing(hotelsInCities(3, 51)).mapMode(), Mode::Properties);
    EXPECT_EQ(contentShowing(hotelsInCities(4, 51)).mapMode(), Mode::Cities);
}

TEST(ResultsMapContentTests, ShowsOnly35LargestCities)
{
    // 75 hotels leave 35 cities with two hotels and 5 with one, so a count of 2 on each pin proves
    // that the smallest were dropped.
    const MKMapView::Annotations shown = contentShowing(hotelsInCities(40, 75)).annotationsToShow();
    ASSERT_EQ(shown.size(), 35u);
    for (const auto &annotation : shown)
        EXPECT_EQ(dynamic_cast<ClusterAnnotation &>(*annotation).hotelCount(), 2u);
}

TEST(ResultsMapContentTests, ShowsDistrictsAndOtherCitiesAfterCityIsSelected)
{
    ResultsMapContent content = contentShowing(hotelsInCities(4, 60));
    content.select(dynamic_cast<ClusterAnnotation &>(*content.annotationsToShow().front()));
    content.updateMapMode();
    EXPECT_EQ(content.mapMode(), Mode::Districts);
    EXPECT_EQ(content.annotationsToShow().size(), 4u + 3u);
}

TEST(ResultsMapContentTests, KeepsAnnotationOnlyForSameHotelObject)
{
    Hotels hotels = hotelsInCities(1, 2);
    ResultsMapContent content = contentShowing(hotels);
    const HotelAnnotations before = content.hotelAnnotations();
    // Same number and place but another object, so the second annotation has to be replaced while
    // the first is kept.
    hotels[1] = hotelAt(2, hotels[1]->location);
    content.setRelevantHotels(hotels);
    EXPECT_EQ(content.hotelAnnotations()[0], before[0]);
    EXPECT_EQ(content.hotelAnnotations()[1]->hotel(), hotels[1]);
}
