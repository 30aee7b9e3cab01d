/*
 * Loads the regional styles from a JSON resource on first use and serves property names and
 * addresses from them. The constructor expands name patterns into a full list for each kind, which
 * name() picks from and hasNames() searches. The styles are shared by all callers and live until
 * the program ends.
 */
#include "servers/World/WorldStyle.h"

#include "FoundationExtensions/StringUtilities.h"

#include <QFile>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include <algorithm>
#include <map>
#include <numeric>

namespace {

// A missing key gives an empty list, so callers need no check.
QStringList texts(const QJsonValue &list)
{
    return list.toVariant().toStringList();
}

// Ties each kind to its key under "forms". A kind left out here would get no entry in names_, and
// at() would throw for it.
constexpr std::pair<PropertyKind, const char *> kinds[] = {
    {PropertyKind::Hotel, "hotel"},           {PropertyKind::Apartment, "apartment"},
    {PropertyKind::GuestHouse, "guesthouse"}, {PropertyKind::BedAndBreakfast, "bnb"},
    {PropertyKind::Hostel, "hostel"},         {PropertyKind::Home, "home"},
    {PropertyKind::Resort, "resort"},         {PropertyKind::Traditional, "traditional"},
};

} // namespace

const WorldStyle &WorldStyle::of(const QString &countryCode, qint64 regionId)
{
    struct Styles
    {
        // Owns the styles. The hashes point into it, which works because map nodes keep their
        // address on later insertions and when the map is moved.
        std::map<QString, WorldStyle> byName;
        QHash<QString, const WorldStyle *> byCountry;
        QHash<qint64, const WorldStyle *> byRegion;
    };
    static const Styles styles = [] {
        QFile file(QStringLiteral(":/servers/styles.json"));
        if (!file.open(QIODevice::ReadOnly))
            qFatal("styles.json is missing");
        Styles read;
        const QJsonObject described = QJsonDocument::fromJson(file.readAll()).object();
        for (auto style = described.begin(); style != described.end(); ++style) {
            const auto added = read.byName.emplace(style.key(), WorldStyle(style.key(), style->toObject())).first;
            for (const QString &country : texts(style->toObject()[QStringLiteral("countries")]))
                read.byCountry.insert(country, &added->second);
            for (const QJsonValue &region : style->toObject()[QStringLiteral("regions")].toArray())
                read.byRegion.insert(region.toInteger(), &added->second);
        }
        return read;
    }();
    // The region wins over the country; if neither is listed, "world" is used and must exist in
    // the file.
    const WorldStyle *own = styles.byRegion.value(regionId, styles.byCountry.value(countryCode));
    return own ? *own : styles.byName.at(QStringLiteral("world"));
}

WorldStyle::WorldStyle(const QString &key, const QJsonObject &described)
    : key_(key), address_(described[QStringLiteral("address")].toString()),
      traditionalType_(described[QStringLiteral("traditionalType")].toInt())
{
    const QStringList names = texts(described[QStringLiteral("names")]);
    const QStringList people = texts(described[QStringLiteral("people")]);
    const QJsonObject forms = described[QStringLiteral("forms")].toObject();
    for (const auto &[kind, kindKey] : kinds) {
        for (const QString &form : texts(forms[QLatin1String(kindKey)])) {
            // A form with {name} is repeated for each name, any other form for each of the people.
            for (const QString &name : form.contains(QStringLiteral("{name}")) ? names : people)
                names_[kind] +=
                    QString(form).replace(QStringLiteral("{name}"), name).replace(QStringLiteral("{person}"), name);
        }
        // Duplicates would let name() return the same text for different numbers.
        names_[kind].removeDuplicates();
    }
}

QString WorldStyle::name(PropertyKind kind, int number, quint64 seed) const
{
    const QStringList &names = names_.at(kind);
    const auto count = quint64(names.size());
    // A step without a common factor with the count visits each index once before repeating. With
    // 10 names and seed 23, the step goes from 4 to 7 and the start is 3, so numbers 0, 1, 2 pick
    // indexes 3, 0, 7. The list must not be empty.
    quint64 step = 1 + seed % count;
    while (std::gcd(step, count) != 1)
        ++step;
    return names[qsizetype((seed / 7 + quint64(number) * step) % count)];
}

bool WorldStyle::hasNames(const QString &foldedText) const
{
    if (foldedNames_.isEmpty()) {
        for (const auto &[kind, names] : names_)
            std::ranges::transform(names, std::back_inserter(foldedNames_), folded);
    }
    // Matches in both directions: part of a name is enough, and so is a whole name followed by
    // more text, such as a place.
    return std::ranges::any_of(
        foldedNames_, [&](const QString &name) { return name.contains(foldedText) || foldedText.startsWith(name); });
}

StreetAddress WorldStyle::address(const QString &street, int houseNumber) const
{
    const QString number = QString::number(houseNumber);
    const QString text =
        QString(address_).replace(QStringLiteral("{street}"), street).replace(QStringLiteral("{number}"), number);
    return {street, number, text};
}
