#include "iPhoneUI/ViewControllers/Destinations/DefaultDestinations.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Localization/Strings/DestinationsStrings.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Stores/Destinations/PopularDestinationsService.h"
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationAnalytics.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationExperiments.h"

static std::shared_ptr<const Location> popularDestination(const QVariant &entry)
{
    const QVariantMap values = entry.toMap();
    const UfiWithType place{values.value("ufi").toLongLong(),
                            locationTypeFromString(values.value("dest_type").toString())};
    const std::shared_ptr<const Location> location = place.type == LocationType::City
        ? CitiesDB::instance().addTemporaryCityWithId(
              place.ufi, values.value("city_name").toString(), CountryCode(values.value("cc1").toString()),
              {values.value("latitude").toDouble(), values.value("longitude").toDouble()},
              values.value("number_hotels").toInt())
        : locationForUfiWithType(place);
    return orEmpty(location).string().isEmpty() ? nullptr : location;
}

DefaultDestinations::DefaultDestinations(std::function<void(DestinationScope)> changed) : changed_(std::move(changed))
{
    nearbySearch_.setDelegate(this);
    moves_ = RZCurrentLocationProvider::sharedProvider()->observe("currentLocation",
                                                                  [this] { changed_(DestinationScope::AroundMe); });
    auto &popular = PopularDestinationsService::instance();
    const QVariantList known = popular.getPopularDestinations();
    takePopularDestinations(known);
    popular.fetchPopularDestinations(guarded(this, [this, known](const QVariantList &destinations) {
        if (destinations == known)
            return;
        takePopularDestinations(destinations);
        changed_(DestinationScope::Popular);
    }));
}

void DefaultDestinations::takePopularDestinations(const QVariantList &destinations)
{
    const auto take = [this](const auto &locations) { popular_.assign(locations.begin(), locations.end()); };
    if (destinations.isEmpty())
        take(CitiesDB::instance().defaultTopDestinations());
    else
        take(mapped(destinations, popularDestination));
}

void DefaultDestinations::reset()
{
    const auto &searches = RecentSearchesCloud::instance();
    history_ =
        RZLocationHistory::mergeHistories(RZLocationHistory::instance()->recents(), searches->destinationsHistory());
    const bool withSearches = !history_.empty() && mergeWithRecentSearchExperiment().trackVariant() != 0;
    const auto recentSearches = searches->recentSearchesMap();
    recent_ = mapped(history_, [&](const RZLocationHistoryEntry &entry) -> DestinationRow {
        if (!withSearches)
            return entry.location;
        return RZDisambiguationRecentSearch(entry.location, recentSearches.value(entry.location->ID()).get());
    });
    trackTotalRecents(int(recent_.size()));
}

std::vector<DestinationScope> DefaultDestinations::availableScopes() const
{
    if (recent_.empty())
        return {DestinationScope::AroundMe, DestinationScope::Popular};
    return {DestinationScope::AroundMe, DestinationScope::Recents, DestinationScope::Popular};
}

QString DefaultDestinations::titleOf(DestinationScope scope) const
{
    switch (scope) {
    case DestinationScope::AroundMe: return localizedNearbyCitiesNum(int(destinationsIn(scope).size()));
    case DestinationScope::Recents: return translatedStringForTag("recent_locations_(num)", int(recent_.size()));
    case DestinationScope::Popular: return translatedStringForTag("popular_locations");
    }
    return {};
}

DestinationRows DefaultDestinations::destinationsIn(DestinationScope scope) const
{
    if (scope != DestinationScope::AroundMe)
        return scope == DestinationScope::Recents ? recent_ : popular_;
    DestinationRows nearby{RZCurrentLocationProvider::sharedProvider()->currentLocation()};
    nearby.insert(nearby.end(), nearbyCities_.begin(), nearbyCities_.end());
    return nearby;
}

bool DefaultDestinations::isRecent(const Location &location) const
{
    return std::ranges::any_of(history_, [&](const auto &entry) { return *entry.location == location; });
}

void DefaultDestinations::deleteRecent(size_t index)
{
    if (index < history_.size() && history_[index].deleter)
        history_[index].deleter();
    reset();
}

void DefaultDestinations::locate()
{
    const auto &manager = ResvanaLocationManager::sharedLocationManager();
    const bool mayLocate = manager->locationServicesEnabled() && manager->locationServicesAllowed();
    if (!mayLocate || RZCurrentLocationProvider::sharedProvider()->currentLocationPosition())
        return;
    locating_ = NotificationCenter::observe(
        ResvanaLocationManagerDidFinishNotification, manager.get(), [manager = manager.get()](const Notification &) {
            RZCurrentLocationProvider::sharedProvider()->setCurrentLocationPosition(*manager->currentLocation());
        });
    manager->start();
}

void DefaultDestinations::nearbySearchServiceDidUpdateNearbyLocations(
    RZNearbySearchService &, const std::vector<std::shared_ptr<const Location>> &locations)
{
    // Skip the first, which is the user's current city.
    nearbyCities_.assign(locations.begin() + std::min<size_t>(1, locations.size()), locations.end());
    changed_(DestinationScope::AroundMe);
}
