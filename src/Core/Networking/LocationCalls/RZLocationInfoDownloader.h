#pragma once

#include "Core/DataModel/Locations/UfiWithType.h"

#include <QSet>

#include <functional>
#include <mutex>
#include <vector>

// Asks the server for destinations that the reference data don't know. What it answers is remembered there. From any
// thread; nothing is asked for twice at the same time.
class RZLocationInfoDownloader
{
public:
    static RZLocationInfoDownloader &instance();

    // Unless the cache is ignored, only what is missing there is asked for. The completion runs on a background queue,
    // whether or not the server could be reached.
    void downloadLocations(const std::vector<UfiWithType> &places, bool ignoreCache = false,
                           std::function<void()> completion = {});

private:
    std::vector<UfiWithType> takeUp(const std::vector<UfiWithType> &places, bool ignoreCache);
    void download(const std::vector<UfiWithType> &places, const std::function<void()> &completion);

    std::mutex mutex_;
    QSet<UfiWithType> ufisBeingDownloaded_;
};
