/*
 * Opens the pages of eight hotels and closes all but the first. The open page and a recently
 * closed one keep their 30 picture URLs, while an old closed one is cut down to one.
 */
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/PropertyPage/PageDataRetention.h"

#include <gtest/gtest.h>

TEST(PageDataRetentionTests, ReleasesOldClosedPagesOnly)
{
    std::vector<std::shared_ptr<Hotel>> hotels;
    Subscription openPage;
    for (int id = 1; id <= 8; ++id) {
        const auto &hotel = hotels.emplace_back(std::make_shared<Hotel>());
        hotel->hotel_id = id;
        hotel->pictureFullURLs.resize(30);
        // Ends with this pass of the loop, which closes the page, unless it is moved to openPage.
        Subscription page = retainPageData(hotel);
        if (id == 1)
            openPage = std::move(page);
    }
    EXPECT_EQ(hotels[0]->pictureFullURLs.size(), 30);
    EXPECT_EQ(hotels[1]->pictureFullURLs.size(), 1);
    EXPECT_EQ(hotels[6]->pictureFullURLs.size(), 30);
}
