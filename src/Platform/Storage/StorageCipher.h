#pragma once

#include "Platform/Foundation/Error.h"

#include <QByteArrayList>

#include <optional>

// Encrypts what is stored in files, with AES-256-GCM and the keys in the keychain. Thread-safe.
class StorageCipher
{
public:
    // Creates a key on first use. Fails while the keychain is locked. May wait for the keychain, so load much data
    // off the main thread.
    static std::optional<StorageCipher> load(Error &error);

    std::optional<QByteArray> encrypted(QByteArray data, Error &error) const;
    // nullopt if the data was encrypted with none of the keys.
    std::optional<QByteArray> decrypted(const QByteArray &value) const;

    // Written before encrypted data where there may also be plain data.
    static inline const QByteArray mark = QByteArrayLiteral("encrypted:");

    static inline const QString errorDomain = QStringLiteral("StorageCipherError");
    enum ErrorCode { InvalidKey = 1, EncryptionFailed };

private:
    explicit StorageCipher(QByteArrayList keys) : keys_(std::move(keys)) {}

    QByteArrayList keys_; // the first one encrypts
};
