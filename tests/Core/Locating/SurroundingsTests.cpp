#include "Core/Localization/TranslatedStrings.h"
#include "Core/Locating/GeocoderLocation.h"
#include "Core/Locating/LocatingFixture.h"
#include "Core/Locating/RZKReverseGeocoderCache.h"
#include "Core/Locating/RZNearbySearchService.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

namespace {

class SurroundingsTests : public LocatingFixture, public Object, public RZNearbySearchServiceDelegate
{
protected:
    void
    nearbySearchServiceDidUpdateNearbyLocations(RZNearbySearchService &,
                                                const std::vector<std::shared_ptr<const Location>> &locations) override
    {
        nearby_ = locations;
    }

    static CLLocation at(const CLLocationCoordinate2D &place) { return {place, 50, Calendar::now()}; }

    // The list delivered last, which replaces the one before.
    std::vector<std::shared_ptr<const Location>> nearby_;
};

TEST_F(SurroundingsTests, ReverseGeocodesPosition)
{
    RZCurrentLocationProvider provider;
    QStringList addresses;
    const Subscription notices =
        NotificationCenter::observe(RZCurrentLocationProviderAddressUpdated, &provider,
                                    [&](const Notification &) { addresses << provider.currentLocationAddress(); });
    EXPECT_EQ(provider.currentLocationAddressOrStub(), "Around current location");

    provider.setCurrentLocationPosition(at(lisbon));
    // Setting a position announces an empty address at once, so that an old address isn't shown
    // for the new place. The second notice brings the address found.
    EXPECT_EQ(addresses, QStringList(QString()));
    ASSERT_TRUE(waitFor([&] { return addresses.size() == 2; }));
    EXPECT_TRUE(addresses[1].endsWith(", Lisbon")) << qPrintable(addresses[1]);
    EXPECT_EQ(provider.currentLocality(), "Lisbon");
    const auto here = provider.currentLocation();
    EXPECT_EQ(here->ID(), 0);
    EXPECT_EQ(here->string(), "Around current location");
    EXPECT_EQ(here->substring(), addresses[1]);
    EXPECT_EQ(here->coordinate(), lisbon);

    provider.setCurrentLocationPosition(at(lisbon));
    EXPECT_EQ(addresses.size(), 2) << "the same place is not looked up again";

    bool isRenewed = false;
    // The title of the current location is translated, so a language change has to renew the
    // object and tell its observers.
    const Subscription changes = provider.observe("currentLocation", [&] { isRenewed = true; });
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_TRUE(isRenewed);
    EXPECT_EQ(provider.currentLocation()->string(), "In meiner Nähe");
}

TEST_F(SurroundingsTests, HasNoAddressWithoutResponse)
{
    injectFault({{"fault", "drop"}, {"calls", "*reverseGeocode*"}});
    RZCurrentLocationProvider provider;
    int notices = 0;
    const Subscription counting = NotificationCenter::observe(RZCurrentLocationProviderAddressUpdated, &provider,
                                                              [&](const Notification &) { ++notices; });
    provider.setCurrentLocationPosition(at(lisbon));
    // The first notice clears the address and the second ends the failed lookup. Without the
    // second, listeners couldn't tell failure from waiting.
    EXPECT_TRUE(waitFor([&] { return notices == 2; }));
    EXPECT_TRUE(provider.currentLocationAddress().isNull());
}

TEST_F(SurroundingsTests, UpdatesNearbyCitiesWithPosition)
{
    const auto provider = RZCurrentLocationProvider::sharedProvider();
    provider->setCurrentLocationPosition(at(lisbon));
    // Created after the position was set, and still expected to deliver a list without waiting for
    // the next change.
    RZNearbySearchService service;
    service.setDelegate(this);
    ASSERT_TRUE(waitFor([&] { return !nearby_.empty(); }));
    ASSERT_GT(nearby_.size(), 1u);
    // The current location itself comes first, with ID 0, and the cities follow from index 1.
    EXPECT_EQ(nearby_[0]->ID(), 0);
    EXPECT_EQ(nearby_[1]->string(), "Lisbon");

    // Only the next request, the one for Lisbon, is held back by 200 ms, so the answer for Vienna
    // overtakes it. The wait of 300 ms below outlasts that delay.
    injectFault({{"fault", "delay"}, {"amount", 200}, {"calls", "mobile.getNearbyCities"}, {"times", 1}});
    service.updateCurrentLocation(lisbon);
    provider->setCurrentLocationPosition(at(vienna));
    ASSERT_TRUE(waitFor([&] { return nearby_[1]->string() == "Vienna"; }));
    EXPECT_FALSE(waitFor([&] { return nearby_[1]->string() != "Vienna"; }, 300)) << "a stale response is dropped";

    injectFault({{"fault", "status"}, {"calls", "mobile.getNearbyCities"}});
    provider->setCurrentLocationPosition(at(lisbon));
    EXPECT_FALSE(waitFor([&] { return nearby_[1]->string() != "Vienna"; }, 300)) << "a failure changes nothing";
}

TEST_F(SurroundingsTests, CachesGeocoderResults)
{
    RZKReverseGeocoderCache cache;
    std::vector<std::vector<CLPlacemark>> responses;
    // Leaves the error aside, as a failed lookup shows up as an empty list.
    const auto note = [&](const std::vector<CLPlacemark> &placemarks, const Error &) {
        responses.push_back(placemarks);
    };
    // The pattern omits the first letter, so it matches both "geocode" and "Geocode" in the names
    // of calls.
    injectFault({{"fault", "status"}, {"calls", "*eocode*"}});
    cache.reverseGeocodeLocation(lisbon, note);
    ASSERT_TRUE(waitFor([&] { return responses.size() == 1; }));
    EXPECT_TRUE(responses[0].empty());
    // The fault isn't limited to a number of times, so it has to be removed before the same place
    // is asked for again.
    servers().faults().clear();
    cache.reverseGeocodeLocation(lisbon, note);
    ASSERT_TRUE(waitFor([&] { return responses.size() == 2; })) << "a failure isn't cached";
    ASSERT_EQ(responses[1].size(), 1u);
    const CLPlacemark here = responses[1][0];
    EXPECT_EQ(here.locality, "Lisbon");
    EXPECT_EQ(here.ISOcountryCode, "pt");

    // Searches with the folded street name, while the result must carry the name as the server
    // writes it.
    cache.reverseGeocodeAddressString(folded(here.thoroughfare) + ", Lisbon", note);
    ASSERT_TRUE(waitFor([&] { return responses.size() == 3; }));
    ASSERT_FALSE(responses[2].empty());
    EXPECT_EQ(responses[2][0].thoroughfare, here.thoroughfare);

    // With each geocoder response dropped, the answer can only come from the cache. 1e-7 degrees
    // of latitude is about one centimetre, which must count as the same place.
    injectFault({{"fault", "drop"}, {"calls", "*eocode*"}});
    cache.reverseGeocodeLocation({lisbon.latitude + 1e-7, lisbon.longitude}, note);
    // A cached answer isn't delivered inside the call either, so a caller can finish its own work
    // before the callback runs.
    EXPECT_EQ(responses.size(), 3u);
    ASSERT_TRUE(waitFor([&] { return responses.size() == 4; }));
    EXPECT_EQ(responses[3], responses[1]);
}

TEST(GeocoderLocationTests, ParsesResponseEntry)
{
    // Address components are recognised by their types, and the country code is turned into lower
    // case. The address is split at its first comma, and the second part keeps the space after it.
    const GeocoderLocation place = GeocoderLocation::withDictionary(
        {{"geometry", QVariantMap{{"location", QVariantMap{{"lat", 38.7}, {"lng", -9.1}}}}},
         {"address_components",
          QVariantList{QVariantMap{{"types", QVariantList{"locality"}}, {"short_name", "LX"}},
                       QVariantMap{{"types", QVariantList{"country"}}, {"short_name", "PT"}}}},
         {"formatted_address", "Rossio, Lisbon, Portugal"}});
    EXPECT_EQ(place.coordinate, (CLLocationCoordinate2D{38.7, -9.1}));
    EXPECT_EQ(place.countryCode, "pt");
    EXPECT_EQ(place.title, "Rossio");
    EXPECT_EQ(place.subTitle, " Lisbon, Portugal");
    // A first part that reads "null" is skipped, so the next part becomes the title, with its
    // leading space, and nothing is left for the subtitle.
    const GeocoderLocation nameless = GeocoderLocation::withDictionary({{"formatted_address", "null, Lisbon"}});
    EXPECT_EQ(nameless.title, " Lisbon");
    EXPECT_EQ(nameless.subTitle, "");
    EXPECT_EQ(GeocoderLocation::withDictionary({{"formatted_address", "Lisbon"}}).title, "Lisbon");
}

} // namespace
