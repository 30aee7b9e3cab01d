/*
 * Converts a hotel to a map that can be stored, and back. One table of keys and members serves
 * both directions, so a simple field added there is both saved and restored. Values that need a
 * conversion, such as type, class, location, photos and descriptions, are handled separately in
 * both functions and must be kept in step by hand. The keys are the stored format: if one is
 * renamed, existing records lose that value.
 */
#include "Core/DataModel/Hotel/HotelSavedDictionary.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/Fields.h"

// Lets a StatedTime take part in the table of fields: its words alone are stored, and they are
// read back by the rules for strings.
template <>
struct FieldValue<StatedTime> : FieldValue<QString>
{
    static QVariant toVariant(const StatedTime &time) { return time.words; }
    static bool fromVariant(const QVariant &from, StatedTime &to)
    {
        return FieldValue<QString>::fromVariant(from, to.words);
    }
};

// The members may belong to Hotel or any of its base classes.
template <class T, class Part>
static Field saved(std::string_view key, T Part::*member)
{
    // &Hotel::name has the type of a pointer to a member of the base class that declares it. It
    // converts to a pointer to a member of Hotel, but template deduction wouldn't do that, so the
    // conversion is made here and each entry can work on a Hotel.
    T Hotel::*inHotel = member;
    return field(key, inHotel);
}

static const std::vector<Field> &savedFields()
{
    // Built on first use and then shared. Some keys differ from their members: translatedName is
    // stored as "localizedName" and city_id as "ufi".
    static const std::vector<Field> fields{
        saved("hotel_id", &Hotel::hotel_id),
        saved("name", &Hotel::name),
        saved("localizedName", &Hotel::translatedName),
        saved("isHotelVeltrano", &Hotel::isHotelVeltrano),
        saved("info", &Hotel::info),
        saved("language", &Hotel::language),
        saved("currencyCode", &Hotel::currencyCode),
        saved("preferred", &Hotel::preferred),
        saved("hotelURL", &Hotel::hotelURL),
        saved("address", &Hotel::address),
        saved("localizedAddress", &Hotel::translatedAddress),
        saved("zip", &Hotel::zip),
        saved("phoneNumber", &Hotel::phoneNumber),
        saved("cityName", &Hotel::cityName),
        saved("localizedCityName", &Hotel::translatedCityName),
        saved("localizedCountryName", &Hotel::localizedCountryName),
        saved("ufi", &Hotel::city_id),
        saved("timezone", &Hotel::timeZone),
        saved("in_best_district", &Hotel::bestInDistrict),
        saved("in_city_center", &Hotel::inCityCenter),
        saved("reviewScore", &Hotel::reviewScore),
        saved("reviewCount", &Hotel::reviewCount),
        saved("reviewScoreWord", &Hotel::reviewScoreWord),
        saved("checkInFrom", &Hotel::checkInFrom),
        saved("checkInUntil", &Hotel::checkInUntil),
        saved("checkOutFrom", &Hotel::checkOutFrom),
        saved("checkOutUntil", &Hotel::checkOutUntil),
        saved("availableRooms", &Hotel::availableRooms),
        saved("reinforcementMessageServer", &Hotel::reinforcementMessageServer),
        saved("lastViewed", &Hotel::lastViewed),
        saved("lastBooked", &Hotel::lastBooked),
    };
    return fields;
}

static void savePhoto(QVariantMap &saved, const QString &name, const PhotoURL &photo)
{
    // Saves the ID and URL together or not at all, by the same test with which setMainPicture()
    // rejects a photo when the record is read.
    if (photo.ID == 0 || photo.URL.isEmpty())
        return;
    saved.insert(name + "ID", photo.ID);
    saved.insert(name + "URL", photo.URL.toString(QUrl::FullyEncoded));
}

static PhotoURL savedPhoto(const QVariantMap &saved, const QString &name)
{
    // Missing keys give an ID of 0 and an empty URL, which means no photo. The hotel's ID isn't
    // stored with each photo but taken from the record.
    return {.ID = saved.value(name + "ID").toLongLong(),
            .URL = QUrl(saved.value(name + "URL").toString()),
            .hotelId = saved.value("hotel_id").toString()};
}

