/*
 * Walks through the places of a downloaded guide with the servers cut off, on top of whichever
 * journey is given as the base. The caller's function runs while a place is open; opening,
 * checking and leaving it happen here. One call does everything from launch to the last place, so
 * a test shouldn't launch first.
 */
#pragma once

#include "Journeys/Guides/DownloadGuide.h"
#include "Journeys/Journey.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "servers/World/Guides/WorldGuide.h"

// Opens places of a downloaded guide. `Base` is the journey of a phone or a tablet.
template <std::derived_from<Journey> Base>
class GuidePlaceJourney : public Base
{
protected:
    // Opens one place of each kind, and returns from it after `visit`.
    void visitPlacesWithoutConnection(const std::function<void(const RZGuideLocation &place)> &visit)
    {
        // The base depends on the template's argument, so its members are found only through
        // `this->`. The class's own `city` needs no prefix.
        this->launch();
        downloadGuide(this->driver, this->servers().world(), city);
        this->injectFault({{"fault", "drop"}, {"calls", "*"}});
        this->restart();
        // Read after the restart, so the places come from what was stored.
        const auto content = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(city)->content;
        for (const std::shared_ptr<const RZGuideLocation> &place :
             GuidePlaces<RZGuideLocation>{content->landmarks.front(), content->restaurants.front(),
                                          content->districts.front(), content->citySecrets.front()}) {
            const auto &[kind, identifier, name] = place->locationRecord;
            EXPECT_TRUE(RZUIOpener::openFromVisibleScreen(GuidePlaceRoute{city, kind, identifier}));
            this->driver.settle();
            EXPECT_TRUE(this->driver.sees(place->locationName));
            visit(*place);
            this->driver.tap("Back");
            this->driver.settle();
            EXPECT_FALSE(this->driver.sees(place->locationName));
        }
    }

    const qint64 city = WorldGuide::cityIds().first();
};
