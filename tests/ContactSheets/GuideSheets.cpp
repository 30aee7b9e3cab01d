/*
 * Tours a downloaded city guide: its start page, two lists, the map, one place of each of four
 * kinds and the practical page. Only the list of guides is visited without a download. All other
 * visits go through visitInGuide, which makes sure that the guide is stored before it opens the
 * route.
 */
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
    // The city can be downloaded only after the app has learned that a guide for it exists.
    driver.waitUntil([&] { return guides.isGuideAvailableForUFI(city); });
    visit("Guides", CityGuidesListRoute{});

    // A change of the language removes the downloaded guides.
    const auto downloaded = [&] {
        // Downloads only if needed, so it is cheap to call before each visit.
        if (guides.validateGuideStateForCity(city) != CityGuideState::Stored)
            downloadGuide(driver, servers().world(), city);
        return guides.getCityGuideForUFI(city)->content;
    };
    // The check for the download is among the steps of the visit and not ahead of it, so it holds
    // in whichever language the steps run.
    const auto visitInGuide = [&](
                                  const QString &name, const auto &route, const std::function<void()> &next = [] {}) {
        visit(name, [&] {
            downloaded();
            go(route);
            next();
        });
    };
    visitInGuide("Guide", CityGuideRoute{city});
    for (const TranslationTag list : {"ios_guides_lp_practical_tips_header"_tag, "ios_guides_lp_transport_header"_tag})
        visitInGuide(translatedStringForTag(list), CityGuideRoute{city}, [&] { tap(list); });
    visitInGuide("Map", GuideMapRoute{city});
    // The places below are read from the content itself, so their identifiers fit the guide that
    // the test servers supply.
    const auto content = downloaded();
    // Takes the first place of each kind, so none of these lists may be empty.
    for (const std::shared_ptr<const RZGuideLocation> &place :
         GuidePlaces<RZGuideLocation>{content->landmarks.front(), content->restaurants.front(),
                                      content->districts.front(), content->citySecrets.front()}) {
        const auto &[kind, identifier, name] = place->locationRecord;
        visitInGuide(name, GuidePlaceRoute{city, kind, identifier});
    }
    // The landmark serves again, this time for its place on the map.
    const auto &[kind, identifier, name] = content->landmarks.front()->locationRecord;
    visitInGuide("Place on the map", GuidePlaceOnMapRoute{city, kind, identifier});
    visitInGuide("Stay in the city", GuidePracticalsRoute{city});
}
