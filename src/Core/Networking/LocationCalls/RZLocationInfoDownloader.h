#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"

#include <QSet>

#include <functional>
#include <memory>
#include <mutex>
#include <vector>

class Location;
class QVariant;

// Parses the response of mobile.getDestinationInfo, and stores its places in the reference data.
std::vector<std::shared_ptr<const Location>> locationsFromDestinationInfo(const QVariant &response);

// Downloads destinations missing from the reference data and stores them there. Concurrent requests for one place are
// deduplicated. Thread-safe.
class RZLocationInfoDownloader
{
public:
    static RZLocationInfoDownloader &instance();

    // Requests only uncached places, unless the cache is ignored. The completion runs on a background queue, on success
    // or failure.
    void downloadLocations(const std::vector<UfiWithType> &places, bool ignoreCache = false,
                           std::function<void()> completion = {});

private:
    std::vector<UfiWithType> markPending(const std::vector<UfiWithType> &places, bool ignoreCache);
    void download(const std::vector<UfiWithType> &places, const std::function<void()> &completion);

    std::mutex mutex_;
    QSet<UfiWithType> ufisBeingDownloaded_;
};
