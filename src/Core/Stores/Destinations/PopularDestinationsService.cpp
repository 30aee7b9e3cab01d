/*
 * Serves a stored list of destinations and refreshes it from the server once it has expired. The
 * list and the time of its fetch are stored together under one domain, and that time alone decides
 * whether a request is made. Both paths end by reading the stored list, so callers get the same
 * kind of answer from each.
 */
#include "Core/Stores/Destinations/PopularDestinationsService.h"

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Destinations/RZKGetPopularDestinationsRequestConfig.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Singletons.h"

static const QString popularDestinationsDomain = QStringLiteral("PopularDestinationsStorageDomain");

PopularDestinationsService &PopularDestinationsService::instance()
{
    return singleton([] { return PopularDestinationsService(); });
}

QVariantList PopularDestinationsService::getPopularDestinations() const
{
    return KeyValueStorage::defaultStorage().objectForKey("destinations", popularDestinationsDomain).toList();
}

void PopularDestinationsService::fetchPopularDestinations(std::function<void(const QVariantList &)> completion)
{
    constexpr qint64 cacheLifetimeSeconds = 172800;
    auto &storage = KeyValueStorage::defaultStorage();
    const QDateTime fetched = storage.objectForKey("fetched", popularDestinationsDomain).toDateTime();
    // The absolute difference lets a fetch time far in the future, as after the clock was set
    // back, expire too. A list fetched 47 hours ago is still used, one fetched 49 hours ago is
    // not.
    if (fetched.isValid() && std::abs(fetched.secsTo(Calendar::now())) < cacheLifetimeSeconds) {
        // Queued so that the completion runs after this function has returned, not within the
        // call.
        DispatchQueue::main().async([this, completion] { completion(getPopularDestinations()); });
        return;
    }
    backend()
        .send(RZKGetPopularDestinationsRequestConfig(),
              [this, completion = std::move(completion)](const QVariant &response, const Error &) {
                  const bool isList = response.typeId() == QMetaType::QVariantList;
                  // An empty or malformed response changes neither the list nor its time, so the
                  // next call tries again.
                  if (const QVariantList destinations = response.toList(); isList && !destinations.isEmpty()) {
                      auto &storage = KeyValueStorage::defaultStorage();
                      storage.storeObject(destinations, "destinations", popularDestinationsDomain);
                      storage.storeObject(Calendar::now(), "fetched", popularDestinationsDomain);
                  }
                  // After a failure this is the older list, or an empty one if none was stored.
                  completion(getPopularDestinations());
              })
        .detach();
}
