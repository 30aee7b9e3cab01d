/*
 * Turns a guide of the simulated world into the nested maps that the client stores, and its
 * restaurants into a separate list of records. GuideWriter gathers the sections: list() runs one
 * writing method over the places of a kind, and those methods start from the keys of common() and
 * add their own. Opening hours come from one table, chosen by a place's subject, both as text and
 * as a week of periods. Variants of texts, prices and ratings are derived from each place's seed.
 */
#include "servers/Methods/Guides/GuideRecord.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Methods/Phrases.h"
#include "servers/World/World.h"
#include "servers/World/WorldRandom.h"

#include <QTimeZone>

#include <unicode/locid.h>

namespace {

constexpr int daysOfWeek = 7;
// The order matters: a landmark's type number is its position here plus one, so "museum" is 1 and
// "market" is 5. A subject that isn't listed would give 0.
const QStringList landmarkTypes{"museum", "worship", "garden", "theatre", "market"};

// The same periods hold for each open day. Equal opening and closing times mean open around the
// clock, and a closing time earlier than the opening one falls on the next day.
struct Hours
{
    // Matched against a place's subject. The empty one belongs to the last row, which hoursOf uses
    // when nothing matches.
    const char *subject;
    const char *days; // one character for each day from Monday, a space for a closed one
    std::initializer_list<std::pair<const char *, const char *>> periods;
};

// Some close after midnight, and a few never.
const Hours usualHours[] = {
    {"museum", " xxxxxx", {{"10:00", "18:00"}}},
    {"worship", "xxxxxxx", {{"08:00", "19:00"}}},
    {"garden", "xxxxxxx", {{"00:00", "00:00"}}},
    {"theatre", "  xxxxx", {{"18:00", "23:30"}}},
    {"market", "xxxxxx ", {{"07:00", "15:00"}}},
    {"courtyard", "xxxxxxx", {{"09:00", "18:00"}}},
    {"bookshop", "xxxxxx ", {{"11:00", "14:00"}, {"15:00", "20:00"}}},
    {"view", "xxxxxxx", {{"00:00", "00:00"}}},
    {"bakery", "xxxxxxx", {{"06:00", "13:00"}}},
    {"jazz", "   xxxx", {{"21:00", "03:00"}}},
    {"cinema", "xxxxxxx", {{"17:00", "00:00"}}},
    {"grill", "xxxxxxx", {{"18:00", "02:00"}}},
    {"", " xxxxxx", {{"12:00", "15:00"}, {"19:00", "23:00"}}}, // other restaurants
};

// Falls back to the last row of the table for a subject without a row of its own, so the row for
// other restaurants has to stay at the end.
const Hours &hoursOf(const GuidePlace &place)
{
    const auto hours = std::ranges::find_if(
        usualHours, [&](const Hours &each) { return place.subject == QLatin1String(each.subject); });
    return hours == std::end(usualHours) ? *std::prev(std::end(usualHours)) : *hours;
}

QString languageNameIn(const QString &language, const QString &code)
{
    icu::UnicodeString name;
    // ICU writes the name of one language in another, so "fr" shown in "de" becomes "Französisch".
    // Its buffer needn't end with a null character, which is why the length is passed along.
    icu::Locale(qPrintable(code)).getDisplayLanguage(icu::Locale(qPrintable(language)), name);
    return QString::fromUtf16(name.getBuffer(), name.length());
}

// Gives each size the complete list of photos, with the first one marked as the main one. There
// are just two files for a photo: the four wide sizes share the large one and the four square
// sizes the small one. Without photos, the sizes are still there with empty lists.
QVariantMap photoSet(const QList<qint64> &photos)
{
    const auto images = [&](bool isLarge) {
        QVariantList images;
        for (qsizetype i = 0; i < photos.size(); ++i)
            images +=
                QVariantMap{{"uri", guidePhotoPath(photos[i], isLarge)}, {"main", int(i == 0)}, {"id", photos[i]}};
        return images;
    };
    QVariantMap set;
    for (const char *size : {"img_max2048", "img_1080x540", "img_max1600", "img_640x320"})
        set.insert(size, images(true));
    for (const char *size : {"img_360x360", "img_180x180", "img_135x135", "img_90x90"})
        set.insert(size, images(false));
    return set;
}

// Secrets and the people who recommend them list paths alone.
QVariantMap pathSet(qint64 photo, bool isLarge)
{
    // With isLarge false, the wide sizes name the small file too, as for the portraits of
    // contributors.
    QVariantMap set;
    for (const char *size : {"img_1080x540", "img_max1600", "img_max2048", "img_640x320"})
        set.insert(size, QStringList{guidePhotoPath(photo, isLarge)});
    for (const char *size : {"img_360x360", "img_180x180", "img_135x135", "img_90x90"})
        set.insert(size, QStringList{guidePhotoPath(photo, false)});
    return set;
}

// `name` is a place's ID or a means of transport.
QString placePageURL(const QString &name, const QString &language, const ServerCall &call)
{
    return call.webURL(QStringLiteral("/places/%1.%2.html").arg(name, language));
}

// The last two digits of the ID end the number, padded with a zero: an ID ending in 07 gives "555
// 0107" after the country's prefix.
QString telephoneOf(const GuidePlace &place, const GuideFacts &facts)
{
    return QStringLiteral("%1 555 01%2").arg(facts.phonePrefix).arg(place.id % 100, 2, 10, QChar(u'0'));
}

// Writes one guide in one language. It keeps references to the guide, the call and the atlas, so
// it mustn't outlive them; guideRecord uses it as a temporary within a single expression. Its
// methods are const and share nothing but these inputs, so the sections can be written in any
// order.
class GuideWriter
{
public:
    GuideWriter(const WorldGuide &guide, const QString &language, const ServerCall &call, const WorldAtlas &atlas)
        : guide_(guide), facts_(GuideFacts::of(guide)), language_(language), call_(call), atlas_(atlas)
    {
    }

