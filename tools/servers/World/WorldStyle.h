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
    QString text; // both, in the local format
};

// Regional conventions for property names and addresses.
class WorldStyle
{
public:
    // A region can have a different one than its country.
    static const WorldStyle &of(const QString &countryCode, qint64 regionId = 0);

    // Its name in styles.json.
    const QString &key() const { return key_; }
    int nameCount(PropertyKind kind) const { return int(names_.at(kind).size()); }
    // Numbers below the count give different names; the seed decides their order.
    QString name(PropertyKind kind, int number, quint64 seed) const;
    // Whether properties can have names that contain the text, apart from their location.
    bool hasNames(const QString &foldedText) const;
    StreetAddress address(const QString &street, int houseNumber) const;
    // The region's traditional accommodation type: a ryokan, a castle, an inn.
    int traditionalType() const { return traditionalType_; }

private:
    WorldStyle(const QString &key, const QJsonObject &described);

    QString key_;
    std::map<PropertyKind, QStringList> names_; // every plain name of a kind
    mutable QStringList foldedNames_;           // of all kinds; filled by the first search
    QString address_;
    int traditionalType_ = 0;
};
