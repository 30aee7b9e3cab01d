#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/Databases/LocationsDB.h"

#include <set>

// Cities from the reference data and from server responses. The latter are persisted.
class CitiesDB : public LocationsDB<City>
{
public:
    static CitiesDB &instance();
    explicit CitiesDB(const SqliteQueue &database);

    // Returns null for an unknown city and requests it from the server, so a later call may succeed.
    std::shared_ptr<const City> cityForID(qint64 id);
    // Like cityForID(), but never calls the server.
    std::shared_ptr<const City> cityFromCache(qint64 id);

    // See DistrictsDB::nearestDistrict().
    std::shared_ptr<const City> nearestCity(const CLLocationCoordinate2D &here, qint64 except = 0);

    // Merges both ways: fills the city's missing fields from the cache and stores its new ones.
    void addOrFillCityFromCache(City &city);
    // Returns the cached city, or adds a placeholder that has only this name.
    std::shared_ptr<const City> addTemporaryCityWithId(qint64 id, const QString &name, const CountryCode &country,
                                                       const CLLocationCoordinate2D &coordinate = {},
                                                       int hotelsCount = 0);

    // Suggested before the user's first search.
    std::vector<std::shared_ptr<const City>> defaultTopDestinations();

protected:
    City locationFromDatabaseRow(const QVariantMap &row) override;

private:
    // Requests missing data from the server, at most once a second.
    void followUp(const City &city);
    void downloadIncompleteCities();
    void storeCity(const City &city) const;
    void storeName(const City &city) const;

    std::mutex mutex_;
    std::set<qint64> incomplete_;
    bool isLookupScheduled_ = false;
    Subscription lookup_;
};
