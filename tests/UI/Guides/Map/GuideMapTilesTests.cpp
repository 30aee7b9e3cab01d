/*
 * Checks that downloaded map tiles stand in for the map service while it fails, which requires the
 * guide's map to be stored first.
 */
#include "UI/Guides/Map/GuideMapTiles.h"

#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Platform/MapView/MKMapView.h"

using GuideMapTilesTests = GuidesUnderTest;

TEST_F(GuideMapTilesTests, ReplaceMapServiceUntilItReturns)
{
    const auto map = std::make_shared<MKMapView>();
    GuideMapTiles tiles(city);
    tiles.mapDidFailLoading(*map);
    EXPECT_TRUE(map->overlays().empty()); // nothing was downloaded

    ASSERT_FALSE(download(city, GuideComponent::Map).error());
    tiles.mapDidFailLoading(*map);
    // A repeated failure must not add a second overlay; a finished load removes the one there is.
    tiles.mapDidFailLoading(*map);
    ASSERT_EQ(map->overlays().size(), 1U);
    EXPECT_TRUE(GuideMapTiles::rendererForOverlay(map->overlays().front()));
    tiles.mapDidFinishLoading(*map);
    EXPECT_TRUE(map->overlays().empty());
    tiles.mapDidFailLoading(*map);
    EXPECT_EQ(map->overlays().size(), 1U);
}
