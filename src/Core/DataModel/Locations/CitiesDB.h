#pragma once

#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Locations/LocationsDB.h"

#include <set>

// Cities, including those that the application has only heard of from the server: they are remembered from run to run.
class CitiesDB : public LocationsDB<City>
{
public:
    static CitiesDB &instance();
    explicit CitiesDB(const SqliteQueue &database);

    // Null for a city that nobody knows yet. It is then asked for, so that a later call may find it.
    std::shared_ptr<const City> cityForID(qint64 id);
    // The same without asking.
    std::shared_ptr<const City> cityFromCache(qint64 id);

    // As for districts.
    std::shared_ptr<const City> nearestCity(const CLLocationCoordinate2D &here, qint64 except = 0);

    // Exchanges what is known: the city gets what it lacks, and what it tells that is new is remembered.
    void addOrFillCityFromCache(City &city);
    // The known city or, until more is heard of it, one that has just this name.
    std::shared_ptr<const City> addTemporaryCityWithId(qint64 id, const QString &name, const CountryCode &country);

    // What is offered before the user has searched for anything.
    std::vector<std::shared_ptr<const City>> defaultTopDestinations();

protected:
    City locationFromDatabaseRow(const QVariantMap &row) override;

private:
    // The server is asked for what is missing, once a second at most.
    void followUp(const City &city);
    void downloadIncompleteCities();
    void storeCity(const City &city) const;
    void storeName(const City &city) const;

    std::mutex mutex_;
    std::set<qint64> incomplete_;
    bool isLookupScheduled_ = false;
    Subscription lookup_;
};
