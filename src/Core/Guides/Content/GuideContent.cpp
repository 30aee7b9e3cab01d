/*
 * Turns the stored record of a guide into typed lists of places, bounds and transport. The
 * constructor does all the reading; each list of places goes through read, which also enters the
 * places in one index shared by all kinds. Later lookups by location record use that index, so the
 * order in which the lists are read decides which object is found.
 */
#include "Core/Guides/Content/GuideContent.h"

#include "Core/Guides/Files/GuideStorageKeys.h"
#include "Core/Guides/Places/GuideRecordValues.h"
#include "Core/Guides/Places/RZGuideObjectProvider.h"

// All four comparisons are strict: with latitudes from 52.3 to 52.4, a point at 52.3 is outside.
// The south-west corner must be the smaller one in both directions, or nothing is inside.
bool GuideBounds::contains(const CLLocationCoordinate2D &coordinate) const
{
    return coordinate.latitude > southWest.latitude && coordinate.latitude < northEast.latitude
        && coordinate.longitude > southWest.longitude && coordinate.longitude < northEast.longitude;
}

// Builds each entry with the given provider method and keeps the same object in the list and in
// places_. Inserting an existing location record replaces the earlier object in the index, while
// the earlier list keeps its own.
template <class Place>
GuidePlaces<Place> GuideContent::read(const QVariantMap &record, const QString &key,
                                      std::shared_ptr<const Place> (RZGuideObjectProvider::*build)(const QVariantMap &)
                                          const)
{
    const RZGuideObjectProvider provider(ufi_);
    GuidePlaces<Place> places;
    for (const QVariantMap &entry : guideDictionaries(record, key)) {
        places.push_back((provider.*build)(entry));
        places_.insert(places.back()->locationRecord, places.back());
    }
    return places;
}

static std::optional<GuideBounds> boundsIn(const QVariantMap &record)
{
    // Without this check, a guide that has no boundaries would get a box made of absent numbers.
    if (record.isEmpty())
        return std::nullopt;
    return GuideBounds{{doubleForKey(record, "b_min_lat"), doubleForKey(record, "b_min_lon")},
                       {doubleForKey(record, "b_max_lat"), doubleForKey(record, "b_max_lon")}};
}

static std::vector<GuideTransport> transportIn(const QVariantMap &record)
{
    std::vector<GuideTransport> ways;
    for (const QVariantMap &way : guideDictionaries(record, "b_city_transportation")) {
        // The providers start empty and are filled through back() below, which stays the current
        // way because nothing else is added meanwhile.
        ways.push_back({stringForKey(way, "trans_type"),
                        stringForKey(way, "trans_name"),
                        stringForKey(way, "trans_description"),
                        {}});
        for (const QVariantMap &provider : guideDictionaries(way, "b_providers"))
            ways.back().providers.push_back(
                {stringForKey(provider, "provider_name"), stringForKey(provider, "provider_url")});
    }
    return ways;
}

// ufi_ is set before the body runs, as read needs it for its provider.
GuideContent::GuideContent(qint64 ufi, const QVariantMap &record) : ufi_(ufi)
{
    using Provider = RZGuideObjectProvider;
    overview = Provider(ufi).cityGuideOverviewFromDictionary(guideDictionary(record, "b_city_overview"));
    landmarks = read(record, "b_landmarks", &Provider::landmarkFromDictionary);
    restaurants = read(record, "b_restaurants", &Provider::restaurantFromDictionary);
    // Last, because a restaurant in both lists is to have these details.
    foursquareRestaurants = read(record, "foursquare_restaurants", &Provider::foursquareRestaurantFromDictionary);
    districts = read(record, "b_districts", &Provider::districtFromDictionary);
    citySecrets = read(record, "b_insider_tips", &Provider::citySecretFromDictionary);
    bounds = boundsIn(guideDictionary(record, "b_boundaries"));
    cityTransportation = transportIn(record);
    electricalSocket = stringForKey(guideDictionary(record, "b_country_info"), "b_electrical_socket");
    // This key isn't part of the server's answer: GuideContentRequest adds it to the record before
    // handing it on.
    language = stringForKey(record, guideLanguageKey);
}
