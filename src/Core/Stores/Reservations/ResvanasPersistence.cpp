/*
 * Keeps reservation changes as functions and applies them to an encrypted dictionary on disk. The
 * public methods post their work to one background queue, where the shared Storage is used, so its
 * lists need no lock. A change waits in a list until a write succeeds, and reads replay that list
 * over what the disk holds, so callers see changes that aren't saved yet.
 */
#include "Core/Stores/Reservations/ResvanasPersistence.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/Keychain.h"

struct ResvanasPersistence::Storage
{
    explicit Storage(const QString &keyName) : dictionary(ResvanaCloudsDomain, keyName) {}

    EncryptedDictionary dictionary;
    // Oldest first. A change can run more than once, on a copy for a reader and again when a save
    // is retried, so it should do nothing but edit the map it gets.
    std::vector<Change> unsaved;
    std::vector<std::function<void()>> waiting;
    Subscription keychainAnswers;

    bool saveChanges()
    {
        // The result tells whether the changes were written to the dictionary. It stays true if
        // the synchronization below fails; the callbacks then remain in the list for the next
        // call.
        if (!unsaved.empty() && !encryptChanges())
            return false;
        if (!waiting.empty() && KeyValueStorage::defaultStorage().synchronizeDomain(ResvanaCloudsDomain)) {
            // The exchange empties the list first, so each callback is posted once.
            for (const auto &saved : std::exchange(waiting, {}))
                DispatchQueue::main().async(saved);
        }
        return true;
    }

private:
    bool encryptChanges()
    {
        const Error error = dictionary.modify([this](QVariantMap &saved) {
            for (const Change &change : unsaved)
                change(saved);
        });
        logIfFailed("Saving reservations", error);
        if (!error)
            unsaved.clear();
        return !error;
    }
};

ResvanasPersistence::ResvanasPersistence(const QString &keyName) : storage_(std::make_shared<Storage>(keyName))
{
    // The subscription is kept in Storage itself, so a strong pointer here would form a cycle and
    // Storage would never be freed.
    const auto retry = [queue = backgroundQueue_, storage = std::weak_ptr(storage_)](const Notification &) {
        queue.async([storage] {
            if (const auto present = storage.lock())
                present->saveChanges();
        });
    };
    storage_->keychainAnswers = NotificationCenter::observe(KeychainAnsweredNotification, retry);
}

void ResvanasPersistence::getPersistedResvanas(std::function<void(const QVariantMap &, const Error &)> completion) const
{
    // Capturing the storage instead of this lets queued work finish after the object is gone.
    backgroundQueue_.async([storage = storage_, completion = std::move(completion)] {
        storage->saveChanges();
        Error error;
        QVariantMap saved = storage->dictionary.read(&error);
        for (const Change &change : storage->unsaved)
            change(saved);
        completion(saved, error);
    });
}

void ResvanasPersistence::modify(Change change) const
{
    backgroundQueue_.async([storage = storage_, change = std::move(change)] {
        storage->unsaved.push_back(change);
        storage->saveChanges();
    });
}

void ResvanasPersistence::whenSaved(std::function<void()> saved) const
{
    backgroundQueue_.async([storage = storage_, saved = std::move(saved)] {
        storage->waiting.push_back(saved);
        storage->saveChanges();
    });
}

void ResvanasPersistence::removeAll() const
{
    backgroundQueue_.async([storage = storage_] {
        // Without this, pending changes would be written back by the next save.
        storage->unsaved.clear();
        storage->dictionary.removeAll();
    });
}

void ResvanasPersistence::migrateFrom(const QString &domain, const QString &key) const
{
    backgroundQueue_.async([storage = storage_, domain, key] {
        KeyValueStorage &files = KeyValueStorage::defaultStorage();
        const QVariantMap legacy = files.objectForKey(key, domain).toMap();
        if (legacy.isEmpty())
            return;
        // With 17 and 18 in the old dictionary and 18 saved already, only 17 is added. The key is
        // the entry's own "id"; entries without one are skipped.
        storage->unsaved.push_back([legacy](QVariantMap &saved) {
            for (const QVariant &entry : legacy) {
                const QString number = stringRepresentationForKey(entry.toMap(), "id");
                if (!number.isEmpty() && !saved.contains(number))
                    saved.insert(number, entry);
            }
        });
        // After a failure the old dictionary stays, and a repeated migration adds nothing twice.
        if (!storage->saveChanges())
            return;
        // The copy must be on disk before the original goes.
        files.synchronize();
        files.removeObjectForKey(key, domain);
        files.synchronizeOnBackground();
    });
}

void ResvanasPersistence::waitUntilSaved() const
{
    std::ignore = backgroundQueue_.sync([this] { storage_->saveChanges(); });
}
