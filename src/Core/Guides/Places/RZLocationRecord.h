#pragma once

#include <QString>
#include <QVariantMap>

#include <optional>

// The numbers are those of the map's colours and icons.
enum class GuidePlaceKind { Landmark = 1, Restaurant, District, CitySecret };

// As stored with saved places and ratings, and sent with ratings.
QString guidePlaceKindName(GuidePlaceKind kind);

// Identifies a place of a city's guide, whatever version or language of the guide is stored.
struct RZLocationRecord
{
    GuidePlaceKind type = GuidePlaceKind::Landmark;
    qint64 identifier = 0;
    QString name = {}; // for display only

    QVariantMap asDictionary() const;
    static std::optional<RZLocationRecord> fromDictionary(const QVariantMap &saved);

    friend bool operator==(const RZLocationRecord &a, const RZLocationRecord &b)
    {
        return a.type == b.type && a.identifier == b.identifier;
    }
    friend size_t qHash(const RZLocationRecord &record, size_t seed = 0) { return qHash(record.identifier, seed); }
};
