/*
 * Builds the typed places and the city overview of a guide from its raw records. Landmarks,
 * restaurants, districts and city secrets go through readPlace() for the fields they share, which
 * differ only in the prefix of their keys, and then add what their kind has. Foursquare
 * restaurants have keys without a prefix and are filled separately. Each place is changed only
 * inside its own method and handed out as a pointer to const, so screens can share it. Nothing is
 * kept between calls but the city's number, which goes into each place.
 */
#include "Core/Guides/Places/RZGuideObjectProvider.h"

#include "Core/Guides/Places/GuidePhotos.h"
#include "Core/Guides/Places/GuideRecordValues.h"
#include "Core/Localization/TranslatedStrings.h"

#include <QCryptographicHash>

namespace {

// Collects one text from each dictionary of a list. Entries without the text are dropped, so
// positions in the result needn't match those in the record.
QStringList textsIn(const QVariantMap &record, const QString &key, const QString &textKey)
{
    QStringList texts;
    for (const QVariantMap &entry : guideDictionaries(record, key)) {
        if (const QString text = stringForKey(entry, textKey); !text.isEmpty())
            texts += text;
    }
    return texts;
}

// The ID is read with stringRepresentationForKey(), not stringForKey() as the name is, because
// GuideTheme compares and stores it as text.
std::vector<GuideTheme> themesIn(const QVariantMap &record, const QString &key)
{
    std::vector<GuideTheme> themes;
    for (const QVariantMap &theme : guideDictionaries(record, key))
        themes.push_back({stringRepresentationForKey(theme, "b_theme_id"), stringForKey(theme, "b_name")});
    return themes;
}

// A type that isn't listed, or is missing, becomes Unknown, for which no price symbols are shown.
GuidePriceRange priceRange(const QString &type)
{
    return type == u"cheap_eat"     ? GuidePriceRange::CheapEat
        : type == u"mid_range"      ? GuidePriceRange::MidRange
        : type == u"mid_range_high" ? GuidePriceRange::MidRangeHigh
        : type == u"pricey"         ? GuidePriceRange::Pricey
                                    : GuidePriceRange::Unknown;
}

// Level 2 has no case of its own: it shares the last branch with numbers outside 1 to 4. The
// result is therefore never Unknown, unlike that of priceRange().
GuidePriceRange foursquarePriceRange(int level)
{
    return level == 1 ? GuidePriceRange::CheapEat
        : level == 3  ? GuidePriceRange::MidRangeHigh
        : level == 4  ? GuidePriceRange::Pricey
                      : GuidePriceRange::MidRange;
}

// Some records have only the name that belongs to their kind.
QString placeName(const QVariantMap &record, GuidePlaceKind kind)
{
    // These keys don't follow the prefixes passed to readPlace(), so they can't be derived from
    // them. A new kind needs an entry here, since at() throws for a kind that isn't in the map.
    static const std::map<GuidePlaceKind, QString> keys{{GuidePlaceKind::Landmark, "lm_name"},
                                                        {GuidePlaceKind::Restaurant, "b_rest_name"},
                                                        {GuidePlaceKind::District, "b_dist_name"},
                                                        {GuidePlaceKind::CitySecret, "tip_name"}};
    const QString name = stringForKey(record, "b_name");
    return name.isEmpty() ? stringForKey(record, keys.at(kind)) : name;
}

// Partners' IDs have letters. A hash stands for them, which is the same on every device and an exact number in JSON.
qint64 placeIdentifier(const QString &id)
{
    bool isNumber = false;
    const qint64 number = id.toLongLong(&isNumber);
    // An ID that is a number is used as it is: "1234" gives 1234. An empty one gives 0, because
    // toLongLong() returns 0 when it fails, so that places without an ID don't get the hash of an
    // empty text.
    if (isNumber || id.isEmpty())
        return number;
    // Each hex digit holds 4 bits, so 13 of them stay below 2^53, up to which a double holds every
    // integer exactly. Identifiers are saved and compared, so another length or hash would no
    // longer match the places saved before.
    constexpr qsizetype exactDigits = 13; // 52 bits
    return QCryptographicHash::hash(id.toUtf8(), QCryptographicHash::Sha256)
        .toHex()
        .first(exactDigits)
        .toLongLong(nullptr, 16);
}

} // namespace

