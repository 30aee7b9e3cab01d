/*
 * Computes the property fields that several methods share, so that their responses agree. What the
 * world doesn't store, such as arrival times and member perks, is drawn from a generator seeded
 * with the property's seed and a number for the purpose, and so stays the same from call to call.
 * Times are counted in the property's own time zone. The windows for arrival and departure travel
 * as maps of "hh:00" texts, which firstHourOf and isWithinWindow read back as hours. The longer
 * descriptions are first chosen as phrase tags and then worded in the language of the call.
 */
#include "servers/Methods/PropertyResponses.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Phrases.h"
#include "servers/World/World.h"
#include "servers/World/WorldRandom.h"

#include <QTimeZone>

// Looks up the ids of hotel_ids one by one and keeps their order. Unknown ids are left out, so
// results can't be matched to the request by position.
std::vector<const WorldProperty *> requestedProperties(const ServerCall &call, World &world)
{
    std::vector<const WorldProperty *> properties;
    for (const qint64 id : call.integers("hotel_ids")) {
        if (const WorldProperty *property = world.property(id))
            properties.push_back(property);
    }
    return properties;
}

QDateTime timeAt(const WorldProperty &property)
{
    // The time zone is looked up by the name that the atlas has for the city.
    return Calendar::now().toTimeZone(QTimeZone(property.city->place().timeZone.toLatin1()));
}

int hourAt(const WorldProperty &property, QDate day)
{
    const QDateTime now = timeAt(property);
    // Not limited to 0 to 23: at 02:00 on the day after, the result is 26, and at 22:00 on the day
    // before it is -2. This lets a deadline be compared across midnight.
    return int(day.daysTo(now.date())) * 24 + now.time().hour();
}

QVariantMap checkinWindow(const WorldProperty &property)
{
    WorldRandom rng(WorldRandom::seed(property.seed, 8));
    // Drawn before the closing hour, so whether the front desk is open all night has no influence
    // on the opening hour.
    const int from = 13 + rng.below(4);
    const bool isOpenAllNight = property.has(WorldFacility::frontDeskAllDay);
    // "00:00" means the end of the day here, which isWithinWindow takes into account.
    return {{"from", QStringLiteral("%1:00").arg(from)},
            {"until", isOpenAllNight ? QStringLiteral("00:00") : QStringLiteral("%1:00").arg(19 + rng.below(5))}};
}

QVariantMap checkoutWindow(const WorldProperty &property)
{
    // The purpose number differs from the one in checkinWindow, so the two windows are drawn
    // separately.
    WorldRandom rng(WorldRandom::seed(property.seed, 9));
    return {{"from", QStringLiteral("07:00")}, {"until", QStringLiteral("%1:00").arg(10 + rng.below(3))}};
}

static int hourOf(const QVariant &time)
{
    // Keeps the part before the colon: "07:00" gives 7. Minutes are ignored.
    return time.toString().section(u':', 0, 0).toInt();
}

int firstHourOf(const QVariantMap &window)
{
    return hourOf(window["from"]);
}

bool isWithinWindow(int hour, const QVariantMap &window)
{
    constexpr int midnight = 24;
    const int until = hourOf(window["until"]);
    // The closing hour itself is outside. For a window from 15:00 to 00:00, 0 is read as 24, so
    // hour 23 is within it and hour 26, two in the morning of the next day, is not.
    return hour >= firstHourOf(window) && hour < (until ? until : midnight);
}

QString scoreWord(double score, const QString &language)
{
    // The application has the same words, and shows its own after a change of language.
    for (const int tenths : {95, 90, 86, 80, 70, 60, 56, 50, 40, 30, 1}) {
        // The limits fall, so the first one reached is the highest. Rounding to whole tenths comes
        // first: 8.96 counts as 90, while 8.94 counts as 89 and gets the word for 86. A score that
        // rounds to 0 has no word.
        if (std::lround(score * 10) >= tenths)
            return phrase(QStringLiteral("score_%1").arg(tenths), language);
    }
    return {};
}

