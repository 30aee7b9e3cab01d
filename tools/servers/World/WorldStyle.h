#pragma once

#include <QString>
#include <QStringList>

#include <map>

class QJsonObject;

enum class PropertyKind { Hotel, Apartment, GuestHouse, BedAndBreakfast, Hostel, Home, Resort, Traditional };

struct StreetAddress
{
    QString street;
    QString number;
    QString text; // both, as people there write them
};

// How the people of a part of the world call their houses and write their addresses.
class WorldStyle
{
public:
    static const WorldStyle &of(const QString &countryCode);

    int nameCount(PropertyKind kind) const { return int(names_.at(kind).size()); }
    // Numbers below the count give different names; the seed decides their order.
    QString name(PropertyKind kind, int number, quint64 seed) const;
    StreetAddress address(quint64 seed) const;
    // What a traditional house is here: a ryokan, a castle, an inn.
    int traditionalType() const { return traditionalType_; }

private:
    explicit WorldStyle(const QJsonObject &described);

    std::map<PropertyKind, QStringList> names_; // every plain name of a kind
    QStringList streets_;
    QString address_;
    int traditionalType_ = 0;
};