    QVariantMap record() const
    {
        QVariantMap record{{"b_city_overview", overview()},
                           {"b_landmarks", list(GuidePlace::Landmark, &GuideWriter::landmark)},
                           {"b_restaurants", list(GuidePlace::Restaurant, &GuideWriter::restaurant)},
                           {"b_insider_tips", list(GuidePlace::Secret, &GuideWriter::secret)},
                           {"b_districts", QVariantList()},
                           {"b_endorsement", endorsement()},
                           {"b_boundaries", boundaries()},
                           {"b_city_transportation", transport()},
                           {"b_country_info", QVariantMap{{"b_electrical_socket", "type_" + facts_.plug + "_plug"}}}};
        // The key is already there with an empty list, so a city without districts still sends it.
        if (facts_.hasDistricts)
            record["b_districts"] = list(GuidePlace::District, &GuideWriter::district);
        // The paths are relative: for city 42 the archive for "iphone" is "guides/42/iphone.zip".
        const QString folder = QStringLiteral("guides/%1/").arg(guide_.city().id);
        QVariantMap archives;
        for (const char *device : {"iphone", "ipad", "ipad_retina"})
            archives.insert(device, folder + device + ".zip");
        record["b_image_zip"] = archives;
        record["b_maps"] = QVariantMap{{"b_map_download_url", folder + "map.mbtiles"},
                                       {"b_routing_map_download_url", folder + "map.json.zip"}};
        return record;
    }

private:
    // Tags are given without their "guide_" prefix in this class. The functions outside it call
    // phrase() directly and spell the prefix out.
    QString text(const QString &tag, PhraseValues values = {}) const
    {
        return phrase("guide_" + tag, language_, values);
    }
    QString cityName() const { return atlas_.name(guide_.city(), language_); }
    QString pageOf(const GuidePlace &place) const { return placePageURL(QString::number(place.id), language_, call_); }

    // Takes the writing method as a pointer to a member, so that the four kinds share this loop.
    // The records keep the order in which the guide lists its places.
    QVariantList list(GuidePlace::Kind kind, QVariantMap (GuideWriter::*write)(const GuidePlace &) const) const
    {
        QVariantList records;
        for (const GuidePlace *place : guide_.places(kind))
            records += (this->*write)(*place);
        return records;
    }

    QString timeText(const char *time) const { return phraseForTime(QTime::fromString(time, "HH:mm"), language_); }

    // Lists the periods of an open day without saying which days are closed; openingHoursOf
    // carries that. A bookshop gets two periods joined by a comma.
    QString hoursText(const GuidePlace &place) const
    {
        QStringList periods;
        for (const auto &[open, close] : hoursOf(place).periods) {
            // Such a row has the same time twice, and written out it would read as a period from
            // midnight to midnight.
            if (QLatin1String(open) == QLatin1String(close))
                return text("always_open");
            periods += timeText(open) + u'–' + timeText(close);
        }
        return periods.join(", ");
    }

