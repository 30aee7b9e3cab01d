#pragma once

#include <QStringList>

#include <array>

class QJsonObject;
struct AtlasPlace;

// A region's names for streets and landmarks, from the patterns and words in streets.json.
class StreetNames
{
public:
    enum List {
        MainRoad,
        Street,
        Avenue,
        Park,
        Museum,
        Worship,
        Theatre,
        Market,
        Hospital,
        Metro,
        Restaurant,
        ListCount
    };

    static const StreetNames &of(const AtlasPlace &town);
    explicit StreetNames(const QJsonObject &described);

    // Consecutive numbers give different names.
    const QString &pick(List list, quint64 number) const;

private:
    std::array<QStringList, ListCount> lists_;
};
