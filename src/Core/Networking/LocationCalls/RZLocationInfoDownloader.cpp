/*
 * Downloads destination details in the background, with a place in at most one running request.
 * downloadLocations() switches to a background queue, where markPending() selects and records the
 * places and download() requests them, then removes the records once the call ends. Calls on
 * several threads share the set of pending places, so it is used only under the mutex.
 */
#include "Core/Networking/LocationCalls/RZLocationInfoDownloader.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Destinations/RZKGetDestinationInfoRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Singletons.h"

RZLocationInfoDownloader &RZLocationInfoDownloader::instance()
{
    // The mutex makes the object impossible to copy or move, so it must be returned as a temporary
    // that is built in place.
    return singleton([] { return RZLocationInfoDownloader(); });
}

// The places are a list, either at the top level or inside a dictionary.
std::vector<std::shared_ptr<const Location>> locationsFromDestinationInfo(const QVariant &response)
{
    const QVariant information = response.toMap().value("destination_information");
    // Wraps a bare response under the same key, so that the loop below handles both forms.
    const QVariantMap found = isNullValue(information) ? QVariantMap{{"%search%", response}} : information.toMap();
    std::vector<std::shared_ptr<const Location>> locations;
    for (const QVariantMap &entry : arrayOfDictsOrSingleDictForKey(found, "%search%").value_or(QList<QVariantMap>())) {
        if (auto location = locationFromDestInfoDictionary(entry))
            locations.push_back(std::move(location));
    }
    return locations;
}

std::vector<UfiWithType> RZLocationInfoDownloader::markPending(const std::vector<UfiWithType> &places, bool ignoreCache)
{
    // The lookups are done before locking, so that slow ones do not block other threads.
    const auto unknown =
        filtered(places, [&](const UfiWithType &place) { return ignoreCache || !locationForUfiWithType(place); });
    std::lock_guard guard(mutex_);
    // The filter also records each place. For places 1, 2, 1 with 2 already pending, it returns
    // just one 1.
    return filtered(unknown, [this](const UfiWithType &place) {
        const bool isNew = !ufisBeingDownloaded_.contains(place);
        ufisBeingDownloaded_.insert(place);
        return isNew;
    });
}

void RZLocationInfoDownloader::downloadLocations(const std::vector<UfiWithType> &places, bool ignoreCache,
                                                 std::function<void()> completion)
{
    // Each place needs a database lookup.
    DispatchQueue::background().async([=, this] { download(markPending(places, ignoreCache), completion); });
}

void RZLocationInfoDownloader::download(const std::vector<UfiWithType> &places, const std::function<void()> &completion)
{
    // Also reached when other calls are already downloading all the places, so the completion can
    // run before those downloads end.
    if (places.empty()) {
        if (completion)
            completion();
        return;
    }
    QStringList arguments;
    // Type "city" and ID 20 give "city|20".
    for (const UfiWithType &place : places)
        arguments << place.typeString() + '|' + QString::number(place.ufi);
    backend()
        .send(RZKGetDestinationInfoRequestConfig(arguments), DispatchQueue::background(),
              [this, places, completion](const QVariant &response, const Error &) {
                  // Called for its storing, not its result. It must precede the removal below, or
                  // another call could request a place again before it is stored.
                  locationsFromDestinationInfo(response);
                  {
                      // Also runs after a failure, so the places can be requested again. The lock
                      // is released before the completion runs.
                      std::lock_guard guard(mutex_);
                      for (const UfiWithType &place : places)
                          ufisBeingDownloaded_.remove(place);
                  }
                  if (completion)
                      completion();
              })
        .detach();
}
