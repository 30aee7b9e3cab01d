#include "servers/World/WorldStyle.h"

#include "servers/World/WorldRandom.h"

#include <QFile>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include <map>
#include <numeric>

namespace {

QStringList texts(const QJsonValue &list)
{
    return list.toVariant().toStringList();
}

constexpr std::pair<PropertyKind, const char *> kinds[] = {
    {PropertyKind::Hotel, "hotel"},           {PropertyKind::Apartment, "apartment"},
    {PropertyKind::GuestHouse, "guesthouse"}, {PropertyKind::BedAndBreakfast, "bnb"},
    {PropertyKind::Hostel, "hostel"},         {PropertyKind::Home, "home"},
    {PropertyKind::Resort, "resort"},         {PropertyKind::Traditional, "traditional"},
};

} // namespace

const WorldStyle &WorldStyle::of(const QString &countryCode)
{
    struct Styles
    {
        std::map<QString, WorldStyle> byName;
        QHash<QString, const WorldStyle *> byCountry;
    };
    static const Styles styles = [] {
        QFile file(QStringLiteral(":/servers/styles.json"));
        if (!file.open(QIODevice::ReadOnly))
            qFatal("styles.json is missing");
        Styles read;
        const QJsonObject described = QJsonDocument::fromJson(file.readAll()).object();
        for (auto style = described.begin(); style != described.end(); ++style) {
            const auto added = read.byName.emplace(style.key(), WorldStyle(style->toObject())).first;
            for (const QString &country : texts(style->toObject()[QStringLiteral("countries")]))
                read.byCountry.insert(country, &added->second);
        }
        return read;
    }();
    const WorldStyle *own = styles.byCountry.value(countryCode);
    return own ? *own : styles.byName.at(QStringLiteral("world"));
}

WorldStyle::WorldStyle(const QJsonObject &described)
    : streets_(texts(described[QStringLiteral("streets")])), address_(described[QStringLiteral("address")].toString()),
      traditionalType_(described[QStringLiteral("traditionalType")].toInt())
{
    const QStringList names = texts(described[QStringLiteral("names")]);
    const QStringList people = texts(described[QStringLiteral("people")]);
    const QJsonObject forms = described[QStringLiteral("forms")].toObject();
    for (const auto &[kind, key] : kinds) {
        for (const QString &form : texts(forms[QLatin1String(key)])) {
            for (const QString &name : form.contains(QStringLiteral("{name}")) ? names : people)
                names_[kind] +=
                    QString(form).replace(QStringLiteral("{name}"), name).replace(QStringLiteral("{person}"), name);
        }
        names_[kind].removeDuplicates();
    }
}

QString WorldStyle::name(PropertyKind kind, int number, quint64 seed) const
{
    const QStringList &names = names_.at(kind);
    const auto count = quint64(names.size());
    quint64 step = 1 + seed % count;
    while (std::gcd(step, count) != 1)
        ++step;
    return names[qsizetype((seed / 7 + quint64(number) * step) % count)];
}

StreetAddress WorldStyle::address(quint64 seed) const
{
    WorldRandom rng(seed);
    const QString number = QString::number(1 + int(rng.fraction() * rng.between(10, 140)));
    const QString street = rng.of(streets_);
    const QString text =
        QString(address_).replace(QStringLiteral("{street}"), street).replace(QStringLiteral("{number}"), number);
    return {street, number, text};
}
