/*
 * Turns the name patterns in a JSON resource into lists, one set for each style, and picks names
 * from them by number. The resource is read at the first call of of(), and the lists are kept from
 * then on, so the references handed out stay valid.
 */
#include "servers/World/Streets/StreetNames.h"

#include "servers/World/WorldAtlas.h"
#include "servers/World/WorldStyle.h"

#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>

// Every name that the patterns can give. "{word} Street" takes each entry of the list "word".
static QStringList expandPatterns(const QStringList &patterns, const QJsonObject &described)
{
    QStringList names;
    for (const QString &pattern : patterns) {
        // Fills in the first placeholder and leaves the others to the recursive call, so two lists
        // of 2 and 3 words give 6 names. Words may contain placeholders themselves, but a list
        // must not lead back to itself.
        const QString list = pattern.section(u'{', 1).section(u'}', 0, 0);
        if (list.isEmpty())
            names += pattern;
        for (const QString &word : described[list].toVariant().toStringList())
            names += expandPatterns({QString(pattern).replace(u'{' + list + u'}', word)}, described);
    }
    return names;
}

StreetNames::StreetNames(const QJsonObject &described)
{
    // The order has to match the values of List, which pick() uses as indices.
    const QString keys[] = {"main",    "street", "avenue",   "park",  "museum",    "worship",
                            "theatre", "market", "hospital", "metro", "restaurant"};
    for (size_t list = 0; list < lists_.size(); ++list)
        lists_[list] = expandPatterns(described[keys[list]].toVariant().toStringList(), described);
}

const StreetNames &StreetNames::of(const AtlasPlace &town)
{
    static const std::map<QString, StreetNames> byStyle = [] {
        QFile file(QStringLiteral(":/servers/Streets/streets.json"));
        if (!file.open(QIODevice::ReadOnly))
            qFatal("streets.json is missing");
        const QJsonObject described = QJsonDocument::fromJson(file.readAll()).object();
        std::map<QString, StreetNames> read;
        for (const QString &style : described.keys())
            read.try_emplace(style, described[style].toObject());
        return read;
    }();
    // at() throws if the file has no entry for the town's style.
    return byStyle.at(WorldStyle::of(town.countryCode, town.regionId).key());
}

const QString &StreetNames::pick(List list, quint64 number) const
{
    const QStringList &names = lists_[list];
    // The same number gives the same name: 23 picks index 3 of 10. The list must not be empty.
    return names[qsizetype(number % quint64(names.size()))];
}
