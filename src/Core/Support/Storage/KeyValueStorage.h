#pragma once

#include "Core/Support/Storage/StorageDomains.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"

#include <QDateTime>
#include <QSet>
#include <QVariantMap>

#include <map>
#include <mutex>
#include <optional>

// Small persistent state: property-list values by key, with one file per domain. Thread-safe. Stored values are
// readable immediately, and reads never block on writes. Files are written atomically, after 100 changes or on request.
class KeyValueStorage
{
public:
    static KeyValueStorage &defaultStorage();
    explicit KeyValueStorage(const QString &folder);
    ~KeyValueStorage();

    QVariant objectForKey(const QString &key, const QString &domain = KeyValueStorageSharedDomain);
    // A null value removes the key. Domain names must be plain file names; others are rejected.
    void storeObject(const QVariant &object, const QString &key, const QString &domain = KeyValueStorageSharedDomain);
    void removeObjectForKey(const QString &key, const QString &domain = KeyValueStorageSharedDomain)
    {
        storeObject({}, key, domain);
    }
    void removeAllObjects(const QString &domain);
    // Encrypts the domain's file from its next save on.
    void encryptDomain(const QString &domain);
    // Returns nullopt if there is no such domain.
    std::optional<QStringList> allKeysFromDomain(const QString &domain = KeyValueStorageSharedDomain);

    // These block until the files are written.
    void synchronize();
    // Returns whether the domain's changes are on disk.
    bool synchronizeDomain(const QString &domain);
    void clearDomains(const QStringList &domains);
    void clearDomain(const QString &domain) { clearDomains({domain}); }
    // Saves changes and unloads the domains, except those that failed to save.
    void reset();

    void synchronizeOnBackground();

    // When the domain's file was written; invalid when there is none.
    QDateTime lastUpdatedDateForDomain(const QString &domain) const;

private:
    struct Domain
    {
        QVariantMap values; // only the changes until the file is loaded; null then marks a removed key
        bool isRead = false;
        bool exists = false;
        bool isDirty = false;
        bool hasRestored = false; // values from the file that was moved aside
    };

    QString pathOf(const QString &domain) const { return folder_ + '/' + domain; }
    Domain &loaded(const QString &name);
    void save();
    Error write(const QString &domain, const QVariantMap &values);

    const QString folder_;
    const DispatchQueue internalQueue_{"KeyValueStorage"}; // writes the files
    std::mutex mutex_;
    std::map<QString, Domain> storage_;
    QSet<QString> encryptedDomains_{KeyValueStorageReservationsDomain};
    int numUpdates_ = 0; // since the last save
    Subscription memoryWarning_;
};
