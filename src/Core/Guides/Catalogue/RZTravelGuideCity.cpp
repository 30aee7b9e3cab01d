/*
 * Turns one entry of the guide catalogue into a city, and makes the address of its photo from the
 * stored path when asked.
 */
#include "Core/Guides/Catalogue/RZTravelGuideCity.h"

#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/TypedValues.h"

RZTravelGuideCity RZTravelGuideCity::fromDictionary(const QVariantMap &entry)
{
    // The first photo is used below; with an empty list, value(0) gives an empty map where
    // indexing would fail.
    const QList<QVariantMap> photos = arrayOfDictsForKey(dictionaryForKey(entry, "city_photo"), "img_640x320");
    return {.cityUFI = longLongForKey(entry, "ufi"),
            .cityName = stringForKey(entry, "city_name"),
            .cityNameEnglish = stringForKey(entry, "city_name_en"),
            .location = {doubleForKey(entry, "ufi_latitude"), doubleForKey(entry, "ufi_longitude")},
            .mapSize = longLongForKey(entry, "map_size"),
            .guideSize = longLongForKey(entry, "guide_size"),
            .cityPhotoPath = stringForKey(photos.value(0), "uri"),
            .languages = arrayOfStringsForKey(entry, "languages")};
}

QUrl RZTravelGuideCity::cityImageURL() const
{
    return ServerURLFunctions::staticAssetURL(cityPhotoPath);
}
