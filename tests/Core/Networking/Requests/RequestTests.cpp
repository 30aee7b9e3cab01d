#include "Core/Networking/Requests/Application/RZKGetAppUpdateRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKGetCurrenciesRequestConfig.h"
#include "Core/Networking/Requests/Application/RZKGetCurrencyExchangeRatesRequestConfig.h"
#include "Core/Networking/Requests/Deals/RZKGetDealsDestinationsRequestConfig.h"
#include "Core/Networking/Requests/Deals/RZKGetDealsRequestConfig.h"
#include "Core/Networking/Requests/Deals/RZKGetHotelFlashDealCountriesRequestConfig.h"
#include "Core/Networking/Requests/Destinations/RZKAutocompleteRequestConfig.h"
#include "Core/Networking/Requests/Destinations/RZKGetBiggestCitiesRequestConfig.h"
#include "Core/Networking/Requests/Destinations/RZKGetDestinationInfoRequestConfig.h"
#include "Core/Networking/Requests/Destinations/RZKGetNearbyCitiesRequestConfig.h"
#include "Core/Networking/Requests/Destinations/RZKGetWeekendRecommendationsRequestConfig.h"
#include "Core/Networking/Requests/RZKXYLandmarksRequestConfig2.h"
#include "Core/Networking/Requests/Search/RZKDeleteUserSearchRequestConfig.h"
#include "Core/Networking/Requests/Search/RZKGetCheapestPriceForDateRangeRequestConfig.h"
#include "Core/Networking/Requests/Search/RZKGetHotelAvailabilityMobileRequestConfig.h"
#include "Core/Networking/Requests/Search/RZKGetSeenHotelsRequestConfig.h"
#include "Core/Networking/Requests/Search/RZKGetUserSearchesRequestConfig.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"

class RequestTests : public ServersUnderTest
{
protected:
    // Builds new requests on each call and changes the shared RequestIdentity on the way. The
    // landmarks request has to stay last, because EveryMethodResponds fetches it with back().
    static std::vector<std::shared_ptr<const RZKXMLRequestConfig>> oneOfEachMethod();
};

std::vector<std::shared_ptr<const RZKXMLRequestConfig>> RequestTests::oneOfEachMethod()
{
    // This has to run before the first request below is constructed, since later changes to the
    // identity don't reach a request that already exists.
    RequestIdentity::change([](RequestIdentity &identity) {
        identity.authToken = tokenFor(DemoAccount::Plain);
        identity.latitude = 48.2;
        identity.longitude = 16.37;
    });
    const AtlasPlace &vienna = *servers().world().atlas().matching("vienna", 1).at(0);
    // Counting from today keeps the dates in the future whenever the tests run. The stays below
    // last from this day to two days later.
    const QDate soon = Calendar::today().addDays(30);
    const qint64 property = servers().world().city(vienna).byPopularity().front()->id;

    // This request and the landmarks one take further values through their fields, so they are
    // completed here and join the list at its end.
    const auto search = std::make_shared<RZKGetHotelAvailabilityMobileRequestConfig>(soon, soon.addDays(2));
    search->cityIds = {vienna.id};
    const auto landmarks = std::make_shared<RZKXYLandmarksRequestConfig2>();
    landmarks->latitude = vienna.latitude;
    landmarks->longitude = vienna.longitude;
    landmarks->radiusKm = 2;
    return {
        std::make_shared<RZKAutocompleteRequestConfig>("vien"),
        std::make_shared<RZKDeleteUserSearchRequestConfig>(),
        std::make_shared<RZKGetAppUpdateRequestConfig>(RZKGetAppUpdateRequestConfig::requestWithDefaults(false)),
        std::make_shared<RZKGetBiggestCitiesRequestConfig>(CountryCode("at"), "3"),
        std::make_shared<RZKGetCheapestPriceForDateRangeRequestConfig>(soon, property),
        std::make_shared<RZKGetCurrenciesRequestConfig>(),
        std::make_shared<RZKGetCurrencyExchangeRatesRequestConfig>(CurrencyCode("EUR")),
        std::make_shared<RZKGetDealsDestinationsRequestConfig>(),
        std::make_shared<RZKGetDealsRequestConfig>(soon, soon.addDays(2), "eu", vienna.id),
        std::make_shared<RZKGetDestinationInfoRequestConfig>(QStringList{QString("city|%1").arg(vienna.id)}),
        std::make_shared<RZKGetHotelFlashDealCountriesRequestConfig>(),
        std::make_shared<RZKGetNearbyCitiesRequestConfig>(48.2f, 16.37f),
        std::make_shared<RZKGetSeenHotelsRequestConfig>(),
        std::make_shared<RZKGetUserSearchesRequestConfig>(),
        std::make_shared<RZKGetWeekendRecommendationsRequestConfig>(),
        search,
        landmarks,
    };
}

