/*
 * Checks the data that accompanies a guide: weather, exchange rates and public transport. Each
 * test loads from the test servers and then looks at what was kept, partly through fresh objects
 * that can only read from storage. The weather and rates tests follow with a failing or empty
 * reply, which must be reported without harming the earlier data. Data for two cities or
 * properties is requested side by side to show that neither replaces the other.
 */
#include "Core/Guides/Rates/GuideCurrencyPersistence.h"
#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Core/Guides/Transport/RZTravelGuidesPublicTransportService.h"
#include "Core/Guides/Weather/RZGuideWeatherPersistence.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Calendar.h"
#include "servers/World/WorldCity.h"

using GuideSideDataTests = GuidesUnderTest;

TEST_F(GuideSideDataTests, KeepsForecastOfEachCity)
{
    Calendar::setZone(QTimeZone(13 * 3600)); // already the next day
    const qint64 other = WorldGuide::cityIds().last();
    int successes = 0;
    const auto count = [&](bool hasSucceeded) { successes += hasSucceeded ? 1 : 0; };
    const RequestHandle first = RZGuideWeatherPersistence::retrieveWeatherInfoForUFI(city, count);
    // Started while the first request may still be running. Both have to succeed and be stored
    // under their own city.
    const RequestHandle second = RZGuideWeatherPersistence::retrieveWeatherInfoForUFI(other, count);
    EXPECT_TRUE(waitFor([&] { return successes == 2; }));
    const auto stored = RZGuideWeatherPersistence::storedWeatherForUFI(city);
    ASSERT_EQ(stored.size(), 5u);
    // The first of the five days has to be today in the zone of the device, not in UTC.
    EXPECT_EQ(stored.front().day, Calendar::today());
    EXPECT_FALSE(stored.front().icon.isEmpty());

    // The request itself succeeds, but its reply holds no forecast. That counts as a failure, and
    // the stored five days must survive it.
    injectFault({{"fault", "body"}, {"body", QVariantMap()}, {"calls", "mobile.getExplorerWeatherData"}});
    // Empty until the callback has run, which tells a failure from an answer that hasn't come yet.
    std::optional<bool> result;
    const RequestHandle empty =
        RZGuideWeatherPersistence::retrieveWeatherInfoForUFI(city, [&](bool hasSucceeded) { result = hasSucceeded; });
    EXPECT_TRUE(waitFor([&] { return result.has_value(); }));
    EXPECT_EQ(result, false);
    EXPECT_EQ(RZGuideWeatherPersistence::storedWeatherForUFI(city).size(), 5u);
    EXPECT_EQ(RZGuideWeatherPersistence::storedWeatherForUFI(other).size(), 5u);
}

TEST_F(GuideSideDataTests, LoadsExchangeRatesFromBothServices)
{
    // The variant selects the service. A new object for each pass keeps its rates apart from those
    // of the pass before.
    for (const int variant : {0, 1}) {
        const ExperimentVariant service("xml_get_explorer_fx_rates", variant);
        const auto rates = std::make_shared<GuideCurrencyPersistence>();
        const auto update = [&](auto done) { rates->updateCurrency(done); };
        EXPECT_FALSE(errorOf(update));
        EXPECT_GT(rates->rates().size(), 10u);
        EXPECT_TRUE(rates->lastUpdated().isValid());

        injectFault({{"fault", "drop"}, {"calls", "*"}, {"times", 4}});
        EXPECT_TRUE(errorOf(update));
        // A failed update leaves the earlier rates in place.
        EXPECT_GT(rates->rates().size(), 10u);
        // An update may use fewer than the 4 drops, and those left over would break the first
        // update of the next pass.
        servers().faults().clear();
    }
}

TEST_F(GuideSideDataTests, FindsNearestStationOffline)
{
    RZTravelGuidesPublicTransportService &service = RZTravelGuidesPublicTransportService::sharedService();
    service.fetchTransportForUFI(city);
    ASSERT_TRUE(waitFor([&] { return service.cityTransportMapForUFI(city) != nullptr; }));
    const auto reread = [&] { return RZTravelGuidesPublicTransportService().cityTransportMapForUFI(city); };
    // The shared service can have the map in memory before the file is written, so the file needs
    // a wait of its own.
    ASSERT_TRUE(waitFor([&] { return reread() != nullptr; }));
    const RZTransportStation station = reread()->allStations.front();
    // Nothing is nearer to a station's position than the station itself. Without a position there
    // is no nearest station.
    EXPECT_EQ(reread()->nearestStation(station.position())->ID, station.ID);
    EXPECT_FALSE(reread()->nearestStation({}));
}

TEST_F(GuideSideDataTests, KeepsStationOfEachProperty)
{
    RZTravelGuidesPublicTransportService &service = RZTravelGuidesPublicTransportService::sharedService();
    const auto central = servers().world().city(*servers().world().atlas().find(PlaceKind::City, city)).byPopularity();
    // The two most popular properties of the city, asked about without waiting in between, so that
    // their replies may overlap.
    const std::array hotels{central[0]->id, central[1]->id};
    QStringList names;
    for (const qint64 hotel : hotels)
        service.updateStationNearHotel(hotel, [&](const RZTransportStation &station) { names += station.name; });
    EXPECT_TRUE(waitFor([&] { return names.size() == 2; }));
    // The second reply must not take the place of the first, so both are looked up after both have
    // arrived.
    EXPECT_TRUE(service.storedStationNearHotel(hotels[0]) && service.storedStationNearHotel(hotels[1]));
}
