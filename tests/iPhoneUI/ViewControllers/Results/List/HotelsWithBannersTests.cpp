/*
 * Checks how banners are merged into the list of hotels, by turning the combined rows into a
 * string of letters and comparing it with the expected one.
 */
#include "iPhoneUI/ViewControllers/Results/List/HotelsWithBanners.h"

#include "UI/DataSources/OCLazyTableViewCellFactory.h"

#include <gtest/gtest.h>

TEST(HotelsWithBannersTests, InsertsBannersAtTheirPositions)
{
    const struct
    {
        // Counts the hotels before a banner, not the rows: {0, 2, 2} puts one first and two after
        // the second hotel. A position past the end, such as 10 of 3, appends the banner.
        std::vector<size_t> positions;
        int hotels;
        QString rows; // B for a banner
    } cases[] = {
        {{}, 2, "HH"},
        {{0, 2, 2}, 3, "BHHBBH"},
        {{10}, 3, "HHHB"},
        {{0, 4}, 0, "BB"},
    };
    const auto items = [](size_t count, const QString &what) {
        return OCLazyDataSourceSectionMake(std::vector<QVariant>(count, what), nullptr)->items();
    };
    for (const auto &[positions, hotels, rows] : cases) {
        QString combined;
        for (const auto &item :
             dataSourceCombinationForHotels(items(size_t(hotels), "H"), items(positions.size(), "B"), positions))
            combined += item.sourceItem.toString();
        EXPECT_EQ(combined, rows);
    }
}
