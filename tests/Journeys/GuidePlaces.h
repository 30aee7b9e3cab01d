/*
 * Two steps for journeys through travel guides: one fetches a guide, the other walks through its
 * places. visitPlaces reads the stored guide, so downloadGuide has to finish first, even if the
 * application restarts in between.
 */
#pragma once

#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Support/Driver.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

// Downloads the whole guide, with its photos and map.
inline void downloadGuide(Driver &driver, qint64 city)
{
    // The guide has to be on offer before its download can be started.
    driver.waitUntil([&] { return CityGuidesPersistence::sharedPersistence()->isGuideAvailableForUFI(city); });
    RZTravelGuidesDownloader &downloader = RZTravelGuidesDownloader::defaultDownloader();
    downloader.startLoadingGuide(city);
    driver.waitUntil([&] { return !downloader.isGuideDownloading(city); }, 60);
}

// Opens one place of each kind, and returns from it after `visit`.
inline void visitPlaces(Driver &driver, qint64 city, const std::function<void(const RZGuideLocation &place)> &visit)
{
    const auto content = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(city)->content;
    // Takes the first landmark, restaurant, district and city secret, so none of these four lists
    // may be empty.
    for (const std::shared_ptr<const RZGuideLocation> &place :
         GuidePlaces<RZGuideLocation>{content->landmarks.front(), content->restaurants.front(),
                                      content->districts.front(), content->citySecrets.front()}) {
        const auto &[kind, identifier, name] = place->locationRecord;
        EXPECT_TRUE(RZUIOpener::openFromVisibleScreen(GuidePlaceRoute{city, kind, identifier}));
        driver.settle();
        visit(*place);
        driver.tap("Back");
        driver.settle();
        // The place's name must be gone, which shows that Back really left its screen.
        EXPECT_FALSE(driver.sees(place->locationName));
    }
}