// The sentences of a description by paragraph: the place, the rooms, food and leisure, and service.
static QList<QStringList> descriptionTags(const WorldProperty &property)
{
    const QList<int> facilities = property.facilities();
    // Returns the tags of those facilities that the property has, in the order given and without
    // repeats. An indoor and an outdoor pool share a tag, so a property with both gets one
    // sentence about it.
    const auto forFacilities = [&](std::initializer_list<std::pair<int, const char *>> sentences) {
        QStringList tags;
        for (const auto &[facility, tag] : sentences) {
            if (facilities.contains(facility) && !tags.contains(tag))
                tags += tag;
        }
        return tags;
    };
    // A central property at the sea is described as central, since the first match wins.
    const char *const setting = property.isCentral() ? "setting_central"
        : property.city->place().isAtSea             ? "setting_sea"
                                                     : "setting_quiet";
    // The kind of property comes before its stars: a hostel with four stars still gets the
    // hostel's sentence.
    const char *const comfort = property.isHome() ? "comfort_home"
        : property.kind == PropertyKind::Hostel   ? "comfort_hostel"
        : property.stars >= 4                     ? "comfort_luxury"
        : property.isClassified()                 ? "comfort_hotel"
                                                  : "comfort_family_run";
    using F = WorldFacility;
    return {
        {setting},
        QStringList(comfort)
            + forFacilities({{F::airConditioning, "comfort_cool"}, {F::familyRooms, "comfort_families"}}),
        QStringList(facilities.contains(F::restaurant) ? "food_restaurant" : "food_around")
            + forFacilities({{F::bar, "food_bar"},
                             {F::pool, "leisure_pool"},
                             {F::outdoorPool, "leisure_pool"},
                             {F::spa, "leisure_spa"},
                             {F::garden, "leisure_garden"}}),
        forFacilities({{F::frontDeskAllDay, "service_desk"},
                       {F::shuttle, "service_shuttle"},
                       {F::meetingRooms, "service_meetings"}}),
    };
}

// Joins an opening sentence on name, place and distance with the sentences chosen by
// descriptionTags, one paragraph for each group of tags.
QString aboutProperty(const WorldProperty &property, const ServerCall &call, World &world)
{
    const QString language = call.language();
    const WorldAtlas &atlas = world.atlas();
    QString place = atlas.name(property.city->place(), language);
    if (property.district) {
        place = phrase("city_and_district", language,
                       {{"city", place}, {"district", atlas.name(*property.district, language)}});
    }
    const QString distance = phraseForNumber(property.kilometresToCentre(), 1, language);

    // The seed picks one of two wordings, so neighbouring properties don't all begin alike and
    // each keeps its own.
    const QString where = phrase(property.seed % 2 ? "about_1" : "about_2", language,
                                 {{"name", property.name()}, {"place", place}, {"distance", distance}});
    QStringList paragraphs;
    for (const QStringList &tags : descriptionTags(property)) {
        // Only the first paragraph starts with the opening sentence. The test works because each
        // round adds a paragraph, even an empty one.
        QStringList sentences = paragraphs.isEmpty() ? QStringList(where) : QStringList();
        for (const QString &tag : tags)
            sentences += phrase(tag, language);
        paragraphs += joinedSentences(sentences, language);
    }
    // Done after the loop because the loop tests whether paragraphs is empty. It drops a group
    // without sentences, which would otherwise leave blank lines.
    paragraphs.removeAll(QString());
    return paragraphs.join("\n\n");
}

QString photoURL(qint64 photoId, const QString &size, const ServerCall &call)
{
    return call.webURL(QStringLiteral("/images/hotel/%1/%2.jpg").arg(size).arg(photoId));
}

