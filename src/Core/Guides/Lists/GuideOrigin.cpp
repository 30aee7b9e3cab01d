/*
 * Chooses the point from which distances in a guide are measured, and puts such a distance into
 * words. stayOrigin has an answer for every guide while ownOrigin may have none, so nearestOrigin
 * falls back from the second to the first. The choice between them is a single user default that
 * can be observed.
 */
#include "Core/Guides/Lists/GuideOrigin.h"

#include "Core/Guides/Places/GuideDistances.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Platform/Storage/UserDefaults.h"

// 0 is the user's position, 1 the property or the centre.
static const QString originKey = QStringLiteral("kKeyDefaultDistanceFrom");

QString GuideOrigin::distanceText(const RZGuideLocation &place) const
{
    // A default coordinate stands for an unknown position, to which no distance can be given.
    if (place.location == CLLocationCoordinate2D())
        return {};
    return textForDistance(metersBetween(coordinate, place.location),
                           {.toOwnPosition = kind == Kind::OwnPosition, .useShortText = kind == Kind::CityCentre});
}

GuideOrigin stayOrigin(const CityGuide &guide)
{
    const CLLocationCoordinate2D start = guide.isSuburbGuide() ? guide.city.location : guide.startingPoint();
    // The kind follows from the coordinate: if the start is the city's own location, the text must
    // not speak of a hotel.
    return {start == guide.city.location ? GuideOrigin::Kind::CityCentre : GuideOrigin::Kind::Hotel, start};
}

std::optional<GuideOrigin> ownOrigin(const CityGuide &guide)
{
    const auto &position = ResvanaLocationManager::sharedLocationManager()->currentLocation();
    // A guide without bounds can't tell whether it covers the position, which then counts as
    // outside.
    if (!position || !guide.content->bounds || !guide.content->bounds->contains(position->coordinate))
        return std::nullopt;
    return GuideOrigin{GuideOrigin::Kind::OwnPosition, position->coordinate};
}

bool prefersOwnOrigin()
{
    return UserDefaults::standard()->integer(originKey) == 0;
}

void setPrefersOwnOrigin(bool prefers)
{
    UserDefaults::standard()->set(originKey, prefers ? 0 : 1);
}

Subscription observePreferredOrigin(std::function<void()> changed)
{
    return UserDefaults::standard()->observe(originKey, std::move(changed));
}
