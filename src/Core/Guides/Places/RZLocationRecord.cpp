/*
 * Converts the identity of a guide's place to and from the dictionary in which it is stored. One
 * table serves both directions, so a kind that is written can be read back.
 */
#include "Core/Guides/Places/RZLocationRecord.h"

#include "Core/Support/TypedValues.h"

#include <algorithm>
#include <array>

namespace {

// "citySectet" is misspelt in stored files and on the server.
constexpr std::array placeKindNames{
    std::pair{GuidePlaceKind::Landmark, "landmark"},
    std::pair{GuidePlaceKind::Restaurant, "restaurant"},
    std::pair{GuidePlaceKind::District, "district"},
    std::pair{GuidePlaceKind::CitySecret, "citySectet"},
};

} // namespace

// The result of the search is used without a check, so every kind needs a row in the table.
QString guidePlaceKindName(GuidePlaceKind kind)
{
    return QString::fromLatin1(
        std::ranges::find(placeKindNames, kind, &std::pair<GuidePlaceKind, const char *>::first)->second);
}

QVariantMap RZLocationRecord::asDictionary() const
{
    return {{"type", guidePlaceKindName(type)}, {"identifier", identifier}, {"name", name}};
}

// An unknown or missing type gives nullopt. The identifier and the name aren't checked.
std::optional<RZLocationRecord> RZLocationRecord::fromDictionary(const QVariantMap &saved)
{
    const QString type = stringForKey(saved, "type");
    for (const auto &[kind, name] : placeKindNames) {
        if (type == QLatin1StringView(name))
            return RZLocationRecord{kind, longLongForKey(saved, "identifier"), stringForKey(saved, "name")};
    }
    return std::nullopt;
}