QVariantMap dealFlags(const WorldOffer &offer)
{
    // Gives 0 unless the offer has exactly this deal, so another deal's saving isn't shown as a
    // last-minute one.
    const auto percentOf = [&](WorldDeal deal) { return offer.deal == deal ? offer.savedPercent() : 0; };
    return {{"is_flash_deal", offer.deal == WorldDeal::Flash},
            {"is_lumaro_deal", offer.isMemberDeal()},
            {"is_smart_deal", offer.deal == WorldDeal::Smart},
            {"is_last_minute_deal", offer.deal == WorldDeal::LastMinute},
            {"last_minute_deal_percentage", percentOf(WorldDeal::LastMinute)}};
}

bool isSoldByVeltrano(const WorldProperty &property)
{
    return property.seed % 23 == 0;
}

const char *groupOfHome(const WorldProperty &property)
{
    return property.kind == PropertyKind::Home ? "house_like" : "apartment_like";
}

// Chooses perks for members at random but repeatably, leaving out those that the property gives to
// everyone. The list is empty for a property without a member discount.
QVariantList memberPerks(const WorldProperty &property)
{
    struct Perk
    {
        const char *name;
        int freeFacility = 0; // makes the perk pointless
    };
    constexpr Perk perks[] = {{"b_ext_deals_lumaro_freebie_cta"},
                              {"b_lumaro_perks_widget_early"},
                              {"b_lumaro_perks_widget_drink"},
                              {"b_lumaro_perks_widget_shuttle", WorldFacility::freeShuttle},
                              {"b_lumaro_perks_widget_bike"},
                              {"b_lumaro_perks_widget_wifi", WorldFacility::freeWifi},
                              {"b_lumaro_perks_widget_parking", WorldFacility::freeParking},
                              {"b_lumaro_perks_widget_sauna"}}; // clients don't know the last one
    QVariantList given;
    WorldRandom rng(WorldRandom::seed(property.seed, 10));
    for (const auto &[name, freeFacility] : perks) {
        // Drawn for each perk before any other test, so a change of the property's facilities
        // doesn't shift the draws for the perks that follow.
        const bool isChosen = rng.chance(0.35);
        // Free parking can't be a perk where there is no parking at all.
        const bool isMissing = freeFacility == WorldFacility::freeParking && !property.has(WorldFacility::parking);
        if (property.hasMemberDiscount() && isChosen && !isMissing && !property.has(freeFacility))
            given += QString::fromLatin1(name);
    }
    return given;
}

// For fields where 0 means that there is no value. The null is explicit, so the key stays in the
// response.
QVariant numberOrNull(double value)
{
    return value == 0 ? QVariant::fromValue(nullptr) : QVariant(value);
}

double cityTax(const WorldProperty &property)
{
    // In euros 1 plus 0.60 for each star, converted to the city's currency: three stars make 2.80
    // euros.
    return property.city->priceTag(1 + property.stars * 0.6);
}

double bonusPoints(double price, const WorldProperty &property, const WorldAtlas &atlas)
{
    constexpr double pointsPerEuro = 2;
    // Dividing by perEuro turns the price into euros. At 1.25 to the euro, a price of 125 is 100
    // euros and earns 200 points.
    return std::round(price / atlas.marketOf(property.city->place().countryCode).perEuro * pointsPerEuro);
}

QString propertyPageURL(const WorldProperty &property, const ServerCall &call)
{
    return call.webURL(QStringLiteral("/hotel/%1/%2.html").arg(property.city->place().countryCode).arg(property.id));
}

QString telephoneOf(const WorldProperty &property)
{
    // The last two digits of the id, padded with a zero: id 1234 ends in 0134 and id 7 in 0107.
    return QStringLiteral("+1 202 555 01%1").arg(property.id % 100, 2, 10, QChar(u'0'));
}

QVariantMap wayfinderInfo(const WorldProperty &property, const ServerCall &call)
{
    return {{"is_wayfinder_available", 1},
            {"wayfinder_map_url", call.webURL(QStringLiteral("/wayfinder/%1.mbtiles").arg(property.id))}};
}
