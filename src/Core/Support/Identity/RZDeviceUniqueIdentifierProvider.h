#pragma once

#include <QString>

#include <memory>
#include <mutex>

class CookieStorage;
class Keychain;

// What the servers know this installation by: 32 hexadecimal digits, which the keychain keeps and which cookies and
// requests carry. From any thread.
class RZDeviceUniqueIdentifierProvider
{
public:
    RZDeviceUniqueIdentifierProvider();
    RZDeviceUniqueIdentifierProvider(std::shared_ptr<Keychain> keychain, std::shared_ptr<CookieStorage> cookies);

    QString uniqueIdentifier();

private:
    QString findOrMakeIdentifier() const;
    void updateCookieStorage() const;

    const std::shared_ptr<Keychain> keychain_;
    const std::shared_ptr<CookieStorage> cookies_;
    std::mutex mutex_;
    QString deviceIdentifier_;
};
