/*
 * Checks which place names appear at each zoom level: their labels must not overlap, and zooming
 * in must not drop one. The first test measures the text itself and builds the boxes in screen
 * points; the second compares sets of names from level to level.
 */
#include "Platform/MapView/Ground/MapNames.h"

#include "Platform/Text/TextLayout.h"

#include <gtest/gtest.h>

#include <cmath>
#include <set>

TEST(MapNamesTests, LabelsNeverOverlapInAnyLanguageOrZoom)
{
    for (const char *language : {"en-GB", "ar", "ja", "zh-Hant"}) {
        const MapNames names(language);
        for (const int zoom : {2, 4, 5, 6, 8, 10}) {
            // Screen points for each map point: at zoom 2 the whole world is 256 * 4 = 1024 points
            // wide.
            const double scale = 256 * std::exp2(zoom) / MKMapSizeWorld;
            std::vector<std::pair<QRectF, QString>> boxes;
            for (const MKCoordinateRegion &region : {MKCoordinateRegion{{48, 8}, {14, 20}}, {{36, 138}, {10, 12}}}) {
                for (const MapName &name : names.within(mapRectForRegion(region), zoom)) {
                    const QSizeF size = TextLayout(name.text, UIFont::systemFont(13, UIFontWeight::Semibold)).size();
                    // The label is centred below its place, with its top edge on it.
                    boxes.emplace_back(QRectF({name.place.x * scale - size.width() / 2, name.place.y * scale}, size),
                                       name.text);
                }
            }
            int collisions = 0;
            for (size_t one = 0; one < boxes.size(); ++one) {
                for (size_t other = one + 1; other < boxes.size(); ++other) {
                    // Every collision is counted, but only the first three are printed.
                    if (boxes[one].first.intersects(boxes[other].first) && ++collisions < 4)
                        ADD_FAILURE() << language << ' ' << zoom << ' '
                                      << qPrintable(boxes[one].second + ", " + boxes[other].second);
                }
            }
            EXPECT_EQ(collisions, 0);
            EXPECT_FALSE(boxes.empty());
        }
    }
}

TEST(MapNamesTests, ZoomingInKeepsAllLabels)
{
    const MapNames names("de");
    const MKMapRect place = mapRectForRegion({{46, 8}, {6, 8}});
    std::set<QString> before;
    for (int zoom = 3; zoom <= 14; ++zoom) {
        std::set<QString> now;
        for (const MapName &name : names.within(place, zoom))
            now.insert(name.text);
        // includes needs sorted ranges, which std::set provides. At zoom 3 the earlier set is
        // empty, so this passes trivially.
        EXPECT_TRUE(std::ranges::includes(now, before)) << zoom;
        before = std::move(now);
    }
    EXPECT_TRUE(before.contains("Mailand"));
}