TEST_F(RequestTests, EveryMethodResponds)
{
    for (const auto &request : oneOfEachMethod()) {
        const Response response = send(*request);
        EXPECT_FALSE(response.error) << request->receiver().toStdString() << ": "
                                     << response.error.message().toStdString();
        // A list converts to an empty map and a map to an empty list, so either one alone may be
        // empty. The check fails only when the content is neither a filled map nor a filled list.
        EXPECT_FALSE(response.content.toMap().isEmpty() && response.content.toList().isEmpty())
            << request->receiver().toStdString();
    }
    // The last request is the landmarks one. Its reply is a map that could pass the check above
    // while holding an empty list of places, so the list itself is checked too.
    const QVariantMap places = send(*oneOfEachMethod().back()).content.toMap();
    EXPECT_FALSE(places["nearby_places_of_interest"].toList().isEmpty());
}

// The send helpers check that each request completes exactly once, with either client.
TEST_F(RequestTests, EveryMethodReportsFailure)
{
    for (const char *fault : {"drop", "truncate", "html", "status", "fault", "expiredCertificate"}) {
        // The previous round's fault is removed first, so that each round runs under a single
        // fault.
        servers().faults().clear();
        injectFault({{"fault", fault}, {"amount", 500}});
        // A certificate is presented only while a connection is being set up, so a connection left
        // open by an earlier round would not show the expired one.
        servers().dropConnections();
        for (const auto &request : oneOfEachMethod()) {
            // The parentheses make the addition start with a std::string. Without them, fault + '
            // ' would move the character pointer by 32 instead of joining text.
            const std::string place = fault + (' ' + request->receiver().toStdString());
            EXPECT_TRUE(send(*request).error) << place;
            // Requests for the JSON host are sent a second time through RPCManager, so both
            // clients have to report the fault.
            if (request->host() == RZKHost::JSON)
                EXPECT_TRUE(sendByOlderClient(*request).error) << place;
        }
    }
}

TEST_F(RequestTests, AllRequestsSendIdentity)
{
    // The tablet setting is what gives user_version the "-ipad" ending checked below.
    Device::setTablet(true);
    RequestIdentity::change([](RequestIdentity &identity) { identity.deviceID = "a-device"; });
    const QVariantMap stranger = RZKGetCurrenciesRequestConfig().requisites();
    // A QVariantMap keeps its keys sorted, so the joined text doesn't depend on the order in which
    // they were added. There is no auth_token among them, as nobody is signed in yet.
    EXPECT_EQ(QStringList(stranger.keys()).join(u' ').toStdString(),
              "affiliate_id device_id languagecode network_type user_latitude user_longitude user_os user_version");
    // A location that was never set is still sent, as 0.
    EXPECT_EQ(stranger["user_latitude"], 0);
    EXPECT_TRUE(stranger["user_version"].toString().endsWith("-ipad"));

    RequestIdentity::change([](RequestIdentity &identity) {
        identity.authToken = "signed-in";
        identity.latitude = 48.2082;
    });
    RZKGetCurrenciesRequestConfig request;
    // The token is cleared only after the request was made. That request keeps "signed-in", while
    // one constructed from now on leaves the key out instead of sending it empty.
    RequestIdentity::change([](RequestIdentity &identity) { identity.authToken = ""; });
    EXPECT_EQ(request.requisites()["auth_token"], "signed-in"); // as it was when the request was made
    EXPECT_EQ(request.requisites()["user_latitude"], 48.2082);
    EXPECT_FALSE(RZKGetCurrenciesRequestConfig().requisites().contains("auth_token"));
}

TEST_F(RequestTests, SendsRegionAsBounds)
{
    RZKGetBiggestCitiesRequestConfig request(CountryCode("at"), "5");
    // The region is a centre of 10, 20 with a span of 4 by 2. Half the span goes to each side: 10
    // - 2 = 8 and 10 + 2 = 12 for latitude, 20 - 1 = 19 and 20 + 1 = 21 for longitude.
    request.setRegion({{10, 20}, {4, 2}});
    const QVariantMap sent = request.requisites();
    EXPECT_EQ(sent["country"], "at");
    EXPECT_EQ(sent["count"], "5");
    EXPECT_EQ(sent["min_lat"], 8);
    EXPECT_EQ(sent["max_lat"], 12);
    EXPECT_EQ(sent["min_lon"], 19);
    EXPECT_EQ(sent["max_lon"], 21);
}

TEST_F(RequestTests, AppUpdateSendsDeviceInfo)
{
    const QVariantMap plain = RZKGetAppUpdateRequestConfig::requestWithDefaults(false).requisites();
    EXPECT_EQ(plain["first_use"], 0);
    EXPECT_EQ(plain["trademob_id"], 0);
    // Values that aren't known are left out altogether, unlike the two above, which are sent as 0.
    for (const char *unknown : {"device_token", "carrier", "carrier_country", "install_referrer", "enable_push"})
        EXPECT_FALSE(plain.contains(unknown)) << unknown;

    // The token must be in storage before the request is made. It is stored as "0aff" and sent
    // with "ota" in front.
    KeyValueStorage::defaultStorage().storeObject("0aff", "device_token", "KeyValueStorageAccountDomain");
    const QVariantMap advertised = RZKGetAppUpdateRequestConfig::requestWithDefaults(true).requisites();
    EXPECT_EQ(advertised["device_token"], "ota0aff");
    EXPECT_EQ(advertised["install_referrer"], "utm_source=nn:iAd");
}