// Fills the fields that the kinds have in common. The caller passes a fresh place and sets the
// rest afterwards.
void RZGuideObjectProvider::readPlace(const QVariantMap &record, const QString &prefix, GuidePlaceKind kind,
                                      RZGuideLocation &place) const
{
    const auto text = [&](const char *suffix) { return stringForKey(record, prefix + suffix); };
    place.cityUFI = ufi_;
    place.locationId = stringRepresentationForKey(record, "b_id");
    place.locationName = placeName(record, kind);
    // Needs the ID and the name from the lines above. Only the kind and the number identify the
    // place; the name goes along for display.
    place.locationRecord = {kind, placeIdentifier(place.locationId), place.locationName};
    place.location = {doubleForKey(record, prefix + "_latitude"), doubleForKey(record, prefix + "_longitude")};
    place.openingHoursString = text("_opening_hours");
    // The two forms of the hours are parsed independently, so one can be known while the other is
    // nullopt.
    place.denormalizedOpeningHours = WeeklyHours::fromRecord(record.value(prefix + "_opening_hours_denorm"));
    place.numericOpeningHours = WeeklyHours::fromRecord(record.value(prefix + "_opening_hours_numeric"));
    // Both sizes come from the same set. The getter turns an empty string into an empty map, which
    // gives two empty lists of paths.
    const QVariantMap photos = guideDictionary(record, prefix + "_photos");
    place.photoPaths = getImagesForJSONHash(photos, GuidePhotoSize::FullWidth);
    place.thumbnailPaths = getImagesForJSONHash(photos, GuidePhotoSize::Thumbnail);
}

std::shared_ptr<const RZGuideLandmark> RZGuideObjectProvider::landmarkFromDictionary(const QVariantMap &record) const
{
    const auto landmark = std::make_shared<RZGuideLandmark>();
    readPlace(record, "b_lm", GuidePlaceKind::Landmark, *landmark);
    // The type is kept twice: its name for display here, and its number in typeID below.
    landmark->locationType = stringForKey(record, "b_lm_type_name");
    landmark->locationMediumDescription = stringForKey(record, "lm_desc_medium");
    landmark->address = stringForKey(record, "lm_address");
    landmark->linkURLString = stringForKey(record, "lm_opening_url");
    landmark->themes = themesIn(record, "b_lm_themes");
    landmark->typeID = intForKey(record, "b_lm_type");
    return landmark;
}

std::shared_ptr<const RZGuideRestaurant>
RZGuideObjectProvider::restaurantFromDictionary(const QVariantMap &record) const
{
    const auto restaurant = std::make_shared<RZGuideRestaurant>();
    readPlace(record, "b_rest", GuidePlaceKind::Restaurant, *restaurant);
    restaurant->address = stringForKey(record, "b_rest_address");
    restaurant->linkURLString = stringForKey(record, "b_rest_url");
    restaurant->phoneString = stringForKey(record, "b_rest_phone");
    restaurant->themes = themesIn(record, "b_rest_themes");
    restaurant->priceRange = priceRange(stringForKey(record, "b_rest_price"));
    restaurant->cuisines = textsIn(record, "b_rest_cuisines", "b_translated_cuisine");
    // The first cuisine stands for the kind of place, so the cuisines have to be read before this.
    // value(0) gives an empty text if there are none.
    restaurant->locationType = restaurant->cuisines.value(0);
    return restaurant;
}

