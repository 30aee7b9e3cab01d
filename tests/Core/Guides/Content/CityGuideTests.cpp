/*
 * Checks that a guide takes the property's photo from the network address when connected and from
 * a smaller stored copy when not.
 */
#include "Core/Guides/Content/CityGuide.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <gtest/gtest.h>

TEST(CityGuideTests, ShowsSmallerPhotoOfPropertyOnlyWithoutConnection)
{
    const QString address = "https://example.com/images/hotel/max600/7.jpg";
    const CityGuide guide{.city = {.cityUFI = 1}, .resvana = GuideStay{.hotelImagePath = address}};
    const QString smaller = offlinePhotoPath(1, "https://example.com/images/hotel/max300/7.jpg");
    // The folder has to exist before the photo can be written into it.
    AppFolders::make(offlinePhotosFolderForUFI(1));
    ASSERT_FALSE(replaceFile(smaller, "photo"));
    // The stored copy is there already, but with a connection the larger photo is preferred.
    EXPECT_EQ(guide.hotelPhotoURL(), QUrl(address));
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None});
    EXPECT_EQ(guide.hotelPhotoURL(), QUrl::fromLocalFile(smaller));
}
