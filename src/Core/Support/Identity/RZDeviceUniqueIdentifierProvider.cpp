/*
 * Finds or creates the identifier on the first call of uniqueIdentifier() and keeps it in memory.
 * That call also copies it to RequestIdentity, from where request parameters take it, and writes
 * the cookies. Later calls only return the cached value, so the keychain and the cookies are
 * touched once per object.
 */
#include "Core/Support/Identity/RZDeviceUniqueIdentifierProvider.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/URLLoading/CookieStorage.h"

#include <QUuid>

// Passed as both names of the keychain item. With another value, stored identifiers would no
// longer be found, and existing installations would get new ones.
static const QString keychainItem = QStringLiteral("device_id");
static const QByteArray identifierCookie = "did", applicationCookie = "appid";

static QString cookieDomain()
{
    return Bundle::main()->info().value("CookieDomain").toString();
}

RZDeviceUniqueIdentifierProvider::RZDeviceUniqueIdentifierProvider()
    : RZDeviceUniqueIdentifierProvider(Keychain::shared(), CookieStorage::shared())
{
}

RZDeviceUniqueIdentifierProvider::RZDeviceUniqueIdentifierProvider(std::shared_ptr<Keychain> keychain,
                                                                   std::shared_ptr<CookieStorage> cookies)
    : keychain_(std::move(keychain)), cookies_(std::move(cookies))
{
}

QString RZDeviceUniqueIdentifierProvider::uniqueIdentifier()
{
    // Held during the whole first call, so that two threads can't create different identifiers.
    // The mutex isn't recursive: nothing called from here may call this method on the same object.
    // Nor may a RequestIdentity::change() callback, whose lock is taken below.
    std::lock_guard guard(mutex_);
    if (deviceIdentifier_.isEmpty()) {
        deviceIdentifier_ = findOrMakeIdentifier();
        RequestIdentity::change([&](RequestIdentity &identity) { identity.deviceID = deviceIdentifier_; });
        updateCookieStorage();
    }
    return deviceIdentifier_;
}

QString RZDeviceUniqueIdentifierProvider::findOrMakeIdentifier() const
{
    Error failure;
    // An absent item must leave the failure unset, or a new installation would never store an
    // identifier.
    const std::optional<QByteArray> stored = keychain_->value(keychainItem, keychainItem, &failure);
    if (stored && !stored->isEmpty())
        return *stored;
    const QString identifier = QUuid::createUuid().toString(QUuid::Id128);
    if (failure) {
        // An identifier may exist but be unreadable now. Use a temporary one until the application exits.
        EventLog::skrell("ios_keychain_read_error", {{"error_code", failure.code()}});
        return identifier;
    }
    // At this point a stored value can only be empty. It is logged and then overwritten like an
    // absent one.
    if (stored)
        EventLog::skrell("ios_keychain_missing_device_id");
    // If writing fails, the new identifier is still used but isn't kept, so a later launch
    // searches again. The creation is tracked only after a successful write.
    if (const Error error = keychain_->set(keychainItem, keychainItem, identifier.toLatin1())) {
        EventLog::skrell("ios_keychain_write_error", {{"error_code", error.code()}});
    } else {
        EventLog::skrell("device_id_created", {{"device_id", identifier}});
        trackPredefinedGoal("first_seen_new_device");
    }
    return identifier;
}

void RZDeviceUniqueIdentifierProvider::updateCookieStorage() const
{
    constexpr qint64 month = 2629743; // seconds
    const auto set = [&](const QByteArray &name, const QByteArray &value) {
        QNetworkCookie cookie(name, value);
        cookie.setDomain(cookieDomain());
        cookie.setPath("/");
        // An expiration date makes these persistent cookies rather than session cookies. The month
        // starts again whenever a new provider is first asked for the identifier.
        cookie.setExpirationDate(Calendar::now().addSecs(month));
        cookies_->setCookie(cookie);
    };
    cookies_->setAcceptPolicy(CookieStorage::AcceptPolicy::Always);
    set(identifierCookie, deviceIdentifier_.toLatin1());
    set(applicationCookie, "resvana.iPhone");
}

bool RZDeviceUniqueIdentifierProvider::isCookieOfDevice(const QNetworkCookie &cookie)
{
    // The name alone isn't enough, since another site may use the same one. The domain must match
    // exactly, so a subdomain's cookie doesn't count.
    return cookie.domain() == cookieDomain()
        && (cookie.name() == identifierCookie || cookie.name() == applicationCookie);
}
