#pragma once

#include "Platform/Storage/SqliteDatabase.h"

#include <QHash>
#include <QString>

#include <map>
#include <span>
#include <vector>

enum class PlaceKind { City, District, Region, Country, Hotel, Airport };

struct AtlasPlace
{
    PlaceKind kind = PlaceKind::City;
    qint64 id = 0;
    QString name;
    QString countryCode; // two lower-case letters
    qint64 cityId = 0;   // of a district or an airport
    qint64 regionId = 0; // of a city or a district
    double latitude = 0;
    double longitude = 0;
    int properties = 0;
    QString timeZone; // of a city
    bool isAtSea = false;
};

struct AtlasMarket
{
    QString currency;
    double perEuro = 1;
    double eurosANight = 70; // for a standard room
};

double kilometresBetween(double latitude1, double longitude1, double latitude2, double longitude2);

// Real places from the application's reference databases, plus server-only data.
class WorldAtlas
{
public:
    WorldAtlas();

    const AtlasPlace *find(PlaceKind kind, qint64 id) const;
    const AtlasPlace *country(const QString &code) const;
    // Largest first.
    std::span<const AtlasPlace> cities() const { return cities_; }
    std::span<const AtlasPlace> countries() const { return countries_; }
    std::span<const AtlasPlace> airports() const { return airports_; }
    std::vector<const AtlasPlace *> citiesOf(const QString &countryCode) const;
    std::vector<const AtlasPlace *> citiesWithin(double latitude, double longitude, double kilometres) const;
    std::span<const AtlasPlace> districtsOf(qint64 cityId) const;
    const AtlasPlace *nearestCity(double latitude, double longitude) const;
    // Each typed word must begin a word of the name in any language, of the country's name or, for an airport, of its
    // city's name. The country's name doesn't count if the last word has fewer than three letters, or two Chinese ones.
    // Places that have the words together come first, then those with the most properties.
    std::vector<const AtlasPlace *> matching(const QString &text, int limit) const;

    QString name(const AtlasPlace &place, const QString &language) const;
    AtlasMarket marketOf(const QString &countryCode) const { return markets_.value(countryCode); }
    // Units per euro, by currency.
    const std::map<QString, double> &exchangeRates() const { return exchangeRates_; }

private:
    // A name's suffix from a word boundary.
    struct Beginning
    {
        QString text;
        const AtlasPlace *place;
        bool isWhole;
    };

    const std::vector<Beginning> &beginnings() const;
    // With weights for ranking.
    std::map<const AtlasPlace *, double> placesWithText(const QString &typed) const;
    std::map<const AtlasPlace *, double> placesWithWords(const QStringList &typed) const;

    std::vector<AtlasPlace> places(PlaceKind kind, const QString &query) const;
    void eachRow(const QString &query, const std::function<void(const SqliteRow &)> &look,
                 const QVariantList &arguments = {}) const;

    mutable SqliteDatabase database_;

    std::vector<AtlasPlace> cities_;
    std::vector<AtlasPlace> districts_; // by city
    std::vector<AtlasPlace> regions_;
    std::vector<AtlasPlace> airports_;
    std::vector<AtlasPlace> countries_;
    QHash<std::pair<int, qint64>, const AtlasPlace *> byId_;
    QHash<qint64, std::pair<qsizetype, qsizetype>> districtsByCity_;
    mutable std::vector<Beginning> beginnings_; // sorted; built on the first search
    QHash<QString, AtlasMarket> markets_;
    std::map<QString, double> exchangeRates_;
};