QVariantMap encodeToDictionary(const Hotel &hotel)
{
    QVariantMap saved{
        {"hotel_type", hotel.type ? hotel.type->ID() : 0},
        {"class", hotel.hotel_class.valueAsFloat()},
        {"class_is_estimated", hotel.hotel_class.isEstimated() ? "1" : "0"},
        {"latitude", hotel.location.latitude},
        {"longitude", hotel.location.longitude},
        {"city", city(hotel)->encodeToDictionary()},
    };
    for (const Field &field : savedFields()) {
        // Values with an empty text are left out to keep the record small. Zero and false have a
        // text, so they are saved.
        if (const QVariant value = field.read(hotel); !value.toString().isEmpty())
            saved.insert(field.key, value);
    }
    // Only a search knows this, and the default of other responses mustn't replace it.
    if (!hotel.ccRequired)
        saved.insert("reservable_without_card", true);
    if (!hotel.lumaroFreebies.freebiesListRaw.isEmpty())
        saved.insert("lumaro_freebies", hotel.lumaroFreebies.freebiesListRaw);
    savePhoto(saved, "picture", mainPicture60URL(hotel));
    savePhoto(saved, "fullPicture", mainPictureFullURL(hotel));
    savePhoto(saved, "entrancePicture", hotel.entrancePicture60URL);

    QVariantMap descriptions;
    // The map needs strings as keys, so type 6 is stored as "6" and turned back into a number on
    // reading.
    for (const auto &[type, text] : hotel.descriptions)
        descriptions.insert(QString::number(type), text);
    saved.insert("hotel_descriptions", descriptions);
    return saved;
}

std::shared_ptr<Hotel> hotelFromDictionary(const QVariant &dictionary)
{
    // Anything but a QVariantMap, an invalid value included, counts as no record; no conversion is
    // tried.
    if (dictionary.typeId() != QMetaType::QVariantMap)
        return nullptr;
    const QVariantMap saved = dictionary.toMap();
    const auto hotel = std::make_shared<Hotel>();
    for (const Field &field : savedFields())
        field.write(*hotel, saved.value(field.key));

    // Records from other sources use different keys.
    const auto firstKnown = [](const QVariantMap &record, const char *key, const char *otherKey) {
        // Decides by whether the key is there, not by its value: an empty "country_trans" still
        // hides a filled "localizedCountryName". If both are missing, the result is an invalid
        // value, which becomes an empty text or 0.
        return record.value(record.contains(key) ? key : otherKey);
    };
    // Must follow the loop above, which has already set this field from "localizedCountryName" and
    // would otherwise overwrite the preferred "country_trans".
    hotel->localizedCountryName = firstKnown(saved, "country_trans", "localizedCountryName").toString();
    hotel->type = HotelTypesCache::instance().forID(firstKnown(saved, "accommodation_type", "hotel_type").toLongLong());
    // Looks into the nested city record only if "ufi" gave no ID. A city known by its name alone
    // has -1 and keeps it.
    if (hotel->city_id == 0)
        hotel->city_id = firstKnown(dictionaryForKey(saved, "city"), "id_", "dest_id").toLongLong();

    hotel->hotel_class = HotelClass(floatForKey(saved, "class"), boolForKey(saved, "class_is_estimated"));
    hotel->location = {doubleForKey(saved, "latitude"), doubleForKey(saved, "longitude")};
    // The flag is stored inverted and only when true, so a record without it means that a card is
    // required, as in a new Hotel.
    hotel->ccRequired = !boolForKey(saved, "reservable_without_card");
    hotel->hasRefundable = boolForKey(saved, "has_refundable_blocks");
    hotel->lumaroFreebies = lumaroFreebiesFromArray(arrayOfStringsForKey(saved, "lumaro_freebies"));
    // Through setMainPicture(), a photo that wasn't saved leaves the list empty instead of adding
    // an empty entry. The entrance picture is a single value and can be assigned directly.
    setMainPicture(hotel->picture60URLs, savedPhoto(saved, "picture"));
    setMainPicture(hotel->pictureFullURLs, savedPhoto(saved, "fullPicture"));
    hotel->entrancePicture60URL = savedPhoto(saved, "entrancePicture");
    for (const auto &[type, text] : dictionaryForKey(saved, "hotel_descriptions").asKeyValueRange())
        hotel->descriptions[type.toLongLong()] = text.toString();
    return hotel;
}
