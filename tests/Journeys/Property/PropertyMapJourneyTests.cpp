/*
 * Opens the map from the location row of a property's page and checks what it shows. The page must
 * first have its nearest station and its map picture, since the row is tapped by the station's
 * text.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Surroundings/RZHotelTransportPoint.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Journeys/Property/PropertyJourney.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/MapView/MKMapView.h"
#include "UI/PropertyPage/Location/RZHotelLocationCell.h"

using PropertyMapJourneyTests = PropertyJourney;

TEST_F(PropertyMapJourneyTests, OpensFromLocationRowWithNearestStation)
{
    launch();
    const ExperimentVariant card("hp_map_property_card", 1), circles("walking_distance_on_hotel_map", 1);
    driver.tap(searchSalzburg()->name);
    // Reads the current hotel anew at each call, and an empty one while there is none, so it can
    // be polled from the start.
    const auto station = [] { return orEmpty(Resvana::currentResvana()->hotel()).transportPointNearest; };
    driver.waitUntil([&] { return station() && station()->distanceInMinutes; });
    const auto row = subviewOfClass<RZHotelLocationCell>(*resvana->window(), true);
    driver.waitUntil([&] { return !subviewOfClass<UIImageView>(*row->contentView(), true)->image().isNull(); });
    screenshot("property with map picture");
    driver.tap(station()->descriptionAndDistanceString());

    // The map has no variable of its own here and is reached as the parent of the element labelled
    // "Map".
    const auto &map = dynamic_cast<const MKMapView &>(*driver.find("Map").view().superview());
    driver.waitUntil([&] { return !map.isDrawing(); });
    driver.wait(1);
    screenshot("property map");
    EXPECT_TRUE(driver.sees("5 min"));
    EXPECT_TRUE(driver.sees(button("Reserve now")));
}
