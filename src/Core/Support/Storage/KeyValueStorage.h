#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"

#include <QDateTime>
#include <QVariantMap>

#include <map>
#include <mutex>
#include <optional>

// Where features that have no domain of their own keep things.
inline const QString KeyValueStorageSharedDomain = QStringLiteral("KeyValueStorageSharedDomain");
// What belongs to the user's account.
inline const QString KeyValueStorageAccountDomain = QStringLiteral("KeyValueStorageAccountDomain");

// The application's small persistent state: property-list values by key, in named domains with a file each. From any
// thread. Reads never wait for a file that is being written, and what was stored is read at once; it is written after a
// hundred changes, or when somebody asks for it. A process that dies meanwhile leaves each file as it was before or as
// it was to become.
class KeyValueStorage
{
public:
    static KeyValueStorage &defaultStorage();
    explicit KeyValueStorage(const QString &folder);
    ~KeyValueStorage();

    QVariant objectForKey(const QString &key, const QString &domain = KeyValueStorageSharedDomain);
    // Storing nothing removes the key. A domain's name is a plain file name; others are refused.
    void storeObject(const QVariant &object, const QString &key, const QString &domain = KeyValueStorageSharedDomain);
    void removeObjectForKey(const QString &key, const QString &domain = KeyValueStorageSharedDomain)
    {
        storeObject({}, key, domain);
    }
    // Nothing when there is no such domain.
    std::optional<QStringList> allKeysFromDomain(const QString &domain = KeyValueStorageSharedDomain);

    // Return once the files are written.
    void synchronize();
    void clearDomains(const QStringList &domains);
    void clearDomain(const QString &domain) { clearDomains({domain}); }
    // Writes what has changed and frees the memory; what couldn't be written stays.
    void reset();

    void synchronizeOnBackground();

    // When the domain's file was written; invalid when there is none.
    QDateTime lastUpdatedDateForDomain(const QString &domain) const;

private:
    struct Domain
    {
        QVariantMap values; // before the file is read, what has changed; nothing then removes a key
        bool isRead = false;
        bool exists = false;
        bool isDirty = false;
    };

    QString pathOf(const QString &domain) const { return folder_ + '/' + domain; }
    Domain &loaded(const QString &name);
    void save();
    Error write(const QString &domain, const QVariantMap &values) const;

    const QString folder_;
    const DispatchQueue internalQueue_{"KeyValueStorage"}; // writes the files
    std::mutex mutex_;
    std::map<QString, Domain> storage_;
    int numUpdates_ = 0; // since the last save
    Subscription memoryWarning_;
};
