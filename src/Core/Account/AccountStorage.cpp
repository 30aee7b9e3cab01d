/*
 * Keeps the auth token in the keychain, and the email and profile in the key-value store's account
 * domain. Token writes go through writeAuthToken(), which also sets or deletes a marker file, and
 * authToken() looks for that file before it reads the keychain. A token still found in the
 * key-value store is moved when it is read.
 */
#include "Core/Account/AccountStorage.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/UnwrittenData.h"

#include <QFile>

static const QString tokenService = QStringLiteral("com.resvana.account");
static const QString authTokenKey = QStringLiteral("auth_token");
static const QString authEmailKey = QStringLiteral("auth_email");
static const QString userProfileKey = QStringLiteral("user_profile");

// Exists while the keychain has refused a change, so that an earlier user's token in it isn't restored. It is an empty
// file, because that can be created on a full device, too.
static QString staleTokenMark()
{
    return AppFolders::applicationSupport() + "/AuthTokenIsStale";
}

static void writeAuthToken(const QString &token)
{
    const Error error = AccountStorage::setSecret(authTokenKey, token);
    logIfFailed("Writing the auth token", error);
    QFile mark(staleTokenMark());
    // The mark follows the latest attempt: an error creates it, a success deletes it.
    std::ignore = error ? mark.open(QFile::WriteOnly) : mark.remove();
    // A refused removal posts nothing, since the mark already keeps the old token from being
    // returned.
    if (!token.isEmpty() && error.is(Keychain::errorDomain, Keychain::Refused))
        NotificationCenter::post(DataLockedNotification);
}

std::optional<QString> AccountStorage::authToken() const
{
    if (!QFile::exists(staleTokenMark()))
        return secret(authTokenKey);
    // Tries the failed removal again. The result is empty either way, so the stale token isn't
    // returned even if the keychain still refuses.
    writeAuthToken({});
    return QString();
}

QString AccountStorage::email() const
{
    return value(authEmailKey).toString();
}

QVariantMap AccountStorage::profile() const
{
    return value(userProfileKey).toMap();
}

void AccountStorage::storeCredentials(const QString &token, const QString &email)
{
    writeAuthToken(token);
    setValue(authEmailKey, email);
}

void AccountStorage::storeProfile(const QVariantMap &profile)
{
    setValue(userProfileKey, profile);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

void AccountStorage::clear()
{
    writeAuthToken({});
    setValue(authEmailKey, {});
    setValue(userProfileKey, {});
}

QVariant AccountStorage::value(const QString &key)
{
    return KeyValueStorage::defaultStorage().objectForKey(key, KeyValueStorageAccountDomain);
}

void AccountStorage::setValue(const QString &key, const QVariant &value)
{
    KeyValueStorage::defaultStorage().storeObject(value, key, KeyValueStorageAccountDomain);
}

std::optional<QString> AccountStorage::secret(const QString &key)
{
    Error error;
    if (const auto stored = Keychain::shared()->value(tokenService, key, &error)) {
        setValue(key, {});
        return QString::fromUtf8(*stored);
    }
    // No value and no error means that the keychain has no such key; only then is the older copy
    // looked up.
    if (error) {
        // Without a profile, no user is missing.
        if (error.is(Keychain::errorDomain, Keychain::Refused) && value(userProfileKey).isValid())
            NotificationCenter::post(DataUnreadNotification);
        return std::nullopt;
    }
    const QString older = value(key).toString();
    // The older copy is erased only after the keychain has taken it. Otherwise it stays, and the
    // next read tries again.
    if (!older.isEmpty() && !Keychain::shared()->set(tokenService, key, older.toUtf8()))
        setValue(key, {});
    return older;
}

Error AccountStorage::setSecret(const QString &key, const QString &secret)
{
    // Erased first, or secret() could bring an old copy back once the keychain entry is gone.
    setValue(key, {});
    const auto keychain = Keychain::shared();
    return secret.isEmpty() ? keychain->remove(tokenService, key) : keychain->set(tokenService, key, secret.toUtf8());
}
