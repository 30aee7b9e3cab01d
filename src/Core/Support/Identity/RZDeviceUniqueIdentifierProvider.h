#pragma once

#include <QString>

#include <memory>
#include <mutex>

class CookieStorage;
class Keychain;
class QNetworkCookie;

// The installation's identifier: 32 hexadecimal digits, stored in the keychain and sent in cookies and requests.
// Thread-safe.
class RZDeviceUniqueIdentifierProvider
{
public:
    RZDeviceUniqueIdentifierProvider();
    RZDeviceUniqueIdentifierProvider(std::shared_ptr<Keychain> keychain, std::shared_ptr<CookieStorage> cookies);

    QString uniqueIdentifier();
    // All other cookies belong to the user's web sessions.
    static bool isCookieOfDevice(const QNetworkCookie &cookie);

private:
    QString findOrMakeIdentifier() const;
    void updateCookieStorage() const;

    const std::shared_ptr<Keychain> keychain_;
    const std::shared_ptr<CookieStorage> cookies_;
    std::mutex mutex_;
    QString deviceIdentifier_;
};
