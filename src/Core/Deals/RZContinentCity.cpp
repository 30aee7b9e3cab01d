/*
 * Maps a city's record from the server and derives from it the image addresses and the City that a
 * search needs.
 */
#include "Core/Deals/RZContinentCity.h"

#include "Core/Networking/ServerURLFunctions.h"

const Fields &RZContinentCity::fields() const
{
    using Self = RZContinentCity;
    // Built on the first call and shared by all cities, as it holds member pointers and no values.
    static const Fields table = RZJSONWrapper::fields().with({
        field("ufi", &Self::ufi).required(),
        field("name", &Self::name),
        field("name_trans", &Self::name_trans),
        field("city_image_url", &Self::city_image_url),
        field("city_image_url_square100", &Self::city_image_url_square100),
        field("country_name_trans", &Self::country_name_trans),
        field("continent_id", &Self::continent_id),
        field("latitude", &Self::latitude),
        field("longitude", &Self::longitude),
    });
    return table;
}

QUrl RZContinentCity::imageURL() const
{
    return ServerURLFunctions::staticAssetURL(city_image_url);
}

QUrl RZContinentCity::imageURL100() const
{
    return ServerURLFunctions::staticAssetURL(city_image_url_square100);
}

std::shared_ptr<const City> RZContinentCity::locationCity() const
{
    // The translated name is preferred; a city without one goes by its untranslated name.
    return std::make_shared<const City>(ufi, name_trans.isEmpty() ? name : name_trans, CountryCode(),
                                        CLLocationCoordinate2D());
}
