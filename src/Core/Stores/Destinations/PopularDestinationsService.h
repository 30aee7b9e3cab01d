#pragma once

#include <QVariantList>

#include <functional>

// Popular destinations from the server: entries with "ufi", "dest_type", "city_name", "cc1" and more. Cached on disk.
// Main thread only.
class PopularDestinationsService
{
public:
    static PopularDestinationsService &instance();

    QVariantList getPopularDestinations() const;
    // Fetches when the cache is older than two days. On failure, the cached list is used.
    void fetchPopularDestinations(std::function<void(const QVariantList &)> completion);
};