    // The keys that all places of a kind share, with the kind's prefix.
    QVariantMap common(const GuidePlace &place, const QString &prefix, const QString &name) const
    {
        // The client finds the traveller's district by its ID.
        const QString id = QString::number(place.district ? place.district->id : place.id);
        // The same ID goes under a general key and a prefixed one: with the prefix "lm" these are
        // "b_id" and "b_lm_id".
        QVariantMap record{{"b_id", id},
                           {"b_name", name},
                           {"b_" + prefix + "_id", id},
                           {"b_" + prefix + "_latitude", place.coordinate.latitude},
                           {"b_" + prefix + "_longitude", place.coordinate.longitude}};
        // Districts have no opening hours. Going on would look them up by subject, and a subject
        // without a row would end up with the hours of a restaurant.
        if (place.kind == GuidePlace::District)
            return record;
        record.insert({{"b_" + prefix + "_opening_hours", hoursText(place)},
                       {"b_" + prefix + "_opening_hours_denorm", openingHoursOf(place)},
                       {"b_" + prefix + "_opening_hours_numeric", openingHoursOf(place)}});
        return record;
    }

    // A theme's ID also serves as its name. A subject outside the table gives an empty list.
    static QVariantList themesOf(const QString &subject)
    {
        const std::pair<const char *, QStringList> themes[] = {{"museum", {"arts_and_museum", "culture"}},
                                                               {"worship", {"historic", "sightseeing"}},
                                                               {"garden", {"outdoor_or_nature", "romance"}},
                                                               {"theatre", {"nightlife", "culture"}},
                                                               {"market", {"food", "shopping"}}};
        QVariantList records;
        for (const auto &[of, ids] : themes) {
            // Rows for other subjects supply an empty list here, so their inner loop does nothing.
            for (const QString &id : subject == QLatin1String(of) ? ids : QStringList())
                records += QVariantMap{{"b_theme_id", id}, {"b_id", id}, {"b_name", id}};
        }
        return records;
    }

    QVariantMap landmark(const GuidePlace &place) const
    {
        QStringList about{storyOf(place, language_)};
        // The main station is called like its city.
        const GuideStation *station = guide_.nearestStation(place.coordinate);
        // Without a station nearby, the description is the story alone.
        if (station && station->name != guide_.city().name)
            about += text("nearest_station", {{"station", station->name}});
        QVariantMap record = common(place, "lm", place.name);
        // These keys don't follow the "b_lm_" pattern of common(), so the name and the hours are
        // sent again under the spellings used here.
        record.insert({{"lm_name", place.name},
                       {"lm_address", place.address},
                       {"lm_desc_medium", joinedSentences(about, language_)},
                       {"lm_opening_url", pageOf(place)},
                       {"lm_opening_hours", hoursText(place)},
                       {"b_lm_photos", photoSet(place.photoIds())},
                       {"b_lm_themes", themesOf(place.subject)},
                       {"b_lm_type", 1 + landmarkTypes.indexOf(place.subject)},
                       {"b_lm_type_name", text(place.subject)},
                       {"b_landmark_type_name", text(place.subject)}});
        return record;
    }

    QVariantMap restaurant(const GuidePlace &place) const
    {
        // The middle price stands twice, so of the four remainders of the seed, 0 is cheap, 1 and
        // 2 are in the middle and 3 is expensive.
        constexpr const char *prices[] = {"cheap_eat", "mid_range", "mid_range", "pricey"};
        QVariantMap record = common(place, "rest", place.name);
        record.insert({{"b_rest_name", place.name},
                       {"b_rest_address", place.address},
                       {"b_rest_url", pageOf(place)},
                       {"b_rest_phone", telephoneOf(place, facts_)},
                       {"b_rest_price", prices[place.seed % std::size(prices)]},
                       {"b_rest_themes", QVariantList()},
                       {"b_rest_cuisines", QVariantList{QVariantMap{{"b_translated_cuisine", text(place.subject)}}}}});
        return record;
    }

