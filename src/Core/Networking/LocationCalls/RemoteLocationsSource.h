/*
 * Hands missing places to the shared downloader, ignoring the cache so that markPending() skips
 * its own lookup.
 */
#pragma once

#include "Core/DataModel/Locations/MissingLocationsSource.h"
#include "Core/Networking/LocationCalls/RZLocationInfoDownloader.h"

class RemoteLocationsSource : public MissingLocationsSource
{
public:
    void fetch(const std::vector<UfiWithType> &places) override
    {
        RZLocationInfoDownloader::instance().downloadLocations(places, true);
    }
};
