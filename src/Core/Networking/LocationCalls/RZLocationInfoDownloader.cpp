#include "Core/Networking/LocationCalls/RZLocationInfoDownloader.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Destinations/RZKGetDestinationInfoRequestConfig.h"
#include "Core/Support/TypedValues.h"
#include "FoundationExtensions/Sequences.h"

RZLocationInfoDownloader &RZLocationInfoDownloader::instance()
{
    static auto *downloader = new RZLocationInfoDownloader;
    return *downloader;
}

// The places stand in a list, alone or within a dictionary.
static void remember(const QVariant &answer)
{
    const QVariant information = answer.toMap().value("destination_information");
    const QVariantMap found = isNothing(information) ? QVariantMap{{"%search%", answer}} : information.toMap();
    for (const QVariantMap &entry : arrayOfDictsOrSingleDictForKey(found, "%search%").value_or(QList<QVariantMap>()))
        locationFromDestInfoDictionary(entry);
}

std::vector<UfiWithType> RZLocationInfoDownloader::takeUp(const std::vector<UfiWithType> &places, bool ignoreCache)
{
    const auto unknown =
        filtered(places, [&](const UfiWithType &place) { return ignoreCache || !locationForUfiWithType(place); });
    std::lock_guard guard(mutex_);
    return filtered(unknown, [this](const UfiWithType &place) {
        const bool isNew = !ufisBeingDownloaded_.contains(place);
        ufisBeingDownloaded_.insert(place);
        return isNew;
    });
}

void RZLocationInfoDownloader::downloadLocations(const std::vector<UfiWithType> &places, bool ignoreCache,
                                                 std::function<void()> completion)
{
    // The databases have to be asked for each place.
    DispatchQueue::background().async([=, this] { download(takeUp(places, ignoreCache), completion); });
}

void RZLocationInfoDownloader::download(const std::vector<UfiWithType> &places, const std::function<void()> &completion)
{
    if (places.empty()) {
        if (completion)
            completion();
        return;
    }
    QStringList arguments;
    for (const UfiWithType &place : places)
        arguments << place.typeString() + '|' + QString::number(place.ufi);
    RZMobileBackendService::instance().send(RZKGetDestinationInfoRequestConfig(arguments), DispatchQueue::background(),
                                            [this, places, completion](const QVariant &answer, const Error &) {
                                                remember(answer);
                                                {
                                                    std::lock_guard guard(mutex_);
                                                    for (const UfiWithType &place : places)
                                                        ufisBeingDownloaded_.remove(place);
                                                }
                                                if (completion)
                                                    completion();
                                            });
}
