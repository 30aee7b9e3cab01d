#pragma once

#include "Platform/Foundation/Error.h"

// A dictionary in KeyValueStorage for data that holds PINs or pass codes. It is encrypted by the StorageCipher. A
// plain dictionary from an earlier version is read too, and encrypted at once.
//
// While the keychain is locked, read() and modify() fail and change nothing. Data that the key doesn't open is kept
// next to the new data, and merged in if its key returns.
//
// Calls block on the keychain, so make them on one serial queue off the main thread.
class EncryptedDictionary
{
public:
    EncryptedDictionary(QString domain, QString key) : domain_(std::move(domain)), key_(std::move(key)) {}

    QVariantMap read(Error *error) const;
    // The values must be property-list types.
    Error modify(const std::function<void(QVariantMap &)> &change) const;
    // Needs no key.
    void removeAll() const;

private:
    struct Contents;
    Contents load() const;
    Error save(const Contents &contents) const;

    const QString domain_, key_;
};
