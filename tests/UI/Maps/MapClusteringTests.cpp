/*
 * Checks which pins and clusters a map update adds, keeps and removes. clusteredChange() runs the
 * whole operation with the default clusterer on all candidates and those already shown, so each
 * test describes a map before and after. Positions are given in screen points and converted to map
 * points by pinAtScreenPoint().
 */
#include "UI/Maps/Clustering/RZHotelsMapClusterAnnotation.h"
#include "UI/Maps/Clustering/RZHotelsMapDefaultClusterer.h"
#include "UI/Maps/DataSources/RZMapUpdateVisibleAnnotationsOperation.h"
#include "UI/Maps/PinsForTests.h"

#include <gtest/gtest.h>

namespace {

// 1000 by 1000 screen points of 100 map points each.
constexpr MapViewport squareViewport{{1e8, 1e8, 1e5, 1e5}, 100};

// X wraps at the width of the world, so a viewport reaching past the 180th meridian gets valid
// coordinates.
MapAnnotation pinAtScreenPoint(int id, double x, double y, const MapViewport &viewport = squareViewport)
{
    const MKMapRect &rect = viewport.visibleMapRect;
    return pinAt(id, MKCoordinateForMapPoint({std::fmod(rect.x + x * 100, MKMapSizeWorld), rect.y + y * 100}));
}

// Pins lie 0.01 screen points apart from x = 10.01 on, so even 200 of them end at x = 12.
MapAnnotations pinsInOneCell(int count)
{
    MapAnnotations pins;
    for (int id = 1; id <= count; ++id)
        pins.push_back(pinAtScreenPoint(id, 10 + id * 0.01, 10));
    return pins;
}

VisibleAnnotationsChange clusteredChange(const MapAnnotations &all, const MapAnnotationSet &shown,
                                         const MapViewport &viewport = squareViewport)
{
    return RZMapUpdateVisibleAnnotationsOperation::changeFor(
        {std::make_shared<MapAnnotationSet>(all.begin(), all.end()), shown, viewport,
         std::make_shared<RZHotelsMapDefaultClusterer>()});
}

} // namespace

TEST(MapClusteringTests, ChoosesGradeByNumberOfCandidates)
{
    struct Case
    {
        int inCorner, inMiddle;
        size_t shownInMiddle;
    };
    // The total decides how many neighbours may stay apart: 6 do at 75 pins but merge at 76, 5 do
    // at 100, 4 merge at 101, 3 stay at 150, and at 151 even 2 become one cluster.
    for (const Case &each : {Case{69, 6, 6}, {70, 6, 1}, {95, 5, 5}, {97, 4, 1}, {147, 3, 3}, {149, 2, 1}}) {
        MapAnnotations pins = pinsInOneCell(each.inCorner);
        for (int index = 0; index < each.inMiddle; ++index)
            pins.push_back(pinAtScreenPoint(1000 + index, 501 + index * 0.1, 501));
        const auto isInMiddle = [](const MapAnnotation &pin) {
            // 4e4 map points are 400 screen points, which separates the corner near 10 from the
            // middle near 501.
            return pin->mapPoint().x > squareViewport.visibleMapRect.x + 4e4;
        };
        EXPECT_EQ(std::ranges::count_if(clusteredChange(pins, {}).added, isInMiddle), each.shownInMiddle)
            << pins.size();
    }
}

TEST(MapClusteringTests, PlacesClusterOnMemberNearestToCellCentre)
{
    MapAnnotations pins = pinsInOneCell(200);
    // The other 200 pins end at x = 12, so this one is by far the nearest to the centre and gives
    // the cluster its place.
    pins.push_back(pinAtScreenPoint(999, 48, 52));
    const MapAnnotations shown = clusteredChange(pins, {}).added;
    ASSERT_EQ(shown.size(), 1u);
    EXPECT_EQ(shown[0]->coordinate(), pins.back()->coordinate());
    // The cast to a reference throws if a plain pin came back instead of a cluster.
    EXPECT_EQ(dynamic_cast<RZHotelsMapClusterAnnotation &>(*shown[0]).annotations().size(), 201u);
}

TEST(MapClusteringTests, KeepsShownPinsAndClustersWhilePanning)
{
    const MapAnnotations pins = pinsInOneCell(200);
    // These 200 pins would form a cluster on an empty map, but the two already shown stay as they
    // are.
    EXPECT_EQ(clusteredChange(pins, {pins[3], pins[4]}).visible, (MapAnnotationSet{pins[3], pins[4]}));

    const MapAnnotationSet cluster = clusteredChange(pins, {}).visible;
    const VisibleAnnotationsChange again = clusteredChange(pins, cluster);
    // Compares pointers: the very same cluster object has to be kept, not an equal new one.
    EXPECT_EQ(*again.visible.begin(), *cluster.begin());
    EXPECT_TRUE(again.added.empty() && again.removed.empty());
}

TEST(MapClusteringTests, ReplacesPinOfPropertyThatWasDownloadedAgain)
{
    // Same number and place but two objects, so the newly downloaded one must replace the old.
    const MapAnnotation old = pinAtScreenPoint(1, 5, 5), fresh = pinAtScreenPoint(1, 5, 5);
    const VisibleAnnotationsChange change = clusteredChange({fresh}, {old});
    EXPECT_EQ(change.added, MapAnnotations{fresh});
    EXPECT_EQ(change.removed, MapAnnotations{old});
    EXPECT_EQ(clusteredChange({}, {old}).removed, MapAnnotations{old});
}

TEST(MapClusteringTests, ShowsPinsOnBothSidesOf180thMeridian)
{
    // The world ends 500 screen points into this viewport: the pin at 100 lies before the
    // meridian, and the one at 900 wraps to 4e4 map points after it.
    const MapViewport viewport{{MKMapSizeWorld - 5e4, 1e8, 1e5, 1e5}, 100};
    EXPECT_EQ(
        clusteredChange({pinAtScreenPoint(1, 100, 5, viewport), pinAtScreenPoint(2, 900, 5, viewport)}, {}, viewport)
            .added.size(),
        2u);
}