    // Needs place.district to be set, since the name comes from the atlas in the guide's language
    // and not from the place.
    QVariantMap district(const GuidePlace &place) const
    {
        const QString name = atlas_.name(*place.district, language_);
        // One number from 1 to 3 picks both the long and the short description, which keeps the
        // two together.
        const QString variant = QString::number(1 + place.seed % 3);
        QVariantList outline;
        // Points are sent with the longitude first, the reverse of how the outline holds them. The
        // explicit QVariant keeps each pair as one element; adding a bare list would append its
        // two numbers separately.
        for (const auto &[latitude, longitude] : place.outline)
            outline += QVariant(QVariantList{longitude, latitude});
        QVariantMap record = common(place, "dist", name);
        record.insert({{"b_dist_name", name},
                       {"b_desc", text("district_" + variant, {{"name", name}, {"street", place.street}})},
                       {"dist_desc_short", text("district_short_" + variant)},
                       {"b_dist_photos", photoSet(place.photoIds())},
                       {"b_dist_polygon", outline}});
        return record;
    }

    QVariantMap secret(const GuidePlace &place) const
    {
        // The tag leads to two phrases: for a courtyard, "guide_secret_courtyard" is the name,
        // with the street filled in, and "guide_secret_courtyard_text" the description.
        const QString tag = "secret_" + place.subject;
        const QString name = text(tag, {{"street", place.street}});
        QVariantMap record = common(place, "tip", name);
        // first() needs the secret to have at least one photo.
        record.insert({{"tip_name", name},
                       {"tip_description", text(tag + "_text")},
                       {"b_address", place.address},
                       {"b_opening_hours", hoursText(place)},
                       {"b_tip_photos", pathSet(place.photoIds().first(), true)},
                       {"b_tip_contributor_name", place.contributorName()},
                       {"tip_contributor_about", text(QStringLiteral("about_%1").arg(1 + place.seed % 3))},
                       {"b_tip_contributor_photos", pathSet(place.contributorPhotoId(), false)}});
        return record;
    }

    QVariantMap overview() const
    {
        const QTimeZone zone(guide_.city().timeZone.toLatin1());
        // Taken for the current moment, so the offset follows daylight saving time. The sign is
        // written apart from the digits: -210 minutes become "-03:30", with hours and minutes both
        // computed from the absolute value.
        const int minutes = zone.offsetFromUtc(Calendar::now()) / 60;
        const QString offset = QStringLiteral("%1%2:%3")
                                   .arg(minutes < 0 ? "-" : "+")
                                   .arg(std::abs(minutes) / 60, 2, 10, QChar(u'0'))
                                   .arg(std::abs(minutes) % 60, 2, 10, QChar(u'0'));
        QVariantList languages, advice;
        for (const QString &code : facts_.spokenLanguages)
            languages += QVariantMap{{"b_lang_name", languageNameIn(language_, code)}};
        // The phrases "guide_advice_1" to "guide_advice_4" are the same for each city.
        for (int number = 1; number <= 4; ++number)
            advice += QVariantMap{{"b_do_and_dont", text(QStringLiteral("advice_%1").arg(number))}};
        const PhraseValues city{{"city", cityName()}};
        // The header goes out under two keys with the same text.
        return {{"b_city_name", cityName()},
                {"b_city_ufi", guide_.city().id},
                {"b_city_photos", photoSet(guide_.cityPhotoIds())},
                {"co_desc_short", text(guide_.city().isAtSea ? "city_sea" : "city_inland", city)},
                {"b_header", text("header", city)},
                {"header", text("header", city)},
                {"b_co_greeting", facts_.greeting},
                {"b_co_local_currency", atlas_.marketOf(guide_.city().countryCode).currency},
                {"b_co_local_lang", languages},
                {"b_co_local_tz_gmt", offset},
                {"b_co_phone_prefix", facts_.phonePrefix},
                {"co_socket", text("socket", {{"type", facts_.plug.toUpper()}})},
                {"co_voltage", facts_.voltage},
                {"b_co_tipping", text("tipping_" + facts_.tipping)},
                {"b_do_and_donts_new", advice}};
    }

    QVariantMap boundaries() const
    {
        const QRectF area = guide_.area();
        // In map points, y grows towards the south, so the top edge of the area is its northern
        // limit. The structured bindings rely on a coordinate holding latitude first and longitude
        // second.
        const auto [north, west] = MKCoordinateForMapPoint({area.left(), area.top()});
        const auto [south, east] = MKCoordinateForMapPoint({area.right(), area.bottom()});
        return {{"b_min_lat", south}, {"b_max_lat", north}, {"b_min_lon", west}, {"b_max_lon", east}};
    }

