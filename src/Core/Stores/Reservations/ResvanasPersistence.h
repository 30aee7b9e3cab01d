#pragma once

#include "Core/Support/Storage/EncryptedDictionary.h"
#include "Core/Support/Storage/StorageDomains.h"
#include "Platform/Foundation/DispatchQueue.h"

// One store's saved dictionaries by reservation number. Calls take effect in order, on a background queue. Changes that
// can't be saved while the keychain is locked are retried with the next call, and when the keychain answers.
class ResvanasPersistence
{
public:
    using Change = std::function<void(QVariantMap &)>;

    explicit ResvanasPersistence(const QString &keyName);

    // The completion runs on the background queue.
    void getPersistedResvanas(std::function<void(const QVariantMap &, const Error &)> completion) const;
    void modify(Change change) const;
    void removeAll() const;
    // Moves the entries of an unencrypted dictionary here. Entries that exist already win.
    void migrateFrom(const QString &domain, const QString &key) const;
    // Calls back on the main queue once all changes so far are on disk. Waits for a later save if that fails.
    void whenSaved(std::function<void()> saved) const;
    // Blocks; for termination.
    void waitUntilSaved() const;

private:
    struct Storage;

    const DispatchQueue backgroundQueue_{"ResvanasPersistence"};
    const std::shared_ptr<Storage> storage_;
};
