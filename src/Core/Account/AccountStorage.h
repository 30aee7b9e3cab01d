#pragma once

#include "Platform/Foundation/Error.h"

#include <optional>

// The stored sign-in: tokens in the keychain, the rest in the account's key-value domain.
class AccountStorage
{
public:
    // Empty while signed out; nullopt if the keychain can't be read now.
    std::optional<QString> authToken() const;
    QString email() const;
    QVariantMap profile() const;

    void storeCredentials(const QString &token, const QString &email);
    void storeProfile(const QVariantMap &profile);
    void clear();

    static QVariant value(const QString &key);
    static void setValue(const QString &key, const QVariant &value);
    // Also finds a secret that an older version left in the key-value domain, and moves it to the keychain.
    static std::optional<QString> secret(const QString &key);
    // An empty secret removes the key.
    static Error setSecret(const QString &key, const QString &secret);
};
