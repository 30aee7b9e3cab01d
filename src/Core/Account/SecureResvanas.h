#pragma once

#include <QString>

// A user can have each reservation confirmed by fingerprint or password. That needs the account's password in the
// keychain, where only earlier versions of the application put it. Signing out turns the protection off.
class SecureResvanas
{
public:
    enum class Method { None, Password, TouchID };

    static bool canUseSecureResvanas();
    static bool isPasswordCorrect(const QString &password);

    static Method method();
    static void setMethod(Method method);
    // Whether the user has ever agreed to fingerprints on this device.
    static bool isTouchIDEnabled();
};