std::shared_ptr<const RZGuideFoursquareRestaurant>
RZGuideObjectProvider::foursquareRestaurantFromDictionary(const QVariantMap &record) const
{
    // Doesn't use readPlace(), so the parsed weekly hours stay nullopt and the lists of photo
    // paths stay empty. The schedule and photos are kept in this type's own fields instead.
    const auto restaurant = std::make_shared<RZGuideFoursquareRestaurant>();
    restaurant->cityUFI = ufi_;
    restaurant->locationId = stringRepresentationForKey(record, "id");
    restaurant->locationName = stringForKey(record, "name");
    // Shares the kind Restaurant with the guide's own restaurants, so the two are told apart by
    // their identifiers alone. IDs with letters are hashed by placeIdentifier().
    restaurant->locationRecord = {GuidePlaceKind::Restaurant, placeIdentifier(restaurant->locationId),
                                  restaurant->locationName};
    restaurant->location = {doubleForKey(record, "latitude"), doubleForKey(record, "longitude")};
    restaurant->locationType = stringForKey(record, "category");
    restaurant->address = stringForKey(record, "address");
    restaurant->linkURLString = stringForKey(record, "website_url");
    restaurant->phoneString = stringForKey(record, "phone");
    restaurant->openingHoursString = stringForKey(record, "opening_hours");
    restaurant->openingHoursSchedule = record["opening_hours_schedule"].toList();
    restaurant->priceRange = foursquarePriceRange(intForKey(record, "price_range"));
    restaurant->ratingScore = floatForKey(record, "rating");
    restaurant->ratingVotes = floatForKey(record, "rating_votes");
    restaurant->topReasonString = stringForKey(record, "top_reason_string");
    restaurant->fourSquareURLString = stringForKey(record, "external_url");
    restaurant->tipsArray = record["tips"].toList();
    restaurant->photoURLStrings = record["photos"].toStringList();
    return restaurant;
}

std::shared_ptr<const RZGuideDistrict> RZGuideObjectProvider::districtFromDictionary(const QVariantMap &record) const
{
    const auto district = std::make_shared<RZGuideDistrict>();
    readPlace(record, "b_dist", GuidePlaceKind::District, *district);
    district->locationDescription = stringForKey(record, "b_desc");
    district->locationShortDescription = stringForKey(record, "dist_desc_short");
    for (const QVariant &element : record["b_dist_polygon"].toList()) {
        // A point is stored with the longitude first, while the coordinate takes the latitude
        // first: [4.9, 52.4] becomes {52.4, 4.9}. Elements with fewer than two numbers are
        // skipped, and those after the second are ignored.
        if (const QVariantList point = element.toList(); point.size() >= 2)
            district->districtPolygonPoints.push_back({point[1].toDouble(), point[0].toDouble()});
    }
    return district;
}

std::shared_ptr<const RZGuideCitySecret>
RZGuideObjectProvider::citySecretFromDictionary(const QVariantMap &record) const
{
    const auto secret = std::make_shared<RZGuideCitySecret>();
    readPlace(record, "b_tip", GuidePlaceKind::CitySecret, *secret);
    // The record has no kind to show, so each secret gets the same translated heading.
    secret->locationType = translatedStringForTag("ios_guides_guide_headers_city_secrets");
    secret->locationDescription = stringForKey(record, "tip_description");
    secret->address = stringForKey(record, "b_address");
    secret->contributorName = stringForKey(record, "b_tip_contributor_name");
    secret->contributorDescription = stringForKey(record, "tip_contributor_about");
    // Only the first path is kept, which is the main photo if one is marked. It is empty if the
    // contributor has no photos.
    secret->contributorPhotoPath =
        getImagesForJSONHash(guideDictionary(record, "b_tip_contributor_photos"), GuidePhotoSize::Thumbnail).value(0);
    return secret;
}

RZGuideCityOverview RZGuideObjectProvider::cityGuideOverviewFromDictionary(const QVariantMap &record) const
{
    const auto text = [&](const char *key) { return stringForKey(record, key); };
    // The initializers have to stay in the order in which the struct declares its fields. The
    // city's number is taken from the record here, not from ufi_.
    return {.cityUFI = longLongForKey(record, "b_city_ufi"),
            .cityName = text("b_city_name"),
            .photoPaths = getImagesForJSONHash(guideDictionary(record, "b_city_photos"), GuidePhotoSize::FullWidth),
            .cityHeaderString = text("b_header"),
            .cityShortDescription = text("co_desc_short"),
            .greetingString = text("b_co_greeting"),
            .localLanguages = textsIn(record, "b_co_local_lang", "b_lang_name"),
            .localCurrencyCode = text("b_co_local_currency"),
            .localTimezoneGMTOffset = text("b_co_local_tz_gmt"),
            .phonePrefix = text("b_co_phone_prefix"),
            .socketTypeString = text("co_socket"),
            .socketVoltageString = text("co_voltage"),
            .tippingInfo = text("b_co_tipping"),
            .dosAndDonts = textsIn(record, "b_do_and_donts_new", "b_do_and_dont")};
}
