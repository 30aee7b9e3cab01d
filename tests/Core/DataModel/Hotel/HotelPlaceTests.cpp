/*
 * Checks the texts and places derived from a property's location: its city and district, address,
 * distances and subtitle. The functions under test take only the property as argument; the
 * destination, the user's position, the unit and the language come from shared state that the
 * fixture or the test sets first. The coordinates differ only in latitude, so 0.01 degrees are
 * about 1.11 km throughout.
 */
#include "Core/DataModel/Hotel/HotelPlace.h"

#include "Core/DataModel/Rooms/ReservationDouble.h"
#include "Core/Localization/AddressText.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Identity/RequestIdentity.h"

namespace {

// Places a property at latitude 52.01, between the cities at 52 and the user at 52.03. This makes
// it 1.1 km from a city centre and 2.2 km from the user, so a text reveals its starting point.
class HotelPlaceTests : public ReservationTests
{
protected:
    HotelPlaceTests()
    {
        // The setting is shared and one test switches to miles; the fixture is constructed anew
        // for each test, which restores kilometres.
        RZSettings::shared()->setDistanceUnit(DistanceUnit::Kilometres);
        hotel_.city_id = -1;
        hotel_.cityName = "Delft";
        hotel_.location = {52.01, 4.36};
        RequestIdentity::change([](RequestIdentity &user) { user.latitude = 52.03, user.longitude = 4.36; });
    }

    static std::shared_ptr<const City> cityNamed(qint64 id, const char *name)
    {
        return std::make_shared<City>(id, name, "", CountryCode("nl"), CLLocationCoordinate2D{52, 4.36});
    }

    Hotel hotel_;
};

} // namespace

TEST_F(HotelPlaceTests, BuildsUnknownCityFromPropertyData)
{
    // With the id -1, the city is made up from the property's own city name and coordinate.
    EXPECT_EQ(city(hotel_)->string(), "Delft");
    EXPECT_EQ(city(hotel_)->coordinate(), hotel_.location);
    EXPECT_FALSE(district(hotel_));
    hotel_.district_name = "Old town";
    EXPECT_EQ(district(hotel_)->city()->string(), "Delft");
    EXPECT_EQ(districts(hotel_).size(), 1);
    EXPECT_EQ(districtString(hotel_), "Neighbourhood: Old town");
}

TEST_F(HotelPlaceTests, OmitsMissingAddressParts)
{
    // A lone dash counts as no address and is left out together with its comma.
    hotel_.address = "-";
    hotel_.zip = "2611";
    EXPECT_EQ(fullAddress(hotel_), "Delft, 2611");
    hotel_.address = "Markt 1";
    hotel_.district_name = "Old town";
    // Only the localized address uses this name; fullAddress() keeps the original one.
    hotel_.translatedCityName = "Delfft";
    EXPECT_EQ(fullAddress(hotel_), "Markt 1, Old town, Delft, 2611");
    EXPECT_EQ(localizedFullAddress(hotel_), "Markt 1, Old town, Delfft, 2611");
}

TEST_F(HotelPlaceTests, KeepsAddressPartsTogetherInRightToLeftLanguages)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("he"));
    hotel_.address = "12 Markt";
    hotel_.zip = "2611";
    // Each part is enclosed in a first-strong isolate and its closing mark, so that the numbers
    // and Latin words are not reordered across the commas in right-to-left text.
    EXPECT_EQ(fullAddress(hotel_), "\u206812 Markt\u2069, \u2068Delft\u2069, \u20682611\u2069");
    EXPECT_EQ(withoutIsolates(fullAddress(hotel_)), "12 Markt, Delft, 2611");
}

TEST_F(HotelPlaceTests, MeasuresDistanceFromSearchedPlace)
{
    // The reservation's centre steps in for the place without a coordinate: from 52.02 to 52.01 it
    // is 1.11 km.
    reservation_->center = {52.02, 4.36};
    EXPECT_NEAR(distanceFromSearchLocation(hotel_), 1.11, 0.01) << "the place itself has no coordinate";
    reservation_->place = reservation_->searched = cityNamed(5, "Delft");
    EXPECT_EQ(distanceText(hotel_), "1.1 km from the centre");
    EXPECT_EQ(distanceFromCityCenterText(hotel_), "1.1 km from the centre of Delft");
    RZSettings::shared()->setDistanceUnit(DistanceUnit::Miles);
    EXPECT_EQ(distanceText(hotel_), "0.7 miles from the centre");
    // Without a destination the distance starts at the user: 0.02 degrees, or 2.2 km, are 1.4
    // miles.
    reservation_->place = nullptr;
    EXPECT_EQ(distanceText(hotel_), "1.4 miles from you");
}

TEST_F(HotelPlaceTests, PicksDistinguishingSubtitle)
{
    hotel_.district_name = "Old town";
    // Sets both the destination and the searched place, since the subtitle depends on the two
    // together.
    const auto subtitle = [&](std::shared_ptr<const Location> destination, std::shared_ptr<const Location> searched) {
        reservation_->place = std::move(destination);
        reservation_->searched = std::move(searched);
        return subtitleForHotel(hotel_);
    };
    const auto delft = cityNamed(5, "Delft"), leiden = cityNamed(6, "Leiden"), oldTown = cityNamed(9, "Old town");
    const auto otherDistrict =
        std::make_shared<District>(8, "Harbour", delft, delft->coordinate(), delft->countryCode());
    EXPECT_EQ(subtitle(delft, delft), "Delft");
    // This destination is a city object, yet it bears the name of the property's district, and the
    // district is shown. For a different district, as in the next case, the subtitle is the city.
    EXPECT_EQ(subtitle(oldTown, oldTown), "Old town");
    EXPECT_EQ(subtitle(otherDistrict, otherDistrict), "Delft");
    EXPECT_EQ(subtitle(cityNamed(-2, "Area"), leiden), "Delft");
    // The property lies outside the searched Leiden, so the distance replaces the city name.
    // Without a destination it is measured from the user instead, which doubles it.
    EXPECT_EQ(subtitle(leiden, leiden), "1.1 km from Leiden");
    EXPECT_EQ(subtitle(nullptr, leiden), "2.2 km from " + translatedStringForTag("current_location"));
}
