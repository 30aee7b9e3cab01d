/*
 * Checks how places are read from server responses, saved dictionaries, placemarks and the
 * reference databases, and how they are written back and named in the current language. Tests
 * build places by hand or vary the fixture's sample dictionaries, pass them through a loading
 * function or a database singleton, and compare names, subtitles and IDs. The language and the
 * databases are shared by all tests in the process, so the fixture sets English before each test.
 */
#include "Core/DataModel/Locations/Address.h"
#include "Core/DataModel/Locations/Databases/AirportsDB.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/Databases/CountriesDB.h"
#include "Core/DataModel/Locations/Databases/DistrictsDB.h"
#include "Core/DataModel/Locations/Databases/RegionsDB.h"
#include "Core/DataModel/Locations/HotelLocation.h"
#include "Core/DataModel/Locations/KnownPlaces.h"
#include "Core/DataModel/Locations/Landmarks.h"
#include "Core/DataModel/Locations/PlacemarkSerialization.h"
#include "Core/DataModel/Locations/RZCitiesInLocation.h"
#include "Core/DataModel/Locations/TranslatedLocation.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Storage/PropertyList.h"

#include <gtest/gtest.h>

namespace {

// Returns a copy in which entries of others replace those with the same key, as QMap::insert
// overwrites them. The constant samples stay unchanged: with(savedDistrict, {{"id_", 0}}) still
// has four entries, with another ID.
QVariantMap with(QVariantMap values, const QVariantMap &others)
{
    values.insert(others);
    return values;
}

class LocationTests : public testing::Test
{
protected:
    // Some tests end with German as the language, and the English texts expected elsewhere hold
    // only if it is set again.
    void SetUp() override { ResvanaI18N::setCurrentLanguageCode(LanguageCode("en")); }

