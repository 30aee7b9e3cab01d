/*
 * Holds the facts about guide cities, finds the guide that suits a city and builds the paths of
 * guide photos. The facts are read from a built-in JSON resource on first use and then kept for
 * the life of the program, so references to them stay valid.
 */
#include "servers/Methods/Guides/GuideFacts.h"

#include "servers/Methods/Phrases.h"
#include "servers/World/World.h"

#include <QFile>
#include <QJsonDocument>

#include <algorithm>

static std::map<qint64, GuideFacts> readGuideFacts()
{
    QFile file(QStringLiteral(":/servers/Methods/Guides/cities.json"));
    if (!file.open(QIODevice::ReadOnly))
        qFatal("The facts for city guides are missing");
    std::map<qint64, GuideFacts> facts;
    for (const QVariant &entry : QJsonDocument::fromJson(file.readAll()).toVariant().toList()) {
        const QVariantMap city = entry.toMap();
        // "written" and "hasDistricts" have defaults if the entry lacks them: all phrase
        // languages, and true. If a ufi occurs twice, the later entry wins.
        facts[city["ufi"].toLongLong()] = {
            .spokenLanguages = city["spoken"].toStringList(),
            .writtenLanguages = city.value("written", phraseLanguages()).toStringList(),
            .greeting = city["greeting"].toString(),
            .phonePrefix = city["prefix"].toString(),
            .plug = city["plug"].toString(),
            .voltage = city["voltage"].toString(),
            .tipping = city["tipping"].toString(),
            .transport = city["transport"].toStringList(),
            .hasDistricts = city.value("hasDistricts", true).toBool(),
            .sellsPass = city["pass"].toBool(),
        };
    }
    return facts;
}

const GuideFacts &GuideFacts::of(const WorldGuide &guide)
{
    static const std::map<qint64, GuideFacts> facts = readGuideFacts();
    // at() throws for a city without an entry, so each guide needs one in cities.json.
    return facts.at(guide.city().id);
}

qint64 guideCityFor(const AtlasPlace &city, const WorldAtlas &atlas)
{
    constexpr double farthestSuburb = 25; // kilometres
    const auto distance = [&](qint64 id) {
        const AtlasPlace *other = atlas.find(PlaceKind::City, id);
        // A guide city that the atlas lacks is infinitely far away, so it is never chosen.
        return other ? kilometresBetween(city.latitude, city.longitude, other->latitude, other->longitude) : qInf();
    };
    const qint64 nearest = *std::ranges::min_element(WorldGuide::cityIds(), {}, distance);
    // A city with its own guide is at distance 0 and finds itself. At exactly 25 kilometres the
    // answer is already 0.
    return distance(nearest) < farthestSuburb ? nearest : 0;
}

QString guidePhotoPath(qint64 photoId, bool isLarge)
{
    return QStringLiteral("images/guide/%1/%2.jpg").arg(isLarge ? "1080x540" : "square360").arg(photoId);
}
