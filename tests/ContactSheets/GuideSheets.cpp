#include "ContactSheets/ScreenTour.h"
#include "Journeys/Guides/DownloadGuide.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "servers/World/Guides/WorldGuide.h"

using GuideSheets = ScreenTour;

TEST_F(GuideSheets, CityGuide)
{
    launchSignedIn();
    const CityGuidesPersistence &guides = *CityGuidesPersistence::sharedPersistence();
    const qint64 city = WorldGuide::cityIds().first();
    driver.waitUntil([&] { return guides.isGuideAvailableForUFI(city); });
    visit("Guides", CityGuidesListRoute{});
    downloadGuide(driver, servers().world(), city);

    visit("Guide", CityGuideRoute{city});
    for (const TranslationTag list :
         {"ios_guides_lp_practical_tips_header"_tag, "ios_guides_lp_transport_header"_tag}) {
        visit(translatedStringForTag(list), [&] {
            go(CityGuideRoute{city});
            tap(list);
        });
    }
    visit("Map", GuideMapRoute{city});
    const auto content = guides.getCityGuideForUFI(city)->content;
    for (const std::shared_ptr<const RZGuideLocation> &place :
         GuidePlaces<RZGuideLocation>{content->landmarks.front(), content->restaurants.front(),
                                      content->districts.front(), content->citySecrets.front()}) {
        const auto &[kind, identifier, name] = place->locationRecord;
        visit(name, GuidePlaceRoute{city, kind, identifier});
    }
    const auto &[kind, identifier, name] = content->landmarks.front()->locationRecord;
    visit("Place on the map", GuidePlaceOnMapRoute{city, kind, identifier});
    visit("Stay in the city", GuidePracticalsRoute{city});
}