    // Round-trips through the saved form.
    static std::shared_ptr<const Location> restored(const Location &location)
    {
        // Going through the property list, instead of passing the dictionary on directly, also
        // shows whether the values survive being written and read.
        return locationFromDictionary(PropertyList::read(PropertyList::write(location.encodeToDictionary())));
    }
    // Valid as it stands, so that a test can break one entry and know that this entry caused the
    // rejection.
    const QVariantMap savedDistrict{
        {"locationType_", 1}, {"id_", 12345}, {"string_", "Old Harbour"}, {"nr_hotels_", 3}};
    // The server mixes types: the ID, the hotel count and the latitude are strings here, the
    // longitude is a number, and both kinds must be read.
    const QVariantMap response{{"dest_type", "city"}, {"dest_id", "77001"}, {"name", "Brightwater"}, {"cc1", "gb"},
                               {"nr_hotels", "42"},   {"latitude", "50.5"}, {"longitude", -3.5}};
};

TEST_F(LocationTests, RoundTripsEveryType)
{
    const CountryCode austria("at");
    const auto city = std::make_shared<City>(7000, "Lower Village", austria, CLLocationCoordinate2D{47.5, 15.25});
    const CLLocationCoordinate2D here{47.6, 15.2};
    RZCitiesInLocation cities(Country(austria, "Austria"));
    // The repeated 2 checks that a city is held once; the set compared after the loop is {1, 2}.
    for (const qint64 id : {1, 2, 2})
        cities.addCityId(id);
    Landmarks sight;
    // The null cc1 replaces "gb", so a landmark has to load without a country code.
    ASSERT_TRUE(sight.initFromRemoteDictionary(with(
        response, {{"dest_type", "landmark"}, {"city_ufi", 7009}, {"city_name", "Brightwater"}, {"cc1", QVariant()}})));
    // No name is given, so the address has to form one from the number and the street: "5" and
    // "Ring" give "5 Ring".
    const auto address = Address::withPlacemark({.thoroughfare = "Ring",
                                                 .subThoroughfare = "5",
                                                 .locality = "Wien",
                                                 .country = "Austria",
                                                 .ISOcountryCode = "AT",
                                                 .areasOfInterest = {"Opera"},
                                                 .location = here,
                                                 .region = CLCircularRegion{here, 150, "ring"}});
    ASSERT_TRUE(address);

    const std::shared_ptr<const Location> places[]{
        city,
        std::make_shared<District>(7001, "Riverside", city, here, austria),
        std::make_shared<Airport>(7002, "Airfield", city, here, austria),
        std::make_shared<HotelLocation>(7003, "Inn", city, here, austria),
        std::make_shared<Region>(7004, "Hills", "Region", austria),
        std::make_shared<Country>(austria, "Austria"),
        std::make_shared<RZCitiesInLocation>(cities),
        std::make_shared<Landmarks>(sight),
        address,
    };
    for (const auto &place : places) {
        SCOPED_TRACE(place->typeString().toStdString());
        const auto back = restored(*place);
        ASSERT_TRUE(back);
        // Both sides are seen as Location here, so the class is compared separately; typeid of the
        // dereferenced pointers gives the type of the actual objects.
        EXPECT_EQ(typeid(*back), typeid(*place));
        EXPECT_EQ(*back, *place);
        EXPECT_EQ(back->coordinate(), place->coordinate());
        // Encoding the restored place again also covers saved fields that operator== may leave
        // out.
        EXPECT_EQ(back->encodeToDictionary(), place->encodeToDictionary());
    }
    EXPECT_EQ(cities.cityIdsInLocation(), (std::set<qint64>{1, 2}));
    EXPECT_EQ(address->name(), "5 Ring");
    EXPECT_EQ(std::static_pointer_cast<const Address>(restored(*address))->parts().region, address->parts().region);
}

TEST_F(LocationTests, MapsTypesToNumbersAndNames)
{
    // Saved dictionaries hold the type as a number, so these values must stay fixed for stored
    // places to remain readable.
    EXPECT_EQ(locationTypeFromString("airport"), LocationType(5));
    EXPECT_EQ(locationTypeToString(LocationType(8)), "cities_in_location");
    // An unknown name gives None instead of an error, and None has its own text, so "galaxy" would
    // come back as "unsupported".
    EXPECT_EQ(locationTypeFromString("galaxy"), LocationType::None);
    EXPECT_EQ(locationTypeToString(LocationType::None), "unsupported");
}

TEST_F(LocationTests, RejectsMalformedDictionaries)
{
    // Both samples must load unchanged; otherwise a rejection below could have another cause than
    // the entry it breaks.
    ASSERT_TRUE(locationFromDictionary(savedDistrict));
    ASSERT_TRUE(locationFromDictionary(response));
    // The first three cases hold no entries at all; the others change one entry of a valid sample.
    // The saved form is strict about types: the string "12345" is refused as id_, while a response
    // may give dest_id as "77001".
    const QVariant broken[]{
        QVariant(),
        "a text",
        QVariantMap(),
        with(savedDistrict, {{"id_", 0}}), // an ID that the server never assigns
        with(savedDistrict, {{"id_", "12345"}}),
        with(savedDistrict, {{"string_", 5}}),
        with(savedDistrict, {{"countryCode_", "at"}}),
        with(savedDistrict, {{"nr_hotels_", "3"}}),
        with(savedDistrict, {{"city_", "Vienna"}}),
        with(savedDistrict, {{"locationType_", 11}}),
        with(response, {{"dest_type", "planet"}}),
        with(response, {{"dest_id", QVariantList()}}),
        with(response, {{"cc1", "fr,de"}}),
        with(response, {{"nr_hotels", QVariantMap()}}),
    };
    // The keys tell which sample failed. For the null value and the text, toMap() gives an empty
    // map, so no keys are printed.
    for (const QVariant &dictionary : broken)
        EXPECT_FALSE(locationFromDictionary(dictionary)) << testing::PrintToString(dictionary.toMap().keys());

    Region region;
    // A class refuses a dictionary of another type, although locationFromDictionary, which chooses
    // the class itself, accepts the same one.
    EXPECT_FALSE(region.initFromDictionary(savedDistrict)) << "another kind";
}

TEST_F(LocationTests, FillsMissingResponseFieldsFromReferenceData)
{
    const auto city = locationFromDictionary(response);
    EXPECT_EQ(city->nr_hotels(), 42);
    EXPECT_EQ(city->coordinate(), (CLLocationCoordinate2D{50.5, -3.5}));
    // The response has only the code "gb"; the country's name has to come from the reference data.
    EXPECT_EQ(city->substring(), "City · United Kingdom");
    const auto subtitle = [&](const QVariantMap &more) {
        return locationFromDictionary(with(response, more))->substring();
    };
    EXPECT_EQ(subtitle({{"region", "Devon"}}), "City · Devon, United Kingdom");
    // With an empty region, the label becomes the whole subtitle, without the type in front or the
    // country behind.
    EXPECT_EQ(subtitle({{"region", ""}, {"label", "By the sea"}}), "By the sea");
    EXPECT_EQ(subtitle({{"dest_type", "region"}, {"label", "Region in England"}}), "Region in England");

    // Only the type and the ID are given, so the name, the city, the country and the coordinate
    // must all be filled in from the reference data.
    const auto known = locationFromDictionary(QVariantMap{{"dest_type", "district"}, {"dest_id", innereStadt}});
    ASSERT_TRUE(known);
    EXPECT_EQ(known->string(), "Innere Stadt");
    EXPECT_EQ(known->areaName(), "Vienna");
    EXPECT_EQ(known->countryCode(), CountryCode("at"));
    EXPECT_TRUE(known->hasCoordinate());

    // An id_ of 0 makes the saved district unreadable, but type 0 accepts it and supplies its own
    // name.
    const auto here = locationFromDictionary(QVariantMap{{"locationType_", 0}, {"id_", 0}});
    ASSERT_TRUE(here);
    EXPECT_EQ(here->string(), "Current location");
    EXPECT_TRUE(here->isLatLon());
}

TEST_F(LocationTests, RejectsIncompleteDestinationInfo)
{
    // A complete entry, changed one value at a time in the loop below. The two hotel counts differ
    // on purpose: the expected 7 shows that number_hotels is used and not hotels.
    const QVariantMap entry{{"dest_type", "airport"},
                            {"ufi", 99001},
                            {"name", "Brightwater Airport"},
                            {"cc1", "gb"},
                            {"hotels", 0},
                            {"number_hotels", 7},
                            {"label", "Somewhere"},
                            {"city_ufi", 88001},
                            {"city_name", "Brightwater"},
                            {"latitude", 50.5},
                            {"longitude", -3.5}};
    // The cast gives null for any other class, so the next check covers both loading and the
    // choice of type.
    const auto airport = std::dynamic_pointer_cast<const Airport>(locationFromDestInfoDictionary(entry));
    ASSERT_TRUE(airport);
    EXPECT_EQ(airport->ID(), 99001);
    EXPECT_EQ(airport->nr_hotels(), 7);
    // The label "Somewhere" is not used here; the subtitle is built from the type, the city and
    // the country.
    EXPECT_EQ(airport->substring(), "Airport · Brightwater, United Kingdom");
    // Loading an airport changes the shared CitiesDB: the city made from city_ufi and city_name
    // can then be found there under 88001.
    EXPECT_EQ(orEmpty(CitiesDB::instance().cityFromCache(88001)), *airport->city()) << "the city was cached";

    // The list type is spelled out because it cannot be deduced from nested braces. The empty
    // braces after "latitude" give a null QVariant, so the key is present without a value.
    for (const QVariantMap &missing : std::initializer_list<QVariantMap>{
             {{"ufi", -4}}, {{"dest_type", "country"}}, {{"cc1", "xx"}}, {{"name", ""}}, {{"latitude", {}}}})
        EXPECT_FALSE(locationFromDestInfoDictionary(with(entry, missing))) << missing.firstKey().toStdString();
}

TEST_F(LocationTests, BuildsSubtitlesFromAvailableNames)
{
    // "xx" has no name in the reference data and nameless has no fields set, so each subtitle
    // below lacks some part.
    const CountryCode austria("at"), nowhere("xx");
    const auto nameless = std::make_shared<City>();
    EXPECT_EQ(Region::ofType("island", 5, "Isle", austria).substring(), "Island · Austria");
    EXPECT_EQ(Region::ofType("island", 5, "Isle", nowhere).substring(), "");
    // Types differ when a name is missing: an airport falls back to the country code in capitals,
    // while the island above and the district below get no subtitle at all.
    EXPECT_EQ(Airport(5, "Airfield", nameless, {}, nowhere).substring(), "Airport · XX");
    EXPECT_EQ(District(5, "Old Town", nameless, {}, austria).substring(), "");

    City city(5, "Lower Village", austria, {});
    city.setRegion_id(223449844);
    // The city is called Lower Village, so "Vienna" is the name of the region that belongs to the
    // ID.
    EXPECT_EQ(city.substring(), "City · Vienna, Austria");
    // The 0 is stored, as region_id() shows, but the region name found for the earlier ID stays in
    // the subtitle.
    city.setRegion_id(0);
    EXPECT_EQ(city.substring(), "City · Vienna, Austria");
    EXPECT_EQ(city.region_id(), 0);
}

TEST_F(LocationTests, PlacemarksNeedANameOrAStreet)
{
    // A house number without a street does not count as one, even when the country is known.
    EXPECT_FALSE(Address::withPlacemark({.subThoroughfare = "5", .country = "Austria", .ISOcountryCode = "AT"}));
    EXPECT_FALSE(Address::withPlacemark({.name = "Opera", .country = "?", .ISOcountryCode = "?"}));
    const auto address = Address::withPlacemark({.thoroughfare = "Ring", .locality = "Wien", .country = "Austria"});
    ASSERT_TRUE(address);
    EXPECT_EQ(address->name(), "Ring");
    EXPECT_EQ(address->substring(), "Wien, Austria");
    // The code is not derived from the country's name: without an ISOcountryCode, this address in
    // "Austria" gets "us".
    EXPECT_EQ(address->countryCode(), CountryCode("us"));
    // A region that was not given is left out of the saved form, not written as an empty value.
    EXPECT_FALSE(address->encodeToDictionary().contains("region"));
}

TEST_F(LocationTests, PlacemarksKeepTheirPointAndAddress)
{
    const CLLocationCoordinate2D here{48.2081743, 16.3738189};
    const auto address = Address::withPlacemark(
        {.thoroughfare = "Ring", .country = "Austria", .ISOcountryCode = "AT", .location = here});
    ASSERT_TRUE(address);
    const MKPlacemark placemark = placemarkWithAddress(*address);
    const MKPlacemark back = placemarkWithDescriptor(placemarkDescriptor(placemark));
    EXPECT_EQ(back.coordinate, here);
    EXPECT_EQ(back.addressDictionary, placemark.addressDictionary);
    // The number of entries does not depend on how many parts were given: a missing one, such as
    // the postal code, is present as an empty string.
    EXPECT_EQ(back.addressDictionary.size(), 11);
    // This key holds the code in lower case, not the country's name.
    EXPECT_EQ(back.addressDictionary["country"], "at");
    EXPECT_EQ(back.addressDictionary["postalCode"], "");
    EXPECT_EQ(placemarkWithDescriptor({}).coordinate, CLLocationCoordinate2D());
}

TEST_F(LocationTests, LocalizesReferencePlaceNames)
{
    // The result is dereferenced without a check, so this is only for IDs that exist; for others
    // locationForUfiWithType returns null.
    const auto nameOf = [](LocationType type, qint64 id) { return locationForUfiWithType({id, type})->string(); };
    EXPECT_EQ(nameOf(LocationType::City, vienna), "Vienna");
    EXPECT_EQ(nameOf(LocationType::Airport, viennaAirport), "Vienna International Airport");
    EXPECT_EQ(CountriesDB::instance().forCode("at"), "Austria");
    // Vienna has already been looked up in English at this point, so a name kept from that lookup
    // would show up below.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(nameOf(LocationType::City, vienna), "Wien");
    EXPECT_EQ(CitiesDB::instance().cityForID(vienna)->substring(), "Stadt · Wien, Österreich");
    EXPECT_EQ(AirportsDB::instance().airportForID(viennaAirport)->areaName(), "Wien");
    EXPECT_EQ(CountriesDB::instance().codeForName("Österreich"), "at");

    EXPECT_FALSE(locationForUfiWithType({1, LocationType::Country}));
    // The shifted number, about -1.27e16, fits in 64 bits but not in 32.
    EXPECT_FALSE(RegionsDB::instance().regionForID(qint64(vienna) << 32)) << "an identifier is never truncated";
    EXPECT_TRUE(CountriesDB::instance().codeForName("Nowhere").isNull());
    EXPECT_TRUE(CountriesDB::instance().forCountryCode(CountryCode("xx")).isNull());
}

TEST_F(LocationTests, TranslatesSavedPlacesToCurrentLanguage)
{
    const auto cities = std::make_shared<RZCitiesInLocation>(Country(CountryCode("at"), "Austria"));
    cities->addCityId(vienna);
    const City saved = *CitiesDB::instance().cityForID(vienna);
    // The copy keeps Vienna's ID but has a text of its own. Marking it with anyLanguage() is what
    // protects that text from being replaced by "Wien" when the place is restored or translated.
    City address = saved;
    address.setString("Ringstrasse 5");
    address.setLanguagecode(City::anyLanguage());
    // The switch has to come after the places are built in English and before they are restored.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(restored(saved)->string(), "Wien");
    EXPECT_EQ(restored(address)->string(), "Ringstrasse 5");
    EXPECT_EQ(translatedLocation(restored(address))->string(), "Ringstrasse 5");
    const auto translated = translatedLocation(cities);
    EXPECT_EQ(translated->string(), "Österreich");
    EXPECT_EQ(translated->substring(), "Land");
    // Translation changes the texts, but the collected city IDs must be carried over.
    EXPECT_EQ(cityIdsIn(*translated), cities->cityIdsInLocation());
    // The address shares Vienna's ID, so this shows that its text has not replaced the city's name
    // in the shared database.
    EXPECT_EQ(CitiesDB::instance().cityForID(vienna)->string(), "Wien");
}

TEST_F(LocationTests, FindsNearestDistrictWithinBoundingBox)
{
    const auto district = DistrictsDB::instance().nearestDistrict({48.2081, 16.3721});
    ASSERT_TRUE(district);
    EXPECT_EQ(district->ID(), innereStadt);
    // About one kilometre north and one kilometre east of the first point, another district is
    // nearest.
    EXPECT_EQ(DistrictsDB::instance().nearestDistrict({48.2171, 16.3851})->string(), "Leopoldstadt");
    EXPECT_FALSE(DistrictsDB::instance().nearestDistrict({0, -30})) << "in the middle of the ocean";
}

} // namespace