    QVariantMap endorsement() const
    {
        QVariantList items;
        // The size of the list before each addition gives both values: ID 1 with 900 clicks, ID 2
        // with 730 and ID 3 with 560.
        for (const char *subject : {"museum", "garden", "market"})
            items += QVariantMap{{"b_end_id", int(items.size()) + 1},
                                 {"b_end_name", text(subject)},
                                 {"b_end_clicks", 900 - 170 * int(items.size())}};
        return {{"b_endorsement_rate", 9.1}, {"b_endorsement_items", items}};
    }

    QVariantList transport() const
    {
        QVariantList ways;
        for (const QString &type : facts_.transport) {
            // What remains after these three is scheduled transport that one rides. Taxis are
            // hailed, and walking and cycling share the "strolling" text.
            const bool isRide = type != u"taxi" && type != u"walking" && type != u"bicycle";
            const QString url = placePageURL(type, language_, call_);
            QVariantList providers;
            // Nobody provides walking, so its list of providers stays empty.
            if (type != u"walking")
                providers +=
                    QVariantMap{{"provider_name",
                                 text("transport_of_city", {{"city", cityName()}, {"transport", text("by_" + type)}})},
                                {"provider_url", url}};
            ways += QVariantMap{{"trans_type", type},
                                {"trans_name", text("by_" + type)},
                                {"trans_description",
                                 text(isRide                ? "riding"
                                          : type == u"taxi" ? "hailing"
                                                            : "strolling")},
                                {"b_providers", providers}};
        }
        return ways;
    }

    const WorldGuide &guide_;
    const GuideFacts &facts_;
    const QString language_;
    const ServerCall &call_;
    const WorldAtlas &atlas_;
};

} // namespace

// Seeded by the place, so a sight tells the same story on each call. The first draw picks one of
// two texts and the second a year from 1640 to 1939; swapping the draws would change the stories.
QString storyOf(const GuidePlace &sight, const QString &language)
{
    WorldRandom rng(sight.seed);
    const QString tag = QStringLiteral("guide_%1_%2").arg(sight.subject).arg(1 + rng.below(2));
    return phrase(tag, language, {{"year", QString::number(1640 + rng.below(300))}});
}

// The week has seven keys even when a place closes on some days: a museum has an empty list under
// "1" and 10:00 to 18:00 under "2". A period past midnight stays with the day it opens, so jazz on
// Thursday is "4" with 21:00 to 03:00.
QVariantMap openingHoursOf(const GuidePlace &place)
{
    const Hours &hours = hoursOf(place);
    QVariantMap week;
    for (int day = 0; day < daysOfWeek; ++day) {
        QVariantList periods;
        for (const auto &[open, close] : hours.periods) {
            if (hours.days[day] != ' ')
                periods += QVariantMap{{"open", open}, {"close", close}};
        }
        week.insert(QString::number(day + 1), periods);
    }
    return week;
}

QVariantMap guideRecord(const WorldGuide &guide, const QString &language, const ServerCall &call,
                        const WorldAtlas &atlas)
{
    return GuideWriter(guide, language, call, atlas).record();
}

// Describes the restaurants alone, in the language of the call and not in one passed in as for
// guideRecord.
QVariantList foursquareRecords(const WorldGuide &guide, const ServerCall &call)
{
    QVariantList records;
    for (const GuidePlace *place : guide.places(GuidePlace::Restaurant)) {
        // A fresh generator for each place keeps its values independent of the other restaurants.
        // The draws run in the order written, since a braced list is evaluated from left to right:
        // remark, price, rating, votes. A new draw in between would shift the ones after it.
        WorldRandom rng(place->seed);
        // From 1 to 8, the same range of openings that the composed reviews use.
        const int remark = 1 + rng.below(8);
        const QString page = placePageURL(QString::number(place->id), call.language(), call);
        records += QVariantMap{
            {"id", QString::number(place->id)},
            {"name", place->name},
            {"latitude", place->coordinate.latitude},
            {"longitude", place->coordinate.longitude},
            {"address", place->address},
            {"category", phrase("guide_" + place->subject, call.language())},
            {"price_range", 1 + rng.below(4)},
            {"rating", std::round(rng.between(6.8, 9.6) * 10) / 10},
            {"rating_votes", 20 + rng.below(900)},
            {"phone", telephoneOf(*place, GuideFacts::of(guide))},
            {"website_url", page},
            {"external_url", page},
            {"opening_hours", QVariant()},
            {"opening_hours_schedule", QVariantList()},
            {"top_reason_string", phrase(QStringLiteral("guide_tip_opening_%1").arg(remark), call.language())},
            {"tips", QVariantList()},
            {"photos", QVariantList()}};
    }
    return records;
}
