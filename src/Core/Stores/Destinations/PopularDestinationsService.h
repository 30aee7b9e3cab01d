#pragma once

#include <QVariantList>

#include <functional>

// Where most travellers go: entries with "ufi", "dest_type", "city_name", "cc1" and more, as the server lists them.
// They are kept from run to run. Main thread.
class PopularDestinationsService
{
public:
    static PopularDestinationsService &instance();

    QVariantList getPopularDestinations() const;
    // Asks the server when it hasn't been asked for two days. When it doesn't answer, what is known still holds.
    void fetchPopularDestinations(std::function<void(const QVariantList &)> completion);
};
